import { optional } from 'valibot'
import { type Endpoints, forChild } from '../http/endpoint'
import { whole } from '../http/fields'
import { rankOf, weekRanking } from '../model/weekRanking'

export const rankings: Endpoints = {
  'GET /v1/stuWeekScore/myRanking': forChild(
    { addWeek: optional(whole, 0), page: optional(whole, 0), size: optional(whole, 20) },
    (child, { page, size }, { now }) => {
      const ranked = weekRanking(child, now())
      return {
        ...rankOf(child),
        currentUserInfo: ranked.find(({ isCurrentUser }) => isCurrentUser) ?? { ranking: 0 },
        rankingPage: {
          totalPages: Math.ceil(ranked.length / size),
          content: ranked.slice(page * size, (page + 1) * size),
        },
      }
    },
  ),
}

import { array, boolean, type InferOutput, nullish, number, object, string } from 'valibot'
import { api } from '@/core/net/api'

const rankEntry = object({
  nickname: nullish(string(), ''),
  headImg: nullish(string()),
  exp: nullish(number(), 0),
  /** 1 is the first place, 0 none yet. */
  ranking: nullish(number(), 0),
  /** Places won since yesterday, or lost. */
  rankingChange: nullish(number(), 0),
  isCurrentUser: nullish(boolean(), false),
})
export type RankEntry = InferOutput<typeof rankEntry>

const rankingPage = object({
  level: nullish(number(), 1),
  /** The animal of the child's medal. */
  levelName: nullish(string(), 'Bee'),
  /** What the child lacks for the next level; nothing on the highest one. */
  nextLevelExp: nullish(number()),
  currentUserInfo: rankEntry,
  rankingPage: object({ totalPages: number(), content: array(rankEntry) }),
})
export type RankingPage = InferOutput<typeof rankingPage>

/** Pages count from 0. */
export const fetchWeekRanking = (page: number) =>
  api.get('/v1/stuWeekScore/myRanking', { addWeek: 0, page, size: 20 }, { result: rankingPage, loading: false })

import { array, boolean, type InferOutput, nullish, number, object, string } from 'valibot'
import { api } from '@/core/net/api'

const weeklyRankEntry = object({
  nickname: nullish(string(), ''),
  headImg: nullish(string()),
  exp: nullish(number(), 0),
  /** 1 is the first place, 0 none yet. */
  ranking: nullish(number(), 0),
  /** Places won since yesterday, or lost. */
  rankingChange: nullish(number(), 0),
  isCurrentUser: nullish(boolean(), false),
})
export type WeeklyRankEntry = InferOutput<typeof weeklyRankEntry>

const weeklyRankingReply = object({
  level: nullish(number(), 1),
  /** The animal of the child's medal. */
  levelName: nullish(string(), 'Bee'),
  /** What the child lacks for the next level; nothing on the highest one. */
  nextLevelExp: nullish(number()),
  currentUserInfo: weeklyRankEntry,
  rankingPage: object({ totalPages: number(), content: array(weeklyRankEntry) }),
})
export type WeeklyRankingReply = InferOutput<typeof weeklyRankingReply>

/** Pages count from 0. */
export const loadWeeklyRankingQuiet = (page: number) =>
  api.get('/v1/stuWeekScore/myRanking', { addWeek: 0, page, size: 20 }, { result: weeklyRankingReply, loading: false })

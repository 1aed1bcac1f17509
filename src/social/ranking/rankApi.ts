import { array, boolean, type InferOutput, nullish, number, object, pipe, string, transform } from 'valibot'
import { api, formApi } from '@/core/net/api'

const weeklyRankEntry = object({
  nickname: nullish(string(), ''),
  /** Only the child's own. */
  realName: nullish(string(), ''),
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
  currentUserInfo: nullish(weeklyRankEntry, {}),
  rankingPage: object({ totalPages: nullish(number(), Infinity), content: nullish(array(weeklyRankEntry), []) }),
})
export type WeeklyRankingReply = InferOutput<typeof weeklyRankingReply>

/** Pages count from 0. */
export const loadWeeklyRankingQuiet = (page: number) =>
  formApi.get(
    '/v1/stuWeekScore/myRanking',
    { addWeek: 0, page, size: 20 },
    { result: weeklyRankingReply, loading: false },
  )

const score = nullish(pipe(number(), transform(Math.trunc)), 0)

const weekScoreEntry = object({
  /** Only in the child's own entry: the end of its parents' phone number. */
  mobile: nullish(string(), ''),
  /** Other children may have none. */
  studentId: nullish(string()),
  name: nullish(string(), ''),
  headImg: nullish(string(), ''),
  /** 0 is none yet. */
  rank: nullish(number(), 0),
  /** This week. */
  score,
  /** From the first course on. */
  sumScore: score,
  /** Above 0 the scores don't count, and the remark says why. */
  status: nullish(number(), 0),
  remark: nullish(string(), ''),
})
export type WeekScoreEntry = InferOutput<typeof weekScoreEntry>

const weekScoreReply = object({
  myRank: nullish(weekScoreEntry, {}),
  rankPage: object({ last: nullish(boolean(), true), content: nullish(array(weekScoreEntry), []) }),
})

export type WeekScoreReply = InferOutput<typeof weekScoreReply>

export const loadWeekScoreRank = (page: number) =>
  api.get('/v1/stuWeekScore/rank', { addWeek: 0, page, size: 50 }, { result: weekScoreReply, loading: false })

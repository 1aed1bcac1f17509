import { boolean, type InferOutput, nullish, number, object, pipe, transform } from 'valibot'
import { api, formApi } from '@/core/net/api'
import { flagOrFalse, numberOrZero, optionalNumber, optionalText, textOrEmpty } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'
import { rankName } from '@/ui/results/medals'

const weeklyRankEntry = object({
  nickname: textOrEmpty,
  /** Filled in only for the child itself. */
  realName: textOrEmpty,
  headImg: optionalText,
  exp: numberOrZero,
  /** The place in the ranking, from 1; 0 for none yet. */
  ranking: numberOrZero,
  /** How many places were won since yesterday; below 0, lost. */
  rankingChange: numberOrZero,
  isCurrentUser: flagOrFalse,
})
export type WeeklyRankEntry = InferOutput<typeof weeklyRankEntry>

const weeklyRankingReply = object({
  level: nullish(number(), 1),
  /** The animal of the child's medal. */
  levelName: nullish(rankName, 'Bee'),
  /** The experience that the child lacks for the next level; nothing on the highest one. */
  nextLevelExp: optionalNumber,
  currentUserInfo: nullish(weeklyRankEntry, {}),
  rankingPage: nullish(object({ totalPages: nullish(number(), Infinity), content: listOf(weeklyRankEntry) }), {}),
})
export type WeeklyRankingReply = InferOutput<typeof weeklyRankingReply>

/** Fetches a page of the ranking; pages count from 0. */
export const loadWeeklyRankingQuiet = (page: number) =>
  formApi.get(
    '/v1/stuWeekScore/myRanking',
    { addWeek: 0, page, size: 20 },
    { result: nullish(weeklyRankingReply, {}), loading: false },
  )

const score = nullish(pipe(number(), transform(Math.trunc)), 0)

const weekScoreEntry = object({
  /** The end of the parents' phone number, only in the child's own entry. */
  mobile: textOrEmpty,
  /** Missing for some other children. */
  studentId: optionalText,
  name: textOrEmpty,
  headImg: textOrEmpty,
  /** The place in the ranking, from 1; 0 for none yet. */
  rank: numberOrZero,
  /** The score of this week. */
  score,
  /** The score since the first course. */
  sumScore: score,
  /** The state of the scores. Above 0 they don't count, and `remark` tells why. */
  status: numberOrZero,
  remark: textOrEmpty,
})
export type WeekScoreEntry = InferOutput<typeof weekScoreEntry>

const weekScoreReply = object({
  myRank: nullish(weekScoreEntry, {}),
  rankPage: nullish(object({ last: nullish(boolean(), true), content: listOf(weekScoreEntry) }), {}),
})

export type WeekScoreReply = InferOutput<typeof weekScoreReply>

export const loadWeekScoreRank = (page: number) =>
  api.get(
    '/v1/stuWeekScore/rank',
    { addWeek: 0, page, size: 50 },
    { result: nullish(weekScoreReply, {}), loading: false },
  )

import { type InferOutput, nullish, number, object } from 'valibot'
import { api } from '@/core/net/api'
import { numberOrZero, optionalNumber, optionalText } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'

const studyRankEntry = object({
  /** The number of medals or stars. */
  badgeNum: numberOrZero,
  headImgUrl: optionalText,
  nickname: optionalText,
  rank: numberOrZero,
  /** Missing for some other children. */
  studentId: optionalNumber,
  unitId: optionalNumber,
  unitLessonId: optionalNumber,
  stars: numberOrZero,
  halfStars: numberOrZero,
})
export type StudyRankEntry = InferOutput<typeof studyRankEntry>

const studyTimeRank = object({
  userRank: nullish(studyRankEntry),
  classRank: nullish(object({ totalElements: nullish(number(), Infinity), content: listOf(studyRankEntry) }), {}),
})

export type StudyTimeRank = InferOutput<typeof studyTimeRank>

/** Fetches a page of the ranking; pages count from 0. */
export const loadStudyTimeRank = (page: number) =>
  api.get('/v1/stuStudyInfo/rank', { page, size: 20 }, { result: nullish(studyTimeRank, {}), loading: false })

/** The length of the list of stars: it ends there, even where more children have some. */
export const mostWithStars = 20

const ranking = { result: listOf(studyRankEntry) }
export const loadClassStarRank = () =>
  api.get('/v1/stuStudyInfo/clazzRankStar', { page: 0, size: mostWithStars }, ranking)
export const loadClassGoldRank = () => api.get('/v1/stuStudyInfo/clazzRankBadge', {}, ranking)
export const loadClassSilverRank = () => api.get('/v1/stuStudyInfo/clazzRankBadge2', {}, ranking)
export const loadClassBronzeRank = () => api.get('/v1/stuStudyInfo/clazzRankBadge3', {}, ranking)

/*
 * Describes the two replies about study reports, one full report and the list of all, and fetches
 * them. The valibot schemas go along with the requests as `result`, and the types are derived from
 * the same schemas, so a field is changed in one place.
 */
import { type InferOutput, nullish, number, object } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { numberOrZero, optionalNumber, optionalText } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'

/**
 * Every field may be absent, since `StudyReportPage` starts with `{}` as its report; a required
 * field would break that.
 */
const studyReport = object({
  lessonId: optionalNumber,
  /** The number of stars, from 0 to 4, in halves. */
  score: optionalNumber,
  title: optionalText,
  wordNum: optionalNumber,
  wordReadTimes: optionalNumber,
  /** The page to which the code on the poster leads. */
  qyvZeroIndex: optionalText,
  cardList: nullish(listOf(object({ name: optionalText, imageUri: optionalText }))),
  sentenceList: nullish(listOf(object({ sentence: optionalText }))),
  /** The presents that the lesson has brought. */
  rewordList: nullish(listOf(object({ type: optionalText, name: optionalText, coverImageUri: optionalText }))),
})
export type StudyReport = InferOutput<typeof studyReport>

/**
 * `result` comes after the caller's options, so that they can't replace the schema on which the
 * type rests.
 */
export const fetchStudyReport = (lessonId: number, options: RequestOptions = {}) =>
  api.get('/v1/lesson/studyReport', { lessonId }, { ...options, result: studyReport })

/**
 * `lessonId` has to be a number, unlike in the full report: the list is sorted by it and opens the
 * letter with it.
 */
const reportItem = object({ lessonId: number(), unitId: numberOrZero, unitLessonId: numberOrZero })
export type StudyReportListItem = InferOutput<typeof reportItem>

export const fetchStudyReportList = () =>
  api.get('/v1/lesson/studyReportList', {}, { result: listOf(reportItem), loading: false })

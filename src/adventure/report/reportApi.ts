import { type InferOutput, nullish, number, object, string } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'

const text = nullish(string())
const count = nullish(number())

const studyReport = object({
  lessonId: count,
  /** The number of stars, from 0 to 4, in halves. */
  score: count,
  title: text,
  wordNum: count,
  wordReadTimes: count,
  /** The page to which the code on the poster leads. */
  qyvZeroIndex: text,
  cardList: nullish(listOf(object({ name: text, imageUri: text }))),
  sentenceList: nullish(listOf(object({ sentence: text }))),
  /** The presents that the lesson has brought. */
  rewordList: nullish(listOf(object({ type: text, name: text, coverImageUri: text }))),
})
export type StudyReport = InferOutput<typeof studyReport>

export const fetchStudyReport = (lessonId: number, options: RequestOptions = {}) =>
  api.get('/v1/lesson/studyReport', { lessonId }, { ...options, result: studyReport })

const reportItem = object({ lessonId: number(), unitId: nullish(number(), 0), unitLessonId: nullish(number(), 0) })
export type StudyReportListItem = InferOutput<typeof reportItem>

export const fetchStudyReportList = () =>
  api.get('/v1/lesson/studyReportList', {}, { result: listOf(reportItem), loading: false })

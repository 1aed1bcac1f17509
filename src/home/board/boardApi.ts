import { type InferOutput, looseObject, nullish, string } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api, formApi } from '@/core/net/api'
import { optionalText, textOrEmpty } from '@/core/net/fields'
import { filledListOf } from '@/core/net/listOf'
import { amount, text } from '@/core/script/fields'

export const boardItem = looseObject({
  courseId: amount,
  stuCourseId: nullish(amount),
  /** The number of the course's sheet on the board, counted through all levels. */
  pageNo: nullish(amount, 1),
  /** The kind of the card: "course", "review" or "quiz". */
  type: optionalText,
  title: textOrEmpty,
  level: nullish(text, ''),
  courseNumber: nullish(text, ''),
  levelId: nullish(amount, 1),
  courseNo: nullish(text),
  /** "locked", "CAN_START", "COURSE_IN_PROGRESS", "GAME_IN_PROGRESS", "COURSE_DONE" or "done". */
  progressStatus: nullish(string(), 'locked'),
  /** The progress in percent. */
  progressBar: nullish(amount),
  isStudying: optionalText,
  finishBeatWords: optionalText,
})
export type BoardItem = InferOutput<typeof boardItem>

/** The courses of one of the seventeen levels after the beginners' ones. */
export const fetchLevelCourseList = (levelId: number, options: RequestOptions = {}) =>
  api.get('/v1/stuCourse/courseList', { levelId }, { ...options, result: filledListOf(boardItem) })

/** Tells the server that the child knows where the words of a course are. */
export const postCompleteGuide = () => formApi.post('/v1/home/completeGuide', {}, { loading: false })

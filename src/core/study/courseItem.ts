import { array, type InferOutput, looseObject, nullish, string } from 'valibot'
import { optionalText, textOrEmpty } from '../net/fields'
import { amount, text } from '../script/fields'

/** A step of a level: a course, a review or a test. */
export const courseItem = looseObject({
  courseId: amount,
  /** The number of an adventure's lesson, where it isn't that of the course. */
  lessonId: nullish(amount),
  stuCourseId: nullish(amount),
  pageNo: nullish(amount),
  type: optionalText,
  title: textOrEmpty,
  level: nullish(text, ''),
  courseNumber: nullish(text, ''),
  levelId: nullish(amount, 1),
  unitNo: nullish(amount, 1),
  courseNo: nullish(amount, 1),
  cover: textOrEmpty,
  /** "UNLOCK", "STUDYING", "DONE", or "LOCKED", perhaps with "_" and a reason. Only lists have it. */
  lockStatus: nullish(string(), 'UNLOCK'),
  stageStar: nullish(array(nullish(amount, 0)), []),
  sumStage: nullish(amount, 0),
  studiedStage: nullish(amount, 0),
})
export type CourseItem = InferOutput<typeof courseItem>

/** The kind and the level of what beginners learn. */
export const forBeginners = 'enlighten'
/** An adventure is a beginners' course: its kind or its level says so, or it tells nothing of both. */
export const isAdventure = ({ type, level }: CourseItem) =>
  type === forBeginners || level === forBeginners || !(type || level)

/** The number of the lesson that an adventure plays. */
export const lessonIdOf = ({ lessonId, courseId }: Pick<CourseItem, 'lessonId' | 'courseId'>): number =>
  lessonId ?? courseId

import { childState } from '../user/childState'
import type { LessonDetail } from './lessonDetail'

/** The lesson that the child has opened: where its files lie depends on what it is. */
class OpenLesson {
  detail?: LessonDetail = undefined
}
export const openLesson = childState(OpenLesson)

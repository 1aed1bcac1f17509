import { childState } from '../user/childState'
import type { LessonDetail } from './lessonDetail'

/** The lesson that the child has opened: where its files lie depends on what it is. */
class LessonAtHand {
  detail?: LessonDetail
}
export const lessonAtHand = childState(LessonAtHand)

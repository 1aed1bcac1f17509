import { childState } from '../user/childState'
import type { StudyCounts } from './studyApi'

/** Where the child is, and its plan, as the server last told. */
class StudyState {
  isFirstLesson = false
  /** What the child has done so far, all levels together. */
  counts: StudyCounts = {}
  /** Place in the list of 22 levels: 0 to 21. */
  levelIndex = 1
  planLevel = 1
  planIsAdvanced = false
  planCourseNum = 3
  /** Seven digits, one a weekday. */
  planWeekDays = 1111111
}
export const studyState = childState(StudyState)

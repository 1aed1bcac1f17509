import { childState } from '../user/childState'
import type { StudyCounts } from './studyApi'

/** Where the child is, and its plan, as the server last told. */
class StudyState {
  /** What the child has done so far, all levels together. */
  counts: StudyCounts = {}
  /** Place in the list of 22 levels: 0 to 21. */
  levelIndex = 1
  planLevel = 1
  planIsAdvanced = false
  /** The plan is the child's first one, made after its first lesson: from there it goes home. */
  isFirstEntry = false
}
export const studyState = childState(StudyState)

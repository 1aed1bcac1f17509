import { childState } from '../user/childState'
import { dayInBeijing } from './dayInBeijing'
import type { StudyCounts } from './studyApi'

/** Where the child is, and its plan, as the server last told. */
class StudyState {
  /** What the child has done so far, all levels together. */
  counts: StudyCounts = {}
  /** When the server sent `counts`, by its own clock. */
  countedAt = 0
  /** The child's place in the list of 22 levels: 0 to 21. */
  levelIndex = 1
  planLevel = 1
  planIsAdvanced = false
  /** The stars of the last result, up to three. A course's card only tells them as one star, full or half. */
  lastStars?: number
  /** True for the child's first plan, made after its first lesson: from there it goes home. */
  isFirstEntry = false

  /**
   * True where the plan has nothing more for this day. Counts from an earlier day, which may be all that can be had,
   * say nothing of it.
   */
  isFullOn(now: number): boolean {
    return this.counts.available === false && dayInBeijing(this.countedAt) === dayInBeijing(now)
  }
}
export const studyState = childState(StudyState)

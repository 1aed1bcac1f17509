import type { LessonStageRecord } from '@/core/resources/lessonDetail'
import { childState } from '@/core/user/childState'
import type { PartState } from '../flow/partRules'

/** Notes which parts of the trial lesson were played, only while the app runs. */
class TriedParts {
  private ids: readonly LessonStageRecord['id'][] = []

  note({ id }: LessonStageRecord): void {
    this.ids = [...this.ids, id]
  }

  /** All parts are open; the child is led to the first that it hasn't tried. */
  stateOf(index: number, parts: readonly LessonStageRecord[]): PartState | 'open' {
    const isTried = ({ id }: LessonStageRecord) => this.ids.includes(id)
    const part = parts[index]
    if (part && isTried(part)) return 'done'
    return parts.findIndex(part => !isTried(part)) === index ? 'current' : 'open'
  }
}
export const triedParts = childState(TriedParts)

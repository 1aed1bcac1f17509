import type { UnitLesson } from '@/core/study/unitLessons'
import { isDone, stateOf } from '../island/islandRules'

/** True for a lesson that can be played now, but still has its lock: that falls off at the first tap. */
export const waitsForKey = (lesson: UnitLesson, now: number, isGuest: boolean): boolean =>
  stateOf(lesson, now, isGuest) === 'open' && lesson.stuLesson?.status === 0

export type MedalType = 'gold' | 'silver' | 'bronze'

export function medalFor(lesson: UnitLesson): MedalType | undefined {
  if (!lesson.stuLesson || !isDone(lesson)) return undefined
  const score = lesson.stuLesson.score ?? 0
  if (score >= 3.5) return 'gold'
  return score > 2 ? 'silver' : 'bronze'
}

import { childState } from '@/core/user/childState'
import { byName } from '@/layout'
import type { LevelTestResult, TestedLevel } from '../levelTestApi'
import { passMark } from '../levelTestRules'
import { levelTestState } from '../levelTestState'
import { startLevelTest } from '../startLevelTest'

/** The rounds of a placement: each tests another level. */
class Placement {
  rounds: readonly LevelTestResult[] = []
}
export const placement = childState(Placement)

const highest = { enlighten: 5, advanced: 17 }

export const isPassed = ({ rightPercent }: LevelTestResult): boolean => rightPercent >= passMark

/**
 * The next level to test: one higher after a passed test, one lower after a failed one; nothing where that level has
 * been tested or doesn't exist.
 */
export function nextLevel(rounds: readonly LevelTestResult[]): number | undefined {
  const last = rounds.at(-1)
  if (!last) return undefined
  const next = last.quizLevel + (isPassed(last) ? 1 : -1)
  const exists = next >= 1 && next <= highest[last.quizLevelType]
  return exists && !rounds.some(({ quizLevel }) => quizLevel === next) ? next : undefined
}

/**
 * The highest level that was passed. Without one it is the level that would be tested next, so that a near miss sends
 * nobody to the beginning.
 */
export function levelReached(rounds: readonly LevelTestResult[]): TestedLevel {
  const passed = rounds.filter(isPassed).map(({ quizLevel }) => quizLevel)
  const quizLevel = passed.length ? Math.max(...passed) : (nextLevel(rounds) ?? 1)
  return { quizLevel, quizLevelType: rounds[0]?.quizLevelType ?? 'advanced' }
}

/** Five steps around a level: which level the first one is, and on which step, from 1, that level is. */
export function stairsAround({ quizLevel }: TestedLevel): { first: number; current: number } {
  const first = quizLevel > 14 ? 13 : quizLevel - ((quizLevel - 1) % 5)
  return { first, current: quizLevel - first + 1 }
}

const counters = [
  'listeningRightCount',
  'listeningWrongCount',
  'speakingRightCount',
  'speakingWrongCount',
  'readingRightCount',
  'readingWrongCount',
  'writingRightCount',
  'writingWrongCount',
  'totalQuestions',
] as const

/** The figures of all rounds together. */
export const sumOf = (rounds: readonly LevelTestResult[]) =>
  byName(counters, name => [name, rounds.reduce((sum, round) => sum + round[name], 0)])

/**
 * Plays one more round after the `earlier` ones. A child that leaves the round changes nothing, unless the test was too
 * hard.
 */
export async function testRound(level: TestedLevel, earlier: readonly LevelTestResult[] = []): Promise<boolean> {
  await startLevelTest(level, { round: earlier.length + 1 })
  const found = levelTestState.lastResultMap
  if (!found) return false
  placement.rounds = [...earlier, found]
  return true
}

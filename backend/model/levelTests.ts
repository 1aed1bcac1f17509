/*
 * Checks and stores the results of level tests, and places a child on a level. Both tasks look the
 * level up first and throw a Refusal before the account changes, so a refused call leaves the
 * child as it was. Both set testedLevel, but only placing moves the child.
 */
import { Refusal } from '../http/endpoint'
import type { Account, LevelTestResult, TestedLevel } from './account'
import { cardsOf, levelFrom } from './catalogue'
import { moveToLevel } from './progress'
import { rightPart } from './stars'

export const isSameLevel = (one: TestedLevel, other: TestedLevel): boolean =>
  one.quizLevel === other.quizLevel && one.quizLevelType === other.quizLevelType

/** Keeps the last result of each level, the newest last. */
export function keepLevelTest(child: Account, result: Omit<LevelTestResult, 'rightPercent'>): void {
  // Called only for its Refusal; the level number isn't needed here.
  levelIn(result)
  const counters = Object.entries(result).filter(([name]) => name.endsWith('Count'))
  const counts = counters.map(([, count]) => Number(count))
  const answers = counts.reduce((sum, count) => sum + count, 0)
  // Questions may stay unanswered, so the counts may add up to less than totalQuestions but not to
  // more: 9 of 10 passes, 11 of 10 is refused.
  if (counts.some(count => count < 0) || answers > result.totalQuestions) throw new Refusal('测试结果有误', 'COMM_ERR')
  const { quizLevel, quizLevelType } = result
  const others = child.levelTests.filter(other => !isSameLevel(other, result))
  child.levelTests = [...others, { ...result, rightPercent: rightPart(result) }]
  child.testedLevel = { quizLevel, quizLevelType }
}

/** Lets the child learn on this level from now on; what it has done before stays. */
export function placeChild(child: Account, level: TestedLevel): void {
  moveToLevel(child, levelIn(level))
  child.testedLevel = level
}

function levelIn({ quizLevel, quizLevelType }: TestedLevel): number {
  const isAdvanced = quizLevelType === 'advanced'
  const level = levelFrom(isAdvanced, quizLevel)
  // Only the basic levels end at 5; an advanced one just has to have cards.
  const exists = quizLevel > 0 && (isAdvanced || quizLevel <= 5) && cardsOf(level).length > 0
  if (!exists) throw new Refusal('没有这个级别', 'COMM_ERR')
  return level
}

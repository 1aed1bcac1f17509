import type { LearnType } from '@/core/enumerations'
import { wholePercent } from '@/core/texts'
import type { LessonCounters } from './LessonCounters'
import type { ScriptRound } from './Play'
import type { ProgressKind } from './TeachGameUi'

/** How far the child is: a play counts the items that are over, a list of questions also the one that is open. */
export function progressOf(
  kind: LearnType,
  { items, position }: ScriptRound,
  { totalQuestion }: LessonCounters,
  allQuestions: number,
): { done: number; total: number } {
  // A review is asked in rounds, and counts through all of them.
  if (kind === 'review') return { done: Math.min(totalQuestion + 1, allQuestions), total: allQuestions }
  const done = kind === 'dialogue' || kind === 'scriptTest' ? position : position + 1
  return { done: Math.min(done, items.length), total: items.length }
}

export function progressKindOf(kind: LearnType): ProgressKind {
  if (kind === 'dialogue') return 'circular'
  return kind === 'levelTest' ? 'line' : 'text'
}

/** How many of all questions of a test went wrong so far, in percent. One that couldn't be asked is no mistake. */
export function wrongShare({ totalQuestion, correctQuestion }: LessonCounters, total: number): number {
  return wholePercent((totalQuestion - correctQuestion) / total)
}

export function warnsOfErrors(wrong: number): boolean {
  return wrong > 29
}

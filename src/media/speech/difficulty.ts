import { childSettings } from '@/core/user/childSettings'

/**
 * The ways to judge a beginner's reading, as parents choose them: 0 as it was heard (the default), 2 kindly, 1 very
 * kindly, 3 strictly.
 */
export const difficulties = [0, 2, 1, 3] as const
type Difficulty = (typeof difficulties)[number]

/** The points that each choice adds to a score, which has 100 at most. */
const kindness: Record<Difficulty, number> = { 0: 0, 1: 40, 2: 10, 3: -10 }

export function chosenDifficulty(): Difficulty {
  const number = childSettings.getNumber('difficulty')
  return difficulties.find(difficulty => difficulty === number) ?? 0
}

export const chooseDifficulty = (difficulty: Difficulty): void => childSettings.set('difficulty', difficulty)

/** A beginner's score after the parents' choice; `overall` is the engine's score, from 0 to 100. */
export function shapedOverall(overall: number): number {
  return Math.max(0, Math.min(100, overall + kindness[chosenDifficulty()]))
}

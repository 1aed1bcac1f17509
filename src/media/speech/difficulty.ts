import { AppState } from '@/core/startup/AppState'
import { settings } from '@/platform/settings'

/** How a beginner's reading is judged: as it was heard, where nobody has chosen; kindly, very kindly, strictly. */
export const difficulties = [0, 2, 1, 3] as const
export type Difficulty = (typeof difficulties)[number]

/** What is added to every score, of 100 points. */
const kindness: Record<Difficulty, number> = { 0: 0, 1: 40, 2: 10, 3: -10 }

const stored = () => `${AppState.instance.settingKeyPrefix}difficulty`

export function chosenDifficulty(): Difficulty {
  const number = settings.getNumber(stored())
  return difficulties.find(difficulty => difficulty === number) ?? 0
}

export const chooseDifficulty = (difficulty: Difficulty): void => settings.set(stored(), difficulty)

/** What the engine has heard a beginner read: `overall` is 0 to 100. */
export function shapedOverall(overall: number): number {
  return Math.max(0, Math.min(100, overall + kindness[chosenDifficulty()]))
}

import type { SkillCounts } from './SkillCounts'

interface PlayedGame {
  points: number
  bestCombo: number
  words: number
  skills: SkillCounts
  completed: boolean
  /** Only where the game finishes a step of it. */
  courseId?: number
  unitId?: number
}

/** What a game has brought, as the server takes it. */
export const gameSettlement = ({ points, bestCombo, words, skills, completed, courseId, unitId }: PlayedGame) => ({
  ...{ point: points, comboCount: bestCombo, totalWordsCount: words, isCompleteModule: completed },
  ...{ courseId: courseId ?? null, jctbUnitId: unitId ?? null },
  ...skills.counts,
})

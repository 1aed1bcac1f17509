import { notices } from '@/core/notices'
import { within } from '@/platform/clock'
import { learningResult } from '@/ui/results/learningResult'
import { Settlement } from '@/ui/results/Settlement'
import type { SkillCounts } from './SkillCounts'

interface PlayedGame {
  points: number
  bestCombo: number
  words: number
  skills: SkillCounts
  completed: boolean
  /** Given only where the game finishes a step of this course or unit. */
  courseId?: number
  unitId?: number
  moduleIndex?: number
  totalModuleCount?: number
}

export type GameSettlement = Settlement<typeof learningResult>

/** How long a child waits for the figures: until they come, those are shown that the device knows. */
const timeoutMs = 4000

/** Tells the server what a game has brought, until it has heard it. The signal ends with the page that shows it. */
export async function settleGame(game: PlayedGame, signal: AbortSignal): Promise<GameSettlement> {
  const settlement = new Settlement(learningResult, { point: game.points, comboCount: game.bestCombo })
  const answer = await settlement.keep({ path: '/v1/userCourse/settleGame', body: settlementOf(game) }, signal)
  const reply = await within(timeoutMs, answer())
  if (reply?.refusal !== undefined) notices.toast(`结算错误 code:${reply.refusal}`)
  return settlement
}

const settlementOf = ({ points, bestCombo, words, skills, completed, courseId, unitId, ...step }: PlayedGame) => ({
  ...{ point: points, comboCount: bestCombo, totalWordsCount: words, isCompleteModule: completed },
  ...{ courseId: courseId ?? null, jctbUnitId: unitId ?? null },
  ...{ moduleIndex: step.moduleIndex ?? null, totalModuleCount: step.totalModuleCount ?? null },
  ...skills.counts,
})

import { notices } from '@/core/notices'
import { within } from '@/platform/clock'
import { learningResult } from '@/ui/results/learningResult'
import { Settlement } from '@/ui/results/Settlement'
import type { SkillCounts } from './SkillCounts'

interface PlayedGame {
  points: number
  bestCombo: number
  words: number
  skillCounts: SkillCounts
  completed: boolean
  /** The course of which the game is a step; undefined for a game of its own. */
  courseId?: number
  unitId?: number
  moduleIndex?: number
  totalModuleCount?: number
}

export type GameSettlement = Settlement<typeof learningResult>

/** How long the result waits for the server's figures, in milliseconds: until they come, the device's own are shown. */
const timeoutMs = 4000

/**
 * Sends the result of a game to the server, and again until that has worked. `heard` waits for the answer. `signal`
 * aborts when the page with the result closes.
 */
export async function settleGame(game: PlayedGame, signal: AbortSignal) {
  const settlement = new Settlement(learningResult, { point: game.points, comboCount: game.bestCombo })
  const answer = await settlement.keep({ path: '/v1/userCourse/settleGame', body: settlementOf(game) }, signal)
  const heard = async () => {
    const reply = await within(timeoutMs, answer())
    if (reply?.refusal !== undefined) notices.toast(`结算错误 code:${reply.refusal}`)
  }
  return { settlement, heard }
}

const settlementOf = ({ points, bestCombo, words, skillCounts, completed, courseId, unitId, ...step }: PlayedGame) => ({
  point: points,
  comboCount: bestCombo,
  totalWordsCount: words,
  isCompleteModule: completed,
  courseId: courseId ?? null,
  jctbUnitId: unitId ?? null,
  moduleIndex: step.moduleIndex ?? null,
  totalModuleCount: step.totalModuleCount ?? null,
  ...skillCounts.counts,
})

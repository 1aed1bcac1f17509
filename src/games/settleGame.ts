import { parse } from 'valibot'
import { formOutbox, type NewDeed } from '@/core/net/Outbox'
import { notices } from '@/core/notices'
import { wait } from '@/platform/clock'
import { type LearningResult, learningResult } from '@/ui/results/learningResult'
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
  moduleIndex?: number
  totalModuleCount?: number
}

/** Longer no child waits for figures. */
const patienceMs = 4000

/**
 * Tells the server what a game has brought, and what else it has to hear of it. Kept on the device until it has arrived.
 * Gives the figures to show; where the server doesn't answer in time, those that the device knows.
 */
export async function settleGame(game: PlayedGame, ...more: NewDeed[]): Promise<LearningResult> {
  const answer = await formOutbox.keep({ path: '/v1/userCourse/settleGame', body: settlementOf(game) }, ...more)
  const reply = await Promise.race([answer(), wait(patienceMs)])
  if (reply?.refusal !== undefined) notices.toast(`结算错误 code:${reply.refusal}`)
  if (reply?.result) return parse(learningResult, reply.result)
  return { point: game.points, comboCount: game.bestCombo }
}

const settlementOf = ({ points, bestCombo, words, skills, completed, courseId, unitId, ...step }: PlayedGame) => ({
  ...{ point: points, comboCount: bestCombo, totalWordsCount: words, isCompleteModule: completed },
  ...{ courseId: courseId ?? null, jctbUnitId: unitId ?? null },
  ...{ moduleIndex: step.moduleIndex ?? null, totalModuleCount: step.totalModuleCount ?? null },
  ...skills.counts,
})

import type { LearnType } from '@/core/enumerations'
import { wholePercent } from '@/core/texts'

/** What a button of the result leads to. */
export type Way =
  /** Leaves the lesson; the lesson page closes with the information whether the lesson is done. */
  | 'done'
  | 'notDone'
  | 'again'
  /** Asks the server for new questions of the test or review. */
  | 'testAgain'
  | 'reviewUnit'
  | 'nextRound'
  /** Plays the lesson again, with the child's own recordings as voices. */
  | 'replay'
  /** The teacher goes through the list of tasks with the child. */
  | 'report'

interface Button {
  label: string
  way: Way
}

export interface Outcome {
  message: string
  left?: Button
  right: Button
  /** Whether a test was passed; undefined for everything else, which can't be failed. */
  passed?: boolean
}

const away: Button = { label: '完成', way: 'done' }
const learnAgain: Button = { label: '再学一次', way: 'again' }
const hearOneself: Button = { label: '语音回放', way: 'replay' }
const testAgain: Button = { label: '再次测试', way: 'testAgain' }

/** What the result shows; shares are from 0 to 1. */
interface Figures {
  /** Whether the child has dubbed the play. */
  dubbed?: boolean
  right: number
  /** The best share of right answers in all tests so far. */
  best?: number
  /** The share of a review's questions that have been asked. */
  reviewed?: number
}

export function outcomeOf(kind: LearnType, { right, best = 0, reviewed = 1, dubbed }: Figures): Outcome {
  if (kind === 'correction') return correctionOutcome(wholePercent(right))
  if (kind === 'review') return reviewOutcome(wholePercent(reviewed))
  if (kind === 'test') return testOutcome(right, best)
  const message = '太棒了，继续加油！'
  if (kind === 'textbook') return { message, left: dubbed ? hearOneself : learnAgain, right: away }
  return { message, left: { label: '退出', way: 'done' }, right: { label: '继续', way: 'report' } }
}

function correctionOutcome(percent: number): Outcome {
  const message = `任务纠错正确率${percent}%`
  if (percent >= 100) return { message, right: away }
  return { message, left: { label: '暂时不了', way: 'done' }, right: learnAgain }
}

function reviewOutcome(percent: number): Outcome {
  if (percent >= 100) return { message: '太棒了！复习完成！', right: away }
  return {
    message: `你完成了${percent}%的复习，继续复习！`,
    left: { label: '暂时不了', way: 'notDone' },
    right: { label: '继续复习', way: 'nextRound' },
  }
}

const passMark = 0.8

function testOutcome(right: number, best: number): Outcome {
  const passed = right >= passMark
  if (right >= 1) return { message: '太棒了，你完成了测试！', right: away, passed }
  const message = passed ? '太棒了，你已通过了测试！' : '你的测试未通过，继续加油！'
  // A child that has passed before needn't repeat the unit.
  if (passed || best >= passMark) return { message, left: testAgain, right: away, passed }
  return { message, left: { label: '继续复习', way: 'reviewUnit' }, right: testAgain, passed }
}

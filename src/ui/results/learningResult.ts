import { boolean, type InferOutput, number, object } from 'valibot'
import { maybe } from '@/core/net/fields'
import { rankName } from './medals'

const name = maybe(rankName)

/** The result of a settlement. A figure that is missing or wrong hides its row. */
export const learningResult = object({
  star: maybe(number()),
  point: maybe(number()),
  isNewPoint: maybe(boolean()),
  comboCount: maybe(number()),
  isNewComboCount: maybe(boolean()),
  addExpValue: maybe(number()),
  currentUserExp: maybe(number()),
  beforeUserExp: maybe(number()),
  beforeLevelName: name,
  beforeLevelExp: maybe(number()),
  currentLevelName: name,
  currentLevelExp: maybe(number()),
  nextLevelName: name,
  nextLevelExp: maybe(number()),
  /** True where the child has the highest rank. */
  isFullLevel: maybe(boolean()),
})
export type LearningResult = InferOutput<typeof learningResult>

/** The stretches of the experience bar: within a rank, up to the next one, and then on from its beginning. */
type Stretch = 'within' | 'up' | 'beyond'

interface Climb {
  barStart: number
  barEnd: number
  level: string
  next?: string
}

export function firstStretch({ beforeLevelName, currentLevelName }: LearningResult): Stretch {
  return beforeLevelName && currentLevelName && beforeLevelName !== currentLevelName ? 'up' : 'within'
}

/** From where to where the bar runs; nothing where the settlement lacks the figures. */
export function climbAlong(result: LearningResult, stretch: Stretch): Climb | undefined {
  const { beforeLevelName, currentLevelName: level, nextLevelName: next, isFullLevel } = result
  const { beforeUserExp = 0, beforeLevelExp = 0, currentUserExp = 0, currentLevelExp = 0, nextLevelExp = 0 } = result
  if (!level) return undefined
  if (stretch === 'up' && beforeLevelName)
    return {
      barStart: part(beforeUserExp - beforeLevelExp, currentUserExp - beforeLevelExp),
      barEnd: 1,
      level: beforeLevelName,
      next: level,
    }
  if (isFullLevel || !next) return { barStart: 0, barEnd: 0, level }
  const length = nextLevelExp - currentLevelExp
  const barStart = stretch === 'within' ? part(beforeUserExp - beforeLevelExp, length) : 0
  return { barStart, barEnd: part(currentUserExp - currentLevelExp, length), level, next }
}

function part(done: number, all: number): number {
  return all > 0 ? Math.min(1, Math.max(0, done / all)) : 0
}

/*
 * Looks up what the numbers in a request stand for, and throws a `Refusal` where there is nothing
 * under them, so that callers can use the result without a check.
 */
import { Refusal } from '../http/endpoint'
import { type Card, cardById, cardsOf } from '../model/catalogue'
import type { LearntStep } from '../model/settlement'
import { type Module, modulesOf, type UnitInBook, unitById } from '../model/textbooks'

export function knownCourse(courseId: number): Card {
  const card = cardById(courseId)
  if (!card) throw new Refusal('没有这节课', 'COMM_ERR')
  return card
}

export function knownLevel(level: number): Card[] {
  const cards = cardsOf(level)
  // An unknown level gives an empty list rather than undefined, hence the look at its length.
  if (!cards.length) throw new Refusal('没有这个级别', 'COMM_ERR')
  return cards
}

export function knownUnit(id: number): UnitInBook {
  const unit = unitById(id)
  if (!unit) throw new Refusal('没有这个单元', 'COMM_ERR')
  return unit
}

/** A step of a textbook unit. On the unit's path, it comes with its `index` there. */
export function stepOf(unitId: number, module: Module, index?: number): LearntStep {
  // The `index` is the caller's claim: the step counts as on the path only if this very module
  // stands there.
  const found = knownUnit(unitId)
  return { unit: found.unit, module, onPath: index !== undefined && modulesOf(found)[index] === module }
}

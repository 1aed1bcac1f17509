import type { Account } from './account'
import { type Card, cardById, cardsOf, lastLevel } from './catalogue'
import { logDeed } from './dayLog'
import { day, dayOf, everyDay, isPlanned, startOf } from './days'
import { earnings, enter } from './ledger'

export type Star = 0 | 0.5 | 1

type LockStatus = 'DONE' | 'STUDYING' | 'UNLOCK' | 'LOCKED_NO_PLAN' | 'LOCKED_FULL_TODAY' | 'LOCKED_PRE_UNFINISH'

export function recordOf(child: Account, card: Card) {
  child.courses[card.id] ??= { stars: [] }
  return child.courses[card.id]!
}

export const studiedStages = (child: Account, card: Card): number => child.courses[card.id]?.stars.length ?? 0
export const isDone = (child: Account, card: Card): boolean => studiedStages(child, card) >= card.stages

export const isFinished = (child: Account, level: number): boolean => cardsOf(level).every(card => isDone(child, card))

/** The card that comes next on the child's level; none once the last level is done. */
export function currentCard(child: Account): Card | undefined {
  return cardsOf(child.level).find(card => !isDone(child, card))
}

/** The adventure that the child is at; the last one for a child who has outgrown them. */
export function currentAdventure(child: Account): Card {
  const adventures = cardsOf(Math.min(child.level, 5))
  return adventures.find(card => !isDone(child, card)) ?? adventures.at(-1)!
}

export function lockStatus(child: Account, card: Card, now: number): LockStatus {
  if (isDone(child, card)) return 'DONE'
  if (card.level.id < child.level) return 'UNLOCK'
  if (card.id !== currentCard(child)?.id) return 'LOCKED_PRE_UNFINISH'
  // A card that was begun may always be finished.
  return studiedStages(child, card) ? 'STUDYING' : (planLock(child, now) ?? 'STUDYING')
}

/** Why the plan lets the child begin nothing more today. */
export function planLock({ plan, courses }: Account, now: number): 'LOCKED_NO_PLAN' | 'LOCKED_FULL_TODAY' | undefined {
  if (!plan) return undefined
  if (!isPlanned(plan.weekDays, now)) return 'LOCKED_NO_PLAN'
  const today = Object.values(courses).filter(({ doneAt }) => doneAt && dayOf(doneAt) === dayOf(now))
  return today.length >= plan.courseNum ? 'LOCKED_FULL_TODAY' : undefined
}

/** The time from which the child may begin the next card. */
export function openSince(child: Account, card: Card, now: number): number {
  const { plan } = child
  if (!plan || !['LOCKED_NO_PLAN', 'LOCKED_FULL_TODAY'].includes(lockStatus(child, card, now))) return child.createdAt
  const next = [1, 2, 3, 4, 5, 6, 7].find(days => isPlanned(plan.weekDays, now + days * day)) ?? 1
  return startOf(dayOf(now) + next)
}

/**
 * Counts one stage of a card, from 1. A repeat can only improve its star, so the same report may come twice. The last
 * stage earns coins and gems, and the last card of a level opens the next level.
 */
export function finishStage(child: Account, card: Card, stage: number, star: Star, now: number): void {
  const record = recordOf(child, card)
  const { stars } = record
  if (stage < 1 || stage > Math.min(stars.length + 1, card.stages)) return
  if (star > (stars[stage - 1] ?? -1)) stars[stage - 1] = star
  if (record.doneAt || stars.length < card.stages) return
  record.doneAt = now
  logDeed(child, deedOf(card), card.id, now)
  enter(child, { cause: `card ${card.id}`, about: `完成《${card.title}》`, at: now, ...earnings.card })
  if (card.level.id === child.level) moveToLevel(child, child.level)
}

function deedOf(card: Card): 'courses' | 'tests' | 'reviews' {
  if (card.course) return 'courses'
  return card.type === 'quiz' ? 'tests' : 'reviews'
}

/** Beginners' courses had three parts once: whoever had finished one has a full star for the fourth. */
export function completeOldCourses(child: Account): Account {
  for (const [id, { doneAt, stars }] of Object.entries(child.courses)) {
    const card = cardById(Number(id))
    while (card && doneAt && stars.length < card.stages) stars.push(1)
  }
  return child
}

/** Sets the plan from today on; earlier days are still judged by the plan that held on them. */
export function planDays(child: Account, weekDays: number, courseNum: number, now: number): void {
  child.plan = weekDays > 0 ? { courseNum, weekDays } : undefined
  const today = dayOf(now)
  child.plannedSince = [
    ...child.plannedSince.filter(({ day }) => day < today),
    { day: today, weekDays: weekDays || everyDay },
  ]
}

/** Moves the child to a level, or to the next one where everything there is done. */
export function moveToLevel(child: Account, level: number): void {
  child.level = level
  while (!currentCard(child) && child.level < lastLevel) child.level++
}

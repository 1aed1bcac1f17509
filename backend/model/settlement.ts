import type { TextbookUnit } from '../content'
import type { Account } from './account'
import type { Card } from './catalogue'
import { logDeed } from './dayLog'
import { dayOf } from './days'
import { climb, experienceFor, levelFor } from './experience'
import { earnForGame } from './ledger'
import { finishStage, isDone, recordOf, type Star, studiedStages } from './progress'
import { weakPointsOf } from './questionLists'
import { lessonOnCard, starsOfLesson, starsOfTest, testOnCard } from './stars'
import { keyOf, type Module } from './textbooks'

type CourseStep = 'PREVIEW_DONE' | 'COURSE_DONE' | 'REVIEW_DONE'

/** The stage that a step of a course finishes: its task was heard, its lesson played, or its weak points reviewed. */
export function stepOfCourse({ stages }: Card, done: CourseStep): number {
  if (done === 'PREVIEW_DONE') return 1
  return done === 'COURSE_DONE' ? 2 : stages
}

/** Finishes a step. Earlier steps that the child has skipped get half a star. */
export function finishStep(child: Account, card: Card, step: number, star: Star, now: number): void {
  for (let before = studiedStages(child, card) + 1; before < step; before++) finishStage(child, card, before, 0.5, now)
  finishStage(child, card, step, star, now)
}

/** Notes that a lesson or a part of an adventure was played: the day counts, whatever is left of the course. */
export function logPlay(child: Account, card: Card, wasDone: boolean, now: number): void {
  if (wasDone) logDeed(child, 'again', card.id, now)
  else if (!isDone(child, card)) logDeed(child, 'begun', card.id, now)
}

export function settleLesson(child: Account, card: Card, right: number, now: number) {
  const stars = starsOfLesson(right)
  const wasDone = isDone(child, card)
  finishStep(child, card, stepOfCourse(card, 'COURSE_DONE'), lessonOnCard(stars), now)
  logPlay(child, card, wasDone, now)
  delete child.courses[card.id]?.place
  return { ...earn(child, card, stars, now), star: stars }
}

/** Ends a round of a review; the last round finishes it. */
export function settleReview(child: Account, card: Card, isLast: boolean, now: number) {
  if (!isLast) return { ...climb(child.experience, 0), star: 0 }
  if (!card.course) finishStage(child, card, 1, 1, now)
  logDeed(child, 'reviews', card.id, now)
  delete child.courses[card.id]?.list
  return { ...earn(child, card, 3, now), star: 3 }
}

export function settleTest(child: Account, card: Card, right: number, now: number) {
  const stars = starsOfTest(right)
  if (stars) finishStage(child, card, 1, testOnCard(stars), now)
  const record = recordOf(child, card)
  record.bestTest = Math.max(record.bestTest ?? 0, right)
  logDeed(child, 'tests', card.id, now)
  delete record.list
  return { ...earn(child, card, stars, now), star: stars, rightPercent: right, maxRightPercent: record.bestTest }
}

/** Ends a correction, which asks again what went wrong. It is for the child's own good, and earns nothing. */
export function settleCorrection(child: Account, card: Card, right: number, now: number) {
  logDeed(child, 'corrections', card.id, now)
  delete child.courses[card.id]?.list
  return { ...climb(child.experience, 0), star: starsOfLesson(right) }
}

/** The most experience that games bring in a day: as much as one lesson. */
const mostFromGames = 30

interface PlayedGame {
  /** Which part was right as the app counts, where just looking at a word is right as well. */
  right: number
  point: number
  comboCount: number
  /** The course for which the game warmed up the words. */
  warmedUp?: number
  /** The step of a textbook unit that the game was, and by which it is paid. */
  step?: LearntStep
}

export function settleGame(child: Account, { right, point, comboCount, warmedUp, step }: PlayedGame, now: number) {
  const { games } = child
  const asked = Object.values(games.asked)
  // Where words were asked, the stars depend on which ones the child knew at once.
  const star = starsOfLesson(asked.length ? asked.filter(Boolean).length / asked.length : right)
  games.asked = {}
  const result = step ? settleStep(child, step, star, now) : gainFromGames(child, experienceFor(star, 0), now)
  earnForGame(child, now)
  const records = { isNewPoint: point > games.bestPoint, isNewComboCount: comboCount > games.bestCombo }
  games.bestPoint = Math.max(games.bestPoint, point)
  games.bestCombo = Math.max(games.bestCombo, comboCount)
  if (warmedUp && !games.warmedUp.includes(warmedUp)) games.warmedUp.push(warmedUp)
  return { ...result, ...records, star, point, comboCount }
}

/** Adds experience from a game, up to the most that a day's games bring on all tablets together. */
export function gainFromGames(child: Account, experience: number, now: number) {
  const { brought } = child.games
  const today = dayOf(now)
  const result = gain(child, Math.max(0, Math.min(experience, mostFromGames - (brought[today] ?? 0))), now)
  brought[today] = (brought[today] ?? 0) + result.addExpValue
  return result
}

export interface LearntStep {
  unit: TextbookUnit
  module: Module
  /**
   * True where the child followed the unit's path, and so earns stars on the step's card. What it chose by itself only
   * brings experience.
   */
  onPath: boolean
}

export function settleStep(child: Account, { unit, module, onPath }: LearntStep, star: number, now: number) {
  const key = keyOf(unit, module)
  const record = child.bookModules[key] ?? { best: 0 }
  const taught = module === 'WORD_LEARNING' && !child.bookModules[key] ? unit.wordIds : []
  const result = gain(child, experienceFor(star, record.best), now)
  child.bookModules[key] = {
    best: Math.max(record.best, star),
    star: onPath ? Math.max(record.star ?? 0, star) : record.star,
  }
  logDeed(child, 'bookModules', key, now)
  for (const id of taught) logDeed(child, 'newWords', id, now)
  return { ...result, star }
}

export const reviewStar = (child: Account, card: Card): Star => (weakPointsOf(child, card).length ? 0.5 : 1)

/** Makes the last star of a course full once none of its words and sentences is weak any more. */
export function completeReview(child: Account, card: Card, now: number): void {
  if (isDone(child, card)) finishStage(child, card, stepOfCourse(card, 'REVIEW_DONE'), reviewStar(child, card), now)
}

/** Adds the experience for stars, but only for those beyond the child's best result so far. */
export function earn(child: Account, card: Card, stars: number, now: number) {
  const record = recordOf(child, card)
  const result = gain(child, experienceFor(stars, record.bestStars ?? 0), now)
  record.bestStars = Math.max(record.bestStars ?? 0, stars)
  return result
}

export function gain(child: Account, experience: number, now: number) {
  const result = climb(child.experience, experience)
  child.experience = result.currentUserExp
  child.earned[dayOf(now)] = (child.earned[dayOf(now)] ?? 0) + experience
  child.tooFast = false
  const level = levelFor(child.experience)
  if (level > levelFor(result.beforeUserExp)) logDeed(child, 'climbed', level, now)
  return result
}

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

/** A course goes by steps: its task is heard, the lesson is played, and at last it is looked at what came of it. */
export const stepOfCourse = ({ stages }: Card, done: CourseStep): number =>
  ({ PREVIEW_DONE: 1, COURSE_DONE: 2, REVIEW_DONE: stages })[done]

/** Whoever comes to a step without the ones before it has half a star for those. */
export function finishStep(child: Account, card: Card, step: number, star: Star, now: number): void {
  for (let before = studiedStages(child, card) + 1; before < step; before++) finishStage(child, card, before, 0.5, now)
  finishStage(child, card, step, star, now)
}

export function settleLesson(child: Account, card: Card, right: number, now: number) {
  const stars = starsOfLesson(right)
  if (isDone(child, card)) logDeed(child, 'again', card.id, now)
  finishStep(child, card, stepOfCourse(card, 'COURSE_DONE'), lessonOnCard(stars), now)
  delete child.courses[card.id]?.place
  return { ...earn(child, card, stars, now), star: stars }
}

/** A review runs in rounds; the last one finishes it. */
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

/** What went wrong is asked again: for the child's own good, so it earns nothing. */
export function settleCorrection(child: Account, card: Card, right: number, now: number) {
  logDeed(child, 'corrections', card.id, now)
  delete child.courses[card.id]?.list
  return { ...climb(child.experience, 0), star: starsOfLesson(right) }
}

/** Games bring as much as a lesson, but nobody climbs by games alone. */
const mostFromGames = 30

interface PlayedGame {
  /** As the app has counted: to look at a word is right as well there. */
  right: number
  point: number
  comboCount: number
  /** Its words were warmed up for this course. */
  warmedUp?: number
  /** It was a step of a textbook's unit, and is paid like one. */
  step?: LearntStep
}

export function settleGame(child: Account, { right, point, comboCount, warmedUp, step }: PlayedGame, now: number) {
  const { games } = child
  const asked = Object.values(games.asked)
  // Where words were asked, it counts which ones the child knew at once.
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

/** Of a day's games together, whichever tablet they were played on. */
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
  /** The child followed the unit's way: its card there has the stars. Whatever it chose by itself brings experience alone. */
  onPath: boolean
}

export function settleStep(child: Account, { unit, module, onPath }: LearntStep, star: number, now: number) {
  const key = keyOf(unit, module)
  const record = child.bookModules[key] ?? { best: 0 }
  const result = gain(child, experienceFor(star, record.best), now)
  child.bookModules[key] = {
    best: Math.max(record.best, star),
    star: onPath ? Math.max(record.star ?? 0, star) : record.star,
  }
  logDeed(child, 'bookModules', key, now)
  return { ...result, star }
}

export const reviewStar = (child: Account, card: Card): Star => (weakPointsOf(child, card).length ? 0.5 : 1)

/** The last star of a course becomes full once nothing of it is weak any more. */
export function completeReview(child: Account, card: Card, now: number): void {
  if (isDone(child, card)) finishStage(child, card, stepOfCourse(card, 'REVIEW_DONE'), reviewStar(child, card), now)
}

/** A star brings experience, and one that was earned before doesn't bring it again. */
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

import { keySentenceOf, questionAbout, questionsOf, questionsWithoutStory } from '../lessons/questionBank'
import type { Account } from './account'
import { type Card, cardById, cards, cardsOf, coursesOf, pageOf } from './catalogue'
import type { WeakPoint } from './weakPoints'

const testQuestions = 5
const warmUpQuestions = 3

/** The courses that a card is about: itself, or for a review or quiz those of its unit. */
function lessonsOf(card: Card): Card[] {
  return card.course ? [card] : cardsOf(card.level.id).filter(({ course, unit }) => course && unit === card.unit)
}

export function closingCard(page: number, type: 'review' | 'quiz'): Card | undefined {
  return cards.find(card => card.type === type && pageOf(card) === page)
}

export function weakPointsOf(child: Account, card: Card): WeakPoint[] {
  const ids = lessonsOf(card).map(({ id }) => id)
  return child.weakPoints.filter(({ courseId }) => ids.includes(courseId))
}

function askAgain(points: WeakPoint[]): string[] {
  const questions = points.map(({ text, courseId }) => {
    const course = cardById(courseId)?.course
    return course && questionAbout(course, text)
  })
  return questions.filter(question => question !== undefined)
}

/**
 * The questions of a review. Of a course, what went wrong there; of a unit everything, and then what is still weak from
 * earlier ones.
 */
export function reviewQuestions(child: Account, card: Card): string[] {
  if (card.course) return askAgain(weakPointsOf(child, card))
  const lessons = lessonsOf(card)
  const older = child.weakPoints.filter(({ courseId }) => courseId < (lessons[0]?.id ?? 0))
  return [...coursesOf(lessons).flatMap(course => [...questionsOf(course), keySentenceOf(course)]), ...askAgain(older)]
}

export function testOfUnit(card: Card): string[] {
  return coursesOf(lessonsOf(card)).flatMap(course => [
    ...questionsWithoutStory(course, testQuestions),
    keySentenceOf(course),
  ])
}

/** The questions before a course, about earlier ones: first what was weak there, then one of each. */
export function warmUp(child: Account, card: Card): string[] {
  const weak = askAgain(child.weakPoints.filter(({ courseId }) => courseId < card.id))
  const before = coursesOf(cards.filter(({ id }) => id < card.id)).slice(-warmUpQuestions)
  const fresh = before.flatMap(course => questionsWithoutStory(course, 1))
  return [...weak, ...fresh].slice(0, warmUpQuestions)
}

/** The latest course that teaches a word or sentence, among those that a card is about. */
export function taughtBy(card: Card, text: string): number | undefined {
  return lessonsOf(card).findLast(({ course }) => course && questionAbout(course, text))?.id
}

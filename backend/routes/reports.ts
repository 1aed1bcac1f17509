import { type Course, wordsOf } from '../content'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { whole } from '../http/fields'
import { hostOf } from '../http/hostOf'
import type { Account } from '../model/account'
import { type Card, cards, isAdvanced } from '../model/catalogue'
import { isDone } from '../model/progress'

const mostCards = 8
const mostStars = 4

type Adventure = Card & { course: Course }
const isAdventure = (card: Card): card is Adventure => card.course !== undefined && !isAdvanced(card.level.id)
const adventures = cards.filter(isAdventure)

/** Whoever has come to the end of a lesson has a star for that, beside those of its parts. */
function scoreOf(child: Account, card: Adventure): number {
  const won = child.courses[card.id]?.stars.reduce<number>((sum, star) => sum + star, 0) ?? 0
  return Math.min(mostStars, won + 1)
}

const wordsMet = (child: Account): number =>
  new Set(cards.flatMap(card => (card.course && isDone(child, card) ? card.course.wordIds : []))).size

/** What an adventure has taught, as a letter. */
export const reports: Endpoints = {
  'GET /v1/lesson/studyReport': forChild({ lessonId: whole }, (child, { lessonId }, _services, request) => {
    const card = adventures.find(({ id }) => id === lessonId)
    if (!card || !isDone(child, card)) throw new Refusal('学完这一课，就有学习报告', 'COMM_ERR')
    const { course } = card
    const drawn = wordsOf(course).filter(({ picture }) => picture)
    return {
      // A poster prints it as a day.
      lessonId: adventures.indexOf(card) + 1,
      score: scoreOf(child, card),
      title: course.title,
      wordNum: wordsMet(child),
      wordReadTimes: child.readings,
      qyvZeroIndex: `${hostOf(request)}/`,
      cardList: drawn.slice(0, mostCards).map(({ id, en }) => ({ name: en, imageUri: `${id}.webp` })),
      sentenceList: course.patterns.map(({ en }) => ({ sentence: en })),
    }
  }),

  /** The points for it are a request of their own. */
  'POST /v1/stuMagic/userShareCourse': forChild({ lessonId: whole }, () => 'success'),

  'GET /v1/lesson/studyReportList': forChild({}, child =>
    adventures
      .filter(card => isDone(child, card))
      .map(({ id, unit, number }) => ({ lessonId: id, unitId: unit, unitLessonId: number })),
  ),
}

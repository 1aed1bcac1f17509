import { literal } from 'valibot'
import { type Endpoints, forAnyone, forChild, Refusal } from '../http/endpoint'
import { whole } from '../http/fields'
import { hostOf } from '../http/hostOf'
import { adventureById, adventures } from '../lessons/adventures/Adventure'
import type { Account } from '../model/account'
import type { Card } from '../model/catalogue'
import { learntBy } from '../model/courseRecords'
import { dayOf } from '../model/days'
import { hasCounted } from '../model/ledger'
import { isDone } from '../model/progress'
import { sumOf } from '../model/stars'
import { lessonBooks } from '../resources/pictureBooks'
import { plays, songs } from '../resources/tracks'

const mostCards = 8

/** The stars of an adventure: one for each of its four parts. */
const scoreOf = (child: Account, card: Card): number => sumOf(child.courses[card.id]?.stars ?? [])

/** What a finished lesson has opened on the shelves: its book, and its song or else its play. */
function presentsOf({ id }: Card) {
  const book = lessonBooks.find(({ lessonId }) => lessonId === id)
  const track = [...songs, ...plays].find(({ lessonId }) => lessonId === id)
  const presents: object[] = []
  if (book) presents.push({ type: 'pictureBook', name: book.title, coverImageUri: `books/${book.folder}.webp` })
  if (track) presents.push({ type: 'audio', name: track.title, coverImageUri: `tracks/${track.name}.webp` })
  return presents
}

/** Endpoints for the report on an adventure: a letter that tells what the child has learnt. */
export const reports: Endpoints = {
  'GET /v1/lesson/studyReport': forChild({ lessonId: whole }, (child, { lessonId }, _services, request) => {
    const adventure = adventureById(lessonId)
    if (!adventure || !isDone(child, adventure.card)) throw new Refusal('学完这一课，就有学习报告', 'COMM_ERR')
    const { card, course, main, others } = adventure
    return {
      // This number isn't the lesson's id: a poster prints it as a day.
      lessonId: adventures.indexOf(adventure) + 1,
      score: scoreOf(child, card),
      title: course.title,
      wordNum: learntBy(child).words,
      wordReadTimes: child.readings,
      qyvZeroIndex: `${hostOf(request)}/`,
      cardList: [...main, ...others].slice(0, mostCards).map(({ id, en }) => ({
        name: en,
        imageUri: `lessons/${id}.webp`,
        extra: others.some(word => word.id === id) ? 1 : 0,
      })),
      sentenceList: course.patterns.map(({ en }) => ({ sentence: en })),
      rewordList: presentsOf(card),
    }
  }),

  /** Does nothing: the coins for sharing have a request of their own. */
  'POST /v1/stuMagic/userShareCourse': forChild({ lessonId: whole }, () => 'success'),
  'GET /v1/stuMagic/isShareReward': forChild({ lessonId: whole }, (child, _fields, { now }) =>
    hasCounted(child, `COURSE_REPORT_SHARE ${dayOf(now())}`),
  ),

  /**
   * The app reports that the trial lesson begins and that it was played, also before anybody has signed in. Neither is
   * kept.
   */
  'POST /v1/lesson/beforeLesson': forAnyone({}, () => undefined),
  'PUT|POST /v1/stuInfo/finishExpCourse': forAnyone({ course: literal('finish') }, () => undefined),

  'GET /v1/lesson/studyReportList': forChild({}, child =>
    adventures
      .filter(({ card }) => isDone(child, card))
      .map(({ card: { id, unitInBand, number } }) => ({ lessonId: id, unitId: unitInBand, unitLessonId: number })),
  ),
}

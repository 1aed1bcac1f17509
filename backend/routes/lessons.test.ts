/*
 * Plays the endpoints of `lessons` by calling their `answer` directly, without a server or a
 * store. Each test gets a fresh child, and its calls change that child in place, so their order
 * within a test matters. The server's clock stands still at 1,000,000 and the tablet's at
 * 5,000,000, which makes every time in the expectations exact. What is checked is partly the reply
 * and partly the child's own record.
 */
import type { Request } from 'express'
import { beforeEach, expect, test } from 'vitest'
import { readScriptItems } from '@/core/script/readLessonScript'
import { type Account, newAccount } from '../model/account'
import { cards, pageOf } from '../model/catalogue'
import { boardRecord } from '../model/courseRecords'
import { balanceOf } from '../model/ledger'
import { currentCard, moveToLevel } from '../model/progress'
import type { Services } from '../services'
import { lessons } from './lessons'

let child: Account
beforeEach(() => {
  child = newAccount(1, 0, {})
})

function ask(address: keyof typeof lessons, fields: Record<string, unknown>) {
  const services = { now: () => 1_000_000 } as Services
  /** The tablet's clock shows another time than the server's. */
  const request = { get: () => '5000000' } as unknown as Request
  // biome-ignore lint/suspicious/noExplicitAny: each test reads the part that it is about
  return lessons[address]?.answer({ child, fields, services, request }) as any
}

const [hello, , third] = cards
/**
 * Holds the courses of this unit along with the review and the quiz that close it; those two have
 * no `course`.
 */
const unit = cards.filter(card => card.level.id === 6 && card.unit === 1)
const closing = (type: string) => unit.find(card => card.type === type)!
/**
 * Asks for a review unless `fields` brings another `testType`, as it is spread last. The card is
 * named by `courseId` or else by `pageNo`.
 */
const list = (fields: object) => ask('GET /v1/question/list', { testType: 4, ...fields })
/**
 * Sends a single answer; a wrong one makes the point weak in that course, a right one clears it.
 * The key `courserId` is spelt as the endpoint reads it.
 */
const answer = (courserId: number, testPoint: string, right: boolean) =>
  ask('POST /v1/question/answer', {
    pageNo: 0,
    courserId,
    answerTOList: [{ testPoint, skillType: 'Reading', correct: right ? 1 : 0, wrong: right ? 0 : 1 }],
  })
const settle = (courseId: number, right: number, wrong = 0) =>
  ask('POST /v1/userCourse/settleCourseV2', { courseId, readingRightCount: right, readingWrongCount: wrong })

test('a course goes by its three steps, and its last star fills once nothing of it is weak', () => {
  const status = (courseStatus: string) => ask('POST /v1/userCourse/updateCourseStatus', { courseId: 1, courseStatus })
  status('PREVIEW_DONE')
  expect(settle(1, 7, 3)).toMatchObject({ star: 2, addExpValue: 20, currentLevelName: 'Bee' })
  // This has to come before REVIEW_DONE: while the otter is weak, the review earns only half a
  // star, the last 0.5 below.
  answer(1, 'otter', false)
  status('REVIEW_DONE')
  expect(child.courses[1]?.stars).toEqual([1, 0.5, 0.5, 0.5])
  // Half stars are enough to move on: the next card is current although this one isn't full.
  expect(currentCard(child)?.id).toBe(2)

  expect(ask('GET|POST /v1/question/weakPoints', { courseId: 1 })).toEqual({
    weakVocabularies: ['otter'],
    weakSentences: [],
  })
  expect(list({ courseId: 1 }).scripts).toMatchObject([{ scriptsAll: { text: 'otter', test_point: 'otter' } }])
  answer(1, 'otter', true)
  expect(list({ courseId: 1 }).scripts).toEqual([])
  // Playing the lesson again raises its star from 0.5 to 1, but adds only 10: with the 20 of the
  // first time, the experience comes to 30.
  expect(settle(1, 10)).toMatchObject({ star: 3, addExpValue: 10 })
  expect(child.courses[1]?.stars).toEqual([1, 1, 0.5, 1])
  expect(balanceOf(child, 'gems')).toBe(20)
  expect(child.experience).toBe(30)
})

test('a lesson whose first step never reached the server counts all the same', () => {
  settle(1, 10)
  // The step that was skipped is filled in with half a star, while the lesson itself has its full
  // one for 10 right out of 10.
  expect(child.courses[1]?.stars).toEqual([0.5, 1])
})

test('whoever has played the words of a course to their end finds its lesson open on the board', () => {
  const [course] = unit
  const play = (isCompleteModule: boolean) => {
    ask('POST /v1/userCourse/settleGame', { point: 5, comboCount: 2, courseId: course!.id, isCompleteModule })
    return boardRecord(child, course!, 0).finishBeatWords
  }
  // The array is worked out from left to right, so the unfinished round comes first. It passes no
  // `warmedUp` to the settlement, and the board stays at N.
  expect([play(false), play(true)]).toEqual(['N', 'Y'])
})

test('the developer plays without a trace', () => {
  // A copy is needed, since the endpoints change the child in place and a mere reference would
  // equal itself whatever happened.
  const before = structuredClone(child)
  expect(settle(10010, 10)).toMatchObject({ star: 3, addExpValue: 0 })
  ask('POST /v1/userCourse/updateProgress', { courseId: 10010, progressJson: { index: 3 } })
  expect(child).toEqual(before)
})

test('a lesson and a list of questions are each left and found again under the same number', () => {
  answer(1, 'otter', false)
  answer(1, 'boy', false)
  const report = (progressJson: object) =>
    ask('POST /v1/userCourse/updateProgress', { courseId: 1, isGame: false, progressBar: 30, progressJson })
  // Without question ids, a report is the place in the lesson; with them, as below, it is a begun
  // list. Neither report has an `at`, so both count as seen just now and none is dropped as late.
  report({ questionIds: [], index: 7, answers: [{ testPoint: 'yes' }] })
  const begun = list({ courseId: 1 }).scripts.map(({ id }: { id: string }) => id)
  report({ questionIds: begun, index: 1, totalQuestion: 1 })
  answer(1, 'otter', true)
  // The otter is no longer weak, yet the begun list still comes back with the same questions, so
  // that `index` keeps pointing at the right one.
  expect(list({ courseId: 1 })).toMatchObject({
    index: 1,
    totalQuestion: 1,
    scripts: begun.map((id: string) => ({ id })),
  })
  expect(ask('GET /v1/userCourse/getProgressJson', { courseId: 1 })).toEqual({
    index: 7,
    answers: [{ testPoint: 'yes' }],
  })

  // Settling the correction drops the begun list. The next one is drawn anew and holds only the
  // boy, which is still weak.
  ask('POST /v1/userCourse/settleCorrection', { courseId: 1, readingRightCount: 1 })
  expect(list({ courseId: 1 })).toMatchObject({ scripts: [{}] })
  settle(1, 10)
  expect(ask('GET /v1/userCourse/getProgressJson', { courseId: 1 })).toBeUndefined()
})

test('a tablet that tells late where it was takes nothing back of what was done with another one', () => {
  const quiz = closing('quiz')
  const begun = () => list({ testType: 6, pageNo: pageOf(quiz) })
  const questionIds = begun().scripts.map(({ id }: { id: string }) => id)
  const report = (index: number, at: number) =>
    ask('POST /v1/userCourse/updateProgress', { courseId: quiz.id, progressJson: { questionIds, index, at } })
  report(9, 4_999_000)
  // The first report was 1,000 ms old when sent, so it counts as seen at 999,000. This one is
  // 100,000 ms old and counts as seen at 900,000, more than the allowed 30,000 earlier, and is
  // ignored.
  report(5, 4_900_000)
  expect(begun().index).toBe(9)
  ask('POST /v1/userCourse/settleQuiz', { courseId: quiz.id, readingRightCount: 10 })
  // The quiz is settled and its list gone; the late report must not bring the list back.
  report(5, 4_900_000)
  expect(begun().index).toBeUndefined()
  report(1, 5_000_000)
  expect(begun().index).toBe(1)
  // The tablet's clock was set back by a day before this report was sent.
  report(2, 91_400_000)
  // The report before this one lies 86,400,000 ms ahead of the tablet's clock, but its age is held
  // at 0, so it counts as seen at 1,000,000. Otherwise its time would lie a day ahead, and this
  // report would be dropped.
  report(3, 5_000_000)
  expect(begun().index).toBe(3)
})

test('a unit closes with a review and a test; who fails the test is led back to the review', () => {
  moveToLevel(child, 6)
  answer(third!.id, 'four', false)
  const review = closing('review')
  const quiz = closing('quiz')
  const asked = list({ pageNo: pageOf(review) }).scripts
  expect(asked.at(-1)).toMatchObject({ scriptsAll: { test_point: 'four' } })
  expect(asked).toEqual(list({ courseId: review.id }).scripts)

  const finish = (right: number, wrong: number) =>
    ask('POST /v1/userCourse/settleQuiz', { courseId: quiz.id, readingRightCount: right, readingWrongCount: wrong })
  // Seven right out of ten earn two stars in a lesson, but don't pass a test.
  expect(finish(7, 3)).toMatchObject({ star: 0, rightPercent: 0.7, reviewCourseId: review.id, reviewPageNo: 1 })
  const round = (isFinalRound: boolean) =>
    ask('POST /v1/userCourse/settleReview', { courseId: review.id, isFinalRound })
  // Only the final round of a review earns stars.
  expect(round(false).star).toBe(0)
  expect(round(true).star).toBe(3)
  expect(finish(9, 1)).toMatchObject({ star: 2, rightPercent: 0.9, maxRightPercent: 0.9 })
  // The record keeps two stars as 0.5, and `doneAt` is the server's time, not the tablet's.
  expect(child.courses[quiz.id]).toMatchObject({ stars: [0.5], doneAt: 1_000_000 })
})

test('every review and test asks something, each question can be played, and nothing is asked twice', () => {
  for (const card of cards.filter(({ course }) => !course)) {
    const { scripts } = list({ testType: card.type === 'quiz' ? 6 : 4, pageNo: pageOf(card) })
    expect(scripts.length).toBeGreaterThanOrEqual(card.type === 'quiz' ? 15 : 20)
    // The reader has to make an item of every script, or the app would have fewer questions than
    // were sent.
    expect(readScriptItems(scripts)).toHaveLength(scripts.length)
    expect(new Set(scripts.map(({ id }: { id: string }) => id)).size).toBe(scripts.length)
  }
})

test('the warm-up looks back: at what was weak, else at the last courses', () => {
  const points = (courseId: number) =>
    ask('POST /v1/srs/generateWarmupCore', { courseId }).stages[0].scripts.map(
      ({ quiz }: { quiz: { scriptsAll: { test_point: string } } }) => quiz.scriptsAll.test_point,
    )
  expect(points(hello!.id)).toEqual([])
  answer(third!.id, 'four', false)
  expect(points(unit[0]!.id)).toHaveLength(3)
  // A single weak point doesn't fill the warm-up: it comes first, and two other points follow.
  expect(points(unit[0]!.id)[0]).toBe('four')
})

/*
 * Plays the level tests from the drawing of their questions to the keeping of their results, along
 * with the speech reports of courses and the merging of a guest into an account. The endpoints are
 * called directly, on a child that lives only in memory and is new for each test. `ask` reads the
 * variable `child` at every call, so a test can put another child there and go on asking as that
 * one.
 */
import type { Request } from 'express'
import { beforeEach, expect, test } from 'vitest'
import { readScriptItems } from '@/core/script/readLessonScript'
import { Refusal } from '../http/endpoint'
import { type Account, newAccount } from '../model/account'
import { mergeGuest } from '../model/mergeGuest'
import type { Services } from '../services'
import { lessons } from './lessons'
import { levelTests } from './levelTests'

let child: Account
beforeEach(() => {
  child = newAccount(1, 0, {})
})

const endpoints = { ...lessons, ...levelTests }
function ask(address: keyof typeof endpoints, fields: Record<string, unknown> = {}) {
  const services = { now: () => 1_000_000 } as Services
  // biome-ignore lint/suspicious/noExplicitAny: each test reads the part that it is about
  return endpoints[address]?.answer({ child, fields, services, request: {} as Request }) as any
}

interface DrawnQuestion {
  id: string
}
const drawn = (testType: number, levelId: number): DrawnQuestion[] =>
  ask('GET /v1/question/list', { testType, levelId, courseId: '', pageNo: 0, round: 1 }).scripts
/**
 * Each row holds the kind of test, the level, and how many questions are expected for each skill,
 * in the order of `names` below: 10 in all for a beginner, 20 for an advanced level.
 */
const beginners = [1, 2, 3, 4, 5].map(level => [14, level, 5, 5, 0, 0, 0] as const)
const advanced = Array.from({ length: 17 }, (_, index) => [10, index + 1, 5, 5, 4, 3, 3] as const)

test.each([...beginners, ...advanced])('a test of kind %i, level %i, asks about all of that level', (...of) => {
  const [testType, level, ...counts] = of
  const questions = drawn(testType, level)
  const items = readScriptItems(questions)
  const skills = items.map(item => {
    // An item of type `scripts` holds several, and the last of them tells the skill; if it holds
    // none, the item itself is looked at.
    const question = item.type === 'scripts' ? (item.scripts.at(-1) ?? item) : item
    return 'skill_type' in question ? question.skill_type : ''
  })
  const names = ['Listening', 'Speaking', 'Reading', 'Writing', 'Comprehensive']
  expect(names.map(name => skills.filter(skill => skill === name).length)).toEqual(counts)
  // Advanced levels are numbered from 1 but follow five beginners' levels in the course ids:
  // advanced level 3 is looked for as 08, and beginners' level 3 as 03.
  const number = `${testType === 10 ? level + 5 : level}`.padStart(2, '0')
  const courses = new Set(questions.map(({ id }) => id.split(':')[0]))
  expect([...courses].sort()).toEqual([1, 2, 3, 4, 5, 6].map(course => `course-${number}-${course}`))
  expect(new Set(questions.map(({ id }) => id)).size).toBe(questions.length)
  // Questions are drawn afresh for each request, so a second list differs from the first.
  expect(drawn(testType, level)).not.toEqual(questions)
})

/**
 * The `rightPercent` of 1 is a claim that the counts sent along will contradict.
 */
const result = { quizLevel: 3, quizLevelType: 'advanced', seconds: 125, totalQuestions: 20, rightPercent: 1 }
const results = () => ask('GET /v1/stuQuiz/queryResults')

test('the last result of each level is kept, and its share of right answers is counted, not believed', () => {
  expect(results()).toEqual({ quizList: [] })
  const save = (fields: object) => ask('POST /v1/stuQuiz/saveResultV2', { ...result, ...fields })
  save({ listeningRightCount: 1, listeningWrongCount: 4 })
  save({ quizLevelType: 'enlighten', listeningRightCount: 5 })
  save({ listeningRightCount: 3, listeningWrongCount: 2 })
  // The third result replaces the first, as both are for advanced level 3, and moves behind the
  // other kind's. Its share is 3 right out of 5, thus 0.6.
  expect(results()).toMatchObject({
    latestQuizLevel: 3,
    latestQuizLevelType: 'advanced',
    quizList: [
      { quizLevelType: 'enlighten', rightPercent: 1 },
      { quizLevelType: 'advanced', rightPercent: 0.6, listeningRightCount: 3, seconds: 125 },
    ],
  })
  // None of these can be: 21 right answers to 20 questions, fewer than none, or a level above the
  // 17 advanced ones. A refused result leaves the list as it was.
  for (const impossible of [{ readingRightCount: 21 }, { readingRightCount: -1 }, { quizLevel: 18 }])
    expect(() => save(impossible)).toThrow(Refusal)
  expect(results().quizList).toHaveLength(2)
})

test('a guest who signs in to its old account brings its tests, reports and records along', () => {
  const guest = child
  ask('POST /v1/userCourse/settleCourseV2', { courseId: 1, report: { asrCount: 4 } })
  ask('POST /v1/stuQuiz/saveResultV2', { ...result, listeningRightCount: 3 })
  Object.assign(guest.games, { bestPoint: 80, bestCombo: 2, warmedUp: [1] })
  // From here on, `ask` speaks for the old account; the guest is only reachable through `guest`.
  child = newAccount(2, 0, { phone: '13800000002' })
  Object.assign(child.games, { bestPoint: 50, bestCombo: 4, warmedUp: [2] })
  mergeGuest(child, guest, 0)
  expect(results()).toMatchObject({ latestQuizLevel: 3, quizList: [{ listeningRightCount: 3 }] })
  // Each record keeps the better of the two, whichever side it comes from; the courses are joined,
  // the account's own first.
  expect(child.games).toMatchObject({ bestPoint: 80, bestCombo: 4, warmedUp: [2, 1] })
  expect(ask('GET /v1/stuLesson2/getCourserReport', { courseId: 1 })).toEqual({ asrCount: 4 })
})

test('a placement and a skipped test move the child, and take nothing from it', () => {
  ask('POST /v1/userCourse/settleCourseV2', { courseId: 1, readingRightCount: 10 })
  const done = structuredClone(child.courses)
  ask('POST /v1/stuQuiz/newSaveResult', { quizLevel: 4, totalQuestions: 40 })
  // The result names no kind and counts as advanced, so 4 becomes level 4 + 5 = 9. Skipping the
  // test leads to level 6, the first advanced one.
  expect(child.level).toBe(9)
  expect(results().latestQuizLevel).toBe(4)
  ask('POST /v1/stuQuiz/skipQuiz')
  expect(child.level).toBe(6)
  expect(child.courses).toEqual(done)
})

test('the report of a course tells how its lesson was read, and there is none before', () => {
  const report = () => ask('GET /v1/stuLesson2/getCourserReport', { courseId: 1 })
  const play = (asrCount: number) =>
    ask('POST /v1/userCourse/settleCourseV2', { courseId: 1, report: { asrCount, correctCount: asrCount } })
  // A report in which nothing was read aloud isn't saved, so the course still has none.
  play(0)
  expect(report()).toBeUndefined()
  play(4)
  expect(report()).toEqual({ asrCount: 4, correctCount: 4 })
})

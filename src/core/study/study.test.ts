/*
 * Checks levels, plans and course lists, from plain arithmetic up to whole calls of
 * `fetchCourseList` and `courseNow` with `api.get` replaced. The schema normally runs inside that
 * replaced call, so the list tests parse their results with `courseList` before handing them over.
 * `fetchCourseList` remembers the newest answer for a level between calls. That is why the tests
 * that fetch lists each use a level of their own: a new one needs a pair of `levelId` and
 * `isAdvanced` that is still free.
 */
import { parse } from 'valibot'
import { expect, test, vi } from 'vitest'
import { files } from '@/platform/files'
import { api } from '../net/api'
import { formOutbox, outbox } from '../net/Outbox'
import { courseItem, isAdventure } from './courseItem'
import { levelKey, type ServerLevel, serverLevel } from './levels'
import { courseList, courseNow, fetchCourseList, refreshStudyNewStatus } from './studyApi'
import { daysFor, planEstimate, weekDayFlags, weekDaysNumber } from './studyPlan'
import { studyPlanOf } from './studyPlanSummary'
import { studyState } from './studyState'

test('levels are counted in one row here and in two on the server', () => {
  // Numbers 1 to 5 keep their id. From 6 on, 5 is taken off and the level is advanced, so 22
  // becomes 17.
  expect([1, 5, 6, 22].map(serverLevel)).toEqual([
    { levelId: 1, isAdvanced: false },
    { levelId: 5, isAdvanced: false },
    { levelId: 1, isAdvanced: true },
    { levelId: 17, isAdvanced: true },
  ])
  for (let key = 1; key <= 22; key++) expect(levelKey(serverLevel(key))).toBe(key)
})

// In the first row, 1010101 has four learning days; two courses on each make 8 a week, and 20 / 8
// * 7 = 17.5 is rounded up to 18. Without any learning day the result is 0, not a division by
// zero.
test.each([
  [20, { planWeekDays: 1010101, planCourseNum: 2 }, 18],
  [20, { planWeekDays: 0, planCourseNum: 2 }, 0],
  [20, { planWeekDays: null, planCourseNum: 2 }, 0],
  [0, { planWeekDays: 1111111, planCourseNum: 1 }, 0],
])('%i courses at %o take %i days', (courses, pace, days) => {
  expect(daysFor(courses, pace)).toBe(days)
})

test('a plan counts what is left of the level, as the home page does, and all levels after it', () => {
  // Index 4 is the fifth level. The 17 levels after it come without a count and are taken as 40
  // courses each: 12 + 17 * 40 = 692.
  expect(planEstimate(4, 12, { planWeekDays: 1111111, planCourseNum: 1 })).toEqual({ toNextLevel: 12, toEnd: 692 })
  // Nothing follows index 21, so both numbers agree. Zero courses a day is reckoned as one;
  // otherwise `daysFor` would give 0.
  expect(planEstimate(21, 40, { planWeekDays: 1111111, planCourseNum: 0 })).toEqual({ toNextLevel: 40, toEnd: 40 })
  const levels = Array.from({ length: 22 }, () => ({ course_count: 6 }))
  // Counts that are given replace the usual ones: indexes 19 to 21 add 3 * 6 = 18 to the 2 courses
  // left.
  expect(planEstimate(18, 2, { planWeekDays: 1111111, planCourseNum: 1 }, levels).toEnd).toBe(20)
  // The order of the days doesn't matter, as each adds its own power of ten: 10000 + 1 + 100. The
  // flags read the number back from its lowest digit.
  expect(weekDaysNumber([5, 1, 3])).toBe(10101)
  expect(weekDayFlags(10101)).toEqual([1, 0, 1, 0, 1, 0, 0])
})

test('a plan names its level in the one row, and its days; without days it makes no promise', () => {
  // Two of these four courses are short of their three steps. With 2 courses on each of 4 days a
  // week, that takes 2 / 8 * 7 = 1.75, so 2 days.
  const steps = [0, 1, 3, 3].map((studiedStage, courseId) => ({ courseId, studiedStage, sumStage: 3 }))
  const list = { levelId: 1, isAdvanced: true, courseList: steps, planLevel: 1, planIsAdvanced: true, planCourseNum: 2 }
  expect(studyPlanOf(parse(courseList, { ...list, planWeekDays: 1010101 }))).toMatchObject({
    level: 6,
    weekDays: [1, 0, 1, 0, 1, 0, 1],
    estimate: { toNextLevel: 2 },
  })
  expect(studyPlanOf(parse(courseList, list)).estimate).toBeUndefined()
  // The child has finished the plan's level, and learns in the next one.
  expect(studyPlanOf(parse(courseList, { ...list, levelId: 2, isFinishPlan: true })).level).toBe(7)
})

test('what the server tells of one course brings its card up to date, and leaves all else as it is', async () => {
  const card = parse(courseItem, { courseId: 7, type: 'course', title: 'Salt', level: 'movers', courseNumber: 1.3 })
  const told = { courseId: '7', title: null, sumStage: '3', studiedStage: 3, stageStar: ['1', 0.5, null] }
  // The mock has to run the schema it is given on the raw answer, because that schema holds the
  // known card and lays the answer over it. Null values are dropped first, which is how the title
  // survives.
  vi.spyOn(api, 'get').mockImplementation(async (_path, _fields, options) => {
    const read = options?.result && parse(options.result, told)
    return { ok: true, result: read }
  })
  const { courseNumber, title, ...course } = await courseNow(card)
  expect(courseNumber).toBe('1.3')
  expect(title).toBe('Salt')
  // The answer has no `lockStatus`; `withStep` sets DONE because 3 of 3 steps are done.
  expect(course).toMatchObject({ type: 'course', level: 'movers', studiedStage: 3, lockStatus: 'DONE' })
})

test('a beginners’ course is an adventure, whichever field of the server says so', () => {
  const courses = [{ type: 'enlighten' }, { type: 'course', level: 'enlighten' }, { type: 'course', level: null }]
  const adventures = (isAdvanced: boolean, listed: object[]) =>
    parse(courseList, { isAdvanced, courseList: listed.map(course => ({ courseId: 1, ...course })) }).courseList.map(
      isAdventure,
    )
  // A list that isn't advanced overwrites the level of its courses with `forBeginners`, so even a
  // null level counts.
  expect(adventures(false, courses)).toEqual([true, true, true])
  expect(adventures(true, [{ type: 'course', level: 'starters' }])).toEqual([false])
})

test('before the current course only those are counted that can be shown', () => {
  const courses = [{ courseId: 1 }, { courseId: null }, { courseId: 3 }]
  // Only place 0 lies before place 2 and has an id. The result, 1, points at course 3 in the
  // shortened list.
  expect(parse(courseList, { levelId: 1, courseList: courses, curCourseIndex: 2 }).curCourseIndex).toBe(1)
})

test.each([
  ['today', 0, 'LOCKED_FULL_TODAY', true],
  ['yesterday, and nothing newer can be had,', 24 * 3600 * 1000, 'STUDYING', false],
])('a child that was told %s that it has learnt enough', async (_, ago, next, isFull) => {
  const courses = ['DONE', 'LOCKED_FULL_TODAY', 'LOCKED_PRE_UNFINISH'].map(lockStatus => ({ courseId: 1, lockStatus }))
  // One reply serves both calls below: the first reads its courses, the second stores it as counts
  // with `available`. The two rows need different levels, or today's newer answer would be
  // returned in place of yesterday's.
  const result = { ...parse(courseList, { levelId: isFull ? 1 : 2, courseList: courses }), available: false }
  vi.spyOn(api, 'get').mockResolvedValue({ ok: true, serverTime: api.serverTime - ago, result })
  const list = await fetchCourseList()
  // In an answer of an earlier day, the first course that the plan held back is judged again, and
  // without `planWeekDays` it opens. The last one waits for another course, not for the plan, and
  // stays locked.
  expect(list?.result?.courseList.map(({ lockStatus }) => lockStatus)).toEqual(['DONE', next, 'LOCKED_PRE_UNFINISH'])
  await refreshStudyNewStatus()
  expect(studyState.isFullOn(api.serverTime)).toBe(isFull)
})

test.each([
  ['free', 1111110, 'LOCKED_NO_PLAN'],
  ['for learning', 1, 'STUDYING'],
])('an answer of Sunday opens the next course on a Monday as the plan has it: %s', async (_, planWeekDays, next) => {
  // With the clock held at a Monday in Beijing, 24 hours earlier is Sunday. Monday is the lowest
  // digit of the plan: 1111110 leaves it free, 1 has nothing else.
  vi.spyOn(api, 'serverTime', 'get').mockReturnValue(Date.parse('2027-01-11T18:00:00+08:00'))
  for (const lockStatus of ['STUDYING', 'LOCKED_NO_PLAN', 'LOCKED_FULL_TODAY']) {
    const courses = [{ courseId: 1, lockStatus }]
    const result = parse(courseList, { levelId: 6, courseList: courses, planWeekDays })
    vi.spyOn(api, 'get').mockResolvedValue({ ok: true, serverTime: api.serverTime - 24 * 3600 * 1000, result })
    expect((await fetchCourseList())?.result?.courseList[0]?.lockStatus).toBe(next)
  }
})

test('on a bad line an earlier answer for a level takes nothing back that the child has done since', async () => {
  const answer = (ago: number, studiedStage: number) => {
    const result = parse(courseList, { levelId: 3, courseList: [{ courseId: 1, studiedStage }] })
    vi.spyOn(api, 'get').mockResolvedValue({ ok: true, serverTime: api.serverTime - ago, result })
  }
  const studied = async (level?: ServerLevel) => (await fetchCourseList(level))?.result?.courseList[0]?.studiedStage
  answer(1000, 2)
  expect(await studied()).toBe(2)
  answer(60_000, 0)
  // The answer is a minute old and the one before it a second, so the earlier result stands,
  // although this call names the level and the first did not.
  expect(await studied({ levelId: 3, isAdvanced: false })).toBe(2)
  answer(0, 3)
  expect(await studied()).toBe(3)
})

test('after a restart on a bad line, the newest answer for a level serves, however it was asked for', async () => {
  const answer = (ago: number, studiedStage: number) => ({
    ok: true,
    isFromCache: true,
    serverTime: api.serverTime - ago,
    result: parse(courseList, { levelId: 2, isAdvanced: true, courseList: [{ courseId: 1, studiedStage }] }),
  })
  vi.spyOn(api, 'get').mockResolvedValue(answer(60_000, 1))
  const known = vi.spyOn(api, 'knownReply').mockResolvedValue(answer(1000, 3))
  expect((await fetchCourseList())?.result?.courseList[0]?.studiedStage).toBe(3)
  // A cached answer makes `fetchCourseList` look up the same level under the other way of asking,
  // here with the level named. That reply is newer and wins.
  expect(known.mock.calls[0]?.[1]).toEqual({ levelId: 2, isAdvanced: true })
})

test('a course is as far as the child has come with it, before the server has heard of that', async () => {
  const courses = [1, 2, 3].map(courseId => ({ courseId, studiedStage: 1, sumStage: 3, lockStatus: 'STUDYING' }))
  const result = parse(courseList, { levelId: 4, courseList: courses })
  vi.spyOn(api, 'get').mockResolvedValue({ ok: true, result })
  const deedOf = (name: string, courseId: number, courseStatus?: string) => ({
    id: `${courseId}`,
    path: `/v1/userCourse/${name}`,
    body: { courseId, courseStatus },
  })
  // Both deeds still wait to be sent. The first lifts its course to step 2, the second to step 3
  // of 3, which also makes it DONE; course 3 has none and stays.
  const deeds = [deedOf('settleCourseV2', 1), deedOf('updateCourseStatus', 2, 'REVIEW_DONE')]
  vi.spyOn(formOutbox, 'waiting').mockResolvedValue(deeds)
  const shown = (await fetchCourseList())?.result?.courseList.map(item => [item.studiedStage, item.lockStatus])
  expect(shown).toEqual([
    [2, 'STUDYING'],
    [3, 'DONE'],
    [1, 'STUDYING'],
  ])
  // Without a reply, `courseNow` falls back on the card it was given and adds the waiting steps
  // itself. The cards still say 1, since `withStep` returns copies.
  vi.mocked(api.get).mockResolvedValue(undefined)
  const stages = (await Promise.all(result.courseList.map(courseNow))).map(({ studiedStage }) => studiedStage)
  expect(stages).toEqual([2, 3, 1])
})

test('an adventure keeps the stars that the server has not heard of, also after a restart', async () => {
  const other = { courseId: 6, studiedStage: 3, sumStage: 4, stageStar: [1, 0.5, 1, 0], lockStatus: 'STUDYING' }
  // A course may have another number than its lesson.
  const renumbered = { ...other, courseId: 105, lessonId: 5 }
  const result = parse(courseList, { levelId: 5, courseList: [renumbered, other] })
  vi.spyOn(api, 'get').mockResolvedValue({ ok: true, result })
  const lessonStages = [0.5, 1, 1, 0.5].map((score, id) => ({ id, stuLessonStage: { stageId: id, score } }))
  const lesson = new File([JSON.stringify({ lessonId: 5, stage: 4, sumStage: 4, lessonStages })], '5.json')
  // Progress is found for lesson 5 alone, so lesson 6 must stay as the server told it, though a
  // part of it waits too.
  vi.spyOn(files, 'find').mockImplementation(async path => (path.endsWith('Lessons/5.json') ? lesson : undefined))
  const parts = [5, 6].map(lessonId => ({
    id: `${lessonId}`,
    path: '/v1/stuLesson2/completeAndQuiz',
    body: { lessonId },
  }))
  vi.spyOn(outbox, 'waiting').mockResolvedValue(parts)
  // Each star is the better of server and device: [1, 0.5, 1, 0] and [0.5, 1, 1, 0.5] give [1, 1,
  // 1, 0.5].
  const played = { ...renumbered, studiedStage: 4, stageStar: [1, 1, 1, 0.5], lockStatus: 'DONE' }
  expect((await fetchCourseList())?.result?.courseList).toMatchObject([played, other])
})

// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { observed } from '@/core/screens/ScreenState'
import { childSettings } from '@/core/user/childSettings'
import { HomeCourseMap } from './HomeCourseMap'

/** The server's next answers, by the level that is asked for; without one, the child's own. */
let levels: Record<number, object>
/** On a slow line the new answer is far away, and only the cached one can be had soon. */
let isSlow = false
/** The answer is the cached one, since the new one takes too long. */
let isBehind = false
/**
 * Replaced as soon as a map watches the foreground; calling it then acts as the child's return to
 * the app.
 */
let comeBack: () => void = () => {}
/** Sends what still waits; true where something has arrived. */
let send = async () => false

// Vitest lifts these mocks above the imports, so the variables above may be used only within
// functions that run later.
vi.mock('@/core/study/studyApi', async importOriginal => ({
  ...(await importOriginal<object>()),
  refreshStudyNewStatus: async () => {},
  // Levels and flags are read at the moment of the call, so a test must set them before the map
  // asks. On a slow line a request that accepts the cache only after a failure never ends, while
  // one with "whenSlow" is answered at once.
  fetchCourseList: async ({ levelId = 0 } = {}, { cache = 'whenSlow' } = {}) =>
    isSlow && cache === 'whenFailed' ? new Promise(() => {}) : { ok: true, isBehind, result: levels[levelId] },
}))
vi.mock('@/core/study/levels', async importOriginal => ({
  ...(await importOriginal<object>()),
  ensureLevelInfo: async () => [],
}))
vi.mock('@/core/user/refreshUserInfo', () => ({ refreshUserInfo: async () => {} }))
vi.mock('@/core/user/childApi', () => ({ reportCurrentPage: () => {} }))
// Wrapped so that a test can replace send after the mock has been made.
vi.mock('@/visitors', () => ({ sendWhatWasLearnt: () => send() }))
vi.mock('@/platform/foreground', () => ({
  watchForeground: (changed: (inFront: boolean) => void) => {
    comeBack = () => changed(true)
    return () => {}
  },
}))

/**
 * Course ids are the places in the list, from 0. No course is current, and none of the 3 stages is
 * done.
 */
const list = (levelId: number, ...titles: string[]) => ({
  isAdvanced: false,
  levelId,
  curCourseIndex: null,
  planCourseNum: 1,
  courseList: titles.map((title, courseId) => ({
    type: 'course',
    title,
    courseId,
    lockStatus: 'UNLOCK',
    studiedStage: 0,
    sumStage: 3,
  })),
})
const titles = (map: HomeCourseMap) => map.courses.map(({ title }) => title)

// Only the levels are set anew. A test that changes isSlow, isBehind or send has to put it back
// itself.
beforeEach(() => {
  levels = { 0: list(2, 'own'), 1: list(1, 'first'), 3: list(3, 'locked') }
})

test('whoever comes back to the app finds its own level, with what is new', async () => {
  const map = observed(new HomeCourseMap())
  await map.load()
  map.start()
  await map.goOn()
  // Nothing is drawn here, so the test itself reports that the cards of a level are there; only
  // then do the courses change.
  map.levelIsThere(3)
  expect(titles(map)).toEqual(['locked'])
  levels = { 0: list(2, 'own, later'), 3: list(3, 'open') }
  comeBack()
  // The return to the app gives no promise to wait for, so the result is polled.
  await vi.waitFor(() => expect(map.nextLevel).toBe(2))
  // Until the new cards can be drawn, all texts speak of those in sight.
  expect(titles(map)).toEqual(['locked'])
  map.levelIsThere(2)
  expect(titles(map)).toEqual(['own, later'])

  await map.goOn()
  map.levelIsThere(3)
  // The level was already seen as "locked"; its new answer must win over what was kept from then.
  expect(titles(map)).toEqual(['open'])

  // A child that goes on before the answer is there stays in that level.
  await map.goBack()
  map.levelIsThere(2)
  levels[0] = list(2, 'own, latest')
  comeBack()
  // Goes on while the answer for level 2 is still under way: that answer must renew the cards in
  // sight, but not take the child back from level 3.
  await map.goOn()
  await vi.waitFor(() => expect(titles(map)).toEqual(['own, latest']))
  expect(map.nextLevel).toBe(3)
  map.release()
})

test('a plan that was made elsewhere, and what was learnt there, show once the child is back', async () => {
  const map = observed(new HomeCourseMap())
  await map.load()
  levels[0] = list(4, 'planned')
  // The promise stands for a page that the child has already left. The plan made there moves it
  // from level 2 to 4.
  await map.visit(Promise.resolve())
  map.levelIsThere(4)
  expect(titles(map)).toEqual(['planned'])
  map.release()
})

test('what could not be told at the end of a lesson is told from home, and then its card has its star', async () => {
  const map = observed(new HomeCourseMap())
  await map.load()
  send = async () => {
    // Only the first call has something to send; later ones find nothing, also in the tests that
    // follow.
    send = async () => false
    // Arrives a timer's turn later, so that the visit ends first and the old title can still be
    // seen right after it.
    await new Promise(arrived => setTimeout(arrived))
    levels[0] = list(2, 'own, with its star')
    return true
  }
  await map.visit(Promise.resolve())
  expect(titles(map)).toEqual(['own'])
  await vi.waitFor(() => expect(titles(map)).toEqual(['own, with its star']))
  map.release()
})

test('whoever had to see old cards, since the line was slow, sees the new ones as soon as they are there', async () => {
  isBehind = true
  const map = observed(new HomeCourseMap())
  await map.load()
  // Only the first answer was an old one. From here on requests bring the new list, and start must
  // ask for it without the child doing anything.
  isBehind = false
  levels[0] = list(2, 'own, with its star')
  map.start()
  await vi.waitFor(() => expect(titles(map)).toEqual(['own, with its star']))
  map.release()
})

test('whoever taps for its current course is led there also on a slow line', async () => {
  const map = observed(new HomeCourseMap())
  await map.load()
  await map.goOn()
  await map.goBack()
  // From here on a request that insists on a new answer never ends, so backToCurrentCourse has to
  // make do with one that may come from the cache; otherwise the test would run into its time
  // limit.
  isSlow = true
  levels[0] = { ...list(2, 'done', 'own'), curCourseIndex: 1 }
  await map.backToCurrentCourse()
  expect(map.currentCourseIndex).toBe(1)
  isSlow = false
  map.release()
})

test('news leads to the next course, unless the child has drawn the cards meanwhile', async () => {
  const map = observed(new HomeCourseMap())
  await map.load()
  const showCard = vi.fn()
  map.strip.holdRow(2, showCard)
  // Each round gives the current course and how far the child draws the cards: not at all in the
  // first, 900 in the second.
  for (const [curCourseIndex, drawnTo] of [
    [1, 0],
    [2, 900],
  ] as const) {
    levels[0] = { ...list(2, 'done', 'done, too', 'own'), curCourseIndex }
    // Not awaited yet, so that the cards move between the request and its answer.
    const news = map.reload(true)
    map.strip.moved(0, drawnTo)
    await news
    // Gives a call that is put off to the next frame the time to happen before the calls are
    // counted.
    await new Promise(requestAnimationFrame)
  }
  // The one call is from the first round; in the second the child's own move keeps the cards where
  // they are.
  expect(showCard).toHaveBeenCalledTimes(1)
  map.release()
})

// The plan is finished in both rows; only the lock of the last course decides between the labels
// for learning and for picture books.
test.each([
  ['has nothing left there is led to the next one', 'DONE', '去学习'],
  ['goes on tomorrow in the next level plays today', 'LOCKED_FULL_TODAY', '读绘本'],
])('who has finished the plan for one level and %s', async (_, lockStatus, label) => {
  const { courseList, ...own } = list(2, 'last')
  const courses = courseList.map(course => ({ ...course, lockStatus }))
  levels[0] = { ...own, courseList: courses, isAdvanced: true, isFinishPlan: true }
  const map = observed(new HomeCourseMap())
  await map.load()
  map.start()
  await vi.waitFor(() => expect(map.onward?.label).toBe(label))
  // Nor is it told that it has finished them all.
  expect(childSettings.getFlag('all_courses_done')).toBeUndefined()
  map.release()
})

test('after the last course of all, an adventure that was never played comes next', async () => {
  // The test above expects this flag to be unset, so it has to run before this one.
  childSettings.set('all_courses_done', true)
  // Without titles the list has no courses at all, and 17 is the last level of the map.
  levels[0] = { ...list(17), isAdvanced: true, isFinishPlan: true }
  const map = observed(new HomeCourseMap())
  await map.load()
  map.start()
  await vi.waitFor(() => expect(map.onward?.label).toBe('去冒险'))
  // The new list has a course and no finished plan, so the invitation has to go.
  levels[0] = list(3, 'planned anew')
  await map.visit(Promise.resolve())
  expect(map.onward).toBe(undefined)
  map.release()
})

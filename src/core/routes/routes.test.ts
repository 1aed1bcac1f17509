/*
 * Checks how locations become pages, how a page stack hands results back, and when the child
 * counts as being at home. The two tables look only at the page objects that pageFor and
 * legacyPage build, while the other tests mostly push, replace and pop, then read what is left on
 * the stack. Whatever goes through mainRouter() works on one shared stack that no hook resets, so
 * pages left open by one test are still there in the next. Tests of older screens and games build
 * their own PageStack.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { provideNotices } from '../notices'
import { UserAccount } from '../user/UserAccount'
import { untilAtHome, untilRestedAtHome } from './homes'
import { legacyNavigate, legacyPage, withQuery } from './legacyRouter'
import { mainRouter, pageFor, popCurrentPage, pushRouteByName, replaceRoute } from './mainRouter'
import { openGameHostPage } from './openGameHostPage'
import { PageStack } from './PageStack'

beforeEach(() => {
  vi.useFakeTimers()
})

// Timers that a test left pending run out on the fake clock, before real time returns and the next
// test starts.
afterEach(async () => {
  await vi.advanceTimersByTimeAsync(5000)
  vi.useRealTimers()
})

// Each row gives a location, its raw arguments and the part of the page that matters. For the mole
// game, '' and null both end as 10010: parseInt finds no number in an empty text, and NaN falls
// through to the default, while '12' and 12 both give 12.
test.each([
  ['/settings', undefined, { name: '/one_key_login' }],
  ['/rank_stage', { ignored: true }, { name: '/rank_stage', args: undefined }],
  ['/basiclevels_stage', { _reload: 7 }, { key: '/basiclevels_stage_7' }],
  ['/video_intro', undefined, { args: { btnText: '跳 过' } }],
  ['/kiv', undefined, { args: { initRoute: '/' } }],
  ['/kiv', { initRoute: '/nowhere' }, { args: { initRoute: '/nowhere' } }],
  ['/whackAMole_page', undefined, { args: { courseId: 10010, level: 'starters' } }],
  ['/whackAMole_page', { coursesID: '' }, { args: { courseId: 10010, level: 'starters' } }],
  ['/whackAMole_page', { coursesID: null }, { args: { courseId: 10010, level: 'starters' } }],
  ['/whackAMole_page', { coursesID: '12' }, { args: { courseId: 12, level: 'starters' } }],
  ['/whackAMole_page', { coursesID: 12, level: 'movers' }, { args: { courseId: 12, level: 'movers' } }],
  ['/teach_page', { learnType: 'Dialogue' }, { args: { learnType: 'dialogue', bookSyncType: 'nul' } }],
  ['/nowhere', undefined, { key: 'error /nowhere' }],
  ['/word_list', { userWordPackId: 5 }, { key: 'error /word_list' }],
])('%s with %o opens a page', (location, args, page) => {
  expect(pageFor(location, args)).toMatchObject(page)
})

test('a lesson without a kind of study says so and stays empty', () => {
  const toast = vi.fn()
  provideNotices({ toast })
  pageFor('/teach_page', {})
  expect(toast.mock.calls[0]?.[0]).toBe('学习类型为空！')
})

test('a double tap opens one page, which hands its result back, and opens again at once', async () => {
  const { stack } = mainRouter()
  const result = pushRouteByName('/studyNotes')
  // The second tap must resolve by itself with undefined. Had it opened a page, its promise would
  // still be waiting after 1 ms and 'open' would win the race.
  expect(await Promise.race([pushRouteByName('/studyNotes'), vi.advanceTimersByTimeAsync(1).then(() => 'open')])).toBe(
    undefined,
  )
  // This needs the router's first page still at the bottom, so the test has to run before those
  // that call go().
  expect(stack.pages.map(page => page.content.name)).toEqual(['/privacy_page', '/studyNotes'])
  popCurrentPage(true)
  expect(await result).toBe(true)
  // Only the first page is left by now, and popCurrentPage must not take that one away.
  popCurrentPage()
  expect(stack.pages).toHaveLength(1)

  // No time has passed on the fake clock, so it is the closing of the page that lets the same tap
  // count again.
  void pushRouteByName('/studyNotes')
  expect(stack.pages).toHaveLength(2)
})

test('whoever waits for a page gets the result of the one that took its place', async () => {
  const { stack } = mainRouter()
  const below = [...stack.pages]
  const result = pushRouteByName('/Sex_stage')
  replaceRoute('/Name_stage')
  expect(stack.pages).toEqual([...below, stack.top])
  expect(stack.top?.content.name).toBe('/Name_stage')
  const old = stack.leaving.find(page => page.content.name === '/Sex_stage')
  // The replaced page has to stay in `leaving` even when its own movement is over, until the page
  // that covers it has settled too.
  if (old) stack.settled(old)
  expect(stack.leaving).toContain(old)
  if (stack.top) stack.settled(stack.top)
  expect(stack.leaving).not.toContain(old)
  popCurrentPage('Lily')
  expect(await result).toBe('Lily')
})

test('going to a location keeps its page, unless a reload is asked for', () => {
  const { stack } = mainRouter()
  mainRouter().go('/basiclevels_stage', { _reload: 1 })
  const first = stack.top
  void mainRouter().push('/rank_stage')
  // The same `_reload` gives the same key, so the page below is kept and '/rank_stage' above it
  // goes. With 2 the key differs and a new page is made.
  mainRouter().go('/basiclevels_stage', { _reload: 1 })
  expect(stack.pages).toEqual([first])
  mainRouter().go('/basiclevels_stage', { _reload: 2 })
  expect(stack.top).not.toBe(first)
})

test('a page that is open already takes the new argument', () => {
  mainRouter().go('/video_intro', { btnText: '关 闭' })
  const page = mainRouter().stack.top
  mainRouter().go('/video_intro')
  expect(mainRouter().stack.top).toBe(page)
  expect(page?.content.args).toEqual({ btnText: '跳 过' })
})

// Values arrive as text and are read by each route: 'true' becomes a boolean, '12' a number, and
// 'x' for a number leaves no arguments at all. The book story's `query` is itself encoded, and
// unpacks to bookId=12&stuBookId=7.
test.each([
  ['/minePage?param=a%20b&bookBack=true', { args: { param: 'a b', bookBack: true }, transition: 'inFromBottom' }],
  ['/bookContentPage?pictureBookId=12', { args: { pictureBookId: 12 } }],
  ['/bookContentPage?pictureBookId=x', { args: undefined }],
  ['/storyPage?path=book&query=bookId%3D12%26stuBookId%3D7', { args: { pictureBookId: 12, stuBookId: 7 } }],
  ['/storyPage?path=xst&query=', { args: { path: 'xst', query: '' } }],
  ['/phoneLogin?type=PhoneLoginType.bind&tmpId=5', { args: { type: 'bind', tmpId: 5 }, transition: 'fadeIn' }],
  ['/addressPage', { transition: 'inFromBottom', transitionMs: 250 }],
  ['/', { transitionMs: 0 }],
  ['/gone', { transition: 'native', args: undefined }],
])('older location %s', (path, page) => {
  expect(legacyPage(new PageStack(), path)).toMatchObject(page)
})

test('an older screen opens over the last one', () => {
  const stack = new PageStack()
  stack.push(legacyPage(stack, '/'))
  void legacyNavigate(stack, withQuery('/minePage', { param: 'a b' }))
  expect(stack.pages.map(page => page.content.key)).toEqual(['/', '/minePage?param=a%20b'])
})

test('behind a game that was given a way on lies nothing but that', async () => {
  // Without a name, openGameHostPage would send the child to '/Sex_stage' and never touch this
  // stack.
  UserAccount.instance.setInfo({ id: 1, stuInfo: { name: 'Lily' } })
  const stack = new PageStack()
  stack.push(legacyPage(stack, '/'))
  stack.push(legacyPage(stack, '/myPage'))
  const played = openGameHostPage(stack, { path: 'xst' }, legacyPage(stack, '/reportListPage'))
  // The game is on the stack before anything is awaited, and replaceAll has removed both older
  // pages.
  expect(stack.pages.map(page => page.content.name)).toEqual(['game host'])
  stack.pop(3)
  expect(await played).toBe(3)
  expect(stack.pages.map(page => page.content.name)).toEqual(['/reportListPage'])
})

test('the older island is a home as well, once nothing lies over it', async () => {
  const inside = new PageStack()
  inside.push(legacyPage(inside, '/'))
  void legacyNavigate(inside, '/lessonsPage')
  mainRouter().go('/kiv')
  Object.assign(mainRouter().stack.top ?? {}, { inside })
  const atHome = vi.fn()
  void untilAtHome().then(atHome)
  await vi.advanceTimersByTimeAsync(100)
  expect(atHome).not.toHaveBeenCalled()
  // With '/lessonsPage' gone, only '/' is left inside, and the wait that began earlier now ends.
  inside.pop()
  await vi.advanceTimersByTimeAsync(100)
  expect(atHome).toHaveBeenCalled()
})

test('who comes back from a lesson has home to itself at first, also for what has waited since before', async () => {
  mainRouter().go('/basiclevels_stage')
  const rested = vi.fn()
  void untilRestedAtHome(1000).then(rested)
  await vi.advanceTimersByTimeAsync(500)
  void pushRouteByName('/studyNotes')
  await vi.advanceTimersByTimeAsync(60_000)
  popCurrentPage()
  // The 500 ms before the visit don't count: together with these 900 they would exceed 1000. The
  // rest starts anew on return, and is over only after the next 200.
  await vi.advanceTimersByTimeAsync(900)
  expect(rested).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(200)
  expect(rested).toHaveBeenCalled()
})

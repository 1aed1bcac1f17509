/*
 * Checks the rules of the map without a server or a screen: how a list becomes pages, which page
 * opens first, where the arrows lead and why an item is locked. The items are parsed by the same
 * schema as real replies, so the last table can also check how a status word becomes stages.
 */
import { parse } from 'valibot'
import { expect, test } from 'vitest'
import { type MapItem, mapItem } from './mapApi'
import { arrowsOf, firstPage, pagesOf, withReasons } from './mapRules'

/** A server may send numbers as texts. */
const item = (courseId: number, type = 'course', more = {}): MapItem =>
  parse(mapItem, { courseId: `${courseId}`, type, levelId: '8', courseStatus: 'REVIEW_DONE', star: null, ...more })
/**
 * A review and a quiz with neighbouring ids and the same status.
 */
const closing = (courseId: number, courseStatus: string) => [
  item(courseId, 'review', { courseStatus }),
  item(courseId + 1, 'quiz', { courseStatus }),
]
const ids = (list: MapItem[]) => pagesOf(list).map(({ items }) => items.map(one => one?.courseId))

test('a review and its test share a page, also where the test is missing or nothing is there', () => {
  expect(ids([item(1), ...closing(2, 'DONE'), item(4)])).toEqual([[1], [2, 3], [4]])
  expect(ids([item(1), item(2, 'review')])).toEqual([[1], [2]])
  expect(ids([item(2, 'review'), item(3)])).toEqual([[2], [3]])
  // Three items that aren't courses are an odd number, so only the known kinds stay: the song is
  // dropped, and 3 and 4 make the pair.
  expect(ids([item(1), item(2, 'song'), ...closing(3, 'DONE')])).toEqual([[1], [3, 4]])
  // Two unknown kinds are an even number, so they are kept and paired by their order, as review
  // and quiz.
  expect(ids([item(1), item(2, 'unit'), item(3, 'exam'), item(4)])).toEqual([[1], [2, 3], [4]])
  expect(ids([])).toEqual([])
})

/**
 * Three pages: a finished course, one with 2 of its 3 stages done, and a locked unit with the
 * courses 3 and 4.
 */
const level = pagesOf([item(1), item(2, 'course', { courseStatus: 'COURSE_DONE' }), ...closing(3, 'LOCKED')])
test.each([
  ['what comes next', {}, 1],
  ['a course', { courseId: 1 }, 0],
  ['a test', { courseId: 4 }, 2],
  ['a course of another level', { courseId: 99 }, 0],
  ['the last page', { courseCursor: -1 }, 2],
  ['a page that is no longer there', { courseCursor: 7 }, 2],
])('the map opens at %s', (_, place, page) => {
  // The latest course is 1, on page 0; only the first row gets as far as using it. Course 99 isn't
  // found, and its -1 is raised to 0; cursor 7 is lowered to the last page, 2.
  expect(firstPage(level, place, 1)).toBe(page)
})

test('where nothing comes next, or all of a level is open, the map opens at the latest course', () => {
  expect(firstPage(pagesOf([item(1), item(2)]), {}, 2)).toBe(1)
  const open = [1, 2, 3].map(id => item(id, 'course', { courseStatus: 'START' }))
  // All three could be current, but the search begins at the page of the latest course, so page 0
  // is passed over.
  expect(firstPage(pagesOf(open), {}, 2)).toBe(1)
  expect(firstPage([], { courseCursor: -1 })).toBe(0)
})

test('arrows lead over the ends of a level but for the first and the last, and invite to what is due', () => {
  const start = { courseStatus: 'START' }
  const due = pagesOf([item(1), item(2, 'course', start)])
  // Page 0 is done and the one after it at its start, hence "next". Page 1 is the last of level 8,
  // so its plain arrow leads to another level.
  expect([0, 1].map(index => arrowsOf(due, index).following)).toEqual(['next', 'plain'])
  const only = (levelId: number) => arrowsOf(pagesOf([item(1, 'course', { levelId })]), 0)
  expect([only(1), only(17)]).toEqual([
    { previous: false, following: 'plain' },
    { previous: true, following: undefined },
  ])
})

test('what is locked waits for what comes before it, and what comes next for another day', () => {
  const locked = [item(1), item(2, 'course', { courseStatus: 'LOCKED' }), ...closing(3, 'LOCKED')]
  const reasons = (isFullToday: boolean) => withReasons(locked, isFullToday).map(({ lockStatus }) => lockStatus)
  const waits = 'LOCKED_PRE_UNFINISH'
  // Only the first item that isn't studied, at index 1, can wait for another day; those behind it
  // wait for what comes before them.
  expect(reasons(true)).toEqual(['DONE', 'LOCKED_FULL_TODAY', waits, waits])
  expect(reasons(false)).toEqual(['DONE', waits, waits, waits])
})

// Each stand is the studied stages, their sum and the lock. A null status becomes "LOCKED", which
// is no known step: its -1 is raised to 0, but the item stays locked.
test.each([
  ['course', 'START', [0, 3, 'STUDYING']],
  ['course', 'COURSE_DONE', [2, 3, 'STUDYING']],
  ['course', 'REVIEW_DONE', [3, 3, 'DONE']],
  ['quiz', 'START', [0, 1, 'STUDYING']],
  ['quiz', 'DONE', [1, 1, 'DONE']],
  ['course', null, [0, 3, 'LOCKED']],
])('one word tells how far a %s is: %s', (type, courseStatus, stand) => {
  const { studiedStage, sumStage, lockStatus } = item(1, type, { courseStatus })
  expect([studiedStage, sumStage, lockStatus]).toEqual(stand)
})

import { expect, test } from 'vitest'
import type { MapItem } from './mapApi'
import { arrowsOf, firstPage, pagesOf } from './mapRules'

const item = (courseId: number, type = 'course', more: Partial<MapItem> = {}): MapItem => ({
  ...{ courseId, type, levelId: 8, title: '', level: 'movers', courseNumber: '', unitNo: 1, courseNo: 1, cover: '' },
  ...{ lockStatus: 'DONE', stageStar: [], sumStage: 3, studiedStage: 3, courseStatus: 'REVIEW_DONE' },
  ...more,
})
const closing = (courseId: number, courseStatus: string) => [
  item(courseId, 'review', { courseStatus }),
  item(courseId + 1, 'quiz', { courseStatus }),
]
const ids = (list: MapItem[]) => pagesOf(list).map(({ items }) => items.map(one => one?.courseId))

test('a review and its test share a page, also where the test is missing or nothing is there', () => {
  expect(ids([item(1), ...closing(2, 'DONE'), item(4)])).toEqual([[1], [2, 3], [4]])
  expect(ids([item(1), item(2, 'review')])).toEqual([[1], [2]])
  expect(ids([item(2, 'review'), item(3)])).toEqual([[2], [3]])
  expect(ids([item(1), item(2, 'song'), ...closing(3, 'DONE')])).toEqual([[1], [3, 4]])
  expect(ids([])).toEqual([])
})

const level = pagesOf([item(1), item(2, 'course', { lockStatus: 'STUDYING' }), ...closing(3, 'LOCKED')])
test.each([
  ['what comes next', {}, 1],
  ['a course', { courseId: 1 }, 0],
  ['a test', { courseId: 4 }, 2],
  ['a course of another level', { courseId: 99 }, 0],
  ['the last page', { courseCursor: -1 }, 2],
  ['a page that is no longer there', { courseCursor: 7 }, 2],
])('the map opens at %s', (_, place, page) => {
  expect(firstPage(level, place, 1)).toBe(page)
})

test('where nothing comes next, the map opens at the latest course', () => {
  expect(firstPage(pagesOf([item(1), item(2)]), {}, 2)).toBe(1)
  expect(firstPage([], { courseCursor: -1 })).toBe(0)
})

test('arrows lead over the ends of a level but for the first and the last, and invite to what is due', () => {
  const start = { courseStatus: 'START' }
  const due = pagesOf([item(1), item(2, 'course', start)])
  expect([0, 1].map(index => arrowsOf(due, index).following)).toEqual(['next', 'plain'])
  const only = (levelId: number) => arrowsOf(pagesOf([item(1, 'course', { levelId })]), 0)
  expect([only(1), only(17)]).toEqual([
    { previous: false, following: 'plain' },
    { previous: true, following: undefined },
  ])
})

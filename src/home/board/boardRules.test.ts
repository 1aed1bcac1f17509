/*
 * Checks how board items are grouped into sheets, and how one item's status, progress and finished
 * steps follow from what the server tells. The builder fills in a playable course on page 6, so
 * each case names just the fields it depends on.
 */
import { expect, test } from 'vitest'
import type { BoardItem } from './boardApi'
import { courseOf, progressIn, sheetsOf } from './boardRules'

const item = (courseId: number, fields: Partial<BoardItem> = {}): BoardItem => ({
  courseId,
  pageNo: 6,
  type: 'course',
  title: '',
  level: 'starters',
  levelId: 1,
  courseNumber: '1.1',
  progressStatus: 'CAN_START',
  ...fields,
})

test('the cards of a sheet hang together, in the order of the sheets, and none is left out', () => {
  // Cards 2 and 3 keep page 6 and so come before card 1 on page 7; the ten on page 9 split after
  // eight.
  const few = [item(1, { pageNo: 7 }), item(2), item(3)]
  const many = Array.from({ length: 10 }, (_, index) => item(index + 10, { pageNo: 9 }))
  const ids = sheetsOf([...few, ...many]).map(sheet => sheet.map(({ courseId }) => courseId))
  expect(ids).toEqual([[2, 3], [1], [10, 11, 12, 13, 14, 15, 16, 17], [18, 19]])
})

// Statuses are compared without regard to case. A locked card shows no progress even where 10 is
// told, and an unknown status counts as open but has no progress.
test.each([
  [{ progressStatus: 'LOCKED', progressBar: 10 }, 'LOCKED', undefined],
  [{ progressStatus: 'Done', progressBar: 100 }, 'DONE', undefined],
  [{ progressStatus: 'COURSE_IN_PROGRESS', progressBar: 45, isStudying: 'Y' }, 'STUDYING', 0.45],
  [{ progressStatus: 'CAN_START' }, 'UNLOCK', undefined],
  [{ progressStatus: 'SOMETHING', progressBar: 45 }, 'UNLOCK', undefined],
])('a card at %o', (given, lockStatus, progress) => {
  expect(courseOf(item(1, given)).lockStatus).toBe(lockStatus)
  expect(progressIn(item(1, given))).toBe(progress)
})

test('a child in the game after a lesson has that lesson behind it', () => {
  expect(courseOf(item(1, { progressStatus: 'GAME_IN_PROGRESS' })).studiedStage).toBe(2)
})

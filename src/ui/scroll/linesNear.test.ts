/*
 * Checks which lines are built around the first one shown.
 */
import { expect, test } from 'vitest'
import { linesNear } from './linesNear'

// Six shown make 12 built: from 50 they begin at 50 − 3 = 47, from 95 at 100 − 12 = 88.
test.each([
  ['at the beginning', 100, 0, { first: 0, end: 12 }],
  ['in the middle', 100, 50, { first: 47, end: 59 }],
  ['at the end', 100, 95, { first: 88, end: 100 }],
  ['drawn past its end', 100, -2, { first: 0, end: 12 }],
  ['a short list', 4, 0, { first: 0, end: 4 }],
  ['an empty one', 0, 0, { first: 0, end: 0 }],
])('of a list with six lines in its window, %s', (_, count, firstShown, lines) => {
  expect(linesNear(count, firstShown, 6)).toEqual(lines)
})

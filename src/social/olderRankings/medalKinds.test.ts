/*
 * Pins down where ownFirst puts the child's entry and when hasNothing holds, with 5 as the child's
 * id in the entries and in the calls.
 */
import { expect, test } from 'vitest'
import { hasNothing, ownFirst } from './medalKinds'

const entry = (studentId: number | undefined, badgeNum: number) => ({
  studentId,
  badgeNum,
  rank: 0,
  stars: 0,
  halfStars: 0,
})

// In the first case the child moves from index 3 to index 1, the first of the three sevens. An own
// index of -1 matches no entry, so the child is missing there.
test.each([
  ['first among those with as much', [9, 7, 7, 7, 2], 3, [undefined, 5, undefined, undefined, undefined]],
  ['where it stands, when nobody has as much', [9, 7, 2], 2, [undefined, undefined, 5]],
  ['nowhere without a place', [9, 7], -1, [undefined, undefined]],
])('the child is %s', (_name, counts, own, expected) => {
  const entries = counts.map((count, index) => entry(index === own ? 5 : undefined, count))
  expect(ownFirst(entries, 5).map(({ studentId }) => studentId)).toEqual(expected)
})

// Being absent from 5 entries means having nothing, but being absent from 20 doesn't.
test.each([
  [5, undefined, true],
  [5, 2, false],
  // A child behind the end of a long list may have stars, too.
  [20, undefined, false],
])('of %i children with stars, the child being at %s: has it nothing? %s', (count, own, expected) => {
  const entries = Array.from({ length: count }, (_, index) => entry(index === own ? 5 : undefined, 3))
  expect(hasNothing(entries, 5)).toBe(expected)
})

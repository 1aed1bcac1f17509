/*
 * Checks which film is on at a given time and how fast a late film runs. The three films make a
 * round of 100 seconds.
 */
import { expect, test } from 'vitest'
import { onAir, paceFor } from './programmeRules'

const videoList = [{ duration: 30 }, { duration: 50 }, { duration: 20 }]
const programme = { startDate: 1_000_000, endDate: 5_000_000, sumTime: 100, videoList }

// After 2042 seconds, 42 are left of the round, which is 12 into the second film. At 77 that film
// has 3 seconds left, fewer than 5, so the next one is announced.
test.each([
  ['at the start', 0, { index: 0, seconds: 0 }],
  ['in the second film', 42, { index: 1, seconds: 12 }],
  ['many rounds later, the same', 2042, { index: 1, seconds: 12 }],
  ['too little is left: the next from its start', 77, { index: 2, seconds: 0, startsIn: 3 }],
  ['the first follows the last', 97, { index: 0, seconds: 0, startsIn: 3 }],
  ['in the morning', -1, undefined],
  ['at bedtime', 4000, undefined],
])('%s', (_, seconds, expected) => {
  expect(onAir(programme, programme.startDate + seconds * 1000)).toEqual(expected)
  // A sum of 0 falls back to the films' own 100 seconds, and 130 is cut to them.
  for (const sumTime of [0, 130])
    expect(onAir({ ...programme, sumTime }, programme.startDate + seconds * 1000)).toEqual(expected)
})

test('a film that came late runs a little faster until it has caught up', () => {
  expect([-9, -0.4, 0.05, 0.4, 9].map(paceFor)).toEqual([0.8, 0.9, 1, 1.1, 1.25])
})

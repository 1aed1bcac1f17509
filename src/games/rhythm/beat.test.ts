/*
 * Worked cases hold the arithmetic of the beat to exact numbers, mostly at its edges.
 */
import { expect, test } from 'vitest'
import { hiddenDelay, isOnBeat, lateness, msToNextBeat } from './beat'

test.each([
  [1500, 750, 0],
  [1620, 750, 630],
  [2950, 3000, 50],
  [-100, 750, 100],
])('at %i ms of the music, the next beat of %i comes in %i', (position, interval, next) => {
  expect(msToNextBeat(position, interval)).toBe(next)
})

// Both edges are strict: 630 lies past 750 - 150 = 600 with one lantern, but only equals 750 - 120
// with two.
test.each([
  [0, 5, true],
  [149, 1, true],
  [150, 1, false],
  [630, 1, true],
  [630, 2, false],
])('%i ms before the beat, with %i lanterns: %s', (toNext, level, perfect) => {
  expect(isOnBeat(toNext, level)).toBe(perfect)
})

// toEqual tells -0 from 0, and negating a distance of 0 gives -0.
test('a touch is late or early by the shorter way', () => {
  expect([0, 50, 700].map(lateness)).toEqual([-0, -50, 50])
})

// Sorted, the first row has 300 and 301 in the middle, hence 300.5.
test.each([
  ['by ear, 300 ms late', [310, 290, 305, 300, 280, 320, 299, 301], 300.5],
  ['by ear on an honest tablet', [20, -30, 15, 40, -10, 5, 30, -20], 0],
  ['without any beat', [300, -200, 150, -350, 40, 220, -90, 10], 0],
  ['too few times', [300, 300, 300], 0],
])('tapped %s', (_, late, delay) => {
  expect(hiddenDelay(late)).toBe(delay)
})

/*
 * Checks the limits on a bubble's motion, from before to after.
 */
import { expect, test } from 'vitest'
import { limitMotion } from './limitMotion'

// 12 and -16 make a speed of 20, so both shrink by 15/20; too much tilt leaves 0.6 of the spin.
test.each([
  ['as it is', { x: 3, y: -4, angle: 0.2, spin: 1 }, { x: 3, y: -4, angle: 0.2, spin: 1 }],
  ['too fast', { x: 12, y: -16, angle: 0, spin: 0 }, { x: 9, y: -12, angle: 0, spin: 0 }],
  ['tilted too far', { x: 0, y: 0, angle: -0.5, spin: 1 }, { x: 0, y: 0, angle: -0.3, spin: 0.6 }],
  ['whirling', { x: 0, y: 0, angle: 0.1, spin: -4 }, { x: 0, y: 0, angle: 0.1, spin: -1.5 }],
])('a floating bubble, %s', (_, before, after) => {
  expect(limitMotion(before)).toEqual(after)
})

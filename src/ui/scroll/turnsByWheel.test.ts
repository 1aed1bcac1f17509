/*
 * Feeds timed wheel movements to one listener and collects the steps it turns.
 */
import { expect, test } from 'vitest'
import { turnsByWheel } from './turnsByWheel'

// The touchpad's sum goes 4, 44, 344 and on, and turns only where it first reaches 30. The pause
// of 600 ms is over 150, so the way back counts from 0.
test.each([
  ['one click of a wheel', [[0, 100]], [1]],
  [
    'a touchpad that goes on by itself',
    [
      [0, 4],
      [16, 40],
      [32, 300],
      [48, 200],
      [64, 9],
    ],
    [1],
  ],
  [
    'a hand that only rests on it',
    [
      [0, 3],
      [16, -2],
      [32, 4],
    ],
    [],
  ],
  [
    'on, and back again',
    [
      [0, 100],
      [600, -100],
    ],
    [1, -1],
  ],
])('%s', (_, movements, steps) => {
  const turned: number[] = []
  const hear = turnsByWheel(step => turned.push(step))
  for (const [timeStamp = 0, deltaY = 0] of movements) hear({ timeStamp, deltaX: 0, deltaY })
  expect(turned).toEqual(steps)
})

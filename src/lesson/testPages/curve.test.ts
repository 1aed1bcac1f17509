import { expect, test } from 'vitest'
import { findLowestPoint, measureBend } from './curve'

const ends = { start: { x: 400, y: 350 }, end: { x: 600, y: 350 } }

test.each([
  ['straight', 350, [400, 350], 0],
  ['pulled down', 650, [504, 483], 300],
  ['pulled up', 50, [400, 350], -300],
])('a rope that is %s', (_, y, lowest, bend) => {
  const curve = { ...ends, pull: { x: 500, y } }
  const found = findLowestPoint(curve)
  expect([Math.round(found.x), Math.round(found.y)]).toEqual(lowest)
  expect(measureBend(curve)).toBe(bend)
})

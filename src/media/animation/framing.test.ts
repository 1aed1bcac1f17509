/*
 * Checks the numbers that placeCanvas gives for a figure of 100 by 200 units. The cases share
 * `usual` and override only what they are about; an empty list stands for no place at all.
 */
import { expect, test } from 'vitest'
import { placeCanvas } from './framing'

const frame = { x: -50, y: -200, width: 100, height: 200 }
const usual = { detail: 4, frame, reach: frame, fit: 'contain', scale: 1, clipped: false } as const

// In the first case the view allows min(400 / 100, 400 / 200) = 2, so the figure takes 200 by 400
// from left 100. The ratio of 2 then doubles the pixels and makes the scale 4.
test.each([
  ['fits into its view', {}, 2, [100, 0, 200, 400, 400, 800, 4]],
  ['reaches out of it', { reach: { x: -100, y: -200, width: 200, height: 200 } }, 1, [0, 0, 400, 400, 400, 400, 2]],
  ['covers it, and nothing beyond', { fit: 'cover', clipped: true }, 1, [0, 0, 400, 400, 400, 400, 4]],
  ['takes no more pixels than one sees', {}, 3.5, [100, 0, 200, 400, 400, 800, 4]],
  ['takes no more pixels than its pictures have', { detail: 1 }, 2, [100, 0, 200, 400, 100, 200, 1]],
  ['stands still in the air', { frame: { x: 0, y: 0, width: 0, height: 0 } }, 1, []],
] as const)('a figure %s', (_, more, density, expected) => {
  const placed = placeCanvas(400, 400, { ...usual, ...more }, density)
  const { left, top, width, height, pixelWidth, pixelHeight, scale } = placed ?? {}
  expect(placed ? [left, top, width, height, pixelWidth, pixelHeight, scale] : []).toEqual(expected)
})

test('a large canvas is coarser, since a cheap tablet has to fill it', () => {
  const placed = placeCanvas(2400, 1200, { ...usual, clipped: true }, 2)
  expect((placed?.pixelWidth ?? 0) * (placed?.pixelHeight ?? 0)).toBeLessThan(1_610_000)
})

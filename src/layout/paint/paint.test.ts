/*
 * Checks the numbers behind the painting through functions that need no canvas: picture boxes,
 * stop colours, star corners and radar corners.
 */
import { expect, it } from 'vitest'
import { readLayoutNode } from '../model/readLayoutNode'
import { radarCorners } from './charts/RadarChartPainter'
import { imageBox } from './fills'
import { gradientStopColor } from './gradients'
import { starPath } from './nodeShapes'

it.each([
  ['FILL', { x: -50, y: 0, width: 200, height: 100 }],
  ['FIT', { x: 0, y: 25, width: 100, height: 50 }],
  ['STRETCH', { x: 0, y: 0, width: 100, height: 100 }],
  [undefined, { x: 0, y: 0, width: 100, height: 100 }],
] as const)('a wide picture in a square: %s', (mode, box) => {
  expect(imageBox({ width: 200, height: 100 }, mode, { left: 0, top: 0, right: 100, bottom: 100 })).toEqual(box)
})

// Text of six digits falls back to black, a bare number is read with its alpha first, and 0.5 of
// 255 is rounded up to 128.
it.each([
  ['#80FF0000', [255, 0, 0, 128 / 255]],
  ['#FF0000', [0, 0, 0, 1]],
  [0xff00ff00, [0, 255, 0, 1]],
  [{ r: 1, g: 0.5, b: 0, a: 0.4 }, [255, 128, 0, 0.4]],
  [null, [0, 0, 0, 1]],
])('the colour %j of a gradient', (color, parts) => {
  const { red, green, blue, alpha } = gradientStopColor({ color })
  expect([red, green, blue, alpha]).toEqual(parts)
})

// The shorter side gives a radius of 30 around the middle (50, 30), so the first point is at y =
// 0. Without a corner radius each corner is one pair of numbers, hence ten.
it('a star stands on two feet, its first point straight up', () => {
  const star = readLayoutNode({ type: 'STAR', rect: {}, size: { x: 100, y: 60 } })
  const corners = starPath(star).match(/[\d.]+ [\d.]+/g) ?? []
  expect(corners).toHaveLength(10)
  expect(corners[0]).toBe('50 0')
})

it('values beyond the rim of a radar stay on it', () => {
  const [up, right] = radarCorners({ axes: ['a', 'b', 'c', 'd'], values: [3, -1, 0.5, 1] })
  expect(up?.y).toBe(-1)
  expect(right?.x).toBe(0)
})

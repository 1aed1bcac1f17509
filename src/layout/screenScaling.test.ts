/*
 * Checks how design lengths scale with a stubbed window size, before, during and after a page sets
 * its own canvas.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { initScreenScaling, scaleByScreenHeight, scaleToScreenWidth } from './screenScaling'

afterEach(() => vi.unstubAllGlobals())

function screen(width: number, height: number) {
  vi.stubGlobal('innerWidth', width)
  vi.stubGlobal('innerHeight', height)
}

test('lengths follow the screen; a split one counts as 700 high until a page has its own canvas', () => {
  screen(1104, 600)
  expect(scaleToScreenWidth(100)).toBe(50)
  // The height of 600 is raised to 700 here; with its own canvas, 1334 gives the true 600.
  expect(scaleByScreenHeight(1242)).toBe(700)
  const putBack = initScreenScaling({ width: 750, height: 1334 })
  expect(scaleByScreenHeight(1334)).toBe(600)
  putBack()
  expect(scaleByScreenHeight(1242)).toBe(700)
})

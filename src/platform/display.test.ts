import { expect, test, vi } from 'vitest'
import { isTabletScreen, keepScreenAwake } from './display'

test.each([
  [800, 360, false],
  [1280, 800, true],
  [960, 540, false],
  [1024, 560, true],
])('%i x %i is a tablet: %s', (width, height, tablet) => expect(isTabletScreen(width, height)).toBe(tablet))

test('the screen is held once, and again after the browser has let go', async () => {
  const locks: { released: boolean }[] = []
  const request = async () => locks[locks.push({ released: false }) - 1]
  vi.stubGlobal('navigator', { wakeLock: { request } })
  await keepScreenAwake()
  await keepScreenAwake()
  expect(locks).toHaveLength(1)
  Object.assign(locks[0] ?? {}, { released: true })
  await keepScreenAwake()
  expect(locks).toHaveLength(2)
})

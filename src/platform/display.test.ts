/*
 * Checks which screen sizes count as a tablet, and follows the wake lock through a fake browser
 * that records each lock it hands out.
 */
import { expect, test, vi } from 'vitest'
import { isTabletScreen, keepScreenAwake } from './display'

// For 960 x 540 the diagonal is about 1101 pixels, or 6.9 inches: no tablet. 1024 x 560 gives 7.3.
test.each([
  [800, 360, false],
  [1280, 800, true],
  [960, 540, false],
  [1024, 560, true],
])('%i x %i is a tablet: %s', (width, height, tablet) => expect(isTabletScreen(width, height)).toBe(tablet))

test('the screen is held once, again after the browser has let go, and no longer than somebody looks', async () => {
  const locks: { released: boolean; release(): void }[] = []
  const request = async () => {
    const lock = { released: false, release: () => void Object.assign(lock, { released: true }) }
    locks.push(lock)
    return lock
  }
  vi.stubGlobal('navigator', { wakeLock: { request } })
  // Requests run in a promise chain, so the locks are read only after it has settled.
  const held = () => new Promise(setImmediate).then(() => locks.map(({ released }) => !released))
  const closed = [keepScreenAwake(), keepScreenAwake()]
  expect(await held()).toEqual([true])
  locks[0]?.release()
  closed.push(keepScreenAwake())
  expect(await held()).toEqual([false, true])
  for (const close of closed) {
    expect(await held()).toEqual([false, true])
    // The second call must not count, or the lock would go before the last holder closes.
    close()
    close()
  }
  expect(await held()).toEqual([false, false])
})

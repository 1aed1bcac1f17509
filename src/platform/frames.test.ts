/*
 * Drives the shared frame loop by hand: the stubs collect requested callbacks, and `frameAt` runs
 * them with a chosen time. The loop's state lives in the imported module and outlasts a test, so
 * each test ends its steps to let the next one start from rest.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { everyFrame, framesWanted, isCalmFrame, paintSoon } from './frames'

let callbacks: ((now: number) => void)[] = []
function frameAt(now: number) {
  // `splice(0)` empties the list first, so a frame requested during this one waits for the next
  // call.
  for (const callback of callbacks.splice(0)) callback(now)
}

beforeEach(() => {
  // `push` returns the new length, which serves as the request id: it is never 0, which the loop
  // takes for no request.
  vi.stubGlobal('requestAnimationFrame', (callback: (now: number) => void) => callbacks.push(callback))
  vi.stubGlobal('cancelAnimationFrame', () => {
    callbacks = []
  })
})
afterEach(() => vi.unstubAllGlobals())

it('runs one loop for all, tells each the time that passed, and rests when nobody is left', () => {
  const first: number[] = []
  const second: number[] = []
  const endFirst = everyFrame(elapsed => first.push(elapsed))
  frameAt(1000)
  const endSecond = everyFrame(elapsed => {
    second.push(elapsed)
    endFirst()
  })
  expect(callbacks).toHaveLength(1)
  frameAt(1016)
  // The gap of 7984 ms is cut to 250.
  frameAt(9000)
  expect(first).toEqual([0, 16])
  expect(second).toEqual([16, 250])
  endSecond()
  endSecond()
  expect(framesWanted()).toBe(0)
  expect(callbacks).toHaveLength(0)
})

it.each([
  ['sixty pictures a second: every other one', [0, 17, 33, 50, 66, 83], [0, 33, 66]],
  ['twenty: each of them', [0, 50, 100, 150], [0, 50, 100, 150]],
])('what lives by itself moves at %s', (_, frames, expected) => {
  const calm: number[] = []
  let now = 0
  const end = everyFrame(() => {
    if (isCalmFrame()) calm.push(now)
  })
  // Calm frames need 25 ms: 17 is too early, 33 is calm and resets the sum, and 50 adds only 17.
  for (now of frames) frameAt(now)
  end()
  expect(calm).toEqual(expected)
})

it('starts again from a step that ended the last one, once a frame', () => {
  let calls = 0
  let end = () => {}
  const again = () => {
    calls++
    end()
    // The new step lies beyond the length that the loop noted before it began, so it waits for the
    // next frame.
    end = everyFrame(again)
  }
  end = everyFrame(again)
  frameAt(0)
  frameAt(16)
  expect(calls).toBe(2)
  end()
  expect(callbacks).toHaveLength(0)
})

it('paints once, after everything has moved', () => {
  const order: string[] = []
  const paint = () => order.push('paint')
  const end = everyFrame(() => {
    order.push('move')
    paintSoon(paint)
    paintSoon(paint)
  })
  frameAt(0)
  frameAt(16)
  end()
  expect(order).toEqual(['move', 'paint', 'move', 'paint'])
  const callOff = paintSoon(paint)
  callOff()
  expect(order).toHaveLength(4)
  expect(framesWanted()).toBe(0)
  expect(callbacks).toHaveLength(0)
})

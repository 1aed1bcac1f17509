/*
 * Drives a strip by hand, without a display. The mocked frame source keeps the strip's callback in
 * `frames.step`, and `run` calls it with 16 ms a frame until the strip rests and takes it away.
 * Each test begins with a new strip of 5000 in a window of 2000, so its end is 3000.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

const frames = vi.hoisted(() => ({ step: undefined as ((elapsed: number) => void) | undefined }))
vi.mock('@/platform/frames', () => ({
  everyFrame: (step: (elapsed: number) => void) => {
    frames.step = step
    return () => {
      frames.step = undefined
    }
  },
}))
vi.mock('@/platform/moving', () => ({ somethingMoves: () => {} }))

import { StripMotion } from './StripMotion'

let furthest = 0
let stops = 0
let strip: StripMotion

beforeEach(() => {
  furthest = stops = 0
  strip = new StripMotion({
    moved: position => {
      // The larger of the ways past either end; inside both are at most 0, so it stays 0.
      furthest = Math.max(furthest, position - strip.end, -position)
    },
    stopped: () => stops++,
  })
  strip.measure(5000, 2000)
})

afterEach(() => {
  expect(frames.step, 'nothing runs on').toBeUndefined()
})

function run(): number {
  let taken = 0
  while (frames.step && taken < 1000) {
    frames.step(16)
    taken++
  }
  return taken
}

test('a swipe runs on and comes to rest inside; a resting finger throws nothing', () => {
  strip.grab()
  for (let move = 0; move < 5; move++) strip.drag(40, 16)
  strip.letGo()
  frames.step?.(16)
  expect(strip.grab(), 'a finger that stops it taps no card').toBe(true)
  expect(strip.grab()).toBe(false)
  for (let move = 0; move < 5; move++) strip.drag(40, 16)
  strip.letGo()
  expect(run()).toBeLessThan(150)
  expect(strip.position).toBeGreaterThan(500)
  expect(stops).toBe(1)

  const before = strip.position
  strip.grab()
  strip.drag(40, 16)
  // 200 ms of rest is over the limit of 80, so the speed is dropped and only the drag's 40 remain.
  strip.letGo(200)
  run()
  expect(strip.position).toBeCloseTo(before + 40)
})

test('drawn past its end it gives less and less, can still go 400 past, and returns', () => {
  strip.grab()
  // The first 50 count in full, from 0; the second gives 0.52 × (1 − 50 / 2000)² ≈ 0.49 of its
  // way, about 25.
  for (let move = 0; move < 24; move++) strip.drag(-50, 16)
  expect(furthest).toBeGreaterThan(400)
  expect(furthest).toBeLessThan(600)
  strip.letGo(100)
  expect(run()).toBeLessThan(60)
  expect(strip.position).toBe(0)
})

test('a strip shorter than its window stays; a glide ends where it should, also when it is interrupted', async () => {
  const there = strip.glideTo(9000)
  run()
  await there
  expect(strip.position).toBe(3000)
  strip.measure(5000, 3000)
  expect(strip.position, 'a wider window shows the end').toBe(2000)
  strip.measure(5000, 2000)
  expect(strip.position, 'and gives the place back').toBe(3000)
  // Taking hold of the strip settles this promise without a frame; otherwise the await below would
  // never end.
  const interrupted = strip.glideTo(0)
  strip.grab()
  strip.letGo(100)
  await interrupted
  run()
  strip.measure(1000, 2000)
  expect(strip.position).toBe(0)
})

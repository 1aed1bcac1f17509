/*
 * Drives the player by hand, without a browser or real pictures. The mocked everyFrame collects
 * callbacks in `frames`, which `run` calls step by step, and the index of a decoded frame travels
 * through to `onFrame`. `frameCount` must be set before the player opens its file.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { AnimatedImagePlayer } from './AnimatedImagePlayer'

let frames: ((elapsed: number) => void)[] = []
let frameCount = 0
const closed = vi.fn()

vi.mock('../readFile', () => ({ readFile: async () => new Uint8Array([1]) }))
vi.mock('@/platform/frames', () => ({
  everyFrame(step: (elapsed: number) => void) {
    frames.push(step)
    return () => {
      frames = frames.filter(each => each !== step)
    }
  },
}))

beforeEach(() => {
  frames = []
  vi.stubGlobal(
    'ImageDecoder',
    class {
      completed = Promise.resolve()
      tracks = { selectedTrack: { frameCount } }
      decode = async ({ frameIndex }: { frameIndex: number }) => ({ image: { frameIndex, close() {} } })
      close = closed
    },
  )
  vi.stubGlobal('createImageBitmap', async (frame: object) => frame)
})
afterEach(() => vi.unstubAllGlobals())

const settle = () => new Promise(resolve => setTimeout(resolve))

async function run(count: number, options: ConstructorParameters<typeof AnimatedImagePlayer>[1], steps: number) {
  frameCount = count
  const indexes: number[] = []
  const finished = vi.fn()
  const player = new AnimatedImagePlayer('assets/star.webp', { ...options, onFinished: finished })
  // Set in time for the first frame, since the constructor's start waits for the file first.
  player.onFrame = frame => indexes.push('frameIndex' in frame ? Number(frame.frameIndex) : -1)
  await settle()
  const play = async (times: number) => {
    for (let step = 0; step < times; step++) {
      // One frame lasts 42 ms, so each call is due for a step; without the wait after it, the next
      // would be skipped while decoding.
      for (const frame of [...frames]) frame(42)
      await settle()
    }
  }
  await play(steps)
  return { player, indexes, play, ends: () => finished.mock.calls.length }
}

// A round of ten frames shows nine before the step that ends it, hence 18 for two rounds.
test.each([
  ['ten frames twice', 10, { loops: 2 }, 18, 1],
  ['a single frame', 1, { loops: 1 }, 1, 1],
  ['without an end', 3, {}, 40, 0],
  ['one chosen frame', 5, { frame: 3 }, 1, 0],
  ['paused', 5, { loops: 1, paused: true }, 1, 0],
])('shows %s', async (_, count, options, shownFrames, ends) => {
  const { indexes, ends: told } = await run(count, options, 40)
  expect(indexes).toHaveLength(shownFrames)
  expect(told()).toBe(ends)
})

test('starts again from the beginning, and rests when it is left', async () => {
  const { player, indexes, play, ends } = await run(4, { loops: 1 }, 2)
  expect(indexes).toEqual([0, 1])
  await player.replayOnce()
  await play(9)
  expect(indexes).toEqual([0, 1, 0, 1, 2])
  expect(ends()).toBe(1)
  // Left while the file is being read: dispose raises the run number, so this start gives up
  // before it plays.
  void player.replay(9)
  player.dispose()
  await settle()
  expect(frames).toHaveLength(0)
  expect(closed).toHaveBeenCalled()
})

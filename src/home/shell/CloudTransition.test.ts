/*
 * Drives the clouds through sequences of calls with a fake player and fake timers, then compares
 * the animations played with the expected order. The fake keeps the resolver of the current
 * animation in `end`, so each case chooses whether a page is ready before or after the clouds have
 * closed.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { pageArrives } from '@/core/screens/arrivals'
import { CloudTransition } from './CloudTransition'

/** Ends what plays now, and says whether it came to its end. */
let end: (complete: boolean) => void = () => {}
const played: string[] = []

vi.mock('@/media/animation', () => ({
  SkeletonPlayer: class {
    loaded = Promise.resolve(true)
    play(name: string) {
      // A new animation cuts off the one before, whose promise resolves to false. That is how the
      // endless 'stand' finishes when 'out' begins.
      end(false)
      played.push(name)
      return new Promise<boolean>(resolve => {
        end = resolve
      })
    }
    dispose() {}
  },
}))

const settle = () => vi.advanceTimersByTimeAsync(0)

beforeEach(() => {
  vi.useFakeTimers()
  played.length = 0
})

test.each([
  ['the page is ready later', ['in', 'end', 'end', 'out', 'end'], 'in stand out'],
  ['the page is ready first', ['in', 'out', 'end', 'end'], 'in out'],
  ['two pages say that they are ready', ['in', 'out', 'out', 'end', 'out', 'end'], 'in out'],
  ['two pages are asked for', ['in', 'in', 'end', 'end', 'out', 'end'], 'in stand out'],
  ['the page never says that it is ready', ['in', 'end', 'wait', 'end'], 'in stand out'],
  ['nothing was closed', ['out'], ''],
])('clouds open when %s', async (_, steps, expected) => {
  const clouds = new CloudTransition()
  await settle()
  for (const step of steps) {
    if (step === 'in') void clouds.cloudIn()
    if (step === 'out') void clouds.cloudOut()
    if (step === 'end') end(true)
    // Longer than the 10 seconds after which clouds open by themselves, so 'out' plays here
    // without any call of cloudOut.
    if (step === 'wait') await vi.advanceTimersByTimeAsync(20_000)
    await settle()
  }
  expect(played.join(' ')).toBe(expected)
  expect(clouds.phase).toBe('idle')
})

test('clouds stay closed while a page is on its way, however long it takes', async () => {
  // A page announced but not yet arrived holds back the late opening, so the clouds still stand
  // after 20 seconds.
  const arrived = pageArrives()
  const clouds = new CloudTransition()
  await settle()
  void clouds.cloudIn()
  end(true)
  await vi.advanceTimersByTimeAsync(20_000)
  expect(clouds.phase).toBe('stand')
  arrived()
  await settle()
  expect(clouds.phase).toBe('out')
})

import { expect, test, vi } from 'vitest'
import { provideNotices } from '@/core/notices'
import { BounceTap } from './BounceTap'

const playSound = vi.fn()
provideNotices({ playSound })

/** Growing and shrinking take 100 ms each. */
function pressed(fingerLifts: 'at once' | 'later' | 'elsewhere') {
  const fire = vi.fn()
  const moves: string[] = []
  const tap: BounceTap = new BounceTap(
    { forward: () => moves.push('completed'), reverse: () => moves.push('dismissed') },
    fire,
  )
  const arrive = () => {
    const status = moves.pop()
    moves.length = 0
    if (status === 'completed' || status === 'dismissed') tap.arrived(status)
  }
  tap.tapDown()
  if (fingerLifts === 'at once') tap.tap()
  arrive()
  expect(fire).not.toHaveBeenCalled()
  if (fingerLifts === 'later') tap.tap()
  if (fingerLifts === 'elsewhere') tap.cancel()
  arrive()
  arrive()
  return fire
}

test.each([
  ['at once', 1],
  ['later', 1],
  ['elsewhere', 0],
] as const)('a finger that lifts %s acts %i times, after the bounce', (fingerLifts, times) => {
  playSound.mockClear()
  expect(pressed(fingerLifts)).toHaveBeenCalledTimes(times)
  expect(playSound).toHaveBeenCalledExactlyOnceWith('music/button.mp3')
})

import { expect, test, vi } from 'vitest'
import { ScreenState } from '@/core/screens/ScreenState'
import { showNotice } from '../popups/notice'
import { Refusal } from './Refusal'

vi.mock('../popups/notice', () => ({ showNotice: vi.fn() }))
vi.mock('@/media/sound/SoundEffectPlayer', () => ({ SoundEffectPlayer: { instance: { playOnce: async () => {} } } }))

test('who taps what is locked several times hears the reason once', () => {
  vi.useFakeTimers()
  const refusal = new Refusal(new (class extends ScreenState {})())
  for (let tap = 0; tap < 3; tap++) {
    refusal.markInvalid('card', 'later')
    vi.advanceTimersByTime(200)
  }
  vi.advanceTimersByTime(1000)
  vi.useRealTimers()
  expect(showNotice).toHaveBeenCalledTimes(1)
})

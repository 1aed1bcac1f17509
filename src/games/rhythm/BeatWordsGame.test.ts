// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest'
import { pageArrives } from '@/core/screens/arrivals'
import { observed } from '@/core/screens/ScreenState'
import { settings } from '@/platform/settings'
import { BeatWordsGame } from './BeatWordsGame'

vi.mock('./RhythmScene', () => ({
  RhythmScene: class {
    dispose() {}
  },
}))
vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }))
vi.mock('@/media/speech', () => ({ openMicrophone: () => () => {}, stopSpeechEvaluation() {} }))

afterEach(() => void vi.useRealTimers())

test('three, two, one is counted once the child sees the page', async () => {
  vi.useFakeTimers()
  settings.set('bw-model', 'normal')
  const isThere = pageArrives()
  const game = observed(
    new BeatWordsGame({ data: { roundNumber: 2, stages: [] }, sessionType: 'review', music: '', totalTime: 0 }),
  )
  void game.start()
  await vi.advanceTimersByTimeAsync(2000)
  expect(game.count).toBe(0)
  isThere()
  await vi.advanceTimersByTimeAsync(1200)
  expect(game.count).toBe(3)
  game.release()
})

import { expect, test, vi } from 'vitest'
import { speechStats } from '@/media/speech/SpeechStats'
import { launchBeatWordsGame } from './launchBeatWordsGame'

const reading = { overall: 80, pronunciation: 80, integrity: 80, fluency: 80, rhythm: 80, words: [] }

vi.mock('@/core/user/isReadyToPlay', () => ({ isReadyToPlay: async () => true }))
/** The words that were brought, in their order, and whether the game was open by then. */
const brought = vi.hoisted((): [words: number, isOpen: boolean][] => [])
let isOpen = false
vi.mock('@/core/script/prepareLessonScript', () => ({
  prepareLessonScript: async ({ script }: { script: { scripts: unknown[] } }) =>
    brought.push([script.scripts.length, isOpen]) > 0,
}))
vi.mock('@/media/animation', () => ({ prefetchSkeletonAssets: async () => {} }))
vi.mock('./roundApi', () => ({
  requestRound: async () => ({ ok: true, result: { stages: [] } }),
  collectLessonScripts: () => Array.from({ length: 20 }, () => ({})),
}))
vi.mock('@/core/routes/mainRouter', () => ({
  pushRouteForResult: async () => {
    isOpen = true
    speechStats.add(reading)
  },
}))

test('a game opens with its first words', async () => {
  await launchBeatWordsGame({ sessionType: 'review' })
  expect(brought).toEqual([[3, false]])
})

test('a game in the middle of a lesson changes nothing of what that counts', async () => {
  speechStats.add(reading)
  await launchBeatWordsGame({ sessionType: 'selection_learning' })
  expect(speechStats.report.asrCount).toBe(1)
})

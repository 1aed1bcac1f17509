import { expect, test, vi } from 'vitest'
import { AppState } from '@/core/startup/AppState'
import { speechStats } from '@/media/speech/SpeechStats'
import { launchBeatWordsGame } from './launchBeatWordsGame'

const reading = { overall: 80, pronunciation: 80, integrity: 80, fluency: 80, rhythm: 80, words: [] }

vi.mock('@/core/user/isReadyToPlay', () => ({ isReadyToPlay: async () => true }))
/** What was brought, in its order, and whether the game was open by then. */
const brought = vi.hoisted((): [words: number, isOpen: boolean][] => [])
let isOpen = false
vi.mock('@/lesson', () => ({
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
    return AppState.instance.currentCourse?.level ?? 'strictly'
  },
}))

test('a game opens with its first words', async () => {
  await launchBeatWordsGame({ sessionType: 'review' })
  expect(brought).toEqual([[3, false]])
})

test('a game in the middle of a beginner’s lesson changes neither how that is judged nor what it counts', async () => {
  AppState.instance.currentCourse = { level: 'enlighten' }
  speechStats.add(reading)
  expect(await launchBeatWordsGame({ sessionType: 'selection_learning' })).toBe('strictly')
  expect(AppState.instance.currentCourse).toEqual({ level: 'enlighten' })
  expect(speechStats.report.asrCount).toBe(1)
})

import { expect, test, vi } from 'vitest'
import { AppState } from '@/core/startup/AppState'
import { speechStats } from '@/media/speech/SpeechStats'
import { launchBeatWordsGame } from './launchBeatWordsGame'

const reading = { overall: 80, pronunciation: 80, integrity: 80, fluency: 80, rhythm: 80, words: [] }

vi.mock('@/core/user/isReadyToPlay', () => ({ isReadyToPlay: async () => true }))
vi.mock('@/lesson', () => ({ prepareLessonScript: async () => true }))
vi.mock('@/media/animation', () => ({ prefetchSkeletonAssets: async () => {} }))
vi.mock('./roundApi', () => ({
  requestRound: async () => ({ ok: true, result: { stages: [] } }),
  collectLessonScripts: () => [{}],
}))
vi.mock('@/core/routes/mainRouter', () => ({
  pushRouteForResult: async () => {
    speechStats.add(reading)
    return AppState.instance.currentCourse?.level ?? 'strictly'
  },
}))

test('a game in the middle of a beginner’s lesson changes neither how that is judged nor what it counts', async () => {
  AppState.instance.currentCourse = { level: 'enlighten' }
  speechStats.add(reading)
  expect(await launchBeatWordsGame({ sessionType: 'selection_learning' })).toBe('strictly')
  expect(AppState.instance.currentCourse).toEqual({ level: 'enlighten' })
  expect(speechStats.report.asrCount).toBe(1)
})

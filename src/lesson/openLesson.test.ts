import { expect, test, vi } from 'vitest'
import { AppState } from '@/core/startup/AppState'
import { network } from '@/platform/network'
import { openLesson } from './openLesson'
import { startScriptActivity } from './startScriptActivity'

vi.mock('@/core/routes/mainRouter', () => ({
  pushRouteForResult: async () => AppState.instance.currentCourse?.level ?? 'unknown',
}))
vi.mock('@/core/routes/screenRegister', () => ({ preloadScreen() {} }))
vi.mock('@/core/user/isReadyToPlay', () => ({ isReadyToPlay: async () => true }))
vi.mock('./preparation/prepareLessonScript', () => ({ prepareLessonScript: async () => true }))

test('a lesson isn’t judged as kindly as the adventure before it, and a book after it is', async () => {
  AppState.instance.currentCourse = { level: 'enlighten' }
  expect(await openLesson(async () => ({ lesson: {}, page: {} }))).toBe('unknown')
  expect(AppState.instance.currentCourse).toEqual({ level: 'enlighten' })
})

test('a review that can’t be had without a network keeps no other lesson closed', async () => {
  vi.stubGlobal('fetch', async () => {
    throw new TypeError('Failed to fetch')
  })
  vi.spyOn(network, 'online', 'get').mockReturnValue(false)
  vi.spyOn(network, 'watch').mockReturnValue(() => {})
  expect(await startScriptActivity({ kind: 'review', courseId: 1 })).toBeUndefined()
  expect(await openLesson(async () => ({ lesson: {}, page: {} }))).toBe('unknown')
})

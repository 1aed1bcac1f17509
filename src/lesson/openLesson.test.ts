import { expect, test, vi } from 'vitest'
import { AppState } from '@/core/startup/AppState'
import { network } from '@/platform/network'
import { openLesson } from './openLesson'
import { startScriptActivity } from './startScriptActivity'

let front = 'home'
vi.mock('@/core/routes/mainRouter', () => ({
  whileHere: () => {
    const here = front
    return () => front === here
  },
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

test('whoever goes back while a lesson is on its way stays where it has gone', async () => {
  const goBack = async () => {
    front = 'another page'
    return { lesson: {}, page: {} }
  }
  expect(await openLesson(goBack)).toBeUndefined()
})

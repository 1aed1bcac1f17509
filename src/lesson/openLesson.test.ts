import { expect, test, vi } from 'vitest'
import { AppState } from '@/core/startup/AppState'
import { openLesson } from './openLesson'

vi.mock('@/core/routes/mainRouter', () => ({
  pushRouteForResult: async () => AppState.instance.currentCourse?.level,
}))
vi.mock('@/core/routes/screenRegister', () => ({ preloadScreen() {} }))
vi.mock('@/core/user/isReadyToPlay', () => ({ isReadyToPlay: async () => true }))
vi.mock('./preparation/prepareLessonScript', () => ({ prepareLessonScript: async () => true }))

test('a lesson isn’t judged as kindly as the adventure before it', async () => {
  AppState.instance.currentCourse = { level: 'enlighten' }
  expect(await openLesson(async () => ({ lesson: {}, page: {} }))).toBeUndefined()
})

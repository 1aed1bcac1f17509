import { expect, test, vi } from 'vitest'
import { network } from '@/platform/network'
import { openLesson } from './openLesson'
import { startScriptActivity } from './startScriptActivity'

let front = 'home'
vi.mock('./stage/stageFonts', () => ({ loadStageFonts: async () => {} }))
vi.mock('@/core/routes/mainRouter', () => ({
  whileHere: () => {
    const here = front
    return () => front === here
  },
  pushRouteForResult: async () => 'played',
}))
vi.mock('@/core/routes/screenRegister', () => ({ preloadScreen() {} }))
vi.mock('@/core/user/isReadyToPlay', () => ({ isReadyToPlay: async () => true }))
vi.mock('@/core/script/prepareLessonScript', () => ({ prepareLessonScript: async () => true }))

test('a review that can’t be had without a network keeps no other lesson closed', async () => {
  vi.stubGlobal('fetch', async () => {
    throw new TypeError('Failed to fetch')
  })
  vi.spyOn(network, 'online', 'get').mockReturnValue(false)
  vi.spyOn(network, 'watch').mockReturnValue(() => {})
  expect(await startScriptActivity({ kind: 'review', courseId: 1 })).toBeUndefined()
  expect(await openLesson(async () => ({ lesson: {} }))).toBe('played')
})

test('whoever goes back while a lesson is on its way stays where it has gone', async () => {
  const goBack = async () => {
    front = 'another page'
    return { lesson: {} }
  }
  expect(await openLesson(goBack)).toBeUndefined()
})

/*
 * Checks how `HomeIsland` copes with progress that arrives late: after the child has chosen
 * another world, and while another page covers the island. The avatar, the server calls and the
 * way into lessons are replaced, and progress requests stay open until a test answers them.
 */
import { expect, test, vi } from 'vitest'
import { LessonProgressEvent, TypedEventBus } from '@/core/events/appEvents'
import { mainRouter } from '@/core/routes/mainRouter'
import { observed } from '@/core/screens/ScreenState'
import { UserAccount } from '@/core/user/UserAccount'
import { HomeIsland } from './HomeIsland'

/**
 * Vitest moves `vi.mock` above the imports, so the list that a factory uses is hoisted too.
 * Holding each `answer` lets a test choose the order of replies.
 */
const requests = vi.hoisted(() => [] as { level: number; answer: (lessonList?: object[]) => void }[])

vi.mock('./CourseMapAvatar', () => ({
  CourseMapAvatar: class {
    stopSpeaking() {}
    setLevel() {}
    dispose() {}
  },
}))
vi.mock('@/visitors', () => ({ sendWhatWasLearnt: async () => false }))
vi.mock('@/core/routes/openClassicScreens', () => ({ openClassicScreens: async () => {}, playLesson: async () => {} }))
vi.mock('@/core/study/unitLessons', async importOriginal => ({
  ...(await importOriginal<object>()),
  requestLessonProgress: (level: number) =>
    new Promise(resolve => {
      const answer = (lessonList?: object[]) => resolve({ result: [{ unitLessonId: level, lessonList }] })
      requests.push({ level, answer })
    }),
}))
vi.mock('../services/homeApi', () => ({ fetchReadingPages: async () => undefined }))
vi.mock('@/core/study/studyApi', () => ({ refreshStudyNewStatus: async () => {} }))

test('news of the old world, which come when the child is in another one, leave that as it is', async () => {
  const island = observed(new HomeIsland())
  void island.openShelf()
  await vi.waitFor(() => expect(requests).toHaveLength(1))
  void island.selectLevel(2)
  await vi.waitFor(() => expect(requests).toHaveLength(2))
  requests[1]?.answer()
  await vi.waitFor(() => expect(island.nextLevel).toBe(2))
  // The late reply goes through `reload`, which forgets worlds other than `nextLevel`. That is 2
  // by now, so level 2 has to keep its units.
  requests[0]?.answer()
  await vi.waitFor(() => expect(island.unitsOf(1)).toHaveLength(1))
  expect(island.unitsOf(2)).toHaveLength(1)
  island.release()
})

test('stars that come late are praised once the child is back on its island', async () => {
  UserAccount.instance.setInfo({ id: 1, stuInfo: { name: 'Lily' } })
  const island = observed(new HomeIsland())
  const praise = vi.fn()
  const unlisten = TypedEventBus.on(LessonProgressEvent).listen(praise)
  // The first test left its requests in the shared list, which would shift the indexes here.
  requests.length = 0
  void island.openLesson({ lessonId: 1, isTest: true })
  await vi.waitFor(() => expect(requests).toHaveLength(1))
  mainRouter().push('/choose_page')
  requests[0]?.answer([{ lessonId: 1, stuLesson: { stage: 1, score: 1 } }])
  await vi.waitFor(() => expect(island.unitsOf(1)).toHaveLength(1))
  // Lets waiting promise callbacks run first, so that praise given too early would be noticed.
  await new Promise(setImmediate)
  expect(praise).not.toHaveBeenCalled()
  mainRouter().pop()
  await vi.waitFor(() => expect(praise).toHaveBeenCalledOnce())
  unlisten()
  island.release()
})

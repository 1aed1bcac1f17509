import { expect, test, vi } from 'vitest'
import { observed } from '@/core/screens/ScreenState'
import { HomeIsland } from './HomeIsland'

const asked = vi.hoisted(() => [] as { level: number; answer: () => void }[])

vi.mock('./CourseMapAvatar', () => ({
  CourseMapAvatar: class {
    hush() {}
    setLevel() {}
    dispose() {}
  },
}))
vi.mock('@/lesson', () => ({ sendWhatWasLearnt: async () => false }))
vi.mock('./playLesson', () => ({ openOlder: async () => {} }))
vi.mock('./islandApi', () => ({
  fetchLessonProgress: (level: number) =>
    new Promise(resolve => asked.push({ level, answer: () => resolve({ result: [{ unitLessonId: level }] }) })),
}))
vi.mock('../services/homeApi', () => ({ fetchReadingPages: async () => undefined }))
vi.mock('@/core/study/studyApi', () => ({ refreshStudyNewStatus: async () => {} }))

test('news of the old world, which come when the child is in another one, leave that as it is', async () => {
  const island = observed(new HomeIsland())
  void island.openShelf()
  await vi.waitFor(() => expect(asked).toHaveLength(1))
  void island.selectLevel(2)
  await vi.waitFor(() => expect(asked).toHaveLength(2))
  asked[1]?.answer()
  await vi.waitFor(() => expect(island.nextLevel).toBe(2))
  asked[0]?.answer()
  await vi.waitFor(() => expect(island.unitsOf(1)).toHaveLength(1))
  expect(island.unitsOf(2)).toHaveLength(1)
  island.release()
})

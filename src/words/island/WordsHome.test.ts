// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { observed } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { WordsHome } from './WordsHome'

const worn = vi.hoisted(() => [] as string[])
let learnedCount = 3

vi.mock('./ReviewPartner', () => ({
  ReviewPartner: class {
    call() {}
    dress = (partner: string) => worn.push(partner)
    dispose() {}
  },
}))
vi.mock('../game/launchBeatWordsGame', () => ({}))
vi.mock('@/lesson', () => ({ sendWhatWasLearnt: async () => false }))
vi.mock('@/core/routes/mainRouter', () => ({ pushRouteByName: async () => {} }))
vi.mock('@/core/user/childApi', () => ({ reportCurrentPage() {} }))
vi.mock('@/core/user/refreshGameSettings', () => ({ refreshGameSettings: async () => {} }))
vi.mock('@/core/user/enterArea', () => ({
  fetchWordPackHome: async () => ({ ok: true, result: { packTemplateId: 5, learnedCount } }),
}))

test('what the child has chosen or judged on another page shows when it is back', async () => {
  AppState.instance.gameSettings = { rhythmPartner: { nameEn: 'fox' } }
  const home = observed(new WordsHome(5))
  await home.load()
  home.start()
  AppState.instance.gameSettings = { rhythmPartner: { nameEn: 'panda' } }
  expect(worn).toEqual(['fox', 'panda'])
  learnedCount = 2
  await home.visit('/wordslist_stage', 5)
  expect(home.pack.learnedCount).toBe(2)
  home.release()
})

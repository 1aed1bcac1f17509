// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { forgetOldestTap } from '@/core/events/guardedTap'
import { observed } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { WordsHomeStage } from './WordsHomeStage'

/**
 * The mock factories are hoisted above the imports, so the lists they fill must be hoisted too.
 */
const worn = vi.hoisted(() => [] as string[])
const learnt = vi.hoisted(() => [] as number[])
/**
 * The mocked home request reads this at each call, so a test can change the count between two
 * loads.
 */
let learnedCount = 3

vi.mock('./ReviewPartner', () => ({
  ReviewPartner: class {
    call() {}
    dress = (partner: string) => worn.push(partner)
    dispose() {}
  },
}))
vi.mock('../game/launchBeatWordsGame', () => ({
  // The void makes the result undefined, so play returns without refreshing the page.
  launchBeatWordsGame: async ({ packId }: { packId: number }) => void learnt.push(packId),
}))
vi.mock('@/visitors', () => ({ sendWhatWasLearnt: async () => false }))
vi.mock('@/core/routes/mainRouter', () => ({ pushRouteByName: async () => {} }))
vi.mock('@/core/user/childApi', () => ({ reportCurrentPage() {} }))
vi.mock('@/core/user/refreshStoreSettings', () => ({ refreshStoreSettings: async () => {} }))
vi.mock('@/core/user/enterArea', () => ({
  // Pack 6 stands for one that can't be loaded; without a number the answer is pack 5.
  fetchWordPackHome: async (pack = 5) =>
    pack === 6 ? undefined : { ok: true, result: { packTemplateId: pack, albumId: 1, learnedCount, wordCount: 9 } },
}))
vi.mock('../packs/packsApi', async importOriginal => ({
  ...(await importOriginal<object>()),
  // Gives packs 5 to 8: 5 is learnt with 9 of 9, 6 is locked, and 7 and 8 are open with nothing
  // learnt. The next one to learn is therefore 7.
  fetchAlbumPacks: async () => ({
    result: [9, 2, 0, 0].map((learnedCount, at) => ({
      packTemplateId: 5 + at,
      learnedCount,
      wordCount: 9,
      lockStatus: at === 1 ? 'LOCKED' : 'UNLOCK',
    })),
  }),
}))

test('what the child has chosen or judged on another page shows when it is back', async () => {
  AppState.instance.storeSettings = { rhythmPartner: { nameEn: 'fox' } }
  const home = observed(new WordsHomeStage(5))
  // The pack must be loaded before start, which reads it.
  await home.load()
  home.start()
  AppState.instance.storeSettings = { rhythmPartner: { nameEn: 'panda' } }
  expect(worn).toEqual(['fox', 'panda'])
  learnedCount = 2
  // The visit ends at once, and the refresh after it brings the new count.
  await home.visit('/wordslist_stage', 5)
  expect(home.pack.learnedCount).toBe(2)
  home.release()
})

test('where a chosen pack can’t be had, the one in sight is learnt', async () => {
  const home = observed(new WordsHomeStage(5))
  await home.load()
  home.takeArgument(6)
  // Lets the failed request finish, after which the page has put its number back from 6 to 5.
  await new Promise(setImmediate)
  await home.startPackLearning()
  expect(learnt).toEqual([5])
  home.release()
})

test('a pack that is learnt leads on to the next open one', async () => {
  forgetOldestTap()
  learnt.length = 0
  // 9 of 9 makes the share exactly 1, which sends startPackLearning to look for the next pack.
  learnedCount = 9
  const home = observed(new WordsHomeStage(5))
  await home.load()
  await home.startPackLearning()
  expect(learnt).toEqual([7])
  home.release()
})

/*
 * Checks how TextbookSyncHome ticks off an item, and what it stores when a new unit can't be
 * loaded. The fields are filled by hand, so nothing is fetched.
 */
import { expect, test, vi } from 'vitest'
import { NothingCame } from '@/core/screens/ScreenState'
import { readStoredUnit, unitIsChosen } from './studySet'
import { TextbookSyncHome } from './TextbookSyncHome'

/**
 * Vitest moves the mocks above the imports, so the flags they read and the stubbed navigator must
 * be hoisted too.
 */
const child = vi.hoisted(() => {
  // The drawing library asks which browser it is in as soon as it is loaded.
  vi.stubGlobal('navigator', { userAgent: '' })
  return { canBeHeard: false, learnsToTheEnd: false }
})
vi.mock('@/core/user/isReadyToPlay', () => ({ isReadyToPlay: async () => child.canBeHeard }))
vi.mock('../startUnitModule', () => ({ startUnitModule: async () => child.learnsToTheEnd }))

test('an item counts as begun once its lesson begins, and as learnt at its end', async () => {
  const home = new TextbookSyncHome({})
  Object.assign(home, { info: { bookUnitId: 1, title: '' }, learnLists: { 1: { done: 0, list: [], costTime: 0 } } })
  const begin = async () => {
    await home.startLearning()
    return home.learnLists[1]?.done
  }
  // A child who can't be heard yet leaves startLearning before anything is put on the list, so
  // done stays 0.
  expect(await begin()).toBe(0)
  child.canBeHeard = true
  expect(await begin()).toBe(1)
  child.learnsToTheEnd = true
  expect(await begin()).toBe(2)
})

test('where another unit can’t be had, the list of the old one keeps what is ticked off', async () => {
  const home = new TextbookSyncHome({})
  Object.assign(home, { info: { bookUnitId: 1, title: '' } })
  vi.spyOn(home, 'load').mockRejectedValue(new NothingCame())
  unitIsChosen()
  home.takeArgument({ unitId: 2 })
  // takeArgument returns no promise, so the test polls until its catch has stored the old unit
  // again.
  await vi.waitFor(() => expect(readStoredUnit().unitId).toBe(1))
})

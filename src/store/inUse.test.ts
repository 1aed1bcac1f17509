/*
 * Checks how the settings on screen follow the child's choices, the replies of the server and
 * purchases. The tests put settings into `AppState.instance`, call `putInUse` or `keepPurse` with
 * invented saves, and read the same shared state afterwards. `inUse` keeps its queue and its last
 * settings in module variables, so each test begins by assigning a new settings object, which
 * `putInUse` then takes for what the server has.
 */
import { expect, test, vi } from 'vitest'
import { formApi } from '@/core/net/api'
import { AppState } from '@/core/startup/AppState'
import { refreshStoreSettings } from '@/core/user/refreshStoreSettings'
import { UserAccount } from '@/core/user/UserAccount'
import { keepPurse, putInUse } from './inUse'

test.each([
  [false, false, 'fox'],
  [true, false, 'bear'],
  [false, true, 'cat'],
])('of two quick choices, saved: %s and %s, the child keeps the %s', async (first, second, partner) => {
  AppState.instance.storeSettings = { rhythmPartner: { nameEn: 'fox' }, gemCount: 5 }
  const choose = (nameEn: string, ok: boolean) => putInUse({ rhythmPartner: { nameEn } }, async () => ({ ok }))
  // Both choices are shown before either save has ended. With true and false the bear is saved and
  // the cat refused, so the settings fall back to the bear, not to the fox.
  await Promise.all([choose('bear', first), choose('cat', second)])
  expect(AppState.instance.storeSettings).toEqual({ rhythmPartner: { nameEn: partner }, gemCount: 5 })
})

test('a choice that is saved late stays, whatever the server has told meanwhile, and none is made for a sister', async () => {
  AppState.instance.storeSettings = { rhythmPartner: { nameEn: 'fox' } }
  const saveLate = async () => {
    // Replaces the settings while the save is running: `putInUse` must add the bear to this new
    // object and keep its 7 gems.
    AppState.instance.storeSettings = { rhythmPartner: { nameEn: 'fox' }, gemCount: 7 }
    return { ok: true }
  }
  await putInUse({ rhythmPartner: { nameEn: 'bear' } }, saveLate)
  expect(AppState.instance.storeSettings).toEqual({ rhythmPartner: { nameEn: 'bear' }, gemCount: 7 })

  const saveOfSister = vi.fn(async () => ({ ok: true }))
  const waiting = putInUse({ rhythmPartner: { nameEn: 'cat' } }, saveOfSister)
  // The save waits behind a promise, so the account changes before its turn comes, and it is
  // skipped.
  UserAccount.instance.setInfo({ id: 2 })
  await waiting
  expect(saveOfSister).not.toHaveBeenCalled()
  UserAccount.instance.forget()
})

test('an earlier answer of the server brings back no gems that were spent since', async () => {
  AppState.instance.storeSettings = { gemCount: 100 }
  const asked = vi.spyOn(formApi, 'get')
  const seen = async (serverTime: number) => {
    asked.mockResolvedValue({ ok: true, serverTime, result: { gemCount: 100 } })
    await refreshStoreSettings()
    return AppState.instance.storeSettings?.gemCount
  }
  keepPurse({ gemCount: 80 })
  // `keepPurse` has noted the time of the purchase. An answer from a minute earlier leaves the 80
  // gems alone; a later one may set 100 again.
  expect(await seen(formApi.serverTime - 60_000)).toBe(80)
  expect(await seen(formApi.serverTime + 1)).toBe(100)
})

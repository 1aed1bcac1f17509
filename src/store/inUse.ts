import { formApi } from '@/core/net/api'
import { mayFail } from '@/core/net/mayFail'
import { AppState } from '@/core/startup/AppState'
import { settingsChangedHere } from '@/core/user/refreshStoreSettings'
import type { StoreSettings } from '@/core/user/storeSettings'

let turn: Promise<unknown> = Promise.resolve()
/** The settings after the last choice. */
let shownSettings: StoreSettings | undefined
/** The settings that the server has: they differ while a choice is being saved. */
let savedSettings: StoreSettings | undefined

/** Puts a product to use. That is shown at once, saved in the order of the taps, and taken back where it can't be saved. */
export async function putInUse(
  change: Partial<StoreSettings>,
  save: () => Promise<{ ok: boolean } | undefined>,
): Promise<void> {
  const state = AppState.instance
  const { userId } = state
  if (state.storeSettings !== shownSettings) savedSettings = state.storeSettings
  const choice = { ...state.storeSettings, ...change }
  shownSettings = choice
  state.storeSettings = choice
  // Another child may sign in while earlier choices are saved.
  const saving = mayFail(turn.then(() => (state.userId === userId ? save() : undefined)))
  turn = saving
  if ((await saving)?.ok) {
    savedSettings = { ...savedSettings, ...change }
    settingsChangedHere.at = formApi.serverTime
    // Settings that the server has sent meanwhile are older than this choice, which is added to them.
    if (state.storeSettings !== shownSettings) state.storeSettings = { ...state.storeSettings, ...change }
  }
  if (state.storeSettings === choice) state.storeSettings = savedSettings
}

/** Notes the gems and shields that are left after a purchase. */
export function keepPurse({ gemCount, restCardCount }: Pick<StoreSettings, 'gemCount' | 'restCardCount'>): void {
  const state = AppState.instance
  const { storeSettings } = state
  state.storeSettings = { ...storeSettings, gemCount, restCardCount: restCardCount ?? storeSettings?.restCardCount }
  settingsChangedHere.at = formApi.serverTime
}

/** The number of the child's gems; "-" where it isn't known, since some servers only tell it with a purchase. */
export const gemCount = () => AppState.instance.storeSettings?.gemCount ?? '-'

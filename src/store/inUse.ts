import { formApi } from '@/core/net/api'
import { mayFail } from '@/core/net/mayFail'
import { AppState } from '@/core/startup/AppState'
import { settingsChangedHere } from '@/core/user/refreshStoreSettings'
import type { StoreSettings } from '@/core/user/storeSettings'

let turn: Promise<unknown> = Promise.resolve()
/** The last choice, and what the server has: they differ while choices are on their way. */
let shown: StoreSettings | undefined
let saved: StoreSettings | undefined

/** Shown at once, saved in the order of the taps, and put back where it can't be saved. */
export async function putInUse(
  change: Partial<StoreSettings>,
  save: () => Promise<{ ok: boolean } | undefined>,
): Promise<void> {
  const state = AppState.instance
  const { userId } = state
  if (state.storeSettings !== shown) saved = state.storeSettings
  const choice = { ...state.storeSettings, ...change }
  state.storeSettings = shown = choice
  // While others are saved, a sister may sign in.
  const saving = mayFail(turn.then(() => (state.userId === userId ? save() : undefined)))
  turn = saving
  if ((await saving)?.ok) {
    saved = { ...saved, ...change }
    settingsChangedHere.at = formApi.serverTime
    // What the server has told meanwhile was older.
    if (state.storeSettings !== shown) state.storeSettings = { ...state.storeSettings, ...change }
  }
  if (state.storeSettings === choice) state.storeSettings = saved
}

/** After a purchase. */
export function keepPurse({ gemCount, restCardCount }: Pick<StoreSettings, 'gemCount' | 'restCardCount'>): void {
  const state = AppState.instance
  const { storeSettings } = state
  state.storeSettings = { ...storeSettings, gemCount, restCardCount: restCardCount ?? storeSettings?.restCardCount }
  settingsChangedHere.at = formApi.serverTime
}

/** Some servers tell it only with a purchase. */
export const gemCount = () => AppState.instance.storeSettings?.gemCount ?? '-'

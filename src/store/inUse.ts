import { formApi } from '@/core/net/api'
import { mayFail } from '@/core/net/mayFail'
import { AppState } from '@/core/startup/AppState'
import type { GameSettings } from '@/core/user/gameSettings'
import { settingsChangedHere } from '@/core/user/refreshGameSettings'

let turn: Promise<unknown> = Promise.resolve()
/** The last choice, and what the server has: they differ while choices are on their way. */
let shown: GameSettings | undefined
let saved: GameSettings | undefined

/** Shown at once, saved in the order of the taps, and put back where it can't be saved. */
export async function putInUse(
  change: Partial<GameSettings>,
  save: () => Promise<{ ok: boolean } | undefined>,
): Promise<void> {
  const state = AppState.instance
  const { userId } = state
  if (state.gameSettings !== shown) saved = state.gameSettings
  const choice = { ...state.gameSettings, ...change }
  state.gameSettings = shown = choice
  // While others are saved, a sister may sign in.
  const saving = mayFail(turn.then(() => (state.userId === userId ? save() : undefined)))
  turn = saving
  if ((await saving)?.ok) {
    saved = { ...saved, ...change }
    settingsChangedHere.at = formApi.serverTime
    // What the server has told meanwhile was older.
    if (state.gameSettings !== shown) state.gameSettings = { ...state.gameSettings, ...change }
  }
  if (state.gameSettings === choice) state.gameSettings = saved
}

/** After a purchase. */
export function keepPurse({ gemCount, restCardCount }: Pick<GameSettings, 'gemCount' | 'restCardCount'>): void {
  const state = AppState.instance
  const { gameSettings } = state
  state.gameSettings = { ...gameSettings, gemCount, restCardCount: restCardCount ?? gameSettings?.restCardCount }
  settingsChangedHere.at = formApi.serverTime
}

export const gemCount = () => AppState.instance.gameSettings?.gemCount ?? 0

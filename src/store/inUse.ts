import { ApiError } from '@/core/net/ApiError'
import { AppState } from '@/core/startup/AppState'
import type { GameSettings } from '@/core/user/gameSettings'

let turn: Promise<unknown> = Promise.resolve()

/** Shown at once, saved in the order of the taps, and put back where it can't be saved. */
export async function putInUse(
  change: Partial<GameSettings>,
  save: () => Promise<{ ok: boolean } | undefined>,
): Promise<void> {
  const state = AppState.instance
  const before = state.gameSettings
  const shown = { ...before, ...change }
  state.gameSettings = shown
  const saved = turn.then(save).then(
    reply => reply?.ok ?? false,
    error => {
      if (error instanceof ApiError) return false
      throw error
    },
  )
  turn = saved.catch(() => {})
  if (!(await saved) && state.gameSettings === shown) state.gameSettings = before
}

/** After a purchase. */
export function keepPurse({ gemCount, restCardCount }: Pick<GameSettings, 'gemCount' | 'restCardCount'>): void {
  const state = AppState.instance
  const { gameSettings } = state
  state.gameSettings = { ...gameSettings, gemCount, restCardCount: restCardCount ?? gameSettings?.restCardCount }
}

export const gemCount = () => AppState.instance.gameSettings?.gemCount ?? 0

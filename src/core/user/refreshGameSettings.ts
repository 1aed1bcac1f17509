/*
 * Fetches the game settings and replaces the shared ones as a whole; without a result the earlier
 * ones stay.
 */
import { formApi } from '../net/api'
import { AppState } from '../startup/AppState'
import { gameSettings } from './gameSettings'

export async function refreshGameSettings(): Promise<void> {
  const reply = await formApi.get('/v1/srsProfile/getSettings', {}, { result: gameSettings, loading: false })
  if (reply?.result) AppState.instance.gameSettings = reply.result
}

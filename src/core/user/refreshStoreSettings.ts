import { formApi } from '../net/api'
import { AppState } from '../startup/AppState'
import { childState } from './childState'
import { storeSettings } from './storeSettings'

class ChangedHere {
  /** When the child last bought or chose something on this device, by the server's clock. */
  at = 0
}
export const settingsChangedHere = childState(ChangedHere)

/** The endpoint for all of these settings, and the one for the gems and the rhythm game's music alone. */
type Source = '/v1/srsProfile/getSettings' | '/v1/beatWords/getSettings'

/**
 * Loads the store's settings. A cached answer is ignored where the child has since bought or chosen something on this
 * device.
 */
export async function refreshStoreSettings(path: Source = '/v1/srsProfile/getSettings'): Promise<void> {
  const reply = await formApi.get(path, {}, { result: storeSettings, loading: false })
  if (!reply?.result || (reply.serverTime ?? Infinity) < settingsChangedHere.at) return
  AppState.instance.storeSettings = { ...AppState.instance.storeSettings, ...reply.result }
}

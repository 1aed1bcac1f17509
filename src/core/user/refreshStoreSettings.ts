import { within } from '@/platform/clock'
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

/** How long a page waits for new settings where it has earlier ones. */
const timeoutMs = 4000

/** Loads the store's settings. On a slow line a page goes on with those that are known, until the new ones are there. */
export async function refreshStoreSettings(path?: Source): Promise<void> {
  const loaded = loadStoreSettings(path)
  await (AppState.instance.storeSettings ? within(timeoutMs, loaded) : loaded)
}

/** A cached answer is ignored where the child has since bought or chosen something on this device. */
async function loadStoreSettings(path: Source = '/v1/srsProfile/getSettings'): Promise<void> {
  const reply = await formApi.get(path, {}, { result: storeSettings, loading: false })
  if (!reply?.result || (reply.serverTime ?? Infinity) < settingsChangedHere.at) return
  AppState.instance.storeSettings = { ...AppState.instance.storeSettings, ...reply.result }
}

import { formApi } from '../net/api'
import { AppState } from '../startup/AppState'
import { childState } from './childState'
import { storeSettings } from './storeSettings'

class ChangedHere {
  /** When the child last bought or chose something on this device, by the server's clock. */
  at = 0
}
export const settingsChangedHere = childState(ChangedHere)

/** All of them, or the gems and the music of the rhythm game alone. */
type Source = '/v1/srsProfile/getSettings' | '/v1/beatWords/getSettings'

/** On a bad line an earlier answer serves, and doesn't take back what the child has bought or chosen since. */
export async function refreshStoreSettings(path: Source = '/v1/srsProfile/getSettings'): Promise<void> {
  const reply = await formApi.get(path, {}, { result: storeSettings, loading: false })
  if (!reply?.result || (reply.serverTime ?? Infinity) < settingsChangedHere.at) return
  AppState.instance.storeSettings = { ...AppState.instance.storeSettings, ...reply.result }
}

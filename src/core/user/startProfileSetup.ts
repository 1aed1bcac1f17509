import { pushRouteByName } from '../routes/mainRouter'
import { AppState } from '../startup/AppState'

/** A child without a name tells about itself first. Gives true once the name is known. */
export async function startProfileSetupIfUnnamed(): Promise<boolean> {
  const state = AppState.instance
  if (state.stuInfo.name) return true
  state.setupChainPending = true
  await pushRouteByName('/Sex_stage')
  return Boolean(state.stuInfo.name)
}

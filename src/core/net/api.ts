import { buildSettings } from '../buildSettings'
import { notices } from '../notices'
import { AppState } from '../startup/AppState'
import { logOutToOneKeyLogin } from '../user/session'
import { ApiClient } from './ApiClient'

function bearer(): string {
  const { accessToken } = AppState.instance
  return accessToken && `bearer ${accessToken}`
}

/** Only the child that is signed in can be signed out: several requests may hear of it, some of them late. */
function onLoginEnded(authorization: string): void {
  if (!bearer() || authorization !== bearer()) return
  notices.toast('请重新登录！')
  void logOutToOneKeyLogin()
}

/** The main service. */
export const api = new ApiClient({
  address: () => buildSettings.apiAddress,
  headers: { 'x-platform': 'Android', 'x-client': 'store' },
  authorization: () => bearer() || 'TOKEN',
  patience: 15_000,
  onLoginEnded,
  onFailure: () => {},
})

/** The second service: courses, words, games. */
export const formApi = new ApiClient({
  address: () => buildSettings.formApiAddress,
  headers: { 'x-platform': 'android', 'x-client': 'tovrin-jw' },
  authorization: bearer,
  patience: 20_000,
  onLoginEnded,
  onFailure: () => {},
})

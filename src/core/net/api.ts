import { buildSettings } from '../buildSettings'
import { AppState } from '../startup/AppState'
import { ApiClient } from './ApiClient'

function bearer(): string {
  const { accessToken } = AppState.instance
  return accessToken && `bearer ${accessToken}`
}

const ends = { onLoginEnded: () => {}, onFailure: () => {} }

/** The main service. */
export const api = new ApiClient({
  address: () => buildSettings.apiAddress,
  headers: { 'x-platform': 'Android', 'x-client': 'store' },
  authorization: () => bearer() || 'TOKEN',
  patience: 15_000,
  ...ends,
})

/** The second service: courses, words, games. */
export const formApi = new ApiClient({
  address: () => buildSettings.formApiAddress,
  headers: { 'x-platform': 'android', 'x-client': 'tovrin-jw' },
  authorization: bearer,
  patience: 20_000,
  ...ends,
})

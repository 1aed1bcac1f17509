import { within } from '@/platform/clock'
import { buildSettings } from '../buildSettings'
import { notices } from '../notices'
import { AppState } from '../startup/AppState'
import { environment } from '../startup/environment'
import { serverConfig } from '../startup/serverConfig'
import { applyTokenPair, currentRefreshToken, logOutToOneKeyLogin, renewedTokens } from '../user/session'
import { ApiClient, freshOrNothing, type RequestOptions } from './ApiClient'
import { type ApiError, failureText } from './ApiError'
import { mayFail } from './mayFail'

/** The main service. */
export const api = new ApiClient({
  address: () => buildSettings.apiBaseAddress,
  headers: { 'x-platform': 'Android', 'x-client': 'store' },
  authorization: () => bearerAuthHeader() || 'TOKEN',
  timeoutMs: 15_000,
  child: () => AppState.instance.userId,
  renewLogin,
  pendingRenewal,
  onLoginEnded,
  onFailure: logAndReportApiError,
})

/** The second service: courses, words, games. */
export const formApi = new ApiClient({
  address: () => serverConfig.formApiBaseAddress,
  headers: { 'x-platform': 'android', 'x-client': 'tovrin-jw' },
  authorization: bearerAuthHeader,
  timeoutMs: 20_000,
  child: () => AppState.instance.userId,
  renewLogin,
  pendingRenewal,
  onLoginEnded,
  onFailure: logAndReportApiError,
})

/**
 * For requests by which a page learns what has come of a lesson or a game. The child waits for that, since until then
 * the page shows what was before; but not where the service is out of reach.
 */
export const afterLearning = (): RequestOptions => ({ ...freshOrNothing, loading: !formApi.isLost })

function bearerAuthHeader(): string {
  const { accessToken } = AppState.instance
  return accessToken && `bearer ${accessToken}`
}

const renewalPath = '/v1/login/refreshToken'
/** Where nobody needs to be signed in. */
const openAreas = ['/v1/login/', '/v1/sms/', '/v1/source/']

/**
 * How long a request waits for a new access token while there is an old one. With that the server may refuse the request,
 * which is then sent once more.
 */
const renewalTimeoutMs = 3000

let renewing: Promise<void> | undefined
let renewed: Promise<unknown> | undefined

function pendingRenewal(path: string): Promise<unknown> | undefined {
  if (openAreas.some(area => path.startsWith(area))) return undefined
  // After a start there is no token yet: a request without one would be refused, and only come back later.
  return AppState.instance.accessToken ? renewed : renewing && mayFail(renewing)
}

/** Gets a new access token, as one lasts for some days only, and the app may be open for longer. */
async function renewLogin(path: string, ended: string): Promise<boolean> {
  if (path === renewalPath || !AppState.instance.refreshToken) return false
  // After a start without a network there is no access token yet.
  const now = bearerAuthHeader()
  if (!now || now === ended) await renewSignIn()
  return bearerAuthHeader() !== ended
}

/** Renews the sign-in with the child's refresh token. All who ask for that at the same time share one renewal. */
export function renewSignIn(): Promise<void> {
  if (!renewing) {
    renewing = renewTokens().finally(() => {
      renewing = undefined
      renewed = undefined
    })
    renewed = within(renewalTimeoutMs, mayFail(renewing))
  }
  return renewing
}

async function renewTokens(): Promise<void> {
  const { userId } = AppState.instance
  const refreshToken = await currentRefreshToken()
  if (AppState.instance.userId !== userId) return
  const { result } = await api.postQuiet(renewalPath, { refreshToken }, { result: renewedTokens })
  if (result) await applyTokenPair({ ...result, refreshToken: result.refreshToken || refreshToken })
}

function onLoginEnded(): void {
  if (!AppState.instance.userId) return
  notices.toast('请重新登录！')
  void logOutToOneKeyLogin({ isEnded: true })
}

const reportPath = '/v1/source/error'
let lastFailure = ''
let lastReportedError = ''

/** Logs and reports a failure. One that repeats is reported once, and a failed report isn't reported. */
function logAndReportApiError(error: ApiError): void {
  const text = failureText(error)
  if (text === lastFailure || error.request.path.includes(reportPath)) return
  lastFailure = text
  void reportClientError(text)
}

/** Tells the team what went wrong on this device, and nobody else. The text must hold no secrets. */
export async function reportClientError(problem: string): Promise<void> {
  const { appVersion, oaid, deviceModel: device, systemVersion: sysVersion } = environment
  const text = `userid:${AppState.instance.userId || ''},appVersion:${appVersion},${problem}`
  if (text === lastReportedError) return
  lastReportedError = text
  await mayFail(api.postQuiet(reportPath, { text, oaid, device, sysVersion }))
}

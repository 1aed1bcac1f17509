import { within } from '@/platform/clock'
import { api, formApi, renewSignIn } from '../net/api'
import { mayFail } from '../net/mayFail'
import { sendRefreshSignal } from '../net/refreshSignal'
import { untilPagesAreThere } from '../screens/arrivals'
import { AppState } from '../startup/AppState'
import { lastPageHere, tellStudent } from './childApi'
import { completeLogin, loadChild } from './completeLogin'
import { finishRemoval } from './removedChild'
import { lastSession, resumeSession } from './session'

/** How long the server may take to confirm that it still knows the child. */
const timeoutMs = 3000
/** How long a start lasts at most: after that, new answers are worth more than quick ones. */
const longestStartMs = 5000

let running: Promise<boolean> | undefined

/** Signs in the child who was here last. False: the login page shows its choices. */
export function signInAgain(): Promise<boolean> {
  running ??= resume().finally(() => {
    running = undefined
  })
  return running
}

async function resume(): Promise<boolean> {
  const last = await lastSession()
  if (!last) return false
  resumeSession(last)
  const latestEnterPage = lastPageHere() ?? last.info.stuInfo?.latestEnterPage
  tellStudent({ latestEnterPage })
  const renewed = renewSignIn().then(() => finishRemoval(last.info.id))
  // Where the server can't be reached, the child goes on: the first request that gets through renews the sign-in.
  const renewal = within(timeoutMs, mayFail(renewed)).then(() => {
    const isLost = !AppState.instance.accessToken
    api.isLost = isLost
    formApi.isLost = isLost
  })
  const wasHome = Boolean(latestEnterPage)
  if (wasHome) setStarting(true)
  else await renewal
  // The server no longer knows the sign-in.
  if (!AppState.instance.userId) return false
  const entered = completeLogin('autoLogin')
  const started = within(longestStartMs, Promise.allSettled([entered]))
  if (wasHome) void Promise.all([renewal, started]).then(() => bringUpToDate(renewed))
  await entered
  return true
}

function setStarting(isStarting: boolean): void {
  api.isStarting = isStarting
  formApi.isStarting = isStarting
}

/** Exchanges the cached replies for new ones, once the home page is there and the sign-in is renewed, however late. */
async function bringUpToDate(renewed: Promise<void>): Promise<void> {
  await untilPagesAreThere()
  setStarting(false)
  await mayFail(renewed)
  if (!AppState.instance.accessToken) return
  void loadChild()
  sendRefreshSignal()
}

import { wait } from '@/platform/clock'
import { api, formApi, renewSignIn } from '../net/api'
import { mayFail } from '../net/mayFail'
import { AppState } from '../startup/AppState'
import { completeLogin } from './completeLogin'
import { finishRemoval } from './removedChild'
import { lastSession, resumeSession } from './session'

/** So long the server may take to say that it still knows the child. */
const patienceMs = 3000

let running: Promise<boolean> | undefined

/** The child who was signed in last goes straight on. False: the login page shows its choices. */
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
  const renewed = renewSignIn().then(() => finishRemoval(last.info.id))
  // Out of reach, not refused: the first request that comes through renews it.
  await Promise.race([mayFail(renewed), wait(patienceMs)])
  api.isLost = formApi.isLost = !AppState.instance.accessToken
  // The server no longer knows the sign-in.
  if (!AppState.instance.userId) return false
  await completeLogin('autoLogin')
  return true
}

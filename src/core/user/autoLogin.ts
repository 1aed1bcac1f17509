import { ApiError } from '../net/ApiError'
import { postRefreshToken } from '../net/api'
import { completeLogin } from './completeLogin'
import { forgetLastSession, lastSession, startSession } from './session'

let running: Promise<boolean> | undefined

/** The child who was signed in last goes straight on. False: the login page shows its choices. */
export function refreshTokensAndSignIn(): Promise<boolean> {
  running ??= renew().finally(() => {
    running = undefined
  })
  return running
}

async function renew(): Promise<boolean> {
  const last = await lastSession()
  if (!last) return false
  try {
    const reply = await postRefreshToken(last.refreshToken)
    // The server no longer knows the login. Anything else it may say is over by the next try.
    if (!reply) await forgetLastSession()
    if (!reply?.ok || !reply.result) return false
    await startSession(reply.result, last.info)
  } catch (error) {
    // Out of reach, not refused: the next start tries again.
    if (error instanceof ApiError) return false
    throw error
  }
  await completeLogin('autoLogin')
  return true
}

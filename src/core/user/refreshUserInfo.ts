import { within } from '@/platform/clock'
import type { RequestOptions } from '../net/ApiClient'
import { trackAnalyticsEvent } from '../net/analytics'
import { api } from '../net/api'
import { mayFail } from '../net/mayFail'
import { UserAccount } from './UserAccount'
import { type UserInfo, userInfo } from './UserInfo'

/** How long a page waits for the server's answer. */
const timeoutMs = 1000

let running = false

/** Asks the server what has changed about the signed-in child. Nothing while that is being asked already. */
export async function refreshUserInfo({ offline }: RequestOptions = {}): Promise<UserInfo | undefined> {
  if (running) return undefined
  running = true
  try {
    // What the device itself has noted of the child is newer than an earlier answer.
    const options = { result: userInfo, loading: false, offline, cache: 'never' } as const
    const info = (await api.get('/v1/userStudent/userInfo', {}, options))?.result
    if (!info) return undefined
    if (info.isNew) trackAnalyticsEvent('Register_Success')
    UserAccount.instance.setInfo(info)
    return info
  } finally {
    running = false
  }
}

/** Refreshes the child's record for a page that shows it: what the device knows serves until a slow server has answered. */
export async function latestUserInfo(): Promise<void> {
  await within(timeoutMs, mayFail(refreshUserInfo()))
}

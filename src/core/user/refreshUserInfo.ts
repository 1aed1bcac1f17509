import { trackAnalyticsEvent } from '../net/analytics'
import { api } from '../net/api'
import { UserAccount } from './UserAccount'
import { type UserInfo, userInfo } from './UserInfo'

/** What the device itself has noted of the child is newer than an earlier answer. */
export const fetchUserStudentInfo = (loading = true) =>
  api.get('/v1/userStudent/userInfo', {}, { result: userInfo, loading, isKept: false })

let running = false

/** Asks the server what has changed about the signed-in child. Nothing while that is being asked already. */
export async function refreshUserInfo(loading = true): Promise<UserInfo | undefined> {
  if (running) return undefined
  running = true
  try {
    const info = (await fetchUserStudentInfo(loading))?.result
    if (!info) return undefined
    if (info.isNew) trackAnalyticsEvent('Register_Success')
    UserAccount.instance.setInfo(info)
    return info
  } finally {
    running = false
  }
}

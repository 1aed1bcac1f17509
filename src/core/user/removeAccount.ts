import { print } from '@/platform/log'
import { api } from '../net/api'
import { forgetNameVoices } from '../resources/nameVoices'
import { AppState } from '../startup/AppState'
import { forgetRemoval, noteRemoval } from './removedChild'
import { logOutToOneKeyLogin } from './session'
import { UserAccount } from './UserAccount'

/**
 * Removes the signed-in child with all that the server and this device have of it. Gives what is wrong with the code, in
 * words for the parent; a guest needs none.
 */
export async function removeAccount(code?: string): Promise<string | undefined> {
  // First, while the name is known: should the parent stay, the next lesson fetches the recordings again.
  await forgetNameVoices().catch(error => print(`voices remain: ${error}`))
  noteRemoval(AppState.instance.userId, UserAccount.instance.isGuest)
  // Never sent later: a parent who has given up without a network must not lose the child when it is back.
  const reply = await api.put('/v1/userStudent/delete', { code }, { offline: 'giveUp' })
  // An answer that was lost is found here too: the server no longer knows the child, and the login page is there already.
  if (!reply) return undefined
  if (!reply.ok) {
    forgetRemoval()
    return reply.msg ?? '注销失败，请稍后重试'
  }
  await logOutToOneKeyLogin({ isEnded: true })
  return undefined
}

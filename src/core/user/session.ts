import { reaction } from 'mobx'
import { type InferOutput, object, safeParse, string } from 'valibot'
import { logFailure } from '@/platform/errors'
import { files } from '@/platform/files'
import { inTurn } from '@/platform/inTurn'
import { print } from '@/platform/log'
import { secrets } from '@/platform/secrets'
import { TypedEventBus } from '../events/appEvents'
import { optionalText } from '../net/fields'
import { parseJson } from '../net/parseJson'
import { replyCache } from '../net/replyCache'
import { goToRoute } from '../routes/mainRouter'
import { AppState } from '../startup/AppState'
import { folderOfChild } from './childFolder'
import { finishRemoval, forgetRemoval } from './removedChild'
import { UserAccount } from './UserAccount'
import { type UserInfo, userInfo } from './UserInfo'

export const tokenPair = object({ accessToken: string(), refreshToken: string() })
type TokenPair = InferOutput<typeof tokenPair>
/** The answer to a renewal. Without a new refresh token, the old one goes on. */
export const renewedTokens = object({ ...tokenPair.entries, refreshToken: optionalText })

/**
 * Fired when the child has signed out, or was signed out. What the app remembered of it (`childState`) is forgotten by
 * then.
 */
export class SignedOutEvent {}

/** Begins a new sign-in. That of a guest isn't stored, so that the next start offers a phone again. */
export async function startSession({ accessToken, refreshToken }: TokenPair, info: UserInfo): Promise<void> {
  UserAccount.instance.setInfo(info)
  AppState.instance.accessToken = accessToken
  AppState.instance.refreshToken = refreshToken
  await keepSession(() => (UserAccount.instance.isGuest ? undefined : { refreshToken, info }))
  await untilStored(finishRemoval(info.id))
}

/** The child who was signed in last goes on, also where no server can be reached: the access token comes when one can. */
export function resumeSession({ refreshToken, info }: LastSession): void {
  UserAccount.instance.setInfo(info)
  AppState.instance.refreshToken = refreshToken
}

/** Stores the child's record whenever it changes, for the next start. */
reaction(
  () => JSON.stringify(UserAccount.instance.info),
  () => {
    const { info } = UserAccount.instance
    if (info) void keepSession(last => (last?.info.id === info.id ? { ...last, info } : last))
  },
)

/**
 * After a restart, takes the new pair of tokens. The refresh token is stored before anybody uses the pair, since that
 * ends the old one.
 */
export async function applyTokenPair({ accessToken, refreshToken }: TokenPair): Promise<void> {
  const { userId } = AppState.instance
  await keepSession(last => (last?.info.id === userId ? { ...last, refreshToken } : last))
  if (AppState.instance.userId === userId) {
    AppState.instance.accessToken = accessToken
    AppState.instance.refreshToken = refreshToken
  }
}

interface LastSession {
  refreshToken: string
  info: UserInfo
}

/** Who was signed in when the app was closed; of several windows, whoever signed in last. */
export const lastSession = () => inTurn('session', findSession).catch(logFailure)

/** Throws where the store can't be read just now: otherwise the stored sign-in would be taken for none. */
async function findSession(): Promise<LastSession | undefined> {
  const [refreshToken, record] = await Promise.all([secrets.get('refreshToken'), secrets.get('user_info')])
  const info = safeParse(userInfo, parseJson(record ?? ''))
  return refreshToken && info.success ? { refreshToken, info: info.output } : undefined
}

/** Token and record change as one: whatever happens meanwhile, no child goes on as another. */
function keepSession(by: (last: LastSession | undefined) => LastSession | undefined): Promise<void> {
  const change = async () => {
    const last = await findSession()
    const next = by(last)
    if (!next) await Promise.all([secrets.remove('refreshToken'), secrets.remove('user_info')])
    else if (next !== last)
      await secrets.setAll({ refreshToken: next.refreshToken, user_info: JSON.stringify(next.info) })
  }
  return untilStored(inTurn('session', change))
}

/** Another window may have renewed the login of this child, and this one's refresh token is then worth nothing. */
export async function currentRefreshToken(): Promise<string> {
  const { userId, refreshToken } = AppState.instance
  const last = await lastSession()
  return last?.info.id === userId ? last.refreshToken : refreshToken
}

/**
 * Signs the child out and removes what the device has of it. `isEnded`: by the server, which may have removed the
 * account.
 */
export async function logOutToOneKeyLogin({ isEnded = false } = {}): Promise<void> {
  const { userId } = AppState.instance
  UserAccount.instance.forget()
  AppState.instance.loginExpired = true
  TypedEventBus.fire(new SignedOutEvent())
  goToRoute('/one_key_login')
  // In another window another child may have signed in.
  await keepSession(last => (last?.info.id === userId ? undefined : last))
  await untilStored(replyCache.forget())
  await untilStored(files.remove(folderOfChild(userId)))
  if (isEnded) await untilStored(finishRemoval())
  // The server hasn't removed the account: unsent deeds stay, and wait for the child's return.
  else forgetRemoval()
}

/** Waits until a secret is stored. Where that fails the child goes on; only the next start asks for a sign-in. */
async function untilStored(change: Promise<unknown>): Promise<void> {
  await change.catch(error => print(`the sign-in can't be stored: ${error}`))
}

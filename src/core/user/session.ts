import { reaction } from 'mobx'
import { type InferOutput, object, safeParse, string } from 'valibot'
import { print } from '@/platform/log'
import { secrets } from '@/platform/secrets'
import { TypedEventBus } from '../events/appEvents'
import { lastAnswers } from '../net/lastAnswers'
import { parseJson } from '../net/parseJson'
import { goToRoute } from '../routes/mainRouter'
import { AppState } from '../startup/AppState'
import { finishRemoval } from './removedChild'
import { UserAccount } from './UserAccount'
import { type UserInfo, userInfo } from './UserInfo'

export const tokenPair = object({ accessToken: string(), refreshToken: string() })
export type TokenPair = InferOutput<typeof tokenPair>

/** The child has signed out, or was. What the app remembered of it (`childState`) is forgotten already. */
export class SignedOutEvent {}

/** A guest's record isn't kept over a restart: the login page then offers a phone again. */
export async function startSession(tokens: TokenPair, info: UserInfo): Promise<void> {
  UserAccount.instance.setInfo(info)
  await keepTokens(tokens)
  await written(finishRemoval(info.id))
  if (UserAccount.instance.isGuest) await written(secrets.remove('user_info'))
}

/** The child who was signed in last goes on, also where no server can be reached: the access token comes when one can. */
export function resumeSession({ refreshToken, info }: LastSession): void {
  UserAccount.instance.setInfo(info)
  AppState.instance.refreshToken = refreshToken
}

/** Kept as it changes: the next start may have to do with it. */
reaction(
  () => (UserAccount.instance.isGuest ? undefined : JSON.stringify(UserAccount.instance.info)),
  record => record && void written(secrets.set('user_info', record)),
)

/** The access token stays in memory; after a restart, the refresh token gets a new one. */
export async function keepTokens({ accessToken, refreshToken }: TokenPair): Promise<void> {
  Object.assign(AppState.instance, { accessToken, refreshToken })
  await written(secrets.set('refreshToken', refreshToken))
}

interface LastSession {
  refreshToken: string
  info: UserInfo
}

/** Who was signed in when the app was closed. */
export async function lastSession(): Promise<LastSession | undefined> {
  const [refreshToken, record] = await Promise.all([read('refreshToken'), read('user_info')])
  const info = safeParse(userInfo, parseJson(record))
  return refreshToken && info.success ? { refreshToken, info: info.output } : undefined
}

/** Another window may have renewed the login of this child, and this one's refresh token is then worth nothing. */
export async function currentRefreshToken(): Promise<string> {
  const { userId, refreshToken } = AppState.instance
  const last = await lastSession()
  return last?.info.id === userId ? last.refreshToken : refreshToken
}

/** Nothing of this child is left for the next one. */
export async function logOutToOneKeyLogin(): Promise<void> {
  UserAccount.instance.forget()
  AppState.instance.loginExpired = true
  TypedEventBus.fire(new SignedOutEvent())
  goToRoute('/one_key_login')
  await forgetLastSession()
}

export async function forgetLastSession(): Promise<void> {
  await written(Promise.all([secrets.remove('refreshToken'), secrets.remove('user_info'), lastAnswers.forget()]))
  await written(finishRemoval())
}

async function read(name: string): Promise<string> {
  return (await secrets.get(name).catch(() => undefined)) ?? ''
}

/** Without a place for secrets the child goes on; only the next start asks for a sign-in. */
async function written(change: Promise<unknown>): Promise<void> {
  await change.catch(error => print(`the sign-in can't be stored: ${error}`))
}

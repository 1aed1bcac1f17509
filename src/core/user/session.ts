import { type InferOutput, object, parse, string } from 'valibot'
import { print } from '@/platform/log'
import { secrets } from '@/platform/secrets'
import { TypedEventBus } from '../events/appEvents'
import { goToRoute } from '../routes/mainRouter'
import { AppState } from '../startup/AppState'
import { UserAccount } from './UserAccount'
import { type UserInfo, userInfo } from './UserInfo'

export const tokenPair = object({ accessToken: string(), refreshToken: string() })
export type TokenPair = InferOutput<typeof tokenPair>

/** The child has signed out, or was: whoever keeps anything of a child forgets it now. */
export class SignedOutEvent {}

/** The access token stays in memory; a restart gets a new one with the refresh token. */
export async function keepSession(tokens: TokenPair, info?: UserInfo): Promise<void> {
  Object.assign(AppState.instance, tokens)
  if (info) UserAccount.instance.setInfo(info)
  await stored(secrets.set('refreshToken', tokens.refreshToken))
  // A guest starts at the login page again, where a phone can be given.
  if (UserAccount.instance.isGuest) await stored(secrets.remove('user_info'))
  else if (info) await stored(secrets.set('user_info', JSON.stringify(info)))
}

/** Who was signed in when the app was closed. The refresh token is back in place; the access token has to be renewed. */
export async function restoreSession(): Promise<UserInfo | undefined> {
  try {
    const [refreshToken, info] = await Promise.all([secrets.get('refreshToken'), secrets.get('user_info')])
    if (!refreshToken || !info) return undefined
    const user = parse(userInfo, JSON.parse(info))
    AppState.instance.refreshToken = refreshToken
    UserAccount.instance.setInfo(user)
    return user
  } catch {
    print("the last sign-in can't be read")
    return undefined
  }
}

/** Nothing of this child is left for the next one. */
export async function logOutToOneKeyLogin(): Promise<void> {
  UserAccount.instance.forget()
  AppState.instance.loginExpired = true
  TypedEventBus.fire(new SignedOutEvent())
  goToRoute('/one_key_login')
  await stored(Promise.all([secrets.remove('refreshToken'), secrets.remove('user_info')]))
}

async function stored(writing: Promise<unknown>): Promise<void> {
  try {
    await writing
  } catch (error) {
    // The child goes on; only the next start asks for a sign-in.
    print(`the sign-in can't be stored: ${error}`)
  }
}

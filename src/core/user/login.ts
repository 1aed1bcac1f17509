import { parse } from 'valibot'
import { clock } from '@/platform/clock'
import { ApiError } from '../net/ApiError'
import type { ApiReply } from '../net/ApiReply'
import { reportAction } from '../net/analytics'
import { notices } from '../notices'
import { pushRouteByName } from '../routes/mainRouter'
import { AppState } from '../startup/AppState'
import { finishLoginWithIntroVideo, type LoginType } from './completeLogin'
import { noteGuest, takeGuestDeeds } from './guestDeeds'
import {
  askLoginAsGuest,
  askLoginWithCode,
  askLoginWithOneKey,
  askLoginWithWeChat,
  askPhoneBinding,
  type LoginResult,
} from './loginApi'
import { startSession } from './session'
import { userInfo } from './UserInfo'

/**
 * Each of these functions signs in, and gives true once the child is on its way; otherwise the page stays, and the
 * parent knows why.
 */
export const loginWithCode = (phone: string, code: string) => login('phone', () => askLoginWithCode(phone, code))
export const loginAsGuest = () => login('guest', askLoginAsGuest)
export const loginWithOneKey = (token: string) => login('oneKey', () => askLoginWithOneKey(token))
export const loginWithWeChat = (code: string) => login('wechat', () => askLoginWithWeChat(code))
/** Signs in somebody whom the chat app vouches for, and who has no phone yet. */
export const bindPhone = (tmpId: number, phone: string, code: string) =>
  login('phone', () => askPhoneBinding(tmpId, phone, code))

export function reportLoginPageView(): void {
  const today = new Date(clock.now())
  const date = `${today.getFullYear()}${today.getMonth() + 1}${today.getDate()}`
  AppState.instance.analyticsSessionId = `s_${date}_${Math.floor(clock.random() * 10_000)}`
  reportAction({ name: 'login_page_view', page: 'login_page', kind: 'exposure', isNewUser: null })
}

let running = false

/** Signs in. While that runs, a second tap does nothing. */
async function login(loginType: LoginType, ask: () => Promise<ApiReply<LoginResult> | undefined>): Promise<boolean> {
  if (running) return false
  running = true
  try {
    reportAction({ name: 'login_click', page: 'login_page', kind: 'click', isNewUser: null, about: { loginType } })
    const reply = await ask()
    if (reply?.ok && reply.result) return await enter(reply.result, loginType)
    if (reply && reply.errCode !== 'COMM_ERR') notices.toast(reply.msg ?? '登录失败，请稍后重试')
    return false
  } catch (error) {
    // The client has told the parent what went wrong with the request.
    if (error instanceof ApiError) return false
    throw error
  } finally {
    running = false
  }
}

/** Continues after the server's answer: a newcomer binds a phone first. */
export async function enter(result: LoginResult, loginType: LoginType): Promise<boolean> {
  if ('tmpId' in result) {
    void pushRouteByName('/phone_bind', result.tmpId)
    return false
  }
  await startSession(result, parse(userInfo, result))
  if (loginType === 'guest') await noteGuest()
  if (loginType === 'phone' || loginType === 'oneKey') await takeGuestDeeds()
  void finishLoginWithIntroVideo(loginType)
  return true
}

import type { Request } from 'express'
import { optional } from 'valibot'
import { callerOf } from '../http/callerOf'
import { type Endpoints, forAnyone, LoginEnded, Refusal } from '../http/endpoint'
import { phoneNumber, text, whole } from '../http/fields'
import { nextFor, prepareAdventure } from '../lessons/adventures/prepare'
import type { Account } from '../model/account'
import { mergeGuest, mergeVoices } from '../model/mergeGuest'
import { newGuest } from '../model/newGuest'
import { removeChild } from '../model/removeChild'
import { openSession, renewSession } from '../model/sessions'
import { userRecord } from '../model/userRecord'
import type { Services } from '../services'

/**
 * Endpoints for signing in. `uuid` is the device's guest id: with it, what the guest has learnt goes on in the account
 * of the phone.
 */
export const signIn: Endpoints = {
  'POST /v1/sms/sendCodeForApp': forAnyone({ phone: phoneNumber }, ({ phone }, services, request) => {
    sendCode(phone, request, services)
  }),

  'POST /v1/login/app': forAnyone(
    { account: phoneNumber, code: text, channel: optional(text), uuid: optional(text) },
    ({ account: phone, code, uuid }, services, request) => {
      checkCode(phone, code, request, services)
      return welcome(accountForPhone(phone, uuid, services), services)
    },
  ),

  'POST /v1/login/appGuest': forAnyone({ uuid: text, channel: optional(text) }, ({ uuid }, services) =>
    welcome(services.accounts.byGuestId(uuid) ?? newGuest(uuid, services), services),
  ),

  /** Always refuses: only the phone network can confirm a number without a code. */
  'POST /v1/login/appOneKey': forAnyone({ token: text, channel: optional(text) }, () => {
    throw new Refusal('无法识别本机号码，请使用验证码登录')
  }),

  'POST /v1/login/appWechat': forAnyone({ code: text, channel: optional(text) }, ({ code }, services) =>
    signInByChat(code, services),
  ),

  'POST /v1/login/appBindPhone': forAnyone(
    { tmpId: whole, account: phoneNumber, code: text, uuid: optional(text) },
    ({ tmpId, account: phone, code, uuid }, services, request) => {
      const chatId = services.phonelessLogins.find(tmpId)
      if (!chatId) throw new Refusal('登录已超时，请重新登录')
      checkCode(phone, code, request, services)
      const account = accountForPhone(phone, uuid, services)
      account.chatId = chatId
      return welcome(account, services)
    },
  ),

  'POST /v1/login/refreshToken': forAnyone({ refreshToken: text }, ({ refreshToken }, { accounts, now }) => {
    const renewed = renewSession(accounts, refreshToken, now())
    if (!renewed) throw new LoginEnded('the refresh token is no longer good')
    const [account, tokens] = renewed
    accounts.save(account)
    return tokens
  }),
}

/** Signs in with the chat app, whose code stands for the parent. A new parent must bind a phone first. */
export function signInByChat(code: string, services: Services) {
  const known = services.accounts.find(account => account.chatId === code)
  return known ? welcome(known, services) : { isNew: true, tmpId: services.phonelessLogins.add(code) }
}

export function welcome(account: Account, services: Services) {
  const { accounts, now } = services
  const tokens = openSession(account, now())
  prepareAdventure(nextFor(account), services)
  accounts.save(account)
  return { ...userRecord(account), ...tokens }
}

export function sendCode(phone: string, request: Request, { smsCodes, log }: Services): void {
  const code = smsCodes.send(phone, callerOf(request))
  if (code) log(`SMS to …${phone.slice(-4)}: the code is ${code}`)
}

export function checkCode(phone: string, code: string, request: Request, { smsCodes }: Services): void {
  const problem = smsCodes.problem(phone, code, callerOf(request))
  if (problem) throw new Refusal(problem)
}

export function accountForPhone(phone: string, guestId: string | undefined, services: Services): Account {
  const { accounts, recordings, now } = services
  const account = accounts.byPhone(phone)
  const guest = guestId ? accounts.byGuestId(guestId) : undefined
  if (!guest) return account ?? accounts.add({ phone })
  if (account) {
    mergeGuest(account, guest, now())
    mergeVoices(account, guest, recordings)
    // The account is saved before the guest is removed: a crash between the two leaves the guest's progress twice, and
    // doesn't lose it.
    accounts.save(account)
    removeChild(guest, services)
    return account
  }
  // The guest becomes the account of this phone, and the device alone no longer opens it.
  guest.phone = phone
  guest.guestId = undefined
  return guest
}

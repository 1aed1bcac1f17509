import { optional } from 'valibot'
import { type Endpoints, forAnyone, Refusal } from '../http/endpoint'
import { phoneNumber, text } from '../http/fields'
import type { Account } from '../model/account'
import { openSession, renewSession } from '../model/sessions'
import { userRecord } from '../model/userRecord'
import type { Services } from '../services'

export const signIn: Endpoints = {
  'POST /v1/sms/sendCodeForApp': forAnyone({ phone: phoneNumber }, ({ phone }, { smsCodes, log }) => {
    log(`SMS to …${phone.slice(-4)}: code ${smsCodes.send(phone)}`)
  }),

  /** With the device's guest id, what the guest has learnt goes on under the phone. */
  'POST /v1/login/app': forAnyone(
    { account: phoneNumber, code: text, channel: optional(text), uuid: optional(text) },
    ({ account: phone, code, uuid }, services) => {
      const problem = services.smsCodes.problem(phone, code)
      if (problem) throw new Refusal(problem)
      return welcome(accountForPhone(phone, uuid, services), services)
    },
  ),

  'POST /v1/login/appGuest': forAnyone({ uuid: text, channel: optional(text) }, ({ uuid }, services) =>
    welcome(services.accounts.byGuestId(uuid) ?? services.accounts.add({ guestId: uuid }), services),
  ),

  'POST /v1/login/refreshToken': forAnyone({ refreshToken: text }, ({ refreshToken }, { accounts, now }) => {
    const renewed = renewSession(accounts, refreshToken, now())
    if (!renewed) throw new Refusal('请重新登录！')
    const [account, tokens] = renewed
    accounts.save(account)
    return tokens
  }),
}

export function welcome(account: Account, { accounts, now }: Services) {
  const tokens = openSession(account, now())
  accounts.save(account)
  return { ...userRecord(account), ...tokens, isNew: false }
}

function accountForPhone(phone: string, guestId: string | undefined, { accounts }: Services): Account {
  const known = accounts.byPhone(phone)
  const guest = guestId ? accounts.byGuestId(guestId) : undefined
  if (!guest) return known ?? accounts.add({ phone })
  if (!known) {
    guest.phone = phone
    guest.guestId = undefined
    return guest
  }
  return known
}

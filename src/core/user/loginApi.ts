import { type InferOutput, literal, number, object, union } from 'valibot'
import { print } from '@/platform/log'
import { secrets } from '@/platform/secrets'
import { api } from '../net/api'
import { optionalFlag } from '../net/fields'
import { environment } from '../startup/environment'
import { tokenPair } from './session'
import { userInfo } from './UserInfo'

/** Somebody whom the chat app vouches for, and who has to bind a phone first. */
const newcomer = object({ isNew: literal(true), tmpId: number() })
const welcome = object({ ...userInfo.entries, ...tokenPair.entries, isNew: optionalFlag })
/** The server's answer to a sign-in. */
export const loginResult = union([newcomer, welcome])
export type LoginResult = InferOutput<typeof loginResult>

const options = { result: loginResult }

export const sendSmsCode = (phone: string) => api.post('/v1/sms/sendCodeForApp', { phone }, { refusal: '未知错误' })

export const askLoginWithCode = async (account: string, code: string) =>
  api.post('/v1/login/app', { account, code, ...(await thisDevice()) }, options)

/** Signs in as the guest of this device, with what it has learnt. */
export const askLoginAsGuest = async () => api.post('/v1/login/appGuest', await thisDevice(), options)

export const askLoginWithOneKey = async (token: string) =>
  api.post('/v1/login/appOneKey', { token, ...(await thisDevice()) }, options)

export const askLoginWithWeChat = async (code: string) =>
  api.post('/v1/login/appWechat', { code, ...(await thisDevice()) }, options)

export const askPhoneBinding = async (tmpId: number, account: string, code: string) =>
  api.post('/v1/login/appBindPhone', { tmpId, account, code, ...(await thisDevice()) }, options)

/**
 * Names the guest of this device. Whoever knows the id is that guest, so it lies with the secrets. Where it can't be
 * read just now, another one serves meanwhile.
 */
async function thisDevice(): Promise<{ uuid: string; channel: string }> {
  const { channel } = environment
  const uuid = Array.from(crypto.getRandomValues(new Uint32Array(4)), part => part.toString(36)).join('')
  try {
    const known = await secrets.get('guest_id')
    if (known) return { uuid: known, channel }
    await secrets.set('guest_id', uuid)
  } catch (error) {
    print(`the guest of this device isn't known: ${error}`)
  }
  return { uuid, channel }
}

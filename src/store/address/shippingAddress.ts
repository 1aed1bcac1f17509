import { api } from '@/core/net/api'
import { UserAccount } from '@/core/user/UserAccount'
import type { UserInfoExtra } from '@/core/user/UserInfo'

/** Where prizes are sent, as the parent fills it in. */
export interface ShippingAddress {
  receiver: string
  phone: string
  region: string
  street: string
}

export function shippingAddressOf(extra: UserInfoExtra | undefined): ShippingAddress {
  // Regions have no "|"; what a parent writes may have one.
  const [region = '', ...street] = (extra?.receiverAddress ?? '').split('|')
  return { receiver: extra?.receiverName ?? '', phone: extra?.receiverMobile ?? '', region, street: street.join('|') }
}

export const isComplete = (address: ShippingAddress) => Object.values(address).every(text => text.trim() !== '')

/** True once the server has saved it. */
export async function saveReceiverAddress({ receiver, phone, region, street }: ShippingAddress): Promise<boolean> {
  const address = {
    receiverName: receiver.trim(),
    receiverMobile: phone.trim(),
    receiverAddress: `${region.trim()}|${street.trim()}`,
  } satisfies UserInfoExtra
  const reply = await api.post('/v1/userStudent/saveAddress', address, { refusal: '地址没能保存，请稍后重试' })
  if (!reply?.ok) return false
  Object.assign(UserAccount.instance.extra ?? {}, address)
  return true
}

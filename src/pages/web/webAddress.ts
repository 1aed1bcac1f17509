interface AddressParameters {
  token: string
  oaid: string
  channel: string
  isAppReview: boolean
  appVersion: string
}

/** The address of a page with these values behind its own question mark, which may lie in its fragment. */
export function addressWith(address: string, { token, ...values }: AddressParameters): string {
  const fields = Object.entries({ rwtk: token, ...values }).map(
    ([name, value]) => `&${name}=${encodeURIComponent(value)}`,
  )
  return `${address}${address.includes('?') ? '&' : '?'}param=qyv${fields.join('')}`
}

/** The address without the values that tell who the child is. */
export const withoutChild = (address: string): string => address.replace(/(?<=[?&#])(rwtk|oaid)=[^&#]*&?/g, '')

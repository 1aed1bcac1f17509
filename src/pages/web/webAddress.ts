interface Given {
  token: string
  /** Set once by a game for the next page. */
  key?: number
  oaid: string
  channel: string
  isAppReview: boolean
  appVersion: string
}

/** What a page is opened with stands behind its own question mark, which may lie in its fragment. */
export function addressWith(address: string, { token, key, ...values }: Given): string {
  const fields = Object.entries({ rwtk: token, ...values }).map(
    ([name, value]) => `&${name}=${encodeURIComponent(value)}`,
  )
  return `${address}${address.includes('?') ? '&' : '?'}param=qyv${key === undefined ? '' : `&key=${key}`}${fields.join('')}`
}

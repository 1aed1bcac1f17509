let isLimited = false

/**
 * From now on a frame shows only what comes from here or from these addresses: whatever plays in one can't take it, and
 * what it was told, to another place.
 */
export function limitFrames(...addresses: string[]): void {
  if (isLimited) return
  isLimited = true
  const policy = document.createElement('meta')
  policy.httpEquiv = 'Content-Security-Policy'
  policy.content = `frame-src 'self' ${addresses.map(originOf).join(' ')}`
  document.head.append(policy)
}

/** Nothing where it is no address of its own. */
export function originOf(address: string): string {
  return URL.canParse(address) ? new URL(address).origin : ''
}

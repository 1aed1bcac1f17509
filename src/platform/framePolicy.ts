let isLimited = false

/**
 * Allows frames to show only pages of this app and of these addresses, so that no page in a frame can send what it
 * knows to another place.
 */
export function limitFrames(...addresses: string[]): void {
  if (isLimited) return
  isLimited = true
  const policy = document.createElement('meta')
  policy.httpEquiv = 'Content-Security-Policy'
  policy.content = `frame-src 'self' ${addresses.map(originOf).join(' ')}`
  document.head.append(policy)
}

/** The origin of an address; empty for a path. */
export function originOf(address: string): string {
  return URL.canParse(address) ? new URL(address).origin : ''
}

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

/** Calls the listener when a frame has tried to show any other page: from then on it shows none. */
export function watchLostFrames(onLost: () => void): () => void {
  const hear = ({ effectiveDirective }: SecurityPolicyViolationEvent) => {
    if (effectiveDirective === 'frame-src') onLost()
  }
  document.addEventListener('securitypolicyviolation', hear)
  return () => document.removeEventListener('securitypolicyviolation', hear)
}

/** The origin of an address; empty for a path. */
export function originOf(address: string): string {
  return URL.canParse(address) ? new URL(address).origin : ''
}

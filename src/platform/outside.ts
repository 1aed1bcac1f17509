/**
 * A request to a service of another company that only a packaged app can reach. A browser just notes it, so that tests
 * can read it.
 */
export interface Asked {
  service: string
  call: string
  args: unknown
}

const kept = 200
export const askedOutside: Asked[] = []

export function noteAsked(service: string, call: string, args?: unknown): void {
  askedOutside.push({ service, call, args })
  if (askedOutside.length > kept) askedOutside.shift()
}

/**
 * Services of companies that only a packaged app can reach. In the browser each has a stand-in that notes what it was
 * asked.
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

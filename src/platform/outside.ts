/**
 * A request to a service of another company that only a packaged app can reach. A browser just notes it, so that tests
 * can read it.
 */
interface OutsideRequest {
  service: string
  call: string
  args: unknown
}

const mostRequests = 200
export const outsideRequests: OutsideRequest[] = []

export function noteAsked(service: string, call: string, args?: unknown): void {
  outsideRequests.push({ service, call, args })
  if (outsideRequests.length > mostRequests) outsideRequests.shift()
}

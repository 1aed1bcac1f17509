import { intersect, object, parse } from 'valibot'
import { noneIsRecent } from '@/core/events/guardedTap'
import { mainRouter, popCurrentPage } from '@/core/routes/mainRouter'
import { keepConsent } from '@/core/startup/PrivacyGate'
import { startAfterConsent } from '@/core/startup/startAfterConsent'
import { startSession, tokenPair } from '@/core/user/session'
import { userInfo } from '@/core/user/UserInfo'
import { print, setDebugLog } from '@/platform/log'
import { outsideRequests } from '@/platform/outside'
import type { Bench } from './bench'

/** Functions for tests, pictures and developers, which a release doesn't have. */
interface DevelopmentTools {
  push(location: string, args?: unknown): void
  go(location: string, args?: unknown): void
  pop(result?: unknown): void
  /**
   * True where the app would open the same page again. For a moment after opening it doesn't, so that a double tap
   * opens a page once.
   */
  opensAgain(): boolean
  /** The requests to outside services so far. */
  outsideRequests: typeof outsideRequests
  benches(): Promise<Bench[]>
  rehearse(): Promise<typeof import('./lesson/rehearse').rehearse>
  resources(): Promise<typeof import('./deviceResources')>
}

declare global {
  interface Window {
    moq?: DevelopmentTools
  }
}

export async function openToDevelopers(): Promise<void> {
  setDebugLog(text => console.debug(text))
  window.moq = {
    push: (location, args) => void mainRouter().push(location, args),
    go: (location, args) => mainRouter().go(location, args),
    pop: popCurrentPage,
    opensAgain: noneIsRecent,
    outsideRequests,
    benches: async () => (await import('./bench')).benches,
    rehearse: async () => (await import('./lesson/rehearse')).rehearse,
    resources: () => import('./deviceResources'),
  }
  await signInByAddress().catch(error => print(`nobody is signed in: ${error}`))
}

/**
 * Signs in from the address, before the first page: "?as=13800000001" names the child, "&state=new", "mid" or "far" its
 * progress.
 */
async function signInByAddress(): Promise<void> {
  const parameters = new URLSearchParams(location.search)
  const phone = parameters.get('as')
  if (!phone) return
  keepConsent()
  await startAfterConsent()
  const body = JSON.stringify({ phone, state: parameters.get('state') ?? undefined })
  const reply = await fetch('/dev/session', { method: 'POST', headers: { 'Content-Type': 'application/json' }, body })
  const { result } = parse(object({ result: intersect([tokenPair, userInfo]) }), await reply.json())
  await startSession(parse(tokenPair, result), parse(userInfo, result))
  print(`signed in as child ${result.id}`)
}

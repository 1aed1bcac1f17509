import { goToRoute, popCurrentPage, pushRouteForResult } from '@/core/routes/mainRouter'
import { askedOutside } from '@/platform/outside'
import type { Bench } from './bench'

/** What tests, pictures and developers reach from outside; never in a release. */
export interface DevelopmentTools {
  push(location: string, args?: unknown): void
  go(location: string, args?: unknown): void
  pop(result?: unknown): void
  /** What the outside services were asked. */
  asked: typeof askedOutside
  benches(): Promise<Bench[]>
}

declare global {
  interface Window {
    moq?: DevelopmentTools
  }
}

export function openToDevelopers(): void {
  window.moq = {
    push: (location, args) => void pushRouteForResult(location, args),
    go: goToRoute,
    pop: popCurrentPage,
    asked: askedOutside,
    benches: async () => (await import('./bench')).benches,
  }
}

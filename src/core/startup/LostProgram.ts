import { when } from 'mobx'
import { restartApp } from './leaveApp'

/** Code of the app that only a restart can bring: its release has gone from the server, or the browser gave it up. */
export class LostProgram extends Error {}

/** A restart so soon after a start wouldn't help: the same code would be missing again. */
const freshForMs = 60_000

/** The app starts anew by itself once the child has come back to where nothing can be lost: at most one page above the first. */
export function restartWhenHarmless(open: { depth: number }): void {
  if (performance.now() > freshForMs) when(() => open.depth <= 2).then(restartApp)
}

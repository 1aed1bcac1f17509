import { when } from 'mobx'
import { restartApp } from './leaveApp'

/** The error for code that only a restart can load: its release has gone from the server, or the browser has given it up. */
export class LostProgram extends Error {}

/** How long after a start another one wouldn't help: the same code would be missing again. */
const freshForMs = 60_000

/** Restarts the app once the child has come back to where nothing can be lost: at most one page above the first. */
export function restartWhenHarmless(open: { depth: number }): void {
  if (performance.now() > freshForMs) when(() => open.depth <= 2).then(restartApp)
}

import { when } from 'mobx'
import { restartApp } from './leaveApp'

/** A part of the program that only a new start can bring: its release has gone from the server, or the browser gave it up. */
export class LostProgram extends Error {}

/** An app that has only just started would miss the same again. */
const freshForMs = 60_000

/** The app starts anew by itself once the child has come back to where nothing can be lost: at most one page above the first. */
export function restartWhenHarmless(open: { depth: number }): void {
  if (performance.now() > freshForMs) when(() => open.depth <= 2).then(restartApp)
}

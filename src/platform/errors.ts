import { debugLog } from './log'

/** For `catch`, where the app does without: a developer still sees what went wrong. */
export function logFailure(error: unknown): undefined {
  debugLog(`${error}`)
}

/** Hands an error to the app's guarded zone, without stopping what goes on here. */
export function reportUncaught(error: unknown): void {
  if (typeof globalThis.reportError === 'function') globalThis.reportError(error)
  else
    setTimeout(() => {
      throw error
    })
}

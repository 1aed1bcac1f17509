import { debugLog } from './log'

/** Logs an error that the app can do without, for `catch`. */
export function logFailure(error: unknown): undefined {
  debugLog(`${error}`)
}

/** Reports an error as an uncaught one, without stopping the caller. */
export function reportUncaught(error: unknown): void {
  if (typeof globalThis.reportError === 'function') {
    globalThis.reportError(error)
  } else {
    setTimeout(() => {
      throw error
    })
  }
}

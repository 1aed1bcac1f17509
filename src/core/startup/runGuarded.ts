import { crashReports } from '@/platform/crashReports'
import { print } from '@/platform/log'

interface UncaughtError {
  error: unknown
  message: string
  stack: string
}

function describeError(error: unknown): UncaughtError {
  const message = error instanceof Error ? `${error.name}: ${error.message}` : String(error)
  return { error, message, stack: error instanceof Error ? (error.stack ?? '') : '' }
}

function onUncaughtError({ message, stack }: UncaughtError): void {
  print('AppCatchError>>>>>>>>>>: postCatchedException')
  print(`err:\n${message}`)
  print(`stack:${stack}`)
  print(`details:${message}\n${stack}`)
}

/**
 * Runs the app so that an error nobody caught, in a view, a timer or a promise, is logged and reported once and stops
 * nothing else.
 */
export function runGuarded(body: () => Promise<void>): void {
  const seen = new WeakSet<object>()
  const catchError = (error: unknown) => {
    if (typeof error === 'object' && error !== null) {
      if (seen.has(error)) return
      seen.add(error)
      // The error was dealt with where it arose, as every failed request is.
      if ('handled' in error) return
    }
    const details = describeError(error)
    onUncaughtError(details)
    crashReports.report({
      crash_message: details.message,
      crash_detail: details.stack,
      crash_type: error instanceof Error ? error.constructor.name : typeof error,
    })
  }
  addEventListener('error', event => catchError(event.error ?? event.message))
  addEventListener('unhandledrejection', event => catchError(event.reason))
  body().catch(catchError)
}

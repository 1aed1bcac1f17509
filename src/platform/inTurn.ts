const turns = new Map<string, Promise<unknown>>()

/**
 * Changes of one thing on the device follow each other in the order in which they were asked for, whichever window of the app
 * makes them.
 */
export function inTurn<T>(what: string, change: () => Promise<T>): Promise<T> {
  const { locks } = globalThis.navigator ?? {}
  if (locks) return locks.request(what, change)
  // No other window, or none that can be known.
  const result = (turns.get(what) ?? Promise.resolve()).then(change)
  turns.set(
    what,
    result.catch(() => {}),
  )
  return result
}

const turns = new Map<string, Promise<unknown>>()

/**
 * Changes of one thing on the device follow each other in the order in which they were asked for, whichever window of the app
 * makes them.
 */
export function inTurn<T>(what: string, change: () => Promise<T>): Promise<T> {
  const { locks } = globalThis.navigator ?? {}
  if (locks) return locks.request(what, change)
  // The browser has no locks: only the changes of this window can be kept in order.
  const result = (turns.get(what) ?? Promise.resolve()).then(change)
  turns.set(
    what,
    result.catch(() => {}),
  )
  return result
}

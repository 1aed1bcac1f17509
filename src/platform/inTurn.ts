const turns = new Map<string, Promise<unknown>>()

/**
 * Runs changes of one thing on the device one after the other, in the order of the calls, also over several windows of
 * the app.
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

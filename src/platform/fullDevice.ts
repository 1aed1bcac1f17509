const givingWay: (() => Promise<void>)[] = []
let timesMade = 0
let making: Promise<void> | undefined
let isInVain = false

/** Registers what can be fetched again: while the device is full, the oldest part of it is removed. */
export function freeWhenFull(go: () => Promise<void>): void {
  givingWay.push(go)
}

/**
 * A write on a full device is tried once more when others have given way. Where that doesn't help, the room is taken by other
 * apps: nothing else goes for it until the next start.
 */
export async function retryWhenFull<T>(write: () => Promise<T>): Promise<T> {
  const before = timesMade
  try {
    return await write()
  } catch (error) {
    if (!isFull(error) || isInVain) throw error
    // When several writes fail together, room is made once for all.
    if (timesMade === before) making ??= makeRoom()
    await making
  }
  return write().catch(error => {
    isInVain ||= isFull(error)
    throw error
  })
}

async function makeRoom(): Promise<void> {
  await Promise.allSettled(givingWay.map(go => go()))
  timesMade++
  making = undefined
}

export function isFull(error: unknown): boolean {
  return error instanceof Error && error.name === 'QuotaExceededError'
}

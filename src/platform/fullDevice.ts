const givingWay: (() => Promise<void>)[] = []
let timesMade = 0
let making: Promise<void> | undefined
let isInVain = false

/** Registers a function that removes the oldest files that can be downloaded again. It is called when the device is full. */
export function freeWhenFull(go: () => Promise<void>): void {
  givingWay.push(go)
}

/**
 * Runs a write. Where the device is full, older files are removed and the write is tried once more. Where that doesn't
 * help, other apps have taken the room, and no more files are removed until the next start.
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

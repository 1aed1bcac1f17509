/** Time and chance come in here alone, so that a test can hold them. */
export interface Clock {
  /** Milliseconds since 1970, as the device shows them: anybody may set it at any moment. */
  now(): number
  /** Milliseconds since the app began, which nobody can set: for how long something takes, or has to wait. */
  elapsed(): number
  /** From 0 up to, not including, 1. */
  random(): number
}

const real: Clock = { now: () => Date.now(), elapsed: () => Math.floor(performance.now()), random: () => Math.random() }

export let clock: Clock = real

/** Exchanges the clock, for tests. With `now`, `elapsed` is exchanged as well. */
export function setClock(next: Partial<Clock> = {}): void {
  clock = { ...real, elapsed: next.now ?? real.elapsed, ...next }
}

export function wait(milliseconds: number): Promise<void> {
  return new Promise(resolve => setTimeout(resolve, milliseconds))
}

/** What the work gives, or nothing where that takes longer. The work goes on all the same. */
export function within<T>(milliseconds: number, work: Promise<T>): Promise<T | undefined> {
  return Promise.race([work, wait(milliseconds).then(() => undefined)])
}

/** Fails where the answer takes longer. */
export function withTimeout<T>(answer: Promise<T>, milliseconds: number): Promise<T> {
  return Promise.race([
    answer,
    wait(milliseconds).then(() => {
      throw new Error(`no answer within ${milliseconds} ms`)
    }),
  ])
}

/** Shuffles the items in place; every order is as likely as any other. */
export function shuffle(items: unknown[]): void {
  for (let left = items.length; left > 0; left--) items.push(...items.splice(Math.floor(clock.random() * left), 1))
}

/** A copy in any order. */
export function shuffled<T>(items: readonly T[]): T[] {
  const mixed = [...items]
  shuffle(mixed)
  return mixed
}

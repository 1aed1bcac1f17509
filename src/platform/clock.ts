/** Time and random numbers. The whole app takes them from here, so that tests can replace them. */
export interface Clock {
  /** The device's time in milliseconds since 1970. It can jump, as anybody may set the device's clock. */
  now(): number
  /** The milliseconds since the app began, for durations: nobody can set this time. */
  elapsed(): number
  /** A random number from 0 up to 1, without 1 itself. */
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

/** Gives the result of the work, or undefined where it takes longer than this. The work isn't stopped. */
export function within<T>(milliseconds: number, work: Promise<T>): Promise<T | undefined> {
  return Promise.race([work, wait(milliseconds).then(() => undefined)])
}

/** Gives the result of the work, and throws where it takes longer than this. */
export function withTimeout<T>(milliseconds: number, work: Promise<T>): Promise<T> {
  return Promise.race([
    work,
    wait(milliseconds).then(() => {
      throw new Error(`no answer within ${milliseconds} ms`)
    }),
  ])
}

/** Shuffles the items in place; every order is as likely as any other. */
export function shuffle(items: unknown[]): void {
  for (let left = items.length; left > 0; left--) {
    const [item] = items.splice(Math.floor(clock.random() * left), 1)
    items.push(item)
  }
}

/** Gives a copy of the items in a random order. */
export function shuffled<T>(items: readonly T[]): T[] {
  const mixed = [...items]
  shuffle(mixed)
  return mixed
}

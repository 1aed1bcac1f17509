/** Time and chance come in here alone, so that a test can hold them. */
export interface Clock {
  /** Milliseconds since 1970. */
  now(): number
  /** From 0 up to, not including, 1. */
  random(): number
}

const real: Clock = { now: () => Date.now(), random: () => Math.random() }

export let clock: Clock = real

export function setClock(next: Partial<Clock> | undefined): void {
  clock = { ...real, ...next }
}

export function wait(milliseconds: number): Promise<void> {
  return new Promise(resolve => setTimeout(resolve, milliseconds))
}

/** In place; every order is as likely as any other. */
export function shuffle(items: unknown[]): void {
  for (let left = items.length; left > 0; left--) items.push(...items.splice(Math.floor(clock.random() * left), 1))
}

export type Ease = (t: number) => number

export const even: Ease = t => t
export const soft: Ease = t => t * t * (3 - 2 * t)
export const slowing: Ease = t => 1 - (1 - t) ** 3
export const speeding: Ease = t => t ** 3
/** Goes a little too far and comes back. */
export const springy: Ease = t => 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2
/** Draws back first. */
export const winding: Ease = t => 2.7 * t ** 3 - 1.7 * t ** 2

/** The value at t on a way through [moment, value, how it comes there]. */
export function through(t: number, ...stops: [moment: number, value: number, ease?: Ease][]): number {
  const next = stops.findIndex(([moment]) => t < moment)
  const last = stops.at(-1)!
  if (next < 0) return last[1]
  const [to, value, ease = soft] = stops[next]!
  const [from, before] = stops[next - 1] ?? [to, value]
  return to === from ? value : before + (value - before) * ease((t - from) / (to - from))
}

/** From -1 to 1 and back, so often in one round; loops begin and end alike. */
export function wave(t: number, times = 1, shift = 0): number {
  return Math.sin(2 * Math.PI * (times * t + shift))
}

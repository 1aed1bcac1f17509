type Ease = (t: number) => number

export const even: Ease = t => t
export const soft: Ease = t => t * t * (3 - 2 * t)
export const slowing: Ease = t => 1 - (1 - t) ** 3
export const speeding: Ease = t => t ** 3
/** Goes a little too far, and then comes back. */
export const springy: Ease = t => 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2
/** Moves back a little before it starts. */
export const winding: Ease = t => 2.7 * t ** 3 - 1.7 * t ** 2

/** The value at `t` between stops, each with its moment, its value, and how it is reached. */
export function through(t: number, ...stops: [moment: number, value: number, ease?: Ease][]): number {
  const next = stops.findIndex(([moment]) => t < moment)
  const last = stops.at(-1)!
  if (next < 0) return last[1]
  const [to, value, ease = soft] = stops[next]!
  const [from, before] = stops[next - 1] ?? [to, value]
  return to === from ? value : before + (value - before) * ease((t - from) / (to - from))
}

/** A wave from -1 to 1, `times` in one round, so that loops begin and end alike. */
export function wave(t: number, times = 1, shift = 0): number {
  return Math.sin(2 * Math.PI * (times * t + shift))
}

export type Key = readonly [time: number, value: number]

/**
 * The fewest keys that keep a value within `error` of the measured one: a straight line from end to end, which is split
 * where it is furthest off, and so on in both halves.
 */
export function fewestKeys(keys: readonly Key[], error: number): Key[] {
  const first = keys[0]!
  const last = keys.at(-1)!
  let worst = error
  let at = 0
  for (const [index, [time, value]] of keys.entries()) {
    const way = last[0] > first[0] ? (time - first[0]) / (last[0] - first[0]) : 0
    const away = Math.abs(value - (first[1] + (last[1] - first[1]) * way))
    if (away > worst) {
      worst = away
      at = index
    }
  }
  if (!at) return [first, last]
  return [...fewestKeys(keys.slice(0, at + 1), error), ...fewestKeys(keys.slice(at), error).slice(1)]
}

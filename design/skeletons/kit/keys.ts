export type Key = readonly [time: number, value: number]

/**
 * As few keys as keep the value within `error` of what was measured: a straight line from end to end, broken where it
 * strays most, and so on within both halves.
 */
export function fewestKeys(keys: readonly Key[], error: number): Key[] {
  const first = keys[0]!
  const last = keys.at(-1)!
  let [worst, at] = [error, 0]
  for (const [index, [time, value]] of keys.entries()) {
    const way = last[0] > first[0] ? (time - first[0]) / (last[0] - first[0]) : 0
    const away = Math.abs(value - (first[1] + (last[1] - first[1]) * way))
    if (away > worst) [worst, at] = [away, index]
  }
  if (!at) return [first, last]
  return [...fewestKeys(keys.slice(0, at + 1), error), ...fewestKeys(keys.slice(at), error).slice(1)]
}

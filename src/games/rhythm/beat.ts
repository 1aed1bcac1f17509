/** One beat of every track. */
export const beatMs = 750
/** So far from the beat a touch may be, at each of the five lanterns. */
const windows = [150, 120, 90, 60, 40]
export const hardest = windows.length

/** Milliseconds from a place in the music to the next beat. */
export function msToNextBeat(position: number, interval = beatMs): number {
  const past = ((position % interval) + interval) % interval
  return past === 0 ? 0 : interval - past
}

export function isOnBeat(toNextBeat: number, level: number): boolean {
  const window = windows[level - 1] ?? 0
  return toNextBeat < window || toNextBeat > beatMs - window
}

/** How much too late a touch was, or too early (below 0). */
export function lateness(toNextBeat: number): number {
  return toNextBeat > beatMs / 2 ? beatMs - toNextBeat : -toNextBeat
}

const enoughTaps = 8
const agreeing = 90
/** Nobody taps better than this by ear. */
const noticeable = 60

/**
 * Some tablets hide how long the sound needs to the ear, above all with wireless headphones. Whoever taps by ear is then always
 * late by the same time: so much has to be taken off.
 */
export function hiddenDelay(late: readonly number[]): number {
  const last = late.slice(-enoughTaps).sort((one, other) => one - other)
  if (last.length < enoughTaps) return 0
  const median = ((last[3] ?? 0) + (last[4] ?? 0)) / 2
  const agree = last.filter(one => Math.abs(one - median) < agreeing).length >= enoughTaps - 1
  return agree && median > noticeable ? median : 0
}

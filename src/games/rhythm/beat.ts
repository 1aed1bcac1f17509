/** The time between two beats, in milliseconds; the same in all tracks. */
export const beatMs = 750
/** How many milliseconds a touch may be off the beat, with one to five lanterns. */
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

/** How many milliseconds a touch was too late; below 0 it was too early. */
export function lateness(toNextBeat: number): number {
  return toNextBeat > beatMs / 2 ? beatMs - toNextBeat : -toNextBeat
}

const enoughTaps = 8
const agreeing = 90
/** A delay below this isn't one of the tablet: nobody taps more exactly by ear. */
const noticeable = 60

/**
 * How late the tablet's sound reaches the ear, from how late the child taps by ear. Some tablets don't tell this
 * themselves, above all with wireless headphones.
 */
export function hiddenDelay(late: readonly number[]): number {
  const last = late.slice(-enoughTaps).sort((one, other) => one - other)
  if (last.length < enoughTaps) return 0
  const median = ((last[3] ?? 0) + (last[4] ?? 0)) / 2
  const agree = last.filter(one => Math.abs(one - median) < agreeing).length >= enoughTaps - 1
  return agree && median > noticeable ? median : 0
}

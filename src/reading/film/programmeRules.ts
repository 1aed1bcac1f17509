interface Programme {
  /** The programme runs between these times, in milliseconds. */
  startDate: number
  endDate: number
  /** The length of all films together, in seconds, after which the first one comes again; 0 where it isn't known. */
  sumTime: number
  videoList: readonly { duration: number }[]
}

/** A film that has fewer seconds left than this is skipped: its end alone makes no sense. */
const tooLate = 5

export interface OnAirPlace {
  index: number
  seconds: number
  /** How many seconds are left until the film begins. */
  startsIn?: number
}

/** The film that is on now, and the second that all children see. Undefined where there is none. */
export function onAir(programme: Programme, now: number): OnAirPlace | undefined {
  const { startDate, endDate, sumTime, videoList } = programme
  if (now < startDate || now >= endDate || !videoList.length) return undefined
  const allFilms = videoList.reduce((sum, { duration }) => sum + duration, 0)
  // The films without a length leave no gap.
  const cycle = Math.min(sumTime || allFilms, allFilms)
  let seconds = cycle > 0 ? ((now - startDate) / 1000) % cycle : 0
  for (const [index, { duration }] of videoList.entries()) {
    const left = duration - seconds
    if (left >= tooLate) return { index, seconds }
    if (left > 0) return { index: (index + 1) % videoList.length, seconds: 0, startsIn: left }
    seconds = -left
  }
  return { index: 0, seconds: 0 }
}

/** The speed of a film that is `behind` by so many seconds, or ahead (below 0). The difference is too small to be noticed. */
export function paceFor(behind: number): number {
  return Math.abs(behind) < 0.1 ? 1 : Math.min(1.25, Math.max(0.8, 1 + behind / 4))
}

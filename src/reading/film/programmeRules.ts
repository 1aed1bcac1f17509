export interface Programme {
  /** The programme runs between these times, in milliseconds. */
  startDate: number
  endDate: number
  /** How long it takes until the first film comes again, in seconds; 0 where nobody knows. */
  sumTime: number
  videoList: readonly { duration: number }[]
}

/** A film with fewer seconds left than this isn't begun: nobody would understand it. */
const tooLate = 5

export interface OnAirPlace {
  index: number
  seconds: number
  /** In how many seconds the film begins, for everybody. */
  startsIn?: number
}

/** Which film is on, and how far it is, for everybody at the same time. Nothing while there is none. */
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

/** How fast a film runs that is so many seconds behind all others, or ahead of them: nobody is to notice. */
export function paceFor(behind: number): number {
  return Math.abs(behind) < 0.1 ? 1 : Math.min(1.25, Math.max(0.8, 1 + behind / 4))
}

export interface Programme {
  /** Between these it is on, in milliseconds. */
  startDate: number
  endDate: number
  /** How long it takes until the first film comes again, in seconds; 0 where nobody knows. */
  sumTime: number
  videoList: readonly { duration: number }[]
}

/** So little is left of a film that nobody would understand it. */
const tooLate = 5

/** Which film is on, and how far it is, for everybody at the same time. Nothing while there is none. */
export function onAir(programme: Programme, now: number): { index: number; seconds: number } | undefined {
  const { startDate, endDate, sumTime, videoList } = programme
  if (now < startDate || now >= endDate || !videoList.length) return undefined
  const cycle = sumTime || videoList.reduce((sum, { duration }) => sum + duration, 0)
  let seconds = cycle > 0 ? ((now - startDate) / 1000) % cycle : 0
  for (const [index, { duration }] of videoList.entries()) {
    if (seconds < duration)
      return duration - seconds < tooLate ? { index: (index + 1) % videoList.length, seconds: 0 } : { index, seconds }
    seconds -= duration
  }
  return { index: 0, seconds: 0 }
}

/** A session with words lasts from 3 to 30 minutes. */
const [shortest, longest] = [3, 30]
export const noLimit = -1
export const usualMinutes = 10

/** On a slider from 0 to 1. */
export const minutesAt = (part: number) => Math.ceil(part * (longest - shortest)) + shortest
export const partOfMinutes = (minutes: number) => (minutes - shortest) / (longest - shortest)

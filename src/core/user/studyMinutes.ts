/** The shortest and the longest session with words, in minutes. */
const [shortest, longest] = [3, 30]
export const noLimit = -1
export const usualMinutes = 10

/** The minutes for a place on the slider from 0 to 1. */
export const minutesAt = (part: number) => Math.ceil(part * (longest - shortest)) + shortest
export const partOfMinutes = (minutes: number) => (minutes - shortest) / (longest - shortest)

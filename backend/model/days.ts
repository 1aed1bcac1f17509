export const day = 24 * 60 * 60 * 1000
const beijing = 8 * 60 * 60 * 1000

/** Days count from midnight in Beijing, wherever the server stands. */
export const dayOf = (time: number): number => Math.floor((time + beijing) / day)

/** When a day begins, in Beijing. */
export const startOf = (dayNumber: number): number => dayNumber * day - beijing

/** 1 is Monday, 7 is Sunday. */
const weekdayOf = (time: number): number => ((dayOf(time) + 3) % 7) + 1

export const mondayOf = (time: number): number => dayOf(time) - weekdayOf(time) + 1

/** "2026-05-04 08:30:00" */
export const dateText = (time: number): string => new Date(time + beijing).toISOString().slice(0, 19).replace('T', ' ')

/** "2026-05" */
export const monthText = (time: number): string => dateText(time).slice(0, 7)

/** The weekdays of a plan are one number of seven digits, Monday the last. */
export const everyDay = 1111111
export const isPlanned = (weekDays: number, time: number): boolean =>
  Math.floor(weekDays / 10 ** (weekdayOf(time) - 1)) % 10 === 1

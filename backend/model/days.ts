export const day = 24 * 60 * 60 * 1000
const beijing = 8 * 60 * 60 * 1000

/** The number of a day. It begins at midnight in Beijing, wherever the server stands. */
export const dayOf = (time: number): number => Math.floor((time + beijing) / day)

/** When a day begins, in Beijing. */
export const startOf = (dayNumber: number): number => dayNumber * day - beijing

/** The weekday, from 1 for Monday to 7 for Sunday. */
const weekdayOf = (time: number): number => ((dayOf(time) + 3) % 7) + 1

export const mondayOf = (time: number): number => dayOf(time) - weekdayOf(time) + 1

/** A time such as "2026-05-04 08:30:00", in Beijing. */
export const dateText = (time: number): string => new Date(time + beijing).toISOString().slice(0, 19).replace('T', ' ')

/** A month such as "2026-05". */
export const monthText = (time: number): string => dateText(time).slice(0, 7)

/** The weekdays of a plan with no day off. Such a plan is one number of seven digits, Monday the last. */
export const everyDay = 1111111
export const isPlanned = (weekDays: number, time: number): boolean =>
  Math.floor(weekDays / 10 ** (weekdayOf(time) - 1)) % 10 === 1

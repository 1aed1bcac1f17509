const hour = 60 * 60 * 1000

/** The number of the day, counted as in China, wherever the tablet is. */
export const dayInBeijing = (time: number): number => Math.floor((time + 8 * hour) / (24 * hour))

/** The date of that moment in China. */
export function dateInBeijing(time: number): { year: number; month: number; day: number } {
  const date = new Date(time + 8 * hour)
  return { year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, day: date.getUTCDate() }
}

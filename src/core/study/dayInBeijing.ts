const hour = 60 * 60 * 1000

/** Days are counted as in China, wherever the tablet is. */
export const dayInBeijing = (time: number): number => Math.floor((time + 8 * hour) / (24 * hour))

/** As a calendar there has it. */
export function dateInBeijing(time: number): { year: number; month: number; day: number } {
  const date = new Date(time + 8 * hour)
  return { year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, day: date.getUTCDate() }
}

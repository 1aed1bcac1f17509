const hour = 60 * 60 * 1000

/** Days are counted as in China, wherever the tablet is. */
export const dayInBeijing = (time: number): number => Math.floor((time + 8 * hour) / (24 * hour))

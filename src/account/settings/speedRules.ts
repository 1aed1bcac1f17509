/** From half as fast as it was spoken to twice as fast, in tenths. */
const [slowest, fastest] = [0.5, 2]
export const speedAt = (part: number) => Math.round((slowest + part * (fastest - slowest)) * 10) / 10
export const partOfSpeed = (speed: number) => (speed - slowest) / (fastest - slowest)

/** What the three buttons choose. */
export const speeds = [0.8, 1, 1.2] as const

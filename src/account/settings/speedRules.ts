// The speeds on the slider, in tenths: from half as fast as it was spoken to twice as fast.
const slowest = 0.5
const fastest = 2
export const speedAt = (part: number) => Math.round((slowest + part * (fastest - slowest)) * 10) / 10
export const partOfSpeed = (speed: number) => (speed - slowest) / (fastest - slowest)

/** The speeds of the three buttons. */
export const speeds = [0.8, 1, 1.2] as const

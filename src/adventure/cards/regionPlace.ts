/** The place of a small picture on a large one, in the large one's pixels. */
interface RegionPlace {
  left: number
  bottom: number
}

/** The place that a picture's file name tells: cat_120_340 is 120 from the left and 340 from the bottom. */
export function regionPlace(path: string): RegionPlace | undefined {
  const [, left, bottom] = /(\d+)_(\d+)/.exec(path.slice(path.lastIndexOf('/') + 1)) ?? []
  return left && bottom ? { left: Number(left), bottom: Number(bottom) } : undefined
}

/**
 * The stage's height in design pixels, in which everything on it is measured, like the views above it. It is as wide as
 * the screen.
 */
export const designHeight = 1242
/** The stage's width in design pixels before it is on the screen. */
export const usualWidth = 2208

/** The x positions of the two roles that talk. On a narrow stage they stand as far apart as they can. */
export function speakerPositions(stageWidth: number): [left: number, right: number] {
  const middle = stageWidth * 0.505
  const apart = Math.max(stageWidth * 0.195, 385)
  return [middle - apart, middle + apart]
}

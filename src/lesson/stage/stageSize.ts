/**
 * The stage's height in design pixels, in which everything on it is measured, like the views above it. It is as wide as
 * the screen.
 */
export const designHeight = 1242
/** The stage's width until it is seen. */
export const usualWidth = 2208

/** Where the two who talk stand. On a narrow stage they leave each other's middle as much room as they can. */
export function speakerPositions(stageWidth: number): [left: number, right: number] {
  const middle = stageWidth * 0.505
  const apart = Math.max(stageWidth * 0.195, 385)
  return [middle - apart, middle + apart]
}

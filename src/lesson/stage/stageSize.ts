/** Everything on the stage is measured in design pixels, like the views above it: as high as this, as wide as the screen. */
export const designHeight = 1242
/** Until the stage is seen. */
export const usualWidth = 2208

/** Where the two who talk stand. On a narrow stage they leave each other's middle as much room as they can. */
export function speakerPositions(stageWidth: number): [left: number, right: number] {
  const middle = stageWidth * 0.505
  const apart = Math.max(stageWidth * 0.195, 385)
  return [middle - apart, middle + apart]
}

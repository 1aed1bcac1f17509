/**
 * Frees the memory of a canvas that is no longer shown. Tablets have little of it, and browsers keep a canvas's pixels
 * until it is collected, which can be long after.
 */
export function freeCanvas(canvas: HTMLCanvasElement): void {
  canvas.width = 0
  canvas.height = 0
}

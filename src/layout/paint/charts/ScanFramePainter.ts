/*
 * Draws a rounded frame with bright corners, then a band of grid lines clipped to it. The position
 * is fixed for each painter, so movement takes a new painter for every step. The frame has to come
 * first, as the clip stays on for the rest of the painting and would cut off the outer half of its
 * lines.
 */
import type { Painter } from '../PaintedBox'
import type { Size } from '../PaintedCanvas'

/** The window of the QR scanner, with a grid of light that runs through it. */
export class ScanFramePainter implements Painter {
  readonly bleed = 1

  constructor(
    /** From 0, above the window, to 1, below it. */
    private readonly position: number,
    private readonly downwards = true,
  ) {}

  paint(context: CanvasRenderingContext2D, { width, height }: Size): void {
    const frame = new Path2D()
    frame.roundRect(0, 0, width, height, 12)
    context.strokeStyle = 'rgb(255 255 255 / 0.541)'
    context.stroke(frame)

    context.strokeStyle = '#fff'
    context.lineWidth = 2
    // The last two numbers point from the corner into the box, so one set of strokes serves all
    // four corners.
    for (const [x, y, across, down] of [
      [0, 0, 1, 1],
      [width, 0, -1, 1],
      [width, height, -1, -1],
      [0, height, 1, -1],
    ] as const) {
      context.beginPath()
      context.moveTo(x, y + 50 * down)
      context.lineTo(x, y + 12 * down)
      context.quadraticCurveTo(x, y, x + 12 * across, y)
      context.lineTo(x + 50 * across, y)
      context.stroke()
    }

    context.clip(frame)
    const band = 0.45 * height
    // With a height of 200 the band is 90 high: its top goes from -90 at position 0 through 55 at
    // 0.5 to 200 at 1, out of sight at both ends.
    const top = (height + band) * this.position - band
    // The bright end leads the movement. Downwards, full light is reached at three quarters of the
    // band and holds to its lower edge.
    const light = this.downwards
      ? context.createLinearGradient(0, top, 0, top + 0.75 * band)
      : context.createLinearGradient(0, top + 1.5 * band, 0, top)
    light.addColorStop(0, 'rgb(0 0 0 / 0)')
    light.addColorStop(1, '#18FFFF')
    context.strokeStyle = light
    context.lineWidth = 1
    context.beginPath()
    for (let x = 0; x < width; x += 5) {
      context.moveTo(x, top)
      context.lineTo(x, top + band)
    }
    for (let y = 0; y < band; y += 5) {
      context.moveTo(0, top + y)
      context.lineTo(width, top + y)
    }
    context.stroke()
  }
}

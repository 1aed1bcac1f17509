/*
 * Draws a bar if there is a progress, otherwise a tick if the step is done, otherwise nothing. A
 * progress of 0 still counts as one and shows the empty track, even when done is set.
 */
import type { Painter } from '../PaintedBox'
import type { Size } from '../PaintedCanvas'
import { chartColours } from './chartColours'

/** How far a step of a course is: a bar while it goes on, a tick when it is done, nothing before. */
export class StepProgressPainter implements Painter {
  constructor(
    private readonly progress: number | undefined,
    private readonly done = false,
  ) {}

  paint(context: CanvasRenderingContext2D, { width, height }: Size): void {
    if (this.progress !== undefined) {
      const track = new Path2D()
      // The radius of 20 doesn't fit a height of 24, so roundRect reduces it to 12 at most, which
      // makes the ends half circles.
      track.roundRect(0, height / 2 - 12, width, 24, 20)
      context.fillStyle = 'rgb(0 0 0 / 0.102)'
      context.fill(track)
      context.beginPath()
      // The clip cuts the same track instead of drawing a shorter one, so the left end stays round
      // at small values. At 0.5 of a width of 200, the green stops straight at 100.
      context.rect(0, 0, width * this.progress, height)
      context.clip()
      context.fillStyle = chartColours.green
      context.fill(track)
    } else if (this.done) {
      context.strokeStyle = chartColours.green
      context.lineWidth = 20
      context.lineCap = 'round'
      context.lineJoin = 'round'
      context.beginPath()
      context.moveTo(0.42 * width, 0.4 * height)
      context.lineTo(0.5 * width, 0.7 * height)
      context.lineTo(0.58 * width, 0.24 * height)
      context.stroke()
    }
  }
}

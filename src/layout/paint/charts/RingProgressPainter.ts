import { cssColour, transparent } from '../../model/colours'
import { designColor } from '../../model/designColours'
import type { Painter } from '../PaintedBox'
import type { Size } from '../PaintedCanvas'

interface RingProgress {
  /** The progress from 0 to 1. */
  progress: number
  strokeWidth: number
  /** The colours, which run into each other on the last quarter of the way round. */
  colours: readonly string[]
  trackColours?: readonly string[]
}

/** A ring that fills from the top, against the clock. */
export class RingProgressPainter implements Painter {
  constructor(private readonly ring: RingProgress) {}

  /** Half of the ring's thickness lies outside the box. */
  get bleed(): number {
    return this.ring.strokeWidth / 2
  }

  paint(context: CanvasRenderingContext2D, size: Size): void {
    const { progress, strokeWidth, colours, trackColours } = this.ring
    const x = size.width / 2
    const y = size.height / 2
    const draw = (part: number, list: readonly string[]) => {
      context.strokeStyle = sweep(context, x, y, list)
      context.beginPath()
      context.arc(x, y, Math.min(x, y), -Math.PI / 2, -Math.PI / 2 - 2 * Math.PI * part, true)
      context.stroke()
    }
    context.lineWidth = strokeWidth
    context.lineCap = 'round'
    draw(1, trackColours ?? [cssColour(designColor('蒙版黑色10%') ?? transparent)])
    if (progress > 0) draw(Math.min(1, progress), colours)
  }
}

function sweep(context: CanvasRenderingContext2D, x: number, y: number, colours: readonly string[]): CanvasGradient {
  const gradient = context.createConicGradient(0, x, y)
  for (const [index, colour] of colours.entries())
    gradient.addColorStop(colours.length > 1 ? 0.75 + (0.25 * index) / (colours.length - 1) : 0, colour)
  return gradient
}

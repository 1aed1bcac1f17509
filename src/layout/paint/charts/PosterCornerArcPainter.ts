import type { Painter } from '../PaintedBox'
import type { Size } from '../PaintedCanvas'

/** A quarter of a yellow disc in the lower left corner of a poster. */
export class PosterCornerArcPainter implements Painter {
  paint(context: CanvasRenderingContext2D, { height }: Size): void {
    context.fillStyle = '#FFD74D'
    context.beginPath()
    context.arc(0, height, 40, -Math.PI / 2, Math.PI / 2)
    context.fill()
  }
}

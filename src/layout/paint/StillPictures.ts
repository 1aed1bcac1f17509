import { freeCanvas } from '@/platform/freeCanvas'
import type { LayoutNode } from '../model/LayoutNode'
import { LayeredCanvas, scaleOf } from './LayeredCanvas'
import type { Bounds } from './nodeShapes'

interface Picture {
  canvas: HTMLCanvasElement
  left: number
  top: number
  width: number
  height: number
}

/** The largest width or height of a canvas, as devices refuse much larger ones than their screens. */
const largest = 4096

/**
 * Pictures of the parts that only move as a whole: during a movement they are drawn once, and then only moved. They
 * last as long as the movement.
 */
export class StillPictures {
  /** How many device pixels a design pixel takes, where the movement scales nothing. */
  density = 1
  /** True while a picture is being drawn: the nodes in it need no pictures of their own. */
  taking = false
  private readonly pictures = new Map<LayoutNode, Picture>()

  /** Draws the node's picture, which is taken first where there is none. `reach` gives the area that it has to cover. */
  lay(
    context: CanvasRenderingContext2D,
    node: LayoutNode,
    reach: () => Bounds,
    draw: (canvas: LayeredCanvas) => void,
  ): void {
    const picture = this.pictures.get(node) ?? this.take(Math.max(this.density, scaleOf(context)), reach(), draw)
    this.pictures.set(node, picture)
    const { canvas, left, top, width, height } = picture
    if (canvas.width && canvas.height) context.drawImage(canvas, left, top, width, height)
  }

  private take(sharpest: number, reach: Bounds, draw: (canvas: LayeredCanvas) => void): Picture {
    const canvas = document.createElement('canvas')
    const width = reach.right - reach.left
    const height = reach.bottom - reach.top
    const density = Math.min(sharpest, largest / width, largest / height)
    canvas.width = Math.ceil(width * density)
    canvas.height = Math.ceil(height * density)
    const own = canvas.getContext('2d')
    if (own) {
      own.scale(density, density)
      own.translate(-reach.left, -reach.top)
      const layered = new LayeredCanvas(own)
      this.taking = true
      try {
        draw(layered)
      } finally {
        this.taking = false
        layered.releaseLayers()
      }
    }
    return { canvas, left: reach.left, top: reach.top, width: canvas.width / density, height: canvas.height / density }
  }

  release(): void {
    for (const { canvas } of this.pictures.values()) freeCanvas(canvas)
    this.pictures.clear()
  }
}

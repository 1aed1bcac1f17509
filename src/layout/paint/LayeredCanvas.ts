import { freeCanvas } from '@/platform/freeCanvas'

/** How a finished layer is drawn onto what is below it. */
export interface LayerPaint {
  alpha?: number
  /** The radius of a blur, in the layer's own units before any scaling. */
  blur?: number
  blend?: GlobalCompositeOperation
}

/**
 * A canvas on which things can be drawn together first, and then faded, blurred or cut as one. The layers are kept from
 * frame to frame.
 */
export class LayeredCanvas {
  context: CanvasRenderingContext2D
  private readonly layers: CanvasRenderingContext2D[] = []
  private depth = 0

  constructor(private readonly base: CanvasRenderingContext2D) {
    this.context = base
  }

  /** Begins a layer: everything until `closeLayer` is drawn apart. */
  openLayer(): void {
    const { width, height } = this.base.canvas
    const transform = this.context.getTransform()
    const layer = this.layers[this.depth] ?? newLayer()
    this.layers[this.depth] = layer
    this.depth++
    if (layer.canvas.width === width && layer.canvas.height === height) {
      layer.reset()
    } else {
      layer.canvas.width = width
      layer.canvas.height = height
    }
    layer.setTransform(transform)
    this.context = layer
  }

  closeLayer({ alpha = 1, blur = 0, blend = 'source-over' }: LayerPaint = {}): void {
    const { canvas } = this.context
    const scale = scaleOf(this.context)
    this.depth--
    this.context = this.layers[this.depth - 1] ?? this.base
    this.context.save()
    this.context.resetTransform()
    this.context.globalAlpha = alpha
    this.context.globalCompositeOperation = blend
    if (blur > 0) this.context.filter = `blur(${blur * scale}px)`
    this.context.drawImage(canvas, 0, 0)
    this.context.restore()
  }

  /** Frees the memory of the layers. */
  releaseLayers(): void {
    for (const { canvas } of this.layers.splice(0)) freeCanvas(canvas)
  }

  /** Draws something, and then takes back the transforms and clips that it has set. */
  saved(draw: (context: CanvasRenderingContext2D) => void): void {
    const { context } = this
    context.save()
    try {
      draw(context)
    } finally {
      context.restore()
    }
  }

  /** Runs the drawing in a layer of its own, also when it fails. */
  inLayer(paint: LayerPaint, draw: () => void): void {
    this.openLayer()
    try {
      draw()
    } finally {
      this.closeLayer(paint)
    }
  }
}

function newLayer(): CanvasRenderingContext2D {
  const context = document.createElement('canvas').getContext('2d')
  if (!context) throw new Error('this browser has no canvas')
  return context
}

/** How many device pixels one unit of this drawing takes. */
export function scaleOf(context: CanvasRenderingContext2D): number {
  const { a, b, c, d } = context.getTransform()
  return Math.sqrt(Math.abs(a * d - b * c))
}

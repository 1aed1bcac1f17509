import { reportUncaught } from '@/platform/errors'
import { paintSoon } from '@/platform/frames'
import { freeCanvas } from '@/platform/freeCanvas'
import { LayeredCanvas } from './LayeredCanvas'

export interface Size {
  width: number
  height: number
}

type Painting = (canvas: LayeredCanvas, size: Size) => void

/** Keeps a canvas painted: once when it appears, then only when its size changes or somebody asks for it. */
export class PaintedCanvas {
  private readonly canvas: LayeredCanvas
  private readonly sizes: ResizeObserver
  private size: Size = { width: 0, height: 0 }
  private callOff?: () => void

  constructor(
    private readonly element: HTMLCanvasElement,
    private readonly painting: Painting,
  ) {
    const context = element.getContext('2d')
    if (!context) throw new Error('this browser has no canvas')
    this.canvas = new LayeredCanvas(context)
    this.sizes = new ResizeObserver(this.fit)
    this.sizes.observe(element)
    // A screen that is scaled as a whole doesn't change the sizes of its elements, so that only the window reports it.
    addEventListener('resize', this.fit)
    // Texts whose font is still loading were drawn in another one first.
    document.fonts.addEventListener('loadingdone', this.repaint)
    // A tablet that runs out of memory drops the canvas.
    element.addEventListener('contextrestored', this.repaint)
  }

  /** Paints once in the next frame, however often this is called. */
  readonly repaint = (): void => {
    this.callOff = paintSoon(this.paint)
  }

  dispose(): void {
    this.callOff?.()
    this.sizes.disconnect()
    removeEventListener('resize', this.fit)
    document.fonts.removeEventListener('loadingdone', this.repaint)
    this.element.removeEventListener('contextrestored', this.repaint)
    this.canvas.releaseLayers()
    freeCanvas(this.element)
  }

  /** Sets the canvas to as many pixels as it takes on the screen, whatever scales it. */
  private readonly fit = (): void => {
    const { element } = this
    const page = element.closest<HTMLElement>('.page')
    // A page that is still growing into sight needs as many pixels as the whole one.
    const growing = page?.offsetWidth ? page.getBoundingClientRect().width / page.offsetWidth : 1
    const shown = element.offsetWidth ? element.getBoundingClientRect().width / element.offsetWidth / growing : 1
    const density = shown * devicePixelRatio
    this.size = { width: element.offsetWidth, height: element.offsetHeight }
    element.width = Math.round(this.size.width * density)
    element.height = Math.round(this.size.height * density)
    // This can't wait for the next frame, since a canvas loses its picture when its size changes.
    this.paint()
  }

  private readonly paint = (): void => {
    const { element, size } = this
    if (!element.width || !element.height) return
    const { context } = this.canvas
    context.reset()
    context.scale(element.width / size.width, element.height / size.height)
    try {
      this.painting(this.canvas, size)
    } catch (error) {
      reportUncaught(error)
    }
  }
}

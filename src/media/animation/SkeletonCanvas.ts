import { freeCanvas } from '@/platform/freeCanvas'
import { type CanvasPlace, placeCanvas } from './framing'
import type { FigureView, SkeletonPlayer } from './SkeletonPlayer'
import { together } from './skeleton/boxes'
import type { Box } from './skeleton/SkeletonData'

export interface SkeletonFraming {
  /** The animation whose bounds fill the view; without it, the frame in which the figure was drawn. */
  boundsOf?: string | undefined
  /** The scale of the figure: 1 fits the view. */
  scale?: number | undefined
  fit?: 'contain' | 'cover' | undefined
  /** Whether nothing is drawn beyond the view, for figures that fill the screen. Others may reach out of it. */
  clipped?: boolean | undefined
  /** Whether the figure is mirrored, so that it looks to the left. */
  mirrored?: boolean | undefined
}

/** Draws a figure on a canvas of its own within an element, as large as the figure needs it. */
export class SkeletonCanvas implements FigureView {
  seen = false
  private readonly canvas = document.createElement('canvas')
  private readonly context = this.canvas.getContext('2d')
  private readonly hide: () => void
  private readonly sizes = new ResizeObserver(() => {
    if (this.hasNewSize()) this.place()
  })
  private readonly sight = new IntersectionObserver(([entry]) => {
    this.seen = entry?.isIntersecting ?? false
    if (this.seen) this.player.changed()
  })
  private placed: CanvasPlace | undefined
  private view = { width: 0, height: 0 }
  private reach: Box | undefined
  private animation: string | undefined

  constructor(
    private readonly element: HTMLElement,
    private readonly player: SkeletonPlayer,
    private readonly framing: SkeletonFraming,
    /** How large the screen shows a pixel of the element. */
    private readonly drawnScale = 1,
  ) {
    this.canvas.style.cssText = 'position:absolute;pointer-events:none'
    element.append(this.canvas)
    this.hide = player.show(this)
    this.sizes.observe(element)
    // A tablet short of memory may drop the canvas's pixels, and a figure at rest isn't drawn again by itself.
    this.canvas.addEventListener('contextrestored', () => player.changed())
    this.sight.observe(element)
  }

  place(): void {
    const { boundsOf, fit = 'contain', scale = 1, clipped = false } = this.framing
    const { clientWidth, clientHeight } = this.element
    this.view = { width: clientWidth, height: clientHeight }
    const frame = (boundsOf && this.player.boundsOf(boundsOf)) || this.frame()
    this.animation = this.player.playing()
    this.reach = together(this.reach, this.player.boundsOf(this.animation)) ?? frame
    if (!frame || !this.reach) return
    this.placed = placeCanvas(
      clientWidth,
      clientHeight,
      { frame, reach: this.reach, detail: this.player.detail, fit, scale, clipped },
      devicePixelRatio * this.drawnScale,
    )
    if (!this.placed) return
    const { left, top, width, height, pixelWidth, pixelHeight } = this.placed
    const { style } = this.canvas
    style.left = `${left}px`
    style.top = `${top}px`
    style.width = `${width}px`
    style.height = `${height}px`
    if (this.framing.mirrored) {
      style.transform = 'scaleX(-1)'
      style.transformOrigin = `${clientWidth / 2 - left}px 0`
    }
    // Setting a canvas's size empties it, even to the same one.
    if (this.canvas.width !== pixelWidth) this.canvas.width = pixelWidth
    if (this.canvas.height !== pixelHeight) this.canvas.height = pixelHeight
    // The figure is drawn at once: the page may be shown before the next frame.
    this.player.advance(0)
    this.paint()
    this.player.changed()
  }

  /** True where the element's size has changed: the observer also reports the first size, which is known already. */
  private hasNewSize(): boolean {
    const { clientWidth, clientHeight } = this.element
    return clientWidth !== this.view.width || clientHeight !== this.view.height
  }

  draw(): void {
    if (this.player.playing() === this.animation) this.paint()
    else this.place()
  }

  private paint(): void {
    const { canvas, context, player } = this
    if (!context || !this.placed) return
    context.setTransform(1, 0, 0, 1, 0, 0)
    context.globalCompositeOperation = 'source-over'
    context.clearRect(0, 0, canvas.width, canvas.height)
    player.paint(context, this.placed.scale, this.placed.x, this.placed.y)
  }

  dispose(): void {
    this.hide()
    this.sizes.disconnect()
    this.sight.disconnect()
    this.canvas.remove()
    freeCanvas(this.canvas)
  }

  private frame(): Box | undefined {
    const { frame } = this.player
    return frame?.width && frame.height ? frame : this.player.boundsOf()
  }
}

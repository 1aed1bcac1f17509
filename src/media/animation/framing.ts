import type { Box } from './skeleton/SkeletonData'

interface Framing {
  /** The part of the figure that fits the view: the frame in which it was drawn, or the bounds of one animation. */
  frame: Box
  /** The bounds of everything that the figure draws while it plays. */
  reach: Box
  /** How many pixels the figure's pictures have for one of its units: a finer canvas wouldn't show more. */
  detail: number
  fit: 'contain' | 'cover'
  scale: number
  clipped: boolean
}

/** The canvas within its view, in CSS pixels, and where the figure stands on it, in the canvas's own. */
export interface CanvasPlace {
  left: number
  top: number
  width: number
  height: number
  pixelWidth: number
  pixelHeight: number
  scale: number
  x: number
  y: number
}

/** The most canvas pixels for one of the page: more can't be seen. */
const finest = 2
/**
 * The most pixels of a canvas. Filling a whole sharp screen sixty times a second is too much for a cheap tablet, and
 * soft shapes don't show it.
 */
const mostPixels = 1_600_000

/** The canvas covers just what the figure reaches, since empty pixels cost as much as painted ones. */
export function placeCanvas(width: number, height: number, framing: Framing, density: number): CanvasPlace | undefined {
  const { frame, reach, fit, clipped } = framing
  if (!(width > 0 && height > 0 && frame.width > 0 && frame.height > 0)) return undefined
  const across = width / frame.width
  const down = height / frame.height
  const scale = framing.scale * (fit === 'cover' ? Math.max(across, down) : Math.min(across, down))
  const x = width / 2 - (frame.x + frame.width / 2) * scale
  const y = height / 2 - (frame.y + frame.height / 2) * scale
  const left = clipped ? 0 : Math.floor(x + reach.x * scale)
  const top = clipped ? 0 : Math.floor(y + reach.y * scale)
  const right = clipped ? width : Math.ceil(x + (reach.x + reach.width) * scale)
  const bottom = clipped ? height : Math.ceil(y + (reach.y + reach.height) * scale)
  const area = (right - left) * (bottom - top)
  if (!(area > 0)) return undefined
  const ratio = Math.min(density, finest, Math.sqrt(mostPixels / area), framing.detail / scale)
  return {
    left,
    top,
    width: right - left,
    height: bottom - top,
    pixelWidth: Math.ceil((right - left) * ratio),
    pixelHeight: Math.ceil((bottom - top) * ratio),
    scale: scale * ratio,
    x: (x - left) * ratio,
    y: (y - top) * ratio,
  }
}

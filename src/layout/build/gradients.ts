import { black, colorFromJson, cssColour } from '../model/colours'
import type { LayoutPaint } from '../model/LayoutNode'

/** How far a round gradient reaches, from the distance between its handles. */
type GradientRadius = (paint: LayoutPaint, across: number, down: number, width: number, height: number) => number

const boxGradientRadius: GradientRadius = (_, across, down, width, height) =>
  2 * Math.hypot(across, down) * Math.min(width, height)

/** The radius in vectors, which measure in pixels what boxes measure in parts of their shorter side. */
export const vectorGradientRadius: GradientRadius = ({ type }, across, down, width, height) =>
  type === 'GRADIENT_DIAMOND' ? Math.min(width, height) / 2 : Math.hypot(across * width, down * height)

/** A gradient paint as a CSS background for a box of this size; nothing for other paints. */
export function gradientFromPaint(
  paint: LayoutPaint,
  width: number,
  height: number,
  radiusOf = boxGradientRadius,
): string | undefined {
  const { gradientHandlePositions: handles, gradientStops } = paint
  if (!gradientStops?.length || !handles?.length) return undefined
  const [from, to] = handles
  if (!from || !to) throw new RangeError('a gradient needs two handles')
  const x0 = from.x ?? 0
  const y0 = from.y ?? 0
  const x1 = to.x ?? 0
  const y1 = to.y ?? 0
  const stops = gradientStops.map(stop => ({
    position: typeof stop.position === 'number' ? stop.position : 0,
    color: cssColour(colorFromJson(stop.color) ?? black),
  }))
  const listed = (positionCss: (position: number) => string) =>
    stops.map(({ position, color }) => `${color} ${positionCss(position)}`).join()
  const centre = `${percent(x0)} ${percent(y0)}`
  switch (paint.type) {
    case 'GRADIENT_LINEAR': {
      // CSS measures along a line through the middle of the box, just long enough to reach its corners.
      const across = (x1 - x0) * width
      const down = (y1 - y0) * height
      const length = Math.hypot(across, down)
      if (!length) return undefined
      const ux = across / length
      const uy = down / length
      const whole = Math.abs(width * ux) + Math.abs(height * uy)
      const start = ((x0 - 0.5) * width * ux + (y0 - 0.5) * height * uy) / whole + 0.5
      return `linear-gradient(${Math.atan2(ux, -uy)}rad,${listed(position => percent(start + (position * length) / whole))})`
    }
    case 'GRADIENT_RADIAL':
    case 'GRADIENT_DIAMOND': {
      const radius = radiusOf(paint, x1 - x0, y1 - y0, width, height)
      return `radial-gradient(circle ${radius}px at ${centre},${listed(percent)})`
    }
    case 'GRADIENT_ANGULAR':
      return `conic-gradient(from 90deg at ${centre},${listed(percent)})`
    default:
      return undefined
  }
}

function percent(fraction: number): string {
  return `${+(fraction * 100).toFixed(3)}%`
}

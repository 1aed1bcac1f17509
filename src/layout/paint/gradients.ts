/*
 * Turns gradient paints into canvas gradients. gradientOf splits the stops into two lists of equal
 * order, colours and positions, which is also the form of an animated gradient. gradientShaderFor
 * joins either one with the type and handles of the record, so an animation changes the colours
 * but not the direction.
 */
import { black, type Colour, colorFromJson, colourFromArgb, cssColour } from '../model/colours'
import type { FigmaPaintType } from '../model/enumerations'
import type { Json } from '../model/jsonFields'
import type { LayoutPaint, LayoutVector } from '../model/LayoutNode'
import type { GradientValue } from './NodeOverrides'
import type { Bounds } from './nodeShapes'

/** The colour of a text such as "#AARRGGBB", with or without its "#"; nothing for any other text. */
export function colourFromHex(text: string): Colour | undefined {
  const digits = text.replace(/^#/, '')
  // All eight digits are required, as the first two are the alpha: "FF0000" gives nothing.
  return /^[0-9a-f]{8}$/i.test(digits) ? colourFromArgb(Number.parseInt(digits, 16)) : undefined
}

export function gradientStopColor({ color }: Json): Colour {
  // Unreadable text and a value that colorFromJson gives nothing for both end as black, so a stop
  // is never without a colour.
  return (typeof color === 'string' ? colourFromHex(color) : colorFromJson(color)) ?? black
}

export function gradientStopPosition({ position }: Json): number {
  return typeof position === 'number' ? position : 0
}

/** The gradient of a paint; nothing where the paint doesn't say how it runs. */
export function gradientOf({ gradientStops, gradientHandlePositions }: LayoutPaint): GradientValue | undefined {
  if (!gradientStops || !gradientHandlePositions) return undefined
  return { colours: gradientStops.map(gradientStopColor), stops: gradientStops.map(gradientStopPosition) }
}

/** The gradient of a record with these colours, over these bounds. */
export function gradientShaderFor(
  context: CanvasRenderingContext2D,
  record: LayoutPaint,
  { left, top, right, bottom }: Bounds,
  { colours, stops }: GradientValue,
): CanvasGradient {
  const handle = (index: number) => {
    const { x = 0, y = 0 } = record.gradientHandlePositions?.[index] ?? {}
    // Handles are fractions of the bounds: x = 0.5 between left 10 and right 110 is 60. A missing
    // handle counts as the top left corner.
    return { x: left + x * (right - left), y: top + y * (bottom - top) }
  }
  const shorterSide = Math.min(right - left, bottom - top)
  const gradient = colourlessGradient(context, record.type, handle(0), handle(1), shorterSide)
  // addColorStop throws for positions outside 0 to 1, so they are held in that range; a colour
  // without a position goes to 0.
  for (const [index, colour] of colours.entries())
    gradient.addColorStop(Math.min(1, Math.max(0, stops[index] ?? 0)), cssColour(colour))
  return gradient
}

function colourlessGradient(
  context: CanvasRenderingContext2D,
  type: FigmaPaintType,
  from: LayoutVector,
  to: LayoutVector,
  shorterSide: number,
): CanvasGradient {
  switch (type) {
    case 'GRADIENT_LINEAR':
      return context.createLinearGradient(from.x, from.y, to.x, to.y)
    case 'GRADIENT_RADIAL':
      // The second handle only sets the radius: from (50, 50) to (50, 90) it is 40.
      return context.createRadialGradient(from.x, from.y, 0, from.x, from.y, Math.hypot(to.x - from.x, to.y - from.y))
    case 'GRADIENT_ANGULAR':
      return context.createConicGradient(0, from.x, from.y)
    case 'GRADIENT_DIAMOND':
      return context.createRadialGradient(from.x, from.y, 0, from.x, from.y, shorterSide / 2)
    default:
      // The type comes from the record even when the colours are animated, so the record itself
      // must be a gradient.
      throw new Error(`Unsupported gradient type: FigmaPaintType.${type}`)
  }
}

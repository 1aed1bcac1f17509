import type { Colour } from '../model/colours'
import { flatTransform, type LayoutTransform, type LayoutVector } from '../model/LayoutNode'
import type { GradientValue, ShadowValue } from '../paint/NodeOverrides'
import type { Bounds } from '../paint/nodeShapes'

/** The value when the movement has come this far: 0 at its start, 1 at its end, and beyond where it overshoots. */
export type Tween<Value> = (part: number) => Value

function between(from: number, to: number, part: number): number {
  return from + (to - from) * part
}

export function numberTween(from: number, to: number): Tween<number> {
  return part => between(from, to, part)
}

export function pointTween(from: LayoutVector, to: LayoutVector): Tween<LayoutVector> {
  return part => ({ x: between(from.x, to.x, part), y: between(from.y, to.y, part) })
}

export function boxTween(from: Bounds, to: Bounds): Tween<Bounds> {
  return part => ({
    left: between(from.left, to.left, part),
    top: between(from.top, to.top, part),
    right: between(from.right, to.right, part),
    bottom: between(from.bottom, to.bottom, part),
  })
}

export function colourTween(from: Colour, to: Colour): Tween<Colour> {
  return part => ({
    red: between(from.red, to.red, part),
    green: between(from.green, to.green, part),
    blue: between(from.blue, to.blue, part),
    alpha: between(from.alpha, to.alpha, part),
  })
}

export function shadowTween(from: ShadowValue, to: ShadowValue): Tween<ShadowValue> {
  const colour = colourTween(from.colour, to.colour)
  const offset = pointTween(from.offset, to.offset)
  return part => ({
    colour: colour(part),
    offset: offset(part),
    radius: Math.max(0, between(from.radius, to.radius, part)),
    spread: between(from.spread, to.spread, part),
  })
}

/** Blends two gradients colour by colour; where they have different numbers of colours, they change over in the middle. */
export function gradientTween(from: GradientValue, to: GradientValue): Tween<GradientValue> {
  if (from.colours.length !== to.colours.length) return part => (part < 0.5 ? from : to)
  const colours = from.colours.map((colour, index) => colourTween(colour, to.colours[index] ?? colour))
  return part => ({
    colours: colours.map(colour => colour(part)),
    stops: from.stops.map((stop, index) => between(stop, to.stops[index] ?? stop, part)),
  })
}

/** Blends two transforms. Place, angle and size change each by itself, so that a turning thing keeps its size on the way. */
export function TransformTween(from: LayoutTransform, to: LayoutTransform): Tween<LayoutTransform> {
  const start = taken(from)
  const end = taken(to)
  // Half angles as a point on a circle; of its two points for one angle, the nearer one gives the shorter way round.
  const nearer = start.cos * end.cos + start.sin * end.sin < 0 ? -1 : 1
  return part => {
    const cos = between(start.cos, end.cos * nearer, part)
    const sin = between(start.sin, end.sin * nearer, part)
    const angle = 2 * Math.atan2(sin, cos)
    const across = between(start.across, end.across, part)
    const down = between(start.down, end.down, part)
    const transform = new Array<number>(16).fill(0)
    transform[0] = Math.cos(angle) * across
    transform[1] = Math.sin(angle) * across
    transform[4] = -Math.sin(angle) * down
    transform[5] = Math.cos(angle) * down
    transform[10] = 1
    transform[12] = between(start.x, end.x, part)
    transform[13] = between(start.y, end.y, part)
    transform[15] = 1
    return transform
  }
}

function taken(transform: LayoutTransform) {
  const { a, b, c, d, x, y } = flatTransform(transform)
  // A mirrored node has one negative scale.
  const across = Math.hypot(a, b) * (a * d - b * c < 0 ? -1 : 1)
  const half = Math.atan2(b * Math.sign(across), a * Math.sign(across)) / 2
  return { x, y, across, down: Math.hypot(c, d), cos: Math.cos(half), sin: Math.sin(half) }
}

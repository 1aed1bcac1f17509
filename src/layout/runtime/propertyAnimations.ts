/*
 * Turns one property change of an animation into a function that writes the value in between into
 * a node's overrides. Reading and checking happen once, while the animation is built; the function
 * that comes back just blends and stores, so it can run for every moment. Single values go through
 * `writing`, lists of paints and effects through `writingOne`, which picks one pair of entries.
 * Undefined passes up through all these helpers and means that there is nothing to animate.
 */
import { isObject } from '@/core/net/parseJson'
import { type Colour, colourFromArgb } from '../model/colours'
import { type Json, number, object, optional } from '../model/jsonFields'
import type { LayoutVector } from '../model/LayoutNode'
import { readLayoutTransform, readLayoutVector } from '../model/readPaints'
import { colourFromHex, gradientStopColor, gradientStopPosition } from '../paint/gradients'
import type { GradientValue, NodeOverrides, ShadowValue } from '../paint/NodeOverrides'
import type { Bounds } from '../paint/nodeShapes'
import type { FigmaPropertyChange } from './componentFile'
import {
  boxTween,
  colourTween,
  gradientTween,
  numberTween,
  pointTween,
  shadowTween,
  TransformTween,
  type Tween,
} from './tweens'

/** Writes the animated value for the painter; `part` is how far the movement has come. */
export type PropertyAnimation = (overrides: NodeOverrides, part: number) => void

/** The animation of a property. Gives nothing where the property isn't animated, or its two values don't go together. */
export function buildPropertyAnimation({ type, from, to }: FigmaPropertyChange): PropertyAnimation | undefined {
  // Both ends must be numbers: 0 to '1' leaves this undefined, and the cases below then give no
  // animation instead of an error.
  const numbers = typeof from === 'number' && typeof to === 'number' ? numberTween(from, to) : undefined
  const lists = Array.isArray(from) && Array.isArray(to) ? { from, to } : undefined
  switch (type) {
    case 'ROTATION':
      return writing('rotation', numbers)
    case 'OPACITY':
      return writing('opacity', numbers)
    case 'FONT_SIZE':
      return writing('fontSize', numbers)
    case 'STROKE_WIDTH':
      return writing('strokeWeight', numbers)
    case 'POSITION':
      return writing('position', lists && pointTween(pointOf(lists.from), pointOf(lists.to)))
    case 'SIZE':
      return writing('size', lists && pointTween(pointOf(lists.from), pointOf(lists.to)))
    case 'TRANSFORM':
      // The list check guards the two readers, which take the whole value and not its entries.
      return writing(
        'transform',
        lists && TransformTween(readLayoutTransform(from, 'transform'), readLayoutTransform(to, 'transform')),
      )
    case 'VIEW_BOX':
      return writing('viewBox', isObject(from) && isObject(to) ? boxTween(boxOf(from), boxOf(to)) : undefined)
    case 'FILLS':
      return lists && writingOne('fills', lists, fillTween)
    case 'STROKES':
      return lists && writingOne('strokes', lists, strokeTween)
    case 'EFFECTS':
      return lists && writingOne('effects', lists, effectTween)
    case 'TEXT':
    case 'FONT_FAMILY':
      return undefined
  }
}

function writing<Key extends keyof NodeOverrides>(
  key: Key,
  tween: Tween<NonNullable<NodeOverrides[Key]>> | undefined,
): PropertyAnimation | undefined {
  if (!tween) return undefined
  return (overrides, part) => {
    overrides[key] = tween(part)
  }
}

/** The first pair that can be animated; it keeps its place in the node's own list. */
function writingOne<Key extends 'fills' | 'strokes' | 'effects'>(
  key: Key,
  { from, to }: { from: readonly unknown[]; to: readonly unknown[] },
  tweenOf: (from: Json, to: Json) => Tween<NonNullable<NodeOverrides[Key]>[number]> | undefined,
): PropertyAnimation | undefined {
  // Entries past the end of the shorter list have no partner and are left out. With a gradient
  // against a solid colour at 0 and two solid colours at 1, the loop passes over 0 and animates 1.
  for (let index = 0; index < Math.min(from.length, to.length); index++) {
    // An entry that isn't an object throws here, while the animation is built and before anything
    // is drawn.
    const tween = tweenOf(object(from[index], key), object(to[index], key))
    if (!tween) continue
    return (overrides, part) => {
      // A list that an earlier change has begun is written on, so its other places survive.
      // Starting afresh with index 1 leaves place 0 empty, which keeps the value in line with the
      // node's own list.
      const values: unknown[] = overrides[key] ?? []
      values[index] = tween(part)
      Object.assign(overrides, { [key]: values })
    }
  }
  return undefined
}

function fillTween(from: Json, to: Json): Tween<Colour | GradientValue> | undefined {
  // Two solid fills differ in their colour alone, so the blend for strokes serves them too. A
  // solid fill against a gradient falls through and ends as undefined, since one side isn't a
  // gradient.
  if (from.type === 'SOLID' && to.type === 'SOLID') return strokeTween(from, to)
  const start = gradientFromFill(from)
  const end = gradientFromFill(to)
  return start && end && gradientTween(start, end)
}

function strokeTween(from: Json, to: Json): Tween<Colour> | undefined {
  const start = colourOf(from.color)
  const end = colourOf(to.color)
  return start && end && colourTween(start, end)
}

function effectTween(from: Json, to: Json): Tween<ShadowValue | number> | undefined {
  // A blur is animated as a bare number, its radius. A missing radius counts as 0, so from 4 to
  // none is 2 half way.
  if (from.type === 'LAYER_BLUR' && to.type === 'LAYER_BLUR')
    return numberTween(optional(from, 'radius', number) ?? 0, optional(to, 'radius', number) ?? 0)
  if (from.type !== 'DROP_SHADOW' || to.type !== 'DROP_SHADOW') return undefined
  const start = shadowOf(from)
  const end = shadowOf(to)
  return start && end && shadowTween(start, end)
}

function shadowOf(json: Json): ShadowValue | undefined {
  // Without a readable colour there is no shadow to blend; the other fields fall back to zero
  // instead.
  const colour = colourOf(json.color)
  return (
    colour && {
      colour,
      offset: optional(json, 'offset', readLayoutVector) ?? { x: 0, y: 0 },
      radius: optional(json, 'radius', number) ?? 0,
      spread: optional(json, 'spread', number) ?? 0,
    }
  )
}

/** The colours of a gradient. Its direction is in the node itself. */
function gradientFromFill({ type, colors, stops }: Json): GradientValue | undefined {
  // The kind is checked but not kept in the result, so two gradients of different kinds still
  // blend by colours and stops.
  if (type !== 'GRADIENT_LINEAR' && type !== 'GRADIENT_RADIAL' && type !== 'GRADIENT_ANGULAR') return undefined
  const colours = Array.isArray(colors) ? colors.map(color => gradientStopColor({ color })) : []
  // Three colours get the stops 0, 0.5 and 1. The lower limit of 1 keeps a single colour at stop
  // 0, where dividing by 0 would give NaN.
  const evenly = (index: number) => index / Math.max(1, colours.length - 1)
  return {
    colours,
    stops: colours.map((_, index) =>
      Array.isArray(stops) ? gradientStopPosition({ position: stops[index] }) : evenly(index),
    ),
  }
}

function colourOf(value: unknown): Colour | undefined {
  if (typeof value === 'string') return colourFromHex(value)
  // Numbers are read as whole ARGB values such as 0xffffffff; a fraction, or a value of another
  // type, gives no colour.
  return typeof value === 'number' && Number.isInteger(value) ? colourFromArgb(value) : undefined
}

function pointOf([x, y]: readonly unknown[]): LayoutVector {
  return { x: number(x, 'x'), y: number(y, 'y') }
}

/**
 * Turns a corner and a size into four edges, which are then blended one by one: x 0 to 10 at width
 * 10 has its left edge at 5 and its right edge at 15 half way.
 */
function boxOf(json: Json): Bounds {
  const { x, y } = readLayoutVector(json, 'viewBox')
  const width = optional(json, 'width', number) ?? 0
  const height = optional(json, 'height', number) ?? 0
  return { left: x, top: y, right: x + width, bottom: y + height }
}

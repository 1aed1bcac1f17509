/*
 * Paints the shadows and blurs of a node, one effect type at a time. The exported functions go
 * through paintEffectsOfType, which picks the visible effects of its type, applies animated values
 * and the stretch relief, and hands each result to the painter for that type. Except for the drop
 * shadows of texts, these painters build on the node's outline and end in fillBlurred, which gets
 * its blur from a canvas shadow.
 */
import { type Colour, cssColour, withAlpha } from '../model/colours'
import type { FigmaEffectType } from '../model/enumerations'
import type { LayoutEffect, LayoutNode } from '../model/LayoutNode'
import { type LayeredCanvas, scaleOf } from './LayeredCanvas'
import { type NodeOverrides, opacityOf } from './NodeOverrides'
import { nodeShapePath, type Shape, scaledPath, stretchRelief } from './nodeShapes'
import { paintTextShadow } from './texts'

type EffectPainter = (
  canvas: LayeredCanvas,
  node: LayoutNode,
  effect: LayoutEffect,
  overrides: NodeOverrides | undefined,
) => void

export function paintDropShadows(canvas: LayeredCanvas, node: LayoutNode, overrides?: NodeOverrides): void {
  paintEffectsOfType(canvas, node, overrides, 'DROP_SHADOW', paintDropShadow)
}

export function paintInnerShadows(canvas: LayeredCanvas, node: LayoutNode, overrides?: NodeOverrides): void {
  paintEffectsOfType(canvas, node, overrides, 'INNER_SHADOW', paintInnerShadow)
}

export function paintBackgroundBlurs(canvas: LayeredCanvas, node: LayoutNode, overrides?: NodeOverrides): void {
  paintEffectsOfType(canvas, node, overrides, 'BACKGROUND_BLUR', paintBackgroundBlur)
}

/**
 * Later types are drawn over earlier ones, whatever their order in the node's list.
 */
export function paintAllEffects(canvas: LayeredCanvas, node: LayoutNode, overrides?: NodeOverrides): void {
  paintDropShadows(canvas, node, overrides)
  paintInnerShadows(canvas, node, overrides)
  paintBackgroundBlurs(canvas, node, overrides)
}

function paintEffectsOfType(
  canvas: LayeredCanvas,
  node: LayoutNode,
  overrides: NodeOverrides | undefined,
  type: FigmaEffectType,
  paint: EffectPainter,
): void {
  if (node.effects.length === 0 || ['GROUP', 'COMPONENT', 'INSTANCE'].includes(node.kind)) return
  const { x, y } = stretchRelief(node, overrides)
  // One factor for both directions keeps the blur even: at 0.5, a radius of 8 becomes 4 and an
  // offset of 6 becomes 3.
  const relief = Math.min(x, y)
  // Animated values are matched by their place in the node's whole list, so the list can't be
  // filtered by type before this loop.
  for (const [index, own] of node.effects.entries()) {
    if (own.type !== type || !own.visible) continue
    const effect = animatedEffect(own, overrides?.effects?.[index], opacityOf(node, overrides))
    if (!effect) continue
    const { radius, offset } = effect
    // animatedEffect returns the same object when nothing is animated. Only such an effect is
    // skipped for having neither blur nor offset; an animated one is painted even while it passes
    // through 0.
    if (effect === own && radius < 0.01 && offset.x === 0 && offset.y === 0) continue
    const relieved = { x: offset.x * relief, y: offset.y * relief }
    paint(canvas, node, { ...effect, radius: radius * relief, offset: relieved }, overrides)
  }
}

/** The effect with its animated values; undefined where these don't fit the effect. */
function animatedEffect(
  own: LayoutEffect,
  animated: NonNullable<NodeOverrides['effects']>[number],
  opacity: number,
): LayoutEffect | undefined {
  if (animated === undefined) return own
  const changed = { ...own, blendMode: 'NORMAL', showShadowBehindNode: false, spread: 0 }
  // A bare number is a blur radius and fits only a background blur; shadows need an object with a
  // colour.
  if (typeof animated === 'number')
    return own.type === 'BACKGROUND_BLUR'
      ? { ...changed, radius: animated, color: withAlpha(own.color, opacity) }
      : undefined
  if (own.type !== 'DROP_SHADOW' && own.type !== 'INNER_SHADOW') return undefined
  // The animated fields come after the defaults and win over them, while the colour is set last to
  // take in the node's opacity.
  return { ...changed, ...animated, color: withAlpha(animated.colour, opacity) }
}

function paintDropShadow(
  canvas: LayeredCanvas,
  node: LayoutNode,
  effect: LayoutEffect,
  overrides?: NodeOverrides,
): void {
  const { color, radius, offset } = effect
  if (node.kind === 'TEXT') paintTextShadow(canvas, node, effect, overrides)
  else fillBlurred(canvas.context, nodeShapePath(node, overrides), color, radius, offset)
}

/**
 * Leaves a soft rim inside the outline: a smaller copy is filled with a wide blur, then the same
 * copy, moved by the offset, is taken out again.
 */
function paintInnerShadow(
  canvas: LayeredCanvas,
  node: LayoutNode,
  { color, radius, spread, offset }: LayoutEffect,
  overrides?: NodeOverrides,
): void {
  const shape = nodeShapePath(node, overrides)
  const inner = shrunk(shape, Math.max(radius, spread))
  // The erasing below removes whatever is already drawn, so it needs a layer of its own to spare
  // the picture underneath.
  canvas.inLayer({}, () => {
    const { context } = canvas
    // A clip stays in place when the transform changes later, so it still holds while fillBlurred
    // moves its outline out of sight.
    context.clip(shape.path, shape.rule)
    fillBlurred(context, inner, color, 2 * radius)
    context.globalCompositeOperation = 'destination-out'
    context.translate(offset.x, offset.y)
    context.fillStyle = cssColour(color)
    context.fill(inner.path, inner.rule)
  })
}

function shrunk(shape: Shape, by: number): Shape {
  const { left, top, right, bottom } = shape.bounds
  const length = Math.max(right - left, bottom - top)
  // This also keeps an outline without any extent from dividing by 0.
  if (!(by > 0 && length > 0)) return shape
  // The longer side loses the whole amount and the shorter one its share: 200 by 100, shrunk by
  // 20, is scaled by 0.9 to 180 by 90.
  const scale = (length - by) / length
  return { ...shape, path: scaledPath(shape, scale, scale) }
}

/**
 * Lays a white form with soft edges over the place, as strong as the node's opacity; the colour of
 * the effect isn't used.
 */
function paintBackgroundBlur(
  canvas: LayeredCanvas,
  node: LayoutNode,
  { radius }: LayoutEffect,
  overrides?: NodeOverrides,
): void {
  const white = { red: 255, green: 255, blue: 255, alpha: opacityOf(node, overrides) }
  fillBlurred(canvas.context, nodeShapePath(node, overrides), white, radius)
}

/** A distance in device pixels beyond the edge of any screen. */
const outOfSight = 20_000

/**
 * Fills an outline with a blur. A canvas only blurs shadows: the outline itself is drawn out of sight, and its shadow
 * falls into the right place.
 */
function fillBlurred(
  context: CanvasRenderingContext2D,
  { path, rule }: Shape,
  colour: Colour,
  sigma: number,
  offset = { x: 0, y: 0 },
): void {
  context.save()
  context.translate(offset.x, offset.y)
  if (sigma > 0.01) {
    // The transform doesn't apply to shadows, and shadowBlur is twice the standard deviation: a
    // sigma of 4 at a scale of 2 gives 16.
    const blur = 2 * sigma * scaleOf(context)
    const { a, b, c, d, e, f } = context.getTransform()
    // The outline moves left in device pixels and the shadow offset, which ignores the transform
    // too, brings its shadow back by the same distance.
    context.setTransform(a, b, c, d, e - outOfSight, f)
    context.shadowOffsetX = outOfSight
    context.shadowBlur = blur
    context.shadowColor = cssColour(colour)
    // The shadow takes its strength from the alpha of the fill as well, so the fill has to be
    // opaque.
    context.fillStyle = '#000'
  } else {
    context.fillStyle = cssColour(colour)
  }
  context.fill(path, rule)
  context.restore()
}

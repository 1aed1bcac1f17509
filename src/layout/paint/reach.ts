/*
 * Measures how much room a node takes with its content. reachOf starts from the node's own outline
 * or letters, widens that by its edge effects, then calls itself for the visible children and
 * joins their bounds, each carried into the parent's coordinates first. No overrides are passed
 * on, so nodes are measured at rest.
 */
import type { LayoutNode } from '../model/LayoutNode'
import type { TreeInMotion } from './NodeTreePainter'
import { type Bounds, isEmpty, nodeShapePath } from './nodeShapes'
import { nestedPlace, placeOf } from './places'
import { textBounds } from './texts'

/**
 * The bounds of everything that is seen of a node with its content, in its own coordinates; rather too large than too
 * small.
 */
export function reachOf(context: CanvasRenderingContext2D, node: LayoutNode, tree: TreeInMotion): Bounds {
  const ownBounds = node.kind === 'TEXT' ? textBounds(context, node) : nodeShapePath(node).bounds
  const nested = node.kind === 'INSTANCE' ? tree.instancePainterFor(node.name)?.root : undefined
  const within = nested ? nestedPlace(node, nested) : new DOMMatrix()
  // Clipped content can't reach beyond the outline, so it needn't be measured.
  const inner = node.clipsContent ? [] : (nested ?? node).children.filter(child => child.visible)
  let bounds = grown(ownBounds, edgeOf(node))
  for (const child of inner) {
    // The child's own place applies first, then the scale of the nested component around it.
    const place = within.multiply(placeOf(child))
    bounds = joined(bounds, moved(reachOf(context, child, tree), place))
  }
  return bounds
}

/** How far strokes, shadows and blurs reach beyond the outline. */
function edgeOf({ strokes, strokeWeight, effects }: LayoutNode): number {
  const far = effects.map(({ offset, radius, spread }) => Math.hypot(offset.x, offset.y) + 3 * radius + spread)
  // An effect with offset (3, 4), radius 2 and spread 1 reaches 5 + 6 + 1 = 12; strokes of weight
  // 2 add 4, and the spare 1 makes 17. The leading 0 covers a node without effects, where Math.max
  // would give -Infinity.
  return Math.max(0, ...far) + (strokes.length > 0 ? 2 * strokeWeight : 0) + 1
}

function grown({ left, top, right, bottom }: Bounds, by: number): Bounds {
  return { left: left - by, top: top - by, right: right + by, bottom: bottom + by }
}

function joined(one: Bounds, other: Bounds): Bounds {
  if (isEmpty(other)) return one
  return {
    left: Math.min(one.left, other.left),
    top: Math.min(one.top, other.top),
    right: Math.max(one.right, other.right),
    bottom: Math.max(one.bottom, other.bottom),
  }
}

function moved({ left, top, right, bottom }: Bounds, matrix: DOMMatrix): Bounds {
  // A turn can make any corner the outermost, so all four are moved: 100 by 40 after a quarter
  // turn is 40 wide and 100 high.
  const corners = [
    [left, top],
    [right, top],
    [left, bottom],
    [right, bottom],
  ].map(([x, y]) => matrix.transformPoint({ x, y }))
  const across = corners.map(({ x }) => x)
  const down = corners.map(({ y }) => y)
  return { left: Math.min(...across), top: Math.min(...down), right: Math.max(...across), bottom: Math.max(...down) }
}

/*
 * Strokes a node's outline once per stroke record. The path is first resized around its middle by
 * the line's thickness, so that the line lies beside the edge instead of across it.
 */
import { cssColour } from '../model/colours'
import type { LayoutNode } from '../model/LayoutNode'
import type { NodeOverrides } from './NodeOverrides'
import { nodeShapePath, scaledPath, stretchRelief } from './nodeShapes'

/** Draws the outline just inside or just outside the edge. */
export function paintNodeStrokes(context: CanvasRenderingContext2D, node: LayoutNode, overrides?: NodeOverrides): void {
  if (node.strokes.length === 0) return
  const relief = stretchRelief(node, overrides)
  // At twice its size a stretched node has a relief of 0.5: weight 4 becomes 2, which the
  // stretching brings back to 4.
  const weight = (overrides?.strokeWeight ?? node.strokeWeight) * Math.max(relief.x, relief.y)
  if (weight < 0.011) return
  const shape = nodeShapePath(node, overrides)
  const { bounds } = shape
  const width = bounds.right - bounds.left
  const height = bounds.bottom - bounds.top
  // Inside, a width of 100 with weight 4 shrinks to 96: the path runs 2 within the edge, and the
  // line fills the 4 next to it.
  const growth = node.strokeAlign === -1 ? -weight : weight
  const across = width > 0 ? (width + growth) / width : 1
  const down = height > 0 ? (height + growth) / height : 1
  const outline = scaledPath(shape, across, down)
  context.lineWidth = weight
  context.lineCap = 'round'
  context.lineJoin = 'round'
  for (const [index, record] of node.strokes.entries()) {
    context.strokeStyle = cssColour(overrides?.strokes?.[index] ?? record.color)
    context.stroke(outline)
  }
}

/*
 * Paints the inside of a node: its own colour, plain colours, gradients and pictures.
 * paintNodeFills takes one outline with its bounds and fills that same path once per paint, so
 * later paints lie over earlier ones. The bounds are also the frame in which gradients run and
 * pictures are placed. A picture is clipped to the outline, and its box comes from imageBox, which
 * needs no canvas.
 */
import { cssColour, withAlpha } from '../model/colours'
import type { LayoutNode, LayoutPaint } from '../model/LayoutNode'
import { gradientOf, gradientShaderFor } from './gradients'
import type { NodeOverrides } from './NodeOverrides'
import { type Bounds, isEmpty, nodeShapePath, type Shape } from './nodeShapes'

/** Fills the node's outline with its paints in order, animated ones as they are now. */
export function paintNodeFills(context: CanvasRenderingContext2D, node: LayoutNode, overrides?: NodeOverrides): void {
  if (node.fills.length === 0) return
  const shape = nodeShapePath(node, overrides)
  if (isEmpty(shape.bounds)) return
  for (const [index, record] of node.fills.entries()) {
    // Animated values belong to paints by index. They are looked up before the paint's visibility
    // and type, so one also shows on a hidden paint, and takes the place of a picture without
    // ending the loop.
    const animated = overrides?.fills?.[index]
    if (animated) {
      context.fillStyle =
        'stops' in animated ? gradientShaderFor(context, record, shape.bounds, animated) : cssColour(animated)
      context.fill(shape.path, shape.rule)
      continue
    }
    if (!record.visible) continue
    if (record.type === 'IMAGE') {
      // A picture without width or height would make imageBox divide by zero. Nothing is drawn
      // then, yet the paints after it are still left out.
      const { fillImage } = node
      if (fillImage && fillImage.width > 0 && fillImage.height > 0) paintImageFill(context, fillImage, record, shape)
      // A picture covers the paints after it.
      return
    }
    const style = fillStyle(context, record, shape.bounds)
    if (!style) continue
    context.fillStyle = style
    context.fill(shape.path, shape.rule)
  }
}

function fillStyle(context: CanvasRenderingContext2D, record: LayoutPaint, bounds: Bounds) {
  if (record.type === 'SOLID') return cssColour(withAlpha(record.color, record.opacity))
  // Types that are neither plain nor a gradient give no style, and the caller goes on to the next
  // paint.
  const gradient = record.type.startsWith('GRADIENT') ? gradientOf(record) : undefined
  return gradient && gradientShaderFor(context, record, bounds, gradient)
}

function paintImageFill(
  context: CanvasRenderingContext2D,
  image: ImageBitmap | HTMLImageElement,
  { scaleMode }: LayoutPaint,
  { path, rule, bounds }: Shape,
): void {
  const box = imageBox(image, scaleMode, bounds)
  // Clip and smoothing would otherwise stay on the context for whatever is drawn next.
  context.save()
  context.clip(path, rule)
  context.imageSmoothingQuality = 'high'
  context.drawImage(image, box.x, box.y, box.width, box.height)
  context.restore()
}

/** The box of a picture: "FILL" covers the bounds, "FIT" is within them, everything else is stretched to them. */
export function imageBox(
  image: { width: number; height: number },
  scaleMode: LayoutPaint['scaleMode'],
  { left, top, right, bottom }: Bounds,
): { x: number; y: number; width: number; height: number } {
  const room = { width: right - left, height: bottom - top }
  const across = room.width / image.width
  const down = room.height / image.height
  if (scaleMode !== 'FILL' && scaleMode !== 'FIT') return { x: left, y: top, ...room }
  // A picture of 300 by 100 in a box of 150 by 100 has the factors 0.5 and 1: "FILL" takes 1 and
  // loses 75 at either side, "FIT" takes 0.5 and leaves 25 above and below.
  const scale = scaleMode === 'FILL' ? Math.max(across, down) : Math.min(across, down)
  const width = image.width * scale
  const height = image.height * scale
  return { x: left + (room.width - width) / 2, y: top + (room.height - height) / 2, width, height }
}

/** A frame's own colour, below its fills. */
export function paintFrameColour(context: CanvasRenderingContext2D, node: LayoutNode, overrides?: NodeOverrides): void {
  if (!node.fillColor) return
  const animated = overrides?.fills?.[0]
  const { path, rule } = nodeShapePath(node)
  // An animated gradient has no "red", so the node's own colour stays.
  context.fillStyle = cssColour(animated && 'red' in animated ? animated : node.fillColor)
  context.fill(path, rule)
}

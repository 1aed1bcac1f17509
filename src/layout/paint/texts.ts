import { black, type Colour, cssColour, withAlpha } from '../model/colours'
import type { LayoutEffect, LayoutNode, LayoutTextData } from '../model/LayoutNode'
import { type LayeredCanvas, scaleOf } from './LayeredCanvas'
import { type NodeOverrides, opacityOf } from './NodeOverrides'

/** The text with its outline, in the middle of the node's box. */
export function paintText(context: CanvasRenderingContext2D, node: LayoutNode, overrides?: NodeOverrides): void {
  const { text } = node
  if (!text) return
  const opacity = opacityOf(node, overrides)
  const draw = linesOf(context, node, text, overrides)
  const weight = overrides?.strokeWeight ?? node.strokeWeight
  context.lineCap = 'round'
  context.lineJoin = 'round'
  for (const [index, stroke] of node.strokes.entries()) {
    context.strokeStyle = cssColour(withAlpha(overrides?.strokes?.[index] ?? stroke.color, opacity))
    // Half of an outline lies under the letters, so it is drawn three times as thick, and once more for every step in.
    for (let width = weight * 3; width >= 1; width--) {
      context.lineWidth = width
      draw((line, x, y) => context.strokeText(line, x, y))
    }
  }
  const animated = overrides?.fills?.[0]
  const colour: Colour = animated && 'red' in animated ? animated : (node.fills[0]?.color ?? black)
  context.fillStyle = cssColour(withAlpha(colour, opacity))
  draw((line, x, y) => context.fillText(line, x, y))
}

export function paintTextShadow(
  canvas: LayeredCanvas,
  node: LayoutNode,
  { color, offset, radius }: LayoutEffect,
  overrides?: NodeOverrides,
): void {
  const { text } = node
  if (!text) return
  const { context } = canvas
  const draw = linesOf(context, node, text, overrides)
  context.save()
  context.translate(offset.x, offset.y)
  context.fillStyle = cssColour(withAlpha(color, opacityOf(node, overrides)))
  if (radius > 0.01) context.filter = `blur(${radius * scaleOf(context)}px)`
  draw((line, x, y) => context.fillText(line, x, y))
  context.restore()
}

type LineDrawer = (line: string, x: number, y: number) => void

/** Sets the font, and gives what puts every line in its place. */
function linesOf(
  context: CanvasRenderingContext2D,
  node: LayoutNode,
  text: LayoutTextData,
  overrides: NodeOverrides | undefined,
): (draw: LineDrawer) => void {
  const fontSize = overrides?.fontSize ?? text.fontSize
  const box = overrides?.size ?? node.size ?? { x: node.width, y: node.height }
  context.font = fontOf(text, fontSize)
  context.letterSpacing = `${text.letterSpacing}px`
  context.textBaseline = 'alphabetic'
  context.textAlign = 'left'
  const lines = text.characters.split('\n')
  const widths = lines.map(line => context.measureText(line).width)
  const width = Math.max(...widths)
  const { fontBoundingBoxAscent: ascent, fontBoundingBoxDescent: descent } = context.measureText('')
  const left = (box.x - width) / 2
  const top = (box.y - lines.length * fontSize) / 2 + (fontSize + ascent - descent) / 2
  const share = text.textAlign === 'center' ? 0.5 : text.textAlign === 'right' ? 1 : 0
  return draw => {
    for (const [index, line] of lines.entries())
      draw(line, left + (width - (widths[index] ?? 0)) * share, top + index * fontSize)
  }
}

export function fontOf({ fontFamily, fontWeight, italic }: LayoutTextData, fontSize: number): string {
  return `${italic ? 'italic ' : ''}${fontWeight} ${fontSize}px "Chinese Marks", "${fontFamily}", sans-serif`
}

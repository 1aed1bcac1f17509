import { black, type Colour, cssColour, withAlpha } from '../model/colours'
import type { LayoutEffect, LayoutNode, LayoutTextData } from '../model/LayoutNode'
import { type LayeredCanvas, scaleOf } from './LayeredCanvas'
import { type NodeOverrides, opacityOf } from './NodeOverrides'
import { type Bounds, ownSize } from './nodeShapes'

/** Draws a text over its outline, at its place in the node's box. */
export function paintTextNode(context: CanvasRenderingContext2D, node: LayoutNode, overrides?: NodeOverrides): void {
  const { text } = node
  if (!text) return
  const opacity = opacityOf(node, overrides)
  const draw = linesOf(context, node, text, overrides)
  const weight = overrides?.strokeWeight ?? node.strokeWeight
  context.lineCap = 'round'
  context.lineJoin = 'round'
  for (const [index, stroke] of node.strokes.entries()) {
    context.strokeStyle = cssColour(withAlpha(overrides?.strokes?.[index] ?? stroke.color, opacity))
    // Half of an outline is under the letters, so it is drawn three times as thick, and once more for every step
    // inwards.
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

/** The bounds of a text's letters, which may be outside of the node's box. */
export function textBounds(context: CanvasRenderingContext2D, node: LayoutNode): Bounds {
  if (!node.text) return { left: 0, top: 0, right: 0, bottom: 0 }
  const { left, top, width, lines, lineHeight } = blockOf(context, node, node.text)
  return { left, top, right: left + width, bottom: top + lines.length * lineHeight }
}

type LineDrawer = (line: string, x: number, y: number) => void

/** Sets the font, and gives the function that places every line. */
function linesOf(
  context: CanvasRenderingContext2D,
  node: LayoutNode,
  text: LayoutTextData,
  overrides: NodeOverrides | undefined,
): (draw: LineDrawer) => void {
  const { left, top, width, lines, lineHeight, side } = blockOf(context, node, text, overrides)
  const measures = context.measureText('')
  // The lines are at whole pixels, as in a page of the browser.
  const ascent = Math.round(measures.fontBoundingBoxAscent)
  const foot = top + Math.floor((lineHeight - ascent - Math.round(measures.fontBoundingBoxDescent)) / 2) + ascent
  return draw => {
    for (const [index, line] of lines.entries())
      draw(line.letters, left + (width - line.width) * side, foot + index * lineHeight)
  }
}

const across = { left: 0, justify: 0, center: 0.5, right: 1 }
const down: Readonly<Record<string, number>> = { TOP: 0, CENTER: 0.5, BOTTOM: 1 }

/** The bounds of all lines, by the text's alignment in the node's box. */
function blockOf(context: CanvasRenderingContext2D, node: LayoutNode, text: LayoutTextData, overrides?: NodeOverrides) {
  const fontSize = overrides?.fontSize ?? text.fontSize
  const lineHeight = fontSize * (text.lineHeightPx > 0 ? text.lineHeightPx / text.fontSize : 1.2)
  const box = overrides?.size ?? ownSize(node)
  context.font = fontOf(text, fontSize)
  context.letterSpacing = `${text.letterSpacing}px`
  const lines = text.characters.split('\n').map(letters => ({ letters, width: context.measureText(letters).width }))
  const width = Math.max(...lines.map(line => line.width))
  const side = across[text.textAlign]
  return {
    left: (box.x - width) * side,
    top: (box.y - lines.length * lineHeight) * (down[text.textAlignVertical] ?? 0),
    width,
    lines,
    lineHeight,
    side,
  }
}

function fontOf({ fontFamily, fontWeight, italic }: LayoutTextData, fontSize: number): string {
  return `${italic ? 'italic ' : ''}${fontWeight} ${fontSize}px "Chinese Marks", "${fontFamily}", sans-serif`
}

import { type CSSProperties, createElement, type ReactNode } from 'react'
import { cssColour } from '../model/colours'
import { exactDesignColor } from '../model/designColours'
import { cssFontFamily, cssTextShadow, DesignTextStyleTable } from '../model/designTextStyles'
import type { LayoutNode, LayoutTextData } from '../model/LayoutNode'
import { fillStyleName, isVisibleDropShadow } from './decoration'
import { placement } from './placement'

interface TextMeasures {
  size: number
  /** Of one line, in design pixels. */
  lineHeight: number
}

/** The named text style wins over the values of the node. */
function textStyle(node: LayoutNode, text: LayoutTextData): CSSProperties & TextMeasures {
  const token = text.textStyleName === undefined ? undefined : DesignTextStyleTable[text.textStyleName]
  const size = token?.size ?? text.fontSize
  const lineHeight = size * (token?.lineHeight ?? (text.lineHeightPx > 0 ? text.lineHeightPx / text.fontSize : 1.2))
  const colour = exactDesignColor(fillStyleName(node) ?? text.fillStyleName) ?? text.color
  const style: CSSProperties & TextMeasures = { size, lineHeight }
  style.fontSize = size
  style.fontWeight = token?.weight ?? text.fontWeight
  if (!token && text.fontFamily !== 'ResourceHanRoundedCN') style.fontFamily = cssFontFamily(text.fontFamily)
  if (!token && text.letterSpacing) style.letterSpacing = text.letterSpacing
  if (token?.underline) style.textDecoration = 'underline'
  if (colour) style.color = cssColour(colour)
  if (text.textAlign !== 'left') style.textAlign = text.textAlign
  const shadows = node.effects
    .filter(isVisibleDropShadow)
    .map(({ offset, radius, color }) => ({ ...offset, blur: radius, color }))
  if (shadows.length) style.textShadow = cssTextShadow(shadows)
  return style
}

/** The lines that the node has room for decide how much of a text shows; what is longer ends with an ellipsis. */
export function buildText(node: LayoutNode, tap: Record<string, unknown> | undefined): ReactNode {
  const { text } = node
  if (!text) return null
  const characters = node.textOverride ?? text.characters
  const { size, lineHeight, ...style } = textStyle(node, text)
  const lines = Math.max(1, Math.round(node.height / lineHeight))
  const { left, right } = node.designRect
  const room = node.maxWidth === undefined ? node.width + 1 : (node.maxWidth * node.width) / (right - left || 1)
  const hugsAcross = node.layoutSizingHorizontal === 'HUG'
  const hugsDown = node.layoutSizingVertical === 'HUG' && lines > 1
  const box: CSSProperties = { ...placement(node), ...style, lineHeight: `${lineHeight}px` }
  if (hugsAcross) Object.assign(box, { width: 'max-content', minWidth: node.minWidth, maxWidth: room })
  else box.width = room

  const oneLine = lines === 1 && !characters.includes('\n')
  const free = Math.max(0, node.height - lineHeight)
  const align = text.textAlignVertical
  if (hugsDown) Object.assign(box, { minHeight: node.minHeight, maxHeight: node.height })
  else {
    box.height = node.height
    if (oneLine && free && align !== 'TOP')
      box.paddingTop = align === 'CENTER' ? free / 2 : align === 'BOTTOM' ? free : 0
  }
  const content = node.strokes.length ? outlined(node, characters) : characters
  const props = { ...tap, 'data-node': node.name }
  if (oneLine) return createElement('div', { ...props, className: join('words one-line', tap), style: box }, content)

  const clamp = { WebkitLineClamp: lines }
  if (hugsDown || align === 'TOP')
    return createElement('div', { ...props, className: join('words lines', tap), style: { ...box, ...clamp } }, content)
  box.alignItems = align === 'CENTER' ? 'center' : align === 'BOTTOM' ? 'flex-end' : 'flex-start'
  return createElement(
    'div',
    { ...props, className: join('text-box', tap), style: box },
    createElement('div', { className: 'words lines', style: { ...clamp, width: '100%' } }, content),
  )
}

function join(names: string, tap: Record<string, unknown> | undefined): string {
  return typeof tap?.className === 'string' ? `${names} ${tap.className}` : names
}

/** The text twice: a thick rim, and the letters over it. */
function outlined(node: LayoutNode, characters: string): ReactNode {
  const [stroke] = node.strokes
  if (!stroke) return characters
  const rim = {
    WebkitTextStroke: `${node.strokeWeight * 3}px ${cssColour(stroke.color)}`,
    strokeLinejoin: 'round',
  } as const
  return createElement(
    'span',
    { className: 'over-outline' },
    createElement('span', { className: 'outline', style: rim, 'aria-hidden': true }, characters),
    createElement('span', { className: 'over-outline' }, characters),
  )
}

import { createElement, type ReactNode } from 'react'
import { cssColour } from '../model/colours'
import { exactDesignColor } from '../model/designColours'
import { cssFontFamily, cssTextShadow, DesignTextStyleTable } from '../model/designTextStyles'
import type { LayoutNode, LayoutTextData } from '../model/LayoutNode'
import { fillStyleName, isVisibleDropShadow } from './decoration'
import { nodeTap } from './nodeTap'
import { designWidth, placement } from './placement'
import { styleClass } from './styleClass'

/** The named text style wins over the values of the node. */
function textStyle(node: LayoutNode, text: LayoutTextData): { lineHeight: number; css: string } {
  const token = text.textStyleName === undefined ? undefined : DesignTextStyleTable[text.textStyleName]
  const size = token?.size ?? text.fontSize
  const lineHeight = size * (token?.lineHeight ?? (text.lineHeightPx > 0 ? text.lineHeightPx / text.fontSize : 1.2))
  const colour = exactDesignColor(fillStyleName(node) ?? text.fillStyleName) ?? text.color
  const shadows = node.effects
    .filter(isVisibleDropShadow)
    .map(({ offset, radius, color }) => ({ ...offset, blur: radius, color }))
  const css = [
    `font-size:${size}px;font-weight:${token?.weight ?? text.fontWeight};line-height:${lineHeight}px;`,
    colour && `color:${cssColour(colour)};`,
    text.textAlign !== 'left' && `text-align:${text.textAlign};`,
    !token && text.fontFamily !== 'ResourceHanRoundedCN' && `font-family:${cssFontFamily(text.fontFamily)};`,
    !token && text.letterSpacing && `letter-spacing:${text.letterSpacing}px;`,
    token?.underline && 'text-decoration:underline;',
    shadows.length && `text-shadow:${cssTextShadow(shadows)};`,
  ]
  return { lineHeight, css: css.filter(Boolean).join('') }
}

/** The lines that the node has room for decide how much of a text shows; what is longer ends with an ellipsis. */
export function buildText(node: LayoutNode): ReactNode {
  const { text, width, height } = node
  if (!text) return null
  const characters = node.textOverride ?? text.characters
  const { lineHeight, css } = textStyle(node, text)
  const lines = Math.max(1, Math.round(height / lineHeight))
  const room = node.maxWidth === undefined ? width + 1 : (node.maxWidth * width) / (designWidth(node) || 1)
  const hugsDown = node.layoutSizingVertical === 'HUG' && lines > 1
  const box =
    placement(node) +
    css +
    (node.layoutSizingHorizontal === 'HUG'
      ? `width:max-content;min-width:${node.minWidth ?? 0}px;max-width:${room}px;`
      : `width:${room}px;`) +
    (hugsDown ? `min-height:${node.minHeight ?? 0}px;max-height:${height}px;` : `height:${height}px;`)

  const tap = nodeTap(node)
  const element = (layout: string, declarations: string, content: ReactNode) =>
    createElement(
      'div',
      {
        ...tap,
        'data-node': node.name,
        className: `${layout} ${styleClass(declarations)} ${tap?.className ?? ''}`,
      },
      content,
    )
  const content = node.strokes[0] ? outlined(node, characters) : characters
  const align = text.textAlignVertical
  if (lines === 1 && !characters.includes('\n')) {
    const free = Math.max(0, height - lineHeight)
    const above = align === 'CENTER' ? free / 2 : align === 'BOTTOM' ? free : 0
    return element('words one-line', above ? `${box}padding-top:${above}px;` : box, content)
  }
  const clamp = `-webkit-line-clamp:${lines};`
  if (hugsDown || align === 'TOP') return element('words lines', box + clamp, content)
  const inner = createElement('div', { className: `words lines ${styleClass(`${clamp}width:100%;`)}` }, content)
  const side = align === 'CENTER' ? 'center' : align === 'BOTTOM' ? 'flex-end' : 'flex-start'
  return element('text-box', `${box}align-items:${side};`, inner)
}

/** The text twice: a thick rim, and the letters over it. */
function outlined({ strokes, strokeWeight }: LayoutNode, characters: string): ReactNode {
  const rim = strokes[0] && styleClass(`-webkit-text-stroke:${strokeWeight * 3}px ${cssColour(strokes[0].color)};`)
  return createElement(
    'span',
    { className: 'over-outline' },
    createElement('span', { className: `outline ${rim}`, 'aria-hidden': true }, characters),
    createElement('span', { className: 'over-outline' }, characters),
  )
}

import { createElement, type ReactNode } from 'react'
import { cssColour } from '../model/colours'
import { exactDesignColor } from '../model/designColours'
import { cssFontFamily, cssTextShadow, DesignTextStyleTable } from '../model/designTextStyles'
import type { LayoutNode, LayoutTextData } from '../model/LayoutNode'
import { fillStyleName, isVisibleDropShadow } from './decoration'
import { fitted, type Size } from './fitted'
import { fittingSize, type Letters } from './fittingSize'
import { nodeTap } from './nodeTap'
import { phrasesOf, wordsOf } from './phrases'
import { designWidth } from './placement'
import { styleClass } from './styleClass'

/** The line height of a text that was made smaller, so that it keeps clear of what is around it. */
const closeLines = 1.15

/** The letters of a text, where the named text style wins over the values of the node. */
function textStyle(node: LayoutNode, text: LayoutTextData): Letters & { lineHeight: number; css: string } {
  const token = text.textStyleName === undefined ? undefined : DesignTextStyleTable[text.textStyleName]
  const size = token?.size ?? text.fontSize
  const weight = token?.weight ?? text.fontWeight
  const family = cssFontFamily(token ? undefined : text.fontFamily)
  const lineHeight = size * (token?.lineHeight ?? (text.lineHeightPx > 0 ? text.lineHeightPx / text.fontSize : 1.2))
  const colour = exactDesignColor(fillStyleName(node) ?? text.fillStyleName) ?? text.color
  const shadows = node.effects
    .filter(isVisibleDropShadow)
    .map(({ offset, radius, color }) => ({ ...offset, blur: radius, color }))
  const css = [
    `font-size:${size}px;font-weight:${weight};line-height:${lineHeight}px;`,
    colour && `color:${cssColour(colour)};`,
    text.textAlign !== 'left' && `text-align:${text.textAlign};`,
    // Centred lines look best when they are about equally long.
    text.textAlign === 'center' && 'text-wrap-style:balance;',
    !token && text.fontFamily !== 'ResourceHanRoundedCN' && `font-family:${family};`,
    !token && text.letterSpacing && `letter-spacing:${text.letterSpacing}px;`,
    token?.underline && 'text-decoration:underline;',
    shadows.length && `text-shadow:${cssTextShadow(shadows)};`,
  ]
  return { size, weight, family, lineHeight, css: css.filter(Boolean).join('') }
}

export function buildText(node: LayoutNode): ReactNode {
  const { text } = node
  return text ? fitted(node, (positionCss, size) => textIn(node, text, positionCss, size)) : null
}

/** The lines of a text that fit into its room; a longer text ends with an ellipsis. */
function textIn(node: LayoutNode, text: LayoutTextData, positionCss: string, { width, height }: Size): ReactNode {
  const characters = node.textOverride ?? text.characters
  const style = textStyle(node, text)
  const { size, lineHeight, css } = style
  const drawnLines = Math.max(1, Math.round(height / lineHeight))
  const room = node.maxWidth === undefined ? width + 1 : (node.maxWidth * width) / (designWidth(node) || 1)
  const surelyFits = widestOf(characters) * size <= width
  const asDrawn = { size, lines: drawnLines }
  const { size: fitting, lines } = surelyFits ? asDrawn : fittingSize(characters, style, room, drawnLines)
  const closer = lines > 1 ? `line-height:${closeLines};` : ''
  const smaller = fitting < size ? `font-size:${fitting}px;${closer}` : ''
  const box = positionCss + css + smaller + roomOf(node, room, height, drawnLines)
  const hasOutline = node.strokes.length > 0
  const { share, side } = heights[text.textAlignVertical] ?? atTop

  if (lines === 1 && !characters.includes('\n')) {
    const shape = `words one-line${surelyFits ? '' : ' cut'}`
    const above = Math.max(0, height - lineHeight) * share
    const place = above ? `${box}padding-top:${above}px;` : box
    if (hasOutline) return textElement(node, '', place, outlined(node, shape, characters, fitting / size))
    return textElement(node, shape, place, characters)
  }
  const shape = `words lines ${styleClass(`-webkit-line-clamp:${lines};width:100%;`)}`
  const place = `${box}align-items:${side};`
  if (hasOutline) return textElement(node, 'text-box', place, outlined(node, shape, characters, fitting / size))
  const pieces = inPieces(characters, lines, width / fitting, text.textAlign === 'center')
  return textElement(node, 'text-box', place, createElement('div', { className: shape }, pieces))
}

/** Where a text stands in a box that is higher: the share of the free room above it, and the same as CSS. */
const atTop = { share: 0, side: 'flex-start' }
const heights: Readonly<Record<string, typeof atTop>> = {
  TOP: atTop,
  CENTER: { share: 0.5, side: 'center' },
  BOTTOM: { share: 1, side: 'flex-end' },
}

function textElement(node: LayoutNode, layout: string, declarations: string, content: ReactNode): ReactNode {
  const tap = nodeTap(node)
  const className = `${layout} ${styleClass(declarations)} ${tap?.className ?? ''}`
  return createElement('div', { ...tap, 'data-node': node.name, className }, content)
}

/** The width of a text. One that hugs its letters takes no more than they need. */
function roomOf(node: LayoutNode, width: number, height: number, drawnLines: number): string {
  const { minWidth = 0, minHeight = 0, layoutSizingHorizontal: across, layoutSizingVertical: down } = node
  return (
    (across === 'HUG' ? `width:max-content;min-width:${minWidth}px;max-width:${width}px;` : `width:${width}px;`) +
    (down === 'HUG' && drawnLines > 1 ? `min-height:${minHeight}px;max-height:${height}px;` : `height:${height}px;`)
  )
}

/**
 * The most width that a text can take, in letter sizes. A text that surely fits isn't clipped, as clipping costs time
 * in every frame.
 */
function widestOf(characters: string): number {
  const latin = characters.match(/[ -~]/g)?.length ?? 0
  return characters.length - 0.3 * latin
}

/** Lines begin with a phrase where there is room, and never within a word. `room` is how many characters a line holds. */
export function inPieces(characters: string, lines: number, room: number, centred: boolean): ReactNode {
  if (characters.length <= room) return characters
  const phrases = centred ? phrasesOf(characters, lines, room) : []
  const piece = (className: string) => (words: string, key: number) => createElement('span', { key, className }, words)
  if (phrases.length > 1) return phrases.map(piece('phrase'))
  const whole = piece('whole-word')
  return wordsOf(characters).map((word, index) => (/^\p{Script=Han}{2}/u.test(word) ? whole(word, index) : word))
}

/** A text with an outline, which is drawn twice: with a thick rim, and with the letters over it. */
function outlined({ strokes, strokeWeight }: LayoutNode, shape: string, characters: string, scale: number): ReactNode {
  const rim =
    strokes[0] && styleClass(`-webkit-text-stroke:${strokeWeight * 3 * scale}px ${cssColour(strokes[0].color)};`)
  return createElement(
    'div',
    { className: 'outlined' },
    createElement('div', { className: `rim ${shape} ${rim}`, 'aria-hidden': true }, characters),
    createElement('div', { className: shape }, characters),
  )
}

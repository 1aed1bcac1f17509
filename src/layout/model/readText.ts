/*
 * Gathers what is needed to draw a text from the JSON of a text node: mostly from its style, but
 * the colour from its fills and the style names from its styles. Font size and vertical alignment
 * must be given; the rest has defaults.
 */
import { isObject } from '@/core/net/parseJson'
import { black, colorFromJson } from './colours'
import { type Json, list, number, object, optional, required, text } from './jsonFields'
import type { LayoutTextData } from './LayoutNode'

const weightNames: Readonly<Record<string, number>> = {
  thin: 100,
  'extra-light': 200,
  light: 300,
  regular: 400,
  medium: 500,
  'semi-bold': 600,
  bold: 700,
  'extra-bold': 800,
  black: 900,
}

export function readLayoutText(json: Json): LayoutTextData {
  const style = required(json, 'style', object)
  const styles = optional(json, 'styles', object)
  const characters = optional(json, 'characters', text) ?? ''
  const textAlign = readTextAlign(style.textAlignHorizontal)
  // Only the first fill sets the colour. A solid fill without a colour gives black, any other kind
  // gives no colour.
  const firstFill = optional(json, 'fills', list)?.[0]
  return {
    characters: style.textCase === 'TITLE' ? characters.toUpperCase() : characters,
    fontSize: required(style, 'fontSize', number),
    fontFamily: optional(style, 'fontFamily', text) ?? 'Roboto',
    fontWeight: readFontWeight(style.fontWeight),
    italic: optional(style, 'fontStyle', text)?.toLowerCase() === 'italic',
    letterSpacing: optional(style, 'letterSpacing', number) ?? 0,
    lineHeightPx: optional(style, 'lineHeightPx', number) ?? 0,
    textAlign,
    textAlignHorizontal:
      typeof style.textAlignHorizontal === 'string' ? style.textAlignHorizontal : textAlign.toUpperCase(),
    textAlignVertical: required(style, 'textAlignVertical', text),
    color: isObject(firstFill) && firstFill.type === 'SOLID' ? (colorFromJson(firstFill.color) ?? black) : undefined,
    fillStyleName: styles && optional(styles, 'fill', text),
    textStyleName: styles && optional(styles, 'text', text),
  }
}

/**
 * Takes names in any case, so "Semi-Bold" is 600, and whole hundreds from 100 to 900. Anything
 * else, such as 650, becomes 400 and doesn't throw.
 */
function readFontWeight(value: unknown): number {
  if (typeof value === 'string') return weightNames[value.toLowerCase()] ?? 400
  return typeof value === 'number' && value >= 100 && value <= 900 && value % 100 === 0 ? value : 400
}

/**
 * Anything but right, center and justify is left, also "JUSTIFIED", which isn't the same word as
 * "justify".
 */
function readTextAlign(value: unknown): LayoutTextData['textAlign'] {
  const align = typeof value === 'string' ? value.toLowerCase() : ''
  return align === 'right' || align === 'center' || align === 'justify' ? align : 'left'
}

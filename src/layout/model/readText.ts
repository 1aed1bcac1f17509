import { black, colorFromJson } from './colours'
import { isObject, type Json, listIn, numberIn, objectIn, required, textIn } from './jsonFields'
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
  const style = required(objectIn(json, 'style'), 'style')
  const styles = objectIn(json, 'styles')
  const characters = textIn(json, 'characters') ?? ''
  const textAlign = readTextAlign(style.textAlignHorizontal)
  const firstFill = listIn(json, 'fills')?.[0]
  return {
    characters: style.textCase === 'TITLE' ? characters.toUpperCase() : characters,
    fontSize: required(numberIn(style, 'fontSize'), 'fontSize'),
    fontFamily: textIn(style, 'fontFamily') ?? 'Roboto',
    fontWeight: readFontWeight(style.fontWeight),
    italic: textIn(style, 'fontStyle')?.toLowerCase() === 'italic',
    letterSpacing: numberIn(style, 'letterSpacing') ?? 0,
    lineHeightPx: numberIn(style, 'lineHeightPx') ?? 0,
    textAlign,
    textAlignHorizontal:
      typeof style.textAlignHorizontal === 'string' ? style.textAlignHorizontal : textAlign.toUpperCase(),
    textAlignVertical: required(textIn(style, 'textAlignVertical'), 'textAlignVertical'),
    color: isObject(firstFill) && firstFill.type === 'SOLID' ? (colorFromJson(firstFill.color) ?? black) : undefined,
    fillStyleName: styles && textIn(styles, 'fill'),
    textStyleName: styles && textIn(styles, 'text'),
  }
}

function readFontWeight(value: unknown): number {
  if (typeof value === 'string') return weightNames[value.toLowerCase()] ?? 400
  return typeof value === 'number' && value >= 100 && value <= 900 && value % 100 === 0 ? value : 400
}

function readTextAlign(value: unknown): LayoutTextData['textAlign'] {
  const align = typeof value === 'string' ? value.toLowerCase() : ''
  return align === 'right' || align === 'center' || align === 'justify' ? align : 'left'
}

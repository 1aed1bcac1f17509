import { debugLog } from '@/platform/log'
import { type Colour, cssColour } from './colours'
import { designColor } from './designColours'

interface DesignTextStyle {
  size: number
  weight: number
  /** The line height as a factor of the size. */
  lineHeight: number
  underline: boolean
}

const designFont = 'ResourceHanRoundedCN'

/**
 * The fonts of a text. The rounded font has 。，？ in the middle of their square; "Chinese Marks" has them where children
 * write them.
 */
export function cssFontFamily(family = designFont): string {
  return family === designFont ? `"Chinese Marks",${designFont},sans-serif` : `"${family}",${designFont},sans-serif`
}

const style = (size: number, weight: number, lineHeight: number, underline = false): DesignTextStyle => ({
  size,
  weight,
  lineHeight,
  underline,
})

/** The designers' text styles, in design pixels, all in the design's rounded font. */
export const DesignTextStyleTable: Readonly<Record<string, DesignTextStyle>> = {
  大标题_粗: style(60, 700, 1.2),
  中标题_粗: style(50, 700, 1.4),
  中标题粗_划线: style(50, 700, 1.4, true),
  小标题_粗: style(40, 700, 1.4),
  大号文字: style(50, 500, 1.5),
  大号文字_细: style(50, 500, 1.4),
  中号文字: style(40, 500, 1.4),
  中号文字_划线: style(40, 500, 1.4, true),
  中号文字_细: style(40, 500, 1.4),
  小号文字_粗: style(36, 700, 1.4),
  小号文字: style(36, 500, 1.2),
  小号文字_细: style(36, 500, 1.3),
  超小号文字_粗: style(30, 700, 1.4),
  超小号文字_细: style(30, 500, 1.4),
  级小号文字_粗: style(24, 700, 1.4),
}

interface TextShadow {
  x: number
  y: number
  blur: number
  color: Colour
}

export function cssTextShadow(shadows: readonly TextShadow[]): string | undefined {
  if (!shadows.length) return undefined
  return shadows.map(({ x, y, blur, color }) => `${x}px ${y}px ${blur}px ${cssColour(color)}`).join()
}

/** The style of this name as CSS, for texts that stand outside design files too. */
export function textStyleForToken(
  styleName: string,
  colorName: string,
  { shadows = [], opacity = 1, scale = 1 }: { shadows?: readonly TextShadow[]; opacity?: number; scale?: number } = {},
) {
  const token = DesignTextStyleTable[styleName]
  if (!token) {
    debugLog(`unkown textstyle: ${styleName}`)
    throw new RangeError(`unkown textstyle: ${styleName}`)
  }
  const colour = designColor(colorName, opacity)
  return {
    fontFamily: cssFontFamily(),
    fontSize: token.size * scale,
    fontWeight: token.weight,
    lineHeight: token.lineHeight,
    letterSpacing: 0,
    color: colour && cssColour(colour),
    textDecoration: token.underline ? 'underline' : undefined,
    textShadow: cssTextShadow(shadows),
  }
}

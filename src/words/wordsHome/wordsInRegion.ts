import { textStyleForToken } from '@/layout'
import type { RegionPainter } from '@/media/animation'
import { logFailure } from '@/platform/errors'

export interface PaintedWords {
  words: string
  /** The name of a text style of the design; `colour` is the name of a colour. */
  style: string
  colour: string
}

/** Paints lines of words into the middle of a region. `height` is the region's height on the page, in design pixels. */
export function wordsInRegion(lines: PaintedWords[][], height: number): RegionPainter {
  return async (context, region) => {
    const scale = region.height / height
    const styled = lines.map(line =>
      line.map(({ words, style, colour }) => {
        const { fontFamily, fontSize, fontWeight, lineHeight, color } = textStyleForToken(style, colour, { scale })
        return { words, color, font: `${fontWeight} ${fontSize}px ${fontFamily}`, height: fontSize * lineHeight }
      }),
    )
    // A canvas doesn't wait for its fonts as a page does.
    await Promise.all(styled.flat().map(({ font, words }) => document.fonts.load(font, words).catch(logFailure)))
    const heights = styled.map(line => Math.max(...line.map(part => part.height)))
    let y = region.y + (region.height - heights.reduce((sum, one) => sum + one, 0)) / 2
    context.textBaseline = 'middle'
    for (const [index, line] of styled.entries()) {
      const widths = line.map(({ font, words }) => {
        context.font = font
        return context.measureText(words).width
      })
      let x = region.x + (region.width - widths.reduce((sum, one) => sum + one, 0)) / 2
      for (const [partIndex, { words, color = '', font }] of line.entries()) {
        context.font = font
        context.fillStyle = color
        context.fillText(words, x, y + (heights[index] ?? 0) / 2)
        x += widths[partIndex] ?? 0
      }
      y += heights[index] ?? 0
    }
  }
}

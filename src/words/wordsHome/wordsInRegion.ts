import { textStyleForToken } from '@/layout'
import type { RegionPainter } from '@/media/animation'
import { logFailure } from '@/platform/errors'

export interface PaintedWords {
  words: string
  /** Names of a text style and a colour of the design. */
  style: string
  colour: string
}

/** Lines of words in the middle of a region, which is `height` design pixels high on the page. */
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
      for (const [place, { words, color = '', font }] of line.entries()) {
        Object.assign(context, { font, fillStyle: color })
        context.fillText(words, x, y + (heights[index] ?? 0) / 2)
        x += widths[place] ?? 0
      }
      y += heights[index] ?? 0
    }
  }
}

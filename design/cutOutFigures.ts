import type { Svg } from './art'

interface Cut {
  svg: Svg
  /** True for a character by itself; false for what is drawn between two of them. */
  figure: boolean
}

/**
 * Cuts a drawing into its figures and what is before and behind them. Laid over each other, the parts are the whole
 * drawing.
 */
export function cutOutFigures(drawing: Svg): Cut[] {
  const shared = (drawing.match(/<(clipPath|linearGradient|radialGradient)\b.*?<\/\1>/gs) ?? []).join('')
  const cuts: Cut[] = []
  const open: string[] = []
  let from = { at: 0, within: '' }
  const cut = (to: number, figure: boolean) => {
    const ends = '</g>'.repeat(open.length)
    cuts.push({ svg: shared + from.within + drawing.slice(from.at, to) + ends, figure })
    from = { at: to, within: open.join('') }
  }
  let figureDepth: number | undefined
  for (const { 0: tag, index } of drawing.matchAll(/<g\b[^>]*>|<\/g>/g)) {
    if (tag !== '</g>') {
      if (tag.includes('data-figure')) {
        cut(index, false)
        figureDepth = open.length
      }
      open.push(tag)
      continue
    }
    open.pop()
    if (open.length !== figureDepth) continue
    cut(index + tag.length, true)
    figureDepth = undefined
  }
  cut(drawing.length, false)
  return cuts
}

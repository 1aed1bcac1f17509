import { splitInTwo } from '@/core/texts'
import { wordsOf } from '@/layout'
import type { RegionPainter } from '@/media/animation'
import { logFailure } from '@/platform/errors'
import { wholeWords } from '../wholeWords'

export type CardSize = 'card_s' | 'card_m' | 'card_l'

/** A text without the signs for whoever reads it aloud: "/ˈæpl/", "*ap*ple", "ice-cream". */
const plain = (text: string): string =>
  text
    .replaceAll(/\/.*?\//g, '')
    .replaceAll('*', '')
    .replaceAll('-', ' ')
    .trim()

/** The size of the card for these texts: short words have a small one. */
export function chooseSkin(texts: readonly string[]): CardSize {
  const lengths = texts.map(text => plain(text).split(' ').length + plain(text).length)
  const longest = Math.max(0, ...lengths)
  if (longest < 6) return 'card_s'
  return longest > 14 ? 'card_l' : 'card_m'
}

const colours = { text: '#5B2B19', marked: '#D3640A', second: '#85593D' }
const margin = 50
const lineHeight = 1.2

interface Line {
  text: string
  size: number
  colour: string
}

/** An English text, in two lines where one would be too small to read, and its Chinese below. */
export function cardPainter(texts: readonly string[], marked = ''): RegionPainter {
  const [first = '', second = ''] = texts.map(plain)
  return async (context, area) => {
    const widthOf = await measureFor(context, first + second)
    const room = area.width - 2 * margin
    const lines = [
      ...breakToFit(first, 70, room, widthOf).map(line => ({ ...line, colour: colours.text })),
      ...breakToFit(second, 50, room, widthOf).map(line => ({ ...line, colour: colours.second })),
    ]
    drawLines(context, area, lines, widthOf, marked)
  }
}

/** Chinese that stands alone, in as many lines as make it large. */
export function captionPainter(caption: string): RegionPainter {
  return async (context, area) => {
    const widthOf = await measureFor(context, caption)
    const linesOf = (size: number) => linesWithin(caption, text => widthOf({ text, size }) <= area.width)
    const fits = (size: number) => linesOf(size).length * size * lineHeight <= area.height - margin
    let size = 64
    while (size > 20 && !fits(size)) size -= 4
    const lines = fits(size) ? linesOf(size) : [caption]
    drawLines(
      context,
      area,
      lines.map(text => ({ text, size, colour: colours.second })),
      widthOf,
    )
  }
}

/** The lines of a text: each ends with a whole word, and none begins with a full stop. */
export function linesWithin(text: string, isShort: (line: string) => boolean): string[] {
  const lines = ['']
  for (const word of wordsOf(text)) {
    const line = (lines.at(-1) ?? '') + word
    if (isShort(line) || /^[\p{P}\s]+$/u.test(word)) lines[lines.length - 1] = line
    else lines.push(word)
  }
  return lines.map(line => line.trim()).filter(Boolean)
}

type Paint = Parameters<RegionPainter>

function drawLines(
  context: Paint[0],
  { x, y, width, height }: Paint[1],
  lines: readonly Line[],
  widthOf: Measure,
  marked = '',
): void {
  const full = lines.reduce((sum, { size }) => sum + size * lineHeight, 0)
  const shrink = Math.min(1, (height - margin) / full)
  let top = y + (height - full * shrink) / 2
  context.textBaseline = 'middle'
  for (const line of lines) {
    const size = line.size * shrink
    const middle = top + (size * lineHeight) / 2
    let left = x + (width - widthOf({ text: line.text, size })) / 2
    for (const { text, colour } of buildMarkedSpans(line, marked)) {
      context.fillStyle = colour
      context.fillText(text, left, middle)
      left += context.measureText(text).width
    }
    top += size * lineHeight
  }
}

const fontOf = (size: number) => `700 ${size}px "Chinese Marks", ResourceHanRoundedCN`

type Measure = (line: Pick<Line, 'text' | 'size'>) => number

/** Measures a text once its font is loaded. */
async function measureFor(context: Paint[0], text: string): Promise<Measure> {
  await document.fonts.load(fontOf(70), text).catch(logFailure)
  return ({ text, size }) => {
    context.font = fontOf(size)
    return context.measureText(text).width
  }
}

/** The smallest letters that a child of six reads. */
const readable = 54

function breakToFit(text: string, largest: number, room: number, widthOf: Measure): Omit<Line, 'colour'>[] {
  if (!text) return []
  const one = { text, size: Math.min(largest, (largest * room) / widthOf({ text, size: largest })) }
  const halves = splitInTwo(text)
  if (one.size >= readable || !halves) return [one]
  const longer = Math.max(...halves.map(half => widthOf({ text: half, size: largest })))
  const size = Math.min(largest, (largest * room) / longer)
  return halves.map(half => ({ text: half, size }))
}

/** Colours the word that is learnt, or else what is made of it: "pan" behind "pancake", and "cat" in "cats". */
export function buildMarkedSpans({ text, colour }: Pick<Line, 'text' | 'colour'>, marked: string) {
  const word = plain(marked)
  const alone = word ? text.search(wholeWords([word])) : -1
  const at = word && alone < 0 ? text.toLowerCase().indexOf(word.toLowerCase()) : alone
  if (at < 0) return [{ text, colour }]
  const end = at + word.length
  return [
    { text: text.slice(0, at), colour },
    { text: text.slice(at, end), colour: colours.marked },
    { text: text.slice(end), colour },
  ]
}

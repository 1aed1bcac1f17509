import type { RegionPainter } from '@/media/animation'

export type CardSize = 'card_s' | 'card_m' | 'card_l'

/** Words bring signs for whoever reads them aloud: "/ˈæpl/", "*ap*ple", "ice-cream". */
const plain = (text: string): string =>
  text
    .replaceAll(/\/.*?\//g, '')
    .replaceAll('*', '')
    .replaceAll('-', ' ')
    .trim()

/** Short words have a small card. */
export function chooseSkin(texts: readonly string[]): CardSize {
  const lengths = texts.map(text => plain(text).split(' ').length + plain(text).length)
  const longest = Math.max(0, ...lengths)
  if (longest < 6) return 'card_s'
  return longest > 14 ? 'card_l' : 'card_m'
}

const colours = { text: '#5B2B19', marked: '#D3640A', second: '#94694C' }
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
  return async (context, { x, y, width, height }) => {
    const widthOf = ({ text, size }: Pick<Line, 'text' | 'size'>) => {
      context.font = fontOf(size)
      return context.measureText(text).width
    }
    await document.fonts.load(fontOf(70), first + second).catch(() => {})
    const room = width - 2 * margin
    const lines = [
      ...breakToFit(first, 70, room, widthOf).map(line => ({ ...line, colour: colours.text })),
      ...breakToFit(second, 50, room, widthOf).map(line => ({ ...line, colour: colours.second })),
    ]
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
}

const fontOf = (size: number) => `700 ${size}px "Chinese Marks", ResourceHanRoundedCN`

type Measure = (line: { text: string; size: number }) => number

/** Nobody six years old reads letters that are smaller. */
const readable = 54

function breakToFit(text: string, largest: number, room: number, widthOf: Measure): Omit<Line, 'colour'>[] {
  if (!text) return []
  const one = { text, size: Math.min(largest, (largest * room) / widthOf({ text, size: largest })) }
  const middle = text.length / 2
  const blank = Array.from(text.matchAll(/ /g), ({ index }) => index).sort(
    (left, right) => Math.abs(left - middle) - Math.abs(right - middle),
  )[0]
  if (one.size >= readable || blank === undefined) return [one]
  const halves = [text.slice(0, blank), text.slice(blank + 1)]
  const longer = Math.max(...halves.map(half => widthOf({ text: half, size: largest })))
  const size = Math.min(largest, (largest * room) / longer)
  return halves.map(half => ({ text: half, size }))
}

function buildMarkedSpans({ text, colour }: Line, marked: string) {
  const at = marked ? text.toLowerCase().indexOf(marked.toLowerCase()) : -1
  if (at < 0) return [{ text, colour }]
  const end = at + marked.length
  return [
    { text: text.slice(0, at), colour },
    { text: text.slice(at, end), colour: colours.marked },
    { text: text.slice(end), colour },
  ]
}

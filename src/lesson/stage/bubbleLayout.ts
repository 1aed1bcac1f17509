import type { Point } from './LessonCharacter'
import { spokenFont } from './stageFonts'
import { designHeight } from './stageSize'

export const bubbleColours = {
  text: '#5B2B19',
  heard: '#5A8004',
  failed: '#BA3B2A',
  paper: '#FFFDF7',
  lip: '#E0BD88',
} as const

const bubbleDefaultFontSize = 60
const smallestFontSize = 36
const mostLines = 4
const lineHeight = 1.25

/** A line of the text: its letters end at these distances from its beginning. */
export interface BubbleLine {
  text: string
  /** How many letters stand before it. */
  from: number
  ends: number[]
}

export interface BubbleLayout {
  x: number
  y: number
  width: number
  height: number
  fontSize: number
  lines: BubbleLine[]
  tail: { root: Point; tip: Point }
}

let pen: OffscreenCanvasRenderingContext2D | null | undefined

/** Where a bubble stands and how its text is broken: above the head, within the stage, as large as fits. */
export function layOutBubble(text: string, anchor: Point, stageWidth: number): BubbleLayout {
  pen ??= new OffscreenCanvas(1, 1).getContext('2d')
  const widest = stageWidth * 0.5
  let fontSize = bubbleDefaultFontSize
  let lines = breakLines(text, fontSize, widest)
  while (lines.length > mostLines && fontSize > smallestFontSize) {
    fontSize -= 4
    lines = breakLines(text, fontSize, widest)
  }
  const textWidth = Math.max(0, ...lines.map(({ ends }) => ends.at(-1) ?? 0))
  const width = Math.max(textWidth + 96, stageWidth / 10)
  const height = lines.length * fontSize * lineHeight + 56
  const y = Math.max(anchor.y - 50 - height, 24)
  const flipped = anchor.x < stageWidth / 2
  const x = Math.min(Math.max(flipped ? anchor.x - 120 : anchor.x + 120 - width, 48), stageWidth - 48 - width)
  const root = { x: Math.min(Math.max(anchor.x, x + 90), x + width - 90), y: y + height - 4 }
  return {
    x,
    y,
    width,
    height,
    fontSize,
    lines,
    tail: { root, tip: { x: anchor.x, y: Math.min(anchor.y, designHeight) } },
  }
}

function breakLines(text: string, fontSize: number, widest: number): BubbleLine[] {
  if (!pen) return []
  pen.font = `700 ${fontSize}px ${spokenFont}`
  const measure = (part: string) => pen?.measureText(part).width ?? 0
  const lines: BubbleLine[] = []
  let from = 0
  while (from < text.length) {
    let end = text.length
    while (end > from && measure(text.slice(from, end).trimEnd()) > widest) {
      const blank = text.lastIndexOf(' ', end - 2)
      end = blank > from ? blank + 1 : end - 1
    }
    const line = text.slice(from, Math.max(end, from + 1))
    lines.push({ text: line, from, ends: Array.from(line, (_, index) => measure(line.slice(0, index + 1))) })
    from += line.length
  }
  return lines
}

export const lineHeightOf = (fontSize: number) => fontSize * lineHeight

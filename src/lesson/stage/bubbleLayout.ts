import type { Point } from './LessonCharacter'
import { spokenFont } from './stageFonts'

export type BubbleSide = 'left' | 'right'

export interface BubbleContent {
  text: string
  /** What it means, in smaller letters below. */
  meaning?: string
  /** On which sides a picture stands. */
  sides?: readonly BubbleSide[]
}

/** A line of the text: its letters end at these distances from its beginning. */
export interface BubbleLine {
  text: string
  /** How many letters stand before it. */
  from: number
  ends: readonly number[]
}

export interface BubbleLayout {
  x: number
  y: number
  width: number
  height: number
  fontSize: number
  lines: readonly BubbleLine[]
  /** The left end and the middle of the first line, and how far it is to the next. */
  textMiddle: number
  textTop: number
  lineHeight: number
  /** Where the meaning stands, when it is wanted. */
  meaningTop: number
  pictureSize: number
  tail: { root: Point; tip: Point }
}

/** How wide a text is in the bubble's letters of this size. */
export type Measure = (text: string, fontSize: number) => number

export const meaningSize = 40
const largest = 60
const smallest = 40
/** What stands along the upper edge of the screen stays free. */
export const bubbleRoof = 128
/** Above who has come near there is no room: the bubble covers some of them. */
const leastRoom = 300
/** Of the stage's width: a short line stays near its speaker, a long one may reach over to the other. */
const widths = [0.4, 0.58]
const lineHeight = 1.25
const padding = { side: 56, top: 28 }
const tailLength = 44
const gap = 24
const free = 48

/** Where a bubble stands and how its text is broken: above the head, within the stage, in letters as large as fit. */
export function layOutBubble(
  { text, meaning, sides = [] }: BubbleContent,
  anchor: Point,
  stageWidth: number,
  measure: Measure = measureOnCanvas,
): BubbleLayout {
  const pictureSize = text ? 160 : 260
  const beside = sides.length * (pictureSize + (text ? gap : 0))
  const room = Math.max(anchor.y - tailLength - bubbleRoof, leastRoom) - padding.top * 2
  const below = meaning ? meaningSize * lineHeight : 0
  const space = { width: stageWidth, taken: beside + padding.side * 2, height: room - below }
  const { fontSize, lines } = breakText(text, space, measure)
  const textWidth = Math.max(0, ...lines.map(widthOf), meaning ? measure(meaning, meaningSize) : 0)
  const textHeight = lines.length * fontSize * lineHeight + below

  const width = Math.max(textWidth + beside + padding.side * 2, stageWidth / 10)
  const height = Math.max(textHeight, sides.length ? pictureSize : 0) + padding.top * 2
  const y = Math.max(anchor.y - tailLength - height, bubbleRoof)
  // It reaches from its speaker towards the other one.
  const wanted = anchor.x < stageWidth / 2 ? anchor.x - 180 : anchor.x + 180 - width
  const x = Math.min(Math.max(wanted, free), Math.max(stageWidth - free - width, free))
  const left = x + padding.side + (sides.includes('left') ? pictureSize + gap : 0)
  const right = x + width - padding.side - (sides.includes('right') ? pictureSize + gap : 0)
  const textTop = y + (height - textHeight) / 2
  const rootX = Math.min(Math.max(anchor.x, x + 90), x + width - 90)
  return {
    ...{ x, y, width, height, fontSize, lines, textTop, pictureSize },
    lineHeight: fontSize * lineHeight,
    textMiddle: (left + right) / 2,
    meaningTop: textTop + lines.length * fontSize * lineHeight,
    tail: { root: { x: rootX, y: y + height }, tip: { x: anchor.x, y: Math.max(anchor.y, y + height + 20) } },
  }
}

/** A line ends with its last letter: the blank behind it takes no room. */
export function widthOf({ text, ends }: BubbleLine): number {
  return ends[text.trimEnd().length - 1] ?? 0
}

function breakText(text: string, space: { width: number; taken: number; height: number }, measure: Measure) {
  for (let fontSize = largest; ; fontSize -= 4)
    for (const part of widths) {
      const lines = breakLines(text, space.width * part - space.taken, part => measure(part, fontSize))
      const fits = lines.length * fontSize * lineHeight <= space.height
      if (fits || (fontSize <= smallest && part === widths.at(-1))) return { fontSize, lines }
    }
}

/** At blanks; a word that is longer than the line is cut. */
function breakLines(text: string, widest: number, measure: (text: string) => number): BubbleLine[] {
  const lines: BubbleLine[] = []
  for (let from = 0; from < text.length; ) {
    let end = text.length
    while (end > from + 1 && measure(text.slice(from, end).trimEnd()) > widest) {
      const blank = text.lastIndexOf(' ', end - 2)
      end = blank >= from ? blank + 1 : end - 1
    }
    const line = text.slice(from, end)
    lines.push({ text: line, from, ends: Array.from(line, (_, index) => measure(line.slice(0, index + 1))) })
    from = end
  }
  return lines
}

let pen: OffscreenCanvasRenderingContext2D | null | undefined

function measureOnCanvas(text: string, fontSize: number): number {
  pen ??= new OffscreenCanvas(1, 1).getContext('2d')
  if (!pen) return 0
  pen.font = `700 ${fontSize}px ${spokenFont}`
  return pen.measureText(text).width
}

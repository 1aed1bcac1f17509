import type { Point } from './LessonCharacter'
import { bubbleFontFamily } from './stageFonts'

export type BubbleSide = 'left' | 'right'

interface BubbleContent {
  text: string
  /** What the text means, in smaller letters below it. */
  meaning?: string
  /** The sides of the text on which a picture stands. */
  sides?: readonly BubbleSide[]
}

/** A line of the text, with the distance of each letter's end from the line's beginning. */
export interface BubbleLine {
  text: string
  /** How many letters of the text stand before this line. */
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
  lineHeight: number
  /** The middle of all lines on the x axis; `textTop` is the upper edge of the first one. */
  textMiddle: number
  textTop: number
  /** The translation below the text; left out where the text would get too small. */
  meaning?: string
  bubbleIconSize: number
  tail: { root: Point; tip: Point }
}

/** The role that a bubble stands above, and the heads beside it. */
export interface Speaker {
  /** The middle and the top of the head. */
  head: Point
  others?: readonly Head[]
  /** True where nothing stands in the middle of the screen's upper edge, so that the bubble may hang there. */
  roofless?: boolean
  /** True where the lesson can be paused, with a button beside the back button. */
  pausable?: boolean
  /** The upper edge of what lies over the stage, such as cards to choose from. */
  floor?: number
}

export interface Head {
  left: number
  right: number
  top: number
}

/** How wide a text is in the bubble's letters of this size. */
type Measure = (text: string, fontSize: number) => number

export const meaningSize = 40
/** The height of what stands along the screen's upper edge: bubbles hang below it. */
export const bubbleRoof = 128
const upperEdge = 40
const bubbleDefaultFontSize = 60
const smallest = 40
const easilyRead = 52
/** The least height of a bubble's room: above a tall role it may lie on the hair. */
const leastRoom = 232
/** How many pixels of a neighbour's head a bubble may hide before it is placed elsewhere. */
const mostHidden = 30
const halfHead = 170
/**
 * The widest texts, as shares of the stage's width: one line may reach over to the other role, several lines stay near
 * their speaker if they can.
 */
const widths = [0.58, 0.4, 0.58]
const lineHeight = 1.25
const meaningHeight = meaningSize * lineHeight
const padding = { side: 56, top: 28 }
const tailLength = 44
/** The size of a picture without a text. */
const smallestPicture = 170
const gap = 24
const free = 48
/** The size of the screen's upper corners, in which the back button and the progress stand, and of a pause button there. */
const corner = { width: 200, height: 176, pause: 136 }
/** The narrowest text: between two tall roles, or before the stage has a width, it still has its lines. */
const narrowestText = 300

/**
 * Where a bubble stands and how its text is broken: above the head, within the stage, in letters as large as fit. Where
 * it would hide a tall role's hat, it stands beside that one, if there is room above the other role.
 */
export function layOutBubble(
  content: BubbleContent,
  speaker: Speaker,
  stageWidth: number,
  measure: Measure = measureOnCanvas,
): BubbleLayout {
  const above = layOutAbove(content, speaker, stageWidth, measure)
  const { head, others = [], floor } = speaker
  const [other] = others
  if (!other || floor || above.y + above.height < head.y + mostHidden) return above
  const inwards = head.x < stageWidth / 2 ? 1 : -1
  const own = { left: head.x - halfHead, right: head.x + halfHead, top: 0 }
  const neighbour = { x: head.x + inwards * (halfHead + tailLength), y: other.top }
  const beside = layOutAbove(content, { ...speaker, head: neighbour, others: [own, ...others] }, stageWidth, measure)
  if (beside.fontSize < above.fontSize || beside.y + beside.height > other.top) return above
  const edge = inwards > 0 ? beside.x : beside.x + beside.width
  const tip = { x: edge - inwards * gap, y: beside.y + beside.height + tailLength }
  return { ...beside, tail: { ...beside.tail, tip } }
}

/** Breaks the text, in letters as large as fit. Its meaning is left out where both can't be read with ease. */
function fitContent({ text, meaning }: BubbleContent, widest: number[], room: number, measure: Measure) {
  if (meaning) {
    const fitted = fitText(text, widest, room - meaningHeight, measure)
    const isTooLong = measure(meaning, meaningSize) > Math.max(...widest)
    if (fitted.fontSize >= easilyRead && !isTooLong) return { ...fitted, meaning }
  }
  return { ...fitText(text, widest, room, measure), meaning: undefined }
}

function layOutAbove(
  content: BubbleContent,
  { head, others = [], roofless, pausable, floor = Number.POSITIVE_INFINITY }: Speaker,
  stageWidth: number,
  measure: Measure,
): BubbleLayout {
  const { text, sides = [] } = content
  const roof = roofless ? upperEdge : bubbleRoof
  const lowest = Math.min(head.y - tailLength, floor - gap)
  // Between the buttons a bubble only hangs above a tall head: the lines of the others stay few and long.
  const above = lowest - (pausable ? bubbleRoof : roof)
  const bubbleIconSize = text ? 160 : Math.min(Math.max(above - padding.top * 2, smallestPicture), 260)
  const beside = sides.length * (bubbleIconSize + (text ? gap : 0))
  const [leftEnd, rightEnd] = freeSpan(head, others, stageWidth)
  const most = (part: number) =>
    Math.max(Math.min(stageWidth * part, rightEnd - leftEnd) - beside - padding.side * 2, narrowestText)
  const widest = widths.map(most)
  const room = Math.max(above, Math.min(leastRoom, floor - gap - roof)) - padding.top * 2
  const { fontSize, lines, meaning } = fitContent(content, widest, room, measure)

  const textWidth = Math.max(0, ...lines.map(widthOf), meaning ? measure(meaning, meaningSize) : 0)
  const textHeight = lines.length * fontSize * lineHeight + (meaning ? meaningHeight : 0)
  const width = Math.max(textWidth + beside + padding.side * 2, stageWidth / 10)
  const height = Math.max(textHeight, sides.length ? bubbleIconSize : 0) + padding.top * 2
  const y = Math.max(lowest - height, roof)
  // The bubble reaches from its speaker towards the other role.
  const wanted = head.x < stageWidth / 2 ? head.x - 180 : head.x + 180 - width
  const taken = y < corner.height ? corner.width : 0
  const buttons = taken + (pausable && y < bubbleRoof ? corner.pause : 0)
  const x = Math.max(Math.min(wanted, rightEnd - width, stageWidth - taken - width), leftEnd, buttons)
  const left = x + padding.side + (sides.includes('left') ? bubbleIconSize + gap : 0)
  const right = x + width - padding.side - (sides.includes('right') ? bubbleIconSize + gap : 0)
  const root = { x: Math.min(Math.max(head.x, x + 90), x + width - 90), y: y + height }
  return {
    x,
    y,
    width,
    height,
    fontSize,
    lines,
    meaning,
    bubbleIconSize,
    lineHeight: fontSize * lineHeight,
    textMiddle: (left + right) / 2,
    textTop: y + (height - textHeight) / 2,
    tail: { root, tip: { x: head.x, y: Math.max(head.y, root.y + 20) } },
  }
}

/** The room between the heads of taller neighbours, whose faces no bubble may hide. */
function freeSpan(head: Point, others: readonly Head[], stageWidth: number): [left: number, right: number] {
  const taller = others.filter(({ top }) => top < head.y - tailLength)
  const before = taller.filter(({ left }) => left < head.x).map(({ right }) => right + gap)
  const behind = taller.filter(({ left }) => left >= head.x).map(({ left }) => left - gap)
  return [Math.max(free, ...before), Math.min(stageWidth - free, ...behind)]
}

/** The width of a line up to the end of its last letter, without the blank behind it. */
export function widthOf({ text, ends }: BubbleLine): number {
  return ends[text.trimEnd().length - 1] ?? 0
}

function fitText(text: string, widest: readonly number[], height: number, measure: Measure) {
  const ends = Array.from(text, (_, index) => measure(text.slice(0, index + 1), bubbleDefaultFontSize))
  for (let fontSize = bubbleDefaultFontSize; ; fontSize -= 4) {
    const scale = fontSize / bubbleDefaultFontSize
    for (const [index, width] of widest.entries()) {
      const lines = breakEvenly(text, ends, width / scale)
      const fits = index === 0 ? lines.length === 1 : lines.length * fontSize * lineHeight <= height
      if (!fits && (fontSize > smallest || index < widest.length - 1)) continue
      return { fontSize, lines: lines.map(line => ({ ...line, ends: line.ends.map(end => end * scale) })) }
    }
  }
}

/** Breaks a text into as few lines as possible, none much shorter than the others. */
function breakEvenly(text: string, ends: readonly number[], widest: number): BubbleLine[] {
  let lines = breakLines(text, ends, widest)
  for (let width = widest * 0.95; lines.length > 1; width *= 0.95) {
    const narrower = breakLines(text, ends, width)
    if (narrower.length > lines.length) break
    lines = narrower
  }
  return lines
}

/** Breaks a text at blanks; a word that is longer than the line is cut. */
function breakLines(text: string, ends: readonly number[], widest: number): BubbleLine[] {
  const lines: BubbleLine[] = []
  for (let from = 0; from < text.length; ) {
    const start = ends[from - 1] ?? 0
    const length = (end: number) => (ends[from + text.slice(from, end).trimEnd().length - 1] ?? start) - start
    let end = text.length
    while (end > from + 1 && length(end) > widest) {
      const blank = text.lastIndexOf(' ', end - 2)
      end = blank >= from ? blank + 1 : end - 1
    }
    lines.push({ text: text.slice(from, end), from, ends: ends.slice(from, end).map(end => end - start) })
    from = end
  }
  return lines
}

let pen: OffscreenCanvasRenderingContext2D | null | undefined

function measureOnCanvas(text: string, fontSize: number): number {
  pen ??= new OffscreenCanvas(1, 1).getContext('2d')
  if (!pen) return 0
  pen.font = `700 ${fontSize}px ${bubbleFontFamily}`
  return pen.measureText(text).width
}

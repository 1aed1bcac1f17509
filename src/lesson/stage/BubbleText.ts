import { CanvasSource, Container, Rectangle, Sprite, Texture } from 'pixi.js'
import { lastingPicture } from '@/platform/lastingPicture'
import { type BubbleLayout, type BubbleLine, meaningSize, widthOf } from './bubbleLayout'
import { bubbleFontFamily } from './stageFonts'

/** Letters are drawn this much finer than the stage, so that they stay sharp on a dense screen. */
const detail = 1.5
const softText = '#85593D'

/** A stretch of letters in one colour: from the end of the stretch before it up to this letter. */
interface Run {
  until: number
  colour: string
}

/**
 * Letters that change their colours one by one. They are drawn once, in white, and shown in pieces, each tinted in its
 * colour: while a line is heard only the seam between two pieces moves.
 */
export class BubbleText extends Container {
  private readonly source: CanvasSource
  private readonly lines: { line: BubbleLine; pieces: Sprite[]; left: number }[]
  private drawnKey = ''

  constructor(private readonly layout: BubbleLayout) {
    super()
    const { lines, lineHeight, textMiddle, fontSize, meaning } = layout
    const width = Math.max(1, ...lines.map(({ ends }) => ends.at(-1) ?? 0))
    const canvas = new OffscreenCanvas(
      Math.ceil(width * detail),
      Math.ceil(Math.max(1, lines.length * lineHeight) * detail),
    )
    const pen = penFor(canvas, fontSize, 'white')
    for (const [index, { text }] of lines.entries()) pen?.fillText(text, 0, (index + 0.5) * lineHeight)
    this.source = new CanvasSource({ resource: canvas, resolution: detail })
    this.lines = lines.map(line => ({ line, pieces: [], left: textMiddle - widthOf(line) / 2 }))
    if (meaning) this.addChild(this.meaning(meaning))
  }

  show(runs: readonly Run[]): void {
    const key = runs.map(({ until, colour }) => `${until}${colour}`).join()
    if (key === this.drawnKey) return
    this.drawnKey = key
    for (const [index, { line, pieces, left }] of this.lines.entries()) {
      let usedCount = 0
      let from = 0
      for (const { until, colour } of runs) {
        const to = until <= line.from ? 0 : (line.ends[Math.min(until - line.from, line.ends.length) - 1] ?? 0)
        if (to <= from) continue
        const piece = pieces[usedCount] ?? this.addPiece(pieces)
        usedCount++
        piece.visible = true
        piece.tint = colour
        piece.position.set(left + from, this.layout.textTop + index * this.layout.lineHeight)
        const { frame } = piece.texture
        frame.x = from
        frame.y = index * this.layout.lineHeight
        frame.width = to - from
        piece.texture.update()
        from = to
      }
      for (const piece of pieces.slice(usedCount)) piece.visible = false
    }
  }

  override destroy(): void {
    for (const { pieces } of this.lines) for (const piece of pieces) piece.texture.destroy()
    this.source.destroy()
    super.destroy({ children: true })
  }

  private addPiece(pieces: Sprite[]): Sprite {
    const frame = new Rectangle(0, 0, 1, this.layout.lineHeight)
    const piece = this.addChild(new Sprite(new Texture({ source: this.source, frame, dynamic: true })))
    pieces.push(piece)
    return piece
  }

  private meaning(text: string): Sprite {
    const height = meaningSize * 1.25
    const canvas = new OffscreenCanvas(1, 1)
    const width = penFor(canvas, meaningSize, softText)?.measureText(text).width ?? 0
    canvas.width = Math.ceil(width) * detail
    canvas.height = Math.ceil(height) * detail
    penFor(canvas, meaningSize, softText)?.fillText(text, 0, height / 2)
    const texture = new Texture({ source: new CanvasSource({ resource: canvas, resolution: detail }) })
    const { textMiddle, textTop, lines, lineHeight } = this.layout
    const shown = new Sprite({ texture, x: textMiddle - width / 2, y: textTop + lines.length * lineHeight })
    shown.once('destroyed', () => texture.destroy(true))
    return shown
  }
}

function penFor(canvas: OffscreenCanvas, fontSize: number, colour: string) {
  const pen = canvas.getContext('2d', lastingPicture)
  if (!pen) return undefined
  pen.setTransform(detail, 0, 0, detail, 0, 0)
  pen.font = `700 ${fontSize}px ${bubbleFontFamily}`
  pen.fillStyle = colour
  pen.textBaseline = 'middle'
  return pen
}

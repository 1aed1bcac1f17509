import { CanvasSource, Container, Rectangle, Sprite, Texture } from 'pixi.js'
import { type BubbleLayout, type BubbleLine, bubbleColours, lineHeightOf } from './bubbleLayout'
import { spokenFont } from './stageFonts'

/** Letters are drawn this much finer than the stage, so that they stay sharp on a dense screen. */
const detail = 1.5

/**
 * Letters that light up one by one. They are drawn once, in white; each line shows them as two pictures, one in the
 * colour of what was heard and one in that of what is still to come, and the seam between them moves.
 */
export class BubbleText extends Container {
  private readonly lines: { line: BubbleLine; heard: Sprite; rest: Sprite }[]
  private readonly source: CanvasSource
  private shown = -1
  private colour = ''

  constructor(layout: BubbleLayout) {
    super()
    const { lines, fontSize } = layout
    const step = lineHeightOf(fontSize)
    const width = Math.max(1, ...lines.map(({ ends }) => ends.at(-1) ?? 0))
    const canvas = new OffscreenCanvas(
      Math.ceil(width * detail) + 2,
      Math.ceil(Math.max(1, lines.length) * step * detail),
    )
    const pen = canvas.getContext('2d')
    if (pen) {
      pen.scale(detail, detail)
      pen.font = `700 ${fontSize}px ${spokenFont}`
      pen.fillStyle = 'white'
      pen.textBaseline = 'middle'
      for (const [index, { text }] of lines.entries()) pen.fillText(text, 0, (index + 0.5) * step)
    }
    this.source = new CanvasSource({ resource: canvas, resolution: detail })
    const top = layout.y + (layout.height - lines.length * step) / 2
    this.lines = lines.map((line, index) => {
      const left = layout.x + (layout.width - (line.ends.at(line.text.trimEnd().length - 1) ?? 0)) / 2
      const part = () => {
        const texture = new Texture({ source: this.source, frame: new Rectangle(0, index * step, 1, step) })
        return this.addChild(new Sprite({ texture, x: left, y: top + index * step }))
      }
      return { line, heard: part(), rest: part() }
    })
  }

  /** So many letters from the beginning in this colour. */
  light(count: number, colour: string): void {
    if (count === this.shown && colour === this.colour) return
    this.shown = count
    this.colour = colour
    for (const { line, heard, rest } of this.lines) {
      const end = line.ends.at(-1) ?? 0
      const letters = Math.min(Math.max(count - line.from, 0), line.ends.length)
      const seam = letters ? (line.ends[letters - 1] ?? 0) : 0
      cut(heard, 0, seam)
      cut(rest, seam, end)
      const left = heard.x
      rest.x = left + seam
      heard.tint = colour
      rest.tint = bubbleColours.text
    }
  }

  override destroy(): void {
    for (const { heard, rest } of this.lines) for (const sprite of [heard, rest]) sprite.texture.destroy()
    this.source.destroy()
    super.destroy({ children: true })
  }
}

function cut(sprite: Sprite, from: number, to: number): void {
  sprite.visible = to > from
  const { frame } = sprite.texture
  frame.x = from
  frame.width = to - from
  sprite.texture.update()
}

import { Container, Graphics } from 'pixi.js'
import { easeOut, type StageClock } from '@/media/animation/stage'
import { BubbleText } from './BubbleText'
import { type BubbleLayout, bubbleColours, layOutBubble } from './bubbleLayout'
import type { Point } from './LessonCharacter'

const growMs = 300
const shrinkMs = 200

export interface BubbleOptions {
  text: string
  /** Just above the head of who speaks. */
  anchor: Point
  stageWidth: number
  /** When each letter is heard, in seconds from the beginning. */
  times?: readonly number[]
  /** The line's place in the script, given to `onTap`. */
  index?: number
  onTap?: (index: number) => void
}

/** What somebody says. Its letters light up as they are heard, or as the child says them. */
export class SpeechBubble extends Container {
  readonly text: string
  readonly times: readonly number[]
  readonly layout: BubbleLayout
  /** How many letters the child has said so far; it counts while no voice is heard. */
  highlightedCount = 0
  private readonly letters: BubbleText
  private audioStartedAt = Number.POSITIVE_INFINITY
  private finished = false
  private highlight: string = bubbleColours.heard
  private readonly endFrames: () => void

  constructor(
    private readonly clock: StageClock,
    { text, anchor, stageWidth, times = [], index = 0, onTap }: BubbleOptions,
  ) {
    super()
    this.text = text
    this.times = times
    this.layout = layOutBubble(text, anchor, stageWidth)
    const { x, y, width, height, tail } = this.layout
    const body = new Graphics()
    for (const [colour, sink] of [
      [bubbleColours.lip, 10],
      [bubbleColours.paper, 0],
    ] as const)
      body
        .roundRect(x, y + sink, width, height, Math.min(64, height / 2))
        .moveTo(tail.root.x - 34, tail.root.y + sink)
        .quadraticCurveTo(tail.root.x, tail.root.y + sink + 10, tail.tip.x, tail.tip.y + sink)
        .quadraticCurveTo(tail.root.x + 20, tail.root.y + sink + 10, tail.root.x + 34, tail.root.y + sink)
        .fill(colour)
    this.letters = new BubbleText(this.layout)
    this.addChild(body, this.letters)
    this.pivot.copyFrom(tail.tip)
    this.position.copyFrom(tail.tip)
    if (onTap) {
      this.eventMode = 'static'
      this.on('pointertap', () => onTap(index))
    }
    this.endFrames = clock.everyFrame(() => this.light())
    this.light()
    void clock.tween(growMs, done => this.destroyed || this.scale.set(0.6 + 0.4 * done), easeOut)
  }

  /** The voice begins now. */
  setAudioStartTime(): void {
    this.audioStartedAt = this.clock.now
  }

  /** Everything has been heard. */
  markFinished(): void {
    this.finished = true
  }

  highlightAll(): void {
    this.highlightedCount = this.text.length
  }

  resetHighlight(): void {
    this.resetHighlightWithColour(bubbleColours.text)
  }

  /** For the next attempt; red after one that failed. */
  resetHighlightWithColour(colour: string): void {
    this.highlight = colour
    this.audioStartedAt = Number.POSITIVE_INFINITY
    this.highlightedCount = 0
  }

  /** Shrinks into the head that it came from. */
  async leave(): Promise<void> {
    await this.clock.tween(shrinkMs, done => this.destroyed || this.scale.set(1 - done))
    this.destroy()
  }

  override destroy(): void {
    if (this.destroyed) return
    this.endFrames()
    super.destroy({ children: true })
  }

  private light(): void {
    this.letters.light(
      this.finished ? this.text.length : Math.max(this.heardCount, this.highlightedCount),
      this.highlight,
    )
  }

  private get heardCount(): number {
    const elapsed = (this.clock.now - this.audioStartedAt) / 1000
    if (!(elapsed >= 0)) return 0
    const next = this.times.findIndex(time => time > elapsed)
    return next < 0 ? this.text.length : next
  }
}

import { Container, type Graphics } from 'pixi.js'
import { type Ease, easeOut, type StageClock } from '@/media/animation/stage'
import type { BubbleIconItem } from './BubbleIconItem'
import { BubbleText } from './BubbleText'
import { bubbleBody, bubbleColours } from './bubbleBody'
import { type BubbleLayout, bubbleRoof, layOutBubble, type Speaker } from './bubbleLayout'
import { lettersHeard } from './LetterTimes'
import { lettersOf } from './stageFonts'

const growMs = 300
const leaveMs = 200
/** How much smaller an earlier line gets, which makes room for the next one and loses its tail. */
const asideScale = 0.62
const asideMs = 250

/** A curve for bubbles that pop up: a little too large at first. */
const pop: Ease = passed => 1 + 2.2 * (passed - 1) ** 3 + 1.2 * (passed - 1) ** 2

interface BubbleOptions {
  /** The name of the role that says the line. */
  role: string
  text: string
  speaker: Speaker
  stageWidth: number
  /** What the text means, in Chinese. */
  meaning?: string
  /** The line's place in the script, given to `onTap`. */
  index?: number
  onTap?: (index: number) => void
}

/** What somebody says. Its letters light up as they are heard, or as the child says them. */
export class SpeechBubble extends Container {
  /** When each letter is heard, in seconds from the beginning of the recording. */
  times: readonly number[] = []
  /** How many letters the child has said so far. */
  highlightedCount = 0
  /** True once the line has been heard, or the child has heard enough of it. */
  finished = false
  /** Where the bubble stands on the stage, in design pixels, without its tail. */
  layout: BubbleLayout
  private readonly clock: StageClock
  private options: BubbleOptions
  private readonly icons: BubbleIconItem[] = []
  private readonly endFrames: () => void
  private body?: Graphics
  private letters?: BubbleText
  /** The second that the voice has reached. */
  private heardSecond = Number.NEGATIVE_INFINITY
  private toCome: string = bubbleColours.toCome
  private aside = false

  constructor(clock: StageClock, options: BubbleOptions) {
    super()
    this.clock = clock
    this.options = options
    this.layout = this.layOut()
    this.draw()
    lettersOf(options.text + (options.meaning ?? ''))?.then(() => {
      if (!this.destroyed && !this.aside) this.redraw()
    })
    const { onTap, index = 0 } = options
    if (onTap) {
      this.eventMode = 'static'
      this.on('pointertap', () => onTap(index))
    }
    this.endFrames = clock.everyFrame(() => this.light())
    void clock.tween(
      growMs,
      done => {
        if (!this.destroyed && !this.aside) this.scale.set(done)
      },
      pop,
    )
  }

  get role(): string {
    return this.options.role
  }

  get text(): string {
    return this.options.text
  }

  /** Tells the bubble which second of the recording is heard: the letters up to there light up. */
  hear(second: number): void {
    this.heardSecond = second
  }

  /** How many letters of the line have been heard from its voice. */
  get heardLetters(): number {
    return lettersHeard(this.text, this.times, this.heardSecond)
  }

  markFinished(): void {
    this.finished = true
  }

  highlightAll(): void {
    this.highlightedCount = this.text.length
  }

  /** Resets the colours of the letters for the next attempt. */
  resetHighlight(): void {
    this.resetHighlightWithColour(bubbleColours.toCome)
  }

  /** Resets the letters to this colour: red after an attempt that failed. */
  resetHighlightWithColour(colour: string): void {
    this.toCome = colour
    this.heardSecond = Number.NEGATIVE_INFINITY
    this.highlightedCount = 0
    this.finished = false
  }

  addSideItem(icon: BubbleIconItem): void {
    this.icons.push(icon)
    this.redraw()
  }

  /** Makes room for the bubble below it. Gives its new upper edge. */
  stepAside(topBelow: number): number {
    const { x, y, width, height } = this.layout
    const bottom = Math.min(topBelow, y + height) - 16
    const top = bottom - height * asideScale
    if (top < bubbleRoof) {
      void this.leave()
      return top
    }
    if (!this.aside) {
      this.aside = true
      this.drawBody(false)
      const foot = { x: x + width / 2, y: y + height }
      this.pivot.copyFrom(foot)
      this.position.copyFrom(foot)
    }
    const from = { y: this.position.y, scale: this.scale.x }
    const move = (done: number) => {
      if (this.destroyed) return
      this.position.y = from.y + (bottom - from.y) * done
      this.scale.set(from.scale + (asideScale - from.scale) * done)
    }
    void this.clock.tween(asideMs, move, easeOut)
    return top
  }

  /** Moves the bubble when the stage has another width, and whoever says it stands elsewhere. */
  moveTo(speaker: Speaker, stageWidth: number): void {
    if (this.aside) this.position.x *= stageWidth / this.options.stageWidth
    this.options = { ...this.options, speaker, stageWidth }
    if (!this.aside) this.redraw()
  }

  /** The bubble shrinks into the head that it came from. */
  async leave(): Promise<void> {
    const from = this.scale.x
    await this.clock.tween(leaveMs, done => {
      if (!this.destroyed) this.scale.set(from * (1 - done))
    })
    this.destroy()
  }

  override destroy(): void {
    if (this.destroyed) return
    this.endFrames()
    super.destroy({ children: true })
  }

  private layOut(): BubbleLayout {
    const { text, meaning, speaker, stageWidth } = this.options
    return layOutBubble({ text, meaning, sides: this.icons.map(({ side }) => side) }, speaker, stageWidth)
  }

  private redraw(): void {
    this.layout = this.layOut()
    this.draw()
  }

  private draw(): void {
    this.letters?.destroy()
    this.drawBody(true)
    this.letters = this.addChild(new BubbleText(this.layout))
    const { x, y, width, height, bubbleIconSize } = this.layout
    for (const icon of this.icons) {
      const fromEdge = this.text ? 32 + bubbleIconSize / 2 : width / 2
      this.addChild(icon).place(
        icon.side === 'left' ? x + fromEdge : x + width - fromEdge,
        y + height / 2,
        bubbleIconSize,
      )
    }
    this.pivot.copyFrom(this.layout.tail.tip)
    this.position.copyFrom(this.layout.tail.tip)
    this.light()
  }

  private drawBody(withTail: boolean): void {
    this.body?.destroy()
    this.body = this.addChildAt(bubbleBody(this.layout, withTail), 0)
  }

  private light(): void {
    const count = this.finished ? this.text.length : Math.max(this.heardLetters, this.highlightedCount)
    this.letters?.show([
      { until: count, colour: bubbleColours.heard },
      { until: this.text.length, colour: this.toCome },
    ])
  }
}

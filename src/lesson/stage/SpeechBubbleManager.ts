import { Container } from 'pixi.js'
import type { StageClock } from '@/media/animation/stage'
import type { Point } from './LessonCharacter'
import { SpeechBubble } from './SpeechBubble'

export interface Line {
  /** What is said; several texts stand in one bubble. The child's name takes the place of "<player>". */
  text: string | readonly string[]
  anchor: Point
  role?: string
  index?: number
  onTap?: (index: number) => void
}

/** The bubbles of one stage, the newest last, and when each letter of the lesson's lines is heard. */
export class SpeechBubbleManager extends Container {
  readonly bubbles: SpeechBubble[] = []
  stageWidth = 0
  /** For each line of the lesson, the second at which each letter begins. */
  lineTable = new Map<string, number[]>()

  constructor(
    private readonly clock: StageClock,
    private readonly childName: () => string,
  ) {
    super()
  }

  get lastBubble(): SpeechBubble | undefined {
    return this.bubbles.at(-1)
  }

  createBubble({ text, anchor, role = 'moq', index, onTap }: Line): SpeechBubble {
    for (const older of this.bubbles.splice(0)) void older.leave()
    const shown = [text]
      .flat()
      .join(' ')
      .replaceAll(/<[pP]layer>/g, this.childName())
      .replaceAll(/<WrongWords>\.?/g, '')
      .trim()
    const times = this.charTimings(role, text)
    const { clock, stageWidth } = this
    const bubble = new SpeechBubble(clock, { text: shown, anchor, stageWidth, times, index, onTap })
    this.bubbles.push(bubble)
    return this.addChild(bubble)
  }

  /** When each letter of a role's line is heard, in seconds; empty where nobody has noted it. */
  charTimings(role: string, text: string | readonly string[]): number[] {
    return [text].flat().flatMap(line => this.lineTimings(role, line))
  }

  lineTimings(_role: string, text: string): number[] {
    return this.lineTable.get(text) ?? []
  }

  removeAllItems(): void {
    for (const bubble of this.bubbles.splice(0)) bubble.destroy()
  }
}

import { Container } from 'pixi.js'
import { withChildName } from '@/core/script/childName'
import { UserAccount } from '@/core/user/UserAccount'
import type { StageClock } from '@/media/animation/stage'
import type { SaidLine } from '@/words'
import { BubbleIconItem } from './BubbleIconItem'
import type { Speaker } from './bubbleLayout'
import { LetterTimes } from './LetterTimes'
import { SpeechBubble } from './SpeechBubble'

export interface Line {
  /** What is said; several texts stand in one bubble. The child's name takes the place of "<player>". */
  text: string | readonly string[]
  /** What the text means, in Chinese. */
  meaning?: string
  /** The picture of a card beside the text, or alone without a text. */
  picture?: string
  /** The line's place in the script, given to `onTap`. */
  index?: number
  onTap?: (index: number) => void
}

/** The bubbles of one stage: the newest above its speaker's head, those before it smaller and higher. */
export class SpeechBubbleManager extends Container {
  readonly bubbles: SpeechBubble[] = []
  readonly times = new LetterTimes()
  stageWidth = 0

  constructor(private readonly clock: StageClock) {
    super()
  }

  get saidLines(): SaidLine[] {
    const bubblesWithText = this.bubbles.filter(({ text }) => text)
    return bubblesWithText.map(({ text, layout: { tail } }) => ({ text, speaker: tail.tip.x / this.stageWidth }))
  }

  createBubble(role: string, speaker: Speaker, { text, picture, ...line }: Line): SpeechBubble {
    const said = typeof text === 'string' ? text : text.join(' ')
    const shown = withChildName(said, UserAccount.instance.nameInLessons)
      .replaceAll(/<WrongWords>\.?/g, '')
      .trim()
    const bubble = new SpeechBubble(this.clock, { ...line, role, text: shown, speaker, stageWidth: this.stageWidth })
    this.times.charTimings(role, text).then(times => {
      bubble.times = times
    })
    if (picture) bubble.addSideItem(new BubbleIconItem('right', picture))
    bubble.once('destroyed', () => this.bubbles.splice(this.bubbles.indexOf(bubble), 1))
    this.bubbles.push(this.addChild(bubble))
    this.makeRoom()
    return bubble
  }

  /** Moves the bubbles when the stage has another width, and whoever speaks stands elsewhere. */
  fit(stageWidth: number, speakerOf: (role: string) => Speaker): void {
    this.stageWidth = stageWidth
    for (const bubble of this.bubbles) bubble.moveTo(speakerOf(bubble.role), stageWidth)
    this.makeRoom()
  }

  /** Moves the earlier bubbles aside for the newest. */
  private makeRoom(): void {
    const [newest, ...older] = this.bubbles.toReversed()
    let top = newest?.layout.y ?? 0
    for (const bubble of older) top = bubble.stepAside(top)
  }

  removeAllItems(): void {
    for (const bubble of [...this.bubbles]) bubble.destroy()
  }
}

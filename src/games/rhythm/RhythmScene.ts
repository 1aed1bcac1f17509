import { Container } from 'pixi.js'
import { AppState } from '@/core/startup/AppState'
import { Stage, type StageClock, stageFigure } from '@/media/animation/stage'
import { WordCard } from './WordCard'

const designHeight = 1242
const cardScale = 0.62
const foot = 0.69
/** How far above the touch the praise stands, so that the finger doesn't hide it. */
const praiseAbove = 70
/** The upper edge of the drums: the praise stands there also for a drum that still rises. */
const drumTop = 1000

export type Praise = 'perfect' | 'good' | 'miss'

/** The rhythm partner with the card, and the words of praise above the choices. */
export class RhythmScene {
  readonly card: Promise<WordCard>
  private readonly scene = new Container()
  private stage?: Stage
  private element?: HTMLElement
  private gone = false

  constructor(private readonly clock: StageClock) {
    this.card = WordCard.create(clock, AppState.instance.storeSettings?.rhythmPartner?.nameEn ?? undefined)
    this.card.then(card => {
      card.scale.set(cardScale)
      this.scene.addChild(card)
      this.fit()
    })
  }

  async open(element: HTMLElement): Promise<void> {
    this.element = element
    const stage = await Stage.open(
      element,
      seconds => {
        this.fit()
        this.clock.advance(seconds * 1000)
      },
      this.clock,
    )
    if (this.gone) return stage.dispose()
    this.stage = stage
    stage.scene.addChild(this.scene)
  }

  /** Shows the praise at a place of the window, at whose edge the game may not begin. */
  async playFeedback(how: Praise, at: { x: number; y: number }): Promise<void> {
    const words = await stageFigure(this.clock, 'feedback', { scale: 0.8 })
    const { left = 0, top = 0 } = this.element?.getBoundingClientRect() ?? {}
    words.position.copyFrom(this.scene.toLocal({ x: at.x - left, y: at.y - top }))
    words.y = Math.min(words.y, drumTop) - praiseAbove
    this.scene.addChild(words)
    await words.playAnimation(how)
    words.destroy()
  }

  dispose(): void {
    this.gone = true
    this.scene.destroy({ children: true })
    this.stage?.dispose()
  }

  private fit(): void {
    if (!this.stage) return
    const scale = this.stage.height / designHeight
    this.scene.scale.set(scale)
    for (const child of this.scene.children)
      if (child instanceof WordCard) child.position.set(this.stage.width / scale / 2, designHeight * foot)
  }
}

import { Container, Sprite, Texture } from 'pixi.js'
import { evenly, type StageClock } from '@/media/animation/stage'
import { debugLog } from '@/platform/log'
import { BlurredPlace } from './BlurredPlace'
import { drawShowTitle } from './drawShowTitle'
import { designHeight } from './stageSize'

export const fadeMs = 300
export const restMs = 1000

/** The cover over the stage between two scenes, with the lesson's name where it is given. */
export class TransitionsMaskView extends Container {
  /** The coming place, out of focus. `StageBackground` draws it. */
  readonly backdrop = this.addChild(new BlurredPlace())
  private readonly shade = this.addChild(new Sprite({ texture: Texture.WHITE, tint: 'black' }))
  private readonly title = this.addChild(new Sprite({ texture: Texture.EMPTY, anchor: 0.5 }))
  private fades = 0

  constructor(private readonly clock: StageClock) {
    super({ alpha: 0, visible: false })
  }

  /**
   * Covers the stage. With an `opacity` below 1 the coming place shows through, out of focus and darker. Done once the
   * child has seen the name.
   */
  async transitionIn(opacity: number, title = ''): Promise<void> {
    this.write(title)
    this.shade.alpha = opacity
    this.visible = true
    void this.fade(1).then(() => debugLog('transitionIn complete ::: '))
    await this.clock.wait(restMs)
    debugLog('transitionIn')
  }

  /** Lets the coming place show through, out of focus, once it is loaded, so that the screen isn't dark for long. */
  async brighten(): Promise<void> {
    const fade = this.fades
    const setAlpha = (done: number) => {
      if (fade === this.fades && !this.destroyed) this.shade.alpha = 1 - done
    }
    await this.clock.tween(fadeMs, setAlpha, evenly)
  }

  /** Lifts the cover, but not before the stage below it is `ready`. */
  async transitionOut(ready?: Promise<unknown>): Promise<void> {
    await Promise.all([this.clock.wait(restMs), ready])
    void this.fade(0)
    const fade = this.fades
    await this.clock.wait(restMs)
    if (fade === this.fades) this.visible = false
    debugLog('transitionOut complete ::: ')
  }

  fit(width: number): void {
    this.shade.setSize(width, designHeight)
    this.title.position.set(width / 2, designHeight / 2)
  }

  override destroy(): void {
    this.write('')
    super.destroy({ children: true })
  }

  private write(title: string): void {
    if (this.title.texture !== Texture.EMPTY) this.title.texture.destroy(true)
    this.title.texture = title ? Texture.from(drawShowTitle(title, this.shade.width), true) : Texture.EMPTY
  }

  private async fade(to: number): Promise<void> {
    const fade = ++this.fades
    const from = this.alpha
    const setAlpha = (done: number) => {
      if (fade === this.fades && !this.destroyed) this.alpha = from + (to - from) * done
    }
    await this.clock.tween(fadeMs, setAlpha, evenly)
  }
}

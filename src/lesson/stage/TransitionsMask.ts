import { Container, Sprite, Text, Texture } from 'pixi.js'
import { evenly, type StageClock } from '@/media/animation/stage'
import { debugLog } from '@/platform/log'
import { showFont } from './stageFonts'
import { designHeight } from './stageSize'

const fadeMs = 300
const restMs = 1000
const [rim, outline, letters] = ['#EFDEC1', '#5B2B19', '#FAA61F']

/** Covers the stage between two scenes, with the name of the lesson where it has one. */
export class TransitionsMask extends Container {
  private readonly shade = this.addChild(new Sprite({ texture: Texture.WHITE, tint: '#24140C' }))
  private title?: Container
  private fades = 0

  constructor(private readonly clock: StageClock) {
    super({ alpha: 0, visible: false })
  }

  /** Done once it covers the stage and the name has been seen. */
  async transitionIn(opacity: number, title = ''): Promise<void> {
    this.title?.destroy({ children: true })
    this.title = title ? this.addChild(showTitle(title)) : undefined
    this.shade.alpha = opacity
    this.visible = true
    void this.fade(1)
    await this.clock.wait(restMs)
    debugLog('transitionIn')
  }

  async transitionOut(): Promise<void> {
    await this.clock.wait(restMs)
    void this.fade(0)
    await this.clock.wait(restMs)
    this.visible = false
    debugLog('transitionOut complete ::: ')
  }

  fit(width: number): void {
    this.shade.setSize(width, designHeight)
    this.title?.position.set(width / 2, designHeight / 2)
  }

  private async fade(to: number): Promise<void> {
    const fade = ++this.fades
    const from = this.alpha
    const place = (done: number) => {
      if (fade === this.fades && !this.destroyed) this.alpha = from + (to - from) * done
    }
    await this.clock.tween(fadeMs, place, evenly)
  }
}

function showTitle(text: string): Container {
  const title = new Container()
  const font = { fontFamily: showFont, fontSize: 180, lineJoin: 'round' } as const
  const layer = (fill: string, stroke: number, sink = 0, alpha = 1) => {
    const style = { ...font, fill, ...(stroke && { stroke: { color: fill, width: stroke, join: 'round' as const } }) }
    title.addChild(new Text({ text, style, anchor: 0.5, y: sink, alpha }))
  }
  layer('#000000', 48, 20, 0.588)
  layer(rim, 48)
  layer(outline, 16)
  layer(letters, 0)
  return title
}

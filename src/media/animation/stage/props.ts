import { Container } from 'pixi.js'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { isTabletScreen } from '@/platform/display'
import { SkeletonSprite, type SpritePlace } from './SkeletonSprite'
import type { StageClock } from './StageClock'

const foot = { x: 0.5, y: 1 }

/**
 * A figure that moves by itself, and is disposed of with the stage. Where the stage has closed meanwhile, the promise
 * never resolves.
 */
export async function stageFigure(clock: StageClock, name: string, place?: SpritePlace): Promise<SkeletonSprite> {
  const figure = await SkeletonSprite.create(`assets/x/spine/${name}/${name}`, place)
  const ties = [
    clock.everyFrame(milliseconds => figure.update(milliseconds / 1000)),
    clock.atEnd(() => figure.destroy()),
  ]
  figure.once('destroyed', () => {
    for (const untie of ties) untie()
  })
  return figure.destroyed ? new Promise(() => {}) : figure
}

/** The rhythm partner, who dances in the rhythm game. */
export async function rhythmPartner(clock: StageClock, name = 'otter'): Promise<SkeletonSprite> {
  const partner = await stageFigure(clock, 'otter', { anchor: foot, skin: name })
  void partner.playAnimation('2-3', true)
  return partner
}

/** An open book, as high as there is room for. */
export async function openBook(clock: StageClock, height: number): Promise<SkeletonSprite> {
  const book = await stageFigure(clock, 'book')
  book.scale.set((height * (isTabletScreen() ? 0.75 : 0.85)) / book.box.height)
  void book.playAnimation('idle')
  return book
}

/** The sign that tells the child to speak. `feedback` lies over it, and shows how the reading went. */
export async function voiceTip(clock: StageClock): Promise<{ tip: Container; feedback: SkeletonSprite }> {
  const scale = 0.5
  const [voice, feedback] = await Promise.all([
    stageFigure(clock, 'voice', { scale, skin: 'otter' }),
    stageFigure(clock, 'feedback', { scale: scale * 0.7 }),
  ])
  return { tip: new Container({ children: [voice, feedback] }), feedback }
}

/** A hammer that strikes where it stands; taps during a strike are ignored. */
export class WhackHammer extends Container {
  private ready = true

  static async create(clock: StageClock): Promise<WhackHammer> {
    return new WhackHammer(await stageFigure(clock, 'hammer', { anchor: foot, scale: 0.25 }))
  }

  private constructor(private readonly figure: SkeletonSprite) {
    super({ children: [figure] })
    figure.position.set(figure.box.width * 0.125 - 60, 45)
  }

  /** Strikes with the hammer. Done once it is ready again; at once where it is striking already. */
  async strike(hit: boolean): Promise<void> {
    if (!this.ready) return
    this.ready = false
    void SoundEffectPlayer.instance.playEffect(`games/sfx/${hit ? 'sfx_hit' : 'sfx_hit_ground'}.mp3`)
    const done = this.figure.playAnimation(hit ? 'hit_card' : 'hit_ground')
    this.figure.animationState.timeScale = 2
    await done
    this.ready = true
  }
}

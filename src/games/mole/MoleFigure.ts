import { Container, Graphics, GraphicsContext } from 'pixi.js'
import { pictureInRegion } from '@/media/animation'
import { type SkeletonSprite, type StageClock, stageFigure } from '@/media/animation/stage'
import { paintTextIntoRegion } from './paintTextIntoRegion'
import type { WhackCard } from './WhackCard'
import { moleSize } from './yard'

const scale = 0.24
const looks = 5

/** The shape that hides what is below the rim of a hole. */
const aboveRim = new GraphicsContext()
  .moveTo(-190, -700)
  .lineTo(190, -700)
  .lineTo(190, 0)
  .lineTo(150, 0)
  .bezierCurveTo(152, 58, -152, 58, -150, 0)
  .lineTo(-190, 0)
  .closePath()
  .fill('white')

/** The picture of a mole with the word or picture that it carries. It shows one mole after another. */
export class MoleFigure extends Container {
  mole?: WhackCard
  private readonly window = new Graphics(aboveRim)
  private pose = 0
  private ice?: SkeletonSprite
  /** True while the ice is loading. */
  private freezing = false

  static async create(clock: StageClock): Promise<MoleFigure> {
    return new MoleFigure(clock, await stageFigure(clock, 'card', { anchor: { x: 0.5, y: 1 }, scale }))
  }

  private constructor(
    private readonly clock: StageClock,
    private readonly figure: SkeletonSprite,
  ) {
    super({ visible: false })
    this.addChild(figure, this.window)
  }

  /** Shows another mole. Its card is painted before it can be seen. */
  async show(mole: WhackCard, look: number, picture?: ImageBitmap): Promise<void> {
    this.mole = mole
    this.pose = 0
    this.visible = false
    this.figure.setSkin(`${picture ? 'l' : 'm'}${1 + (look % looks)}`)
    await this.figure.repaintRegions({
      region: picture ? pictureInRegion(picture) : paintTextIntoRegion(mole.piece.text),
    })
    if (this.mole === mole) this.visible = true
  }

  follow(): void {
    const { mole, figure, window } = this
    if (!mole) return
    const { feet, hole, pose, upsideDown, state } = mole
    if (pose.number !== this.pose) {
      this.pose = pose.number
      void figure.playAnimation(pose.name, pose.loops)
    }
    this.position.set(hole?.x ?? feet.x, hole?.y ?? feet.y)
    this.zIndex = this.y + 1
    const below = feet.y - this.y
    figure.position.set(0, upsideDown ? below - moleSize.height : below)
    // The figure is never mirrored, since its word has to be read.
    figure.scale.set(scale, upsideDown ? -scale : scale)
    // Outside of a hole, a mole fades in and out, as it can't sink into the ground.
    figure.alpha = hole ? 1 : mole.risen
    const masked = hole ? window : null
    if (figure.mask !== masked) figure.mask = masked
    window.visible = hole !== undefined
    this.freeze(state === 'freeze')
  }

  forget(): void {
    this.mole = undefined
    this.visible = false
    this.freeze(false)
  }

  private freeze(frozen: boolean): void {
    if (!frozen) {
      this.ice?.removeAndDispose()
      this.ice = undefined
      return
    }
    if (this.ice || this.freezing) return
    this.freezing = true
    void stageFigure(this.clock, 'frozen', { anchor: { x: 0.5, y: 1 }, scale: 0.3, position: { x: 0, y: 40 } }).then(
      ice => {
        this.freezing = false
        if (this.destroyed || this.mole?.state !== 'freeze') return ice.destroy()
        // The ice is transparent, so that the mole's card can still be read.
        ice.alpha = 0.7
        this.ice = this.addChild(ice)
        void ice.playAnimation('frozen')
      },
    )
  }
}

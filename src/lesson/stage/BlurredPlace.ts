import { Container, Sprite, Texture } from 'pixi.js'
import { StageThings } from './StageThings'
import { designHeight } from './stageSize'

/** A place out of focus, with the things that stand there: the background while a near role speaks to the child. */
export class BlurredPlace extends Container {
  private readonly picture = this.addChild(new Sprite({ texture: Texture.EMPTY, anchor: 0.5 }))
  private readonly things = this.addChild(new StageThings())

  get isEmpty(): boolean {
    return this.picture.texture === Texture.EMPTY
  }

  show(picture: Texture, things: readonly Texture[]): void {
    this.picture.texture = picture
    this.things.show(things)
  }

  /** Makes it as large as the place, which reaches over the stage's edges. */
  fit(stageWidth: number, width: number, height: number): void {
    this.picture.position.set(stageWidth / 2, designHeight / 2)
    this.picture.setSize(width, height)
    this.things.fit(stageWidth)
  }
}

import { Container, Sprite, Texture } from 'pixi.js'
import { StageThings } from './StageThings'
import { designHeight } from './stageSize'

/** A place out of focus, with the things that stand there: the background while a near role speaks to the child. */
export class BlurredPlace extends Container {
  private readonly place = this.addChild(new Sprite({ texture: Texture.EMPTY, anchor: 0.5 }))
  private readonly things = this.addChild(new StageThings())

  get isEmpty(): boolean {
    return this.place.texture === Texture.EMPTY
  }

  show(place: Texture, things: readonly Texture[]): void {
    this.place.texture = place
    this.things.show(things)
  }

  /** Makes it as large as the place, which reaches over the stage's edges. */
  fit(stageWidth: number, width: number, height: number): void {
    this.place.position.set(stageWidth / 2, designHeight / 2)
    this.place.setSize(width, height)
    this.things.fit(stageWidth)
  }
}

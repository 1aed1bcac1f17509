import { Container, Sprite, Texture } from 'pixi.js'
import { stageThingPath } from '@/core/resources/courseAssets'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { softCopyOf } from './softCopy'
import { designHeight, usualWidth } from './stageSize'
import { textureOf } from './textureOf'

/** Between the two who speak, then left and right of them, as parts of the stage's width: nobody stands before them. */
const places = [0.505, 0.105, 0.9]
/** A little behind the feet of the cast. */
const ground = 0.87 * designHeight
const height = 560
/** Where the cast stands close together, less room is left. */
const [smallest, largest] = [0.66, 1.1]

/** What a story is about, in its place: a table with a cake, a tent, a dog. */
export class StageThings extends Container {
  private readonly sharp = this.addChild(new Container<Sprite>())
  private readonly blurred = this.addChild(new Container<Sprite>({ visible: false }))

  /** What can't be had leaves its place empty. */
  async load(names: readonly string[]): Promise<void> {
    const pictures = await Promise.all(names.map(name => ResourceCache.instance.loadImage(stageThingPath(name))))
    for (const picture of pictures) {
      this.sharp.addChild(standing(picture))
      this.blurred.addChild(standing(picture && (await softCopyOf(picture))))
    }
  }

  set softened(softened: boolean) {
    this.blurred.visible = softened
    this.sharp.visible = !softened
  }

  fit(stageWidth: number): void {
    const size = height * Math.min(Math.max(stageWidth / usualWidth, smallest), largest)
    for (const { children } of [this.sharp, this.blurred]) {
      for (const [index, thing] of children.entries()) {
        thing.position.set((places[index] ?? -1) * stageWidth, ground)
        thing.scale.set(size / thing.texture.height)
      }
    }
  }
}

function standing(picture: ImageBitmap | undefined): Sprite {
  const texture = picture ? textureOf(picture) : Texture.EMPTY
  return new Sprite({ texture, anchor: { x: 0.5, y: 1 }, visible: picture !== undefined })
}

import { Container, Sprite, Texture } from 'pixi.js'
import { stageThingPath } from '@/core/resources/courseAssets'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { blurredCopyOf } from './blurredCopy'
import { designHeight, speakerPositions, usualWidth } from './stageSize'
import { textureOf } from './textureOf'

const pictureHeight = 560
const pictureWidth = 500
/** How far the heads and arms of the roles reach to either side. */
const reach = 150
const smallest = 0.66
const largest = 1.1

/** The pictures of one set: first what stands between the two who speak, then left and right of them. */
export interface ThingPictures {
  sharp: readonly Texture[]
  soft: readonly Texture[]
}

/** Loads the pictures of things. One that can't be had leaves its place empty. */
export async function loadThings(names: readonly string[]): Promise<ThingPictures> {
  const pictures = await Promise.all(
    names.map(name => (name ? ResourceCache.instance.loadImage(stageThingPath(name)) : undefined)),
  )
  const soft = await Promise.all(pictures.map(picture => picture && blurredCopyOf(picture, true)))
  const textures = (images: readonly (ImageBitmap | undefined)[]) =>
    images.map(image => (image ? textureOf(image) : Texture.EMPTY))
  return { sharp: textures(pictures), soft: textures(soft) }
}

/** The things in a place that a story is about: a table with a cake, a tent, a dog. */
export class StageThings extends Container<Sprite> {
  private stageWidth = usualWidth

  /** `first` is the first of the three places that this container shows. */
  constructor(private readonly first = 0) {
    super()
  }

  /** Takes new pictures; `fit` then brings them to their places. */
  show(pictures: readonly Texture[]): void {
    for (const old of this.removeChildren()) old.destroy()
    for (const texture of pictures) this.addChild(new Sprite({ texture, anchor: { x: 0.5, y: 1 } }))
  }

  fit(stageWidth: number): void {
    this.stageWidth = stageWidth
    const places = placesOn(stageWidth).slice(this.first)
    for (const [index, thing] of this.children.entries()) {
      const { x = 0, y = 0, scale = 1 } = places[index] ?? {}
      thing.position.set(x, y * designHeight)
      // `setSize` would keep a thing upside down whose size was once below 0.
      thing.scale.set((pictureWidth * scale) / thing.texture.width, (pictureHeight * scale) / thing.texture.height)
    }
  }

  /** Scales the things that have just come, while they appear; `done` is from 0 to 1. */
  grow(coming: readonly number[], done: number): void {
    this.fit(this.stageWidth)
    for (const [index, thing] of this.children.entries())
      if (coming.includes(this.first + index)) thing.scale.set(thing.scale.x * done, thing.scale.y * done)
  }
}

/**
 * The three places for things. The middle one is a little behind the feet of the roles; the other two lie over a tail
 * that reaches there.
 */
function placesOn(stageWidth: number) {
  const [left, right] = speakerPositions(stageWidth)
  const between = Math.min((right - left - 2 * reach) / pictureWidth, largest)
  const beside = Math.min(Math.max(stageWidth / usualWidth, smallest), largest)
  return [
    { x: (left + right) / 2, y: 0.87, scale: between },
    { x: 0.105 * stageWidth, y: 0.89, scale: beside },
    { x: 0.9 * stageWidth, y: 0.89, scale: beside },
  ]
}

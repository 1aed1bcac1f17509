import { Container, Graphics, ImageSource, Sprite, Texture } from 'pixi.js'
import { ResourceCache } from '@/core/resources/ResourceCache'
import type { BubbleSide } from './bubbleLayout'

const roundness = 32

/** A picture at a bubble's edge: the card of a word, or the sign for an answer. */
export class BubbleIconItem extends Container {
  private readonly picture = this.addChild(new Sprite({ anchor: 0.5, texture: Texture.EMPTY }))
  private readonly edge = this.addChild(new Graphics().roundRect(-0.5, -0.5, 1, 1).fill('white'))
  private loads = 0

  constructor(
    readonly side: BubbleSide,
    path: string,
  ) {
    super()
    this.picture.mask = this.edge
    void this.setImage(path)
  }

  /** A picture that can't be had leaves its place empty. */
  async setImage(path: string): Promise<void> {
    const load = ++this.loads
    const image = await ResourceCache.instance.loadImage(path)
    if (!image) return
    if (load !== this.loads || this.destroyed) return image.close()
    const texture = new Texture({ source: new ImageSource({ resource: image, autoGenerateMipmaps: true }) })
    texture.source.once('destroy', () => image.close())
    this.forget()
    this.picture.texture = texture
    this.fit()
  }

  place(x: number, y: number, size: number): void {
    this.position.set(x, y)
    this.edge
      .clear()
      .roundRect(-size / 2, -size / 2, size, size, roundness)
      .fill('white')
    this.fit(size)
  }

  override destroy(): void {
    this.forget()
    super.destroy({ children: true })
  }

  private fit(size = this.edge.width): void {
    const { width, height } = this.picture.texture
    this.picture.scale.set(size / Math.max(width, height, 1))
  }

  private forget(): void {
    if (this.picture.texture !== Texture.EMPTY) this.picture.texture.destroy(true)
  }
}

import { Container, Rectangle, Sprite, Texture } from 'pixi.js'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { nextFrame } from '@/platform/frames'
import { debugLog } from '@/platform/log'
import { StageThings } from './StageThings'
import { softCopyOf } from './softCopy'
import { designHeight } from './stageSize'
import { textureOf } from './textureOf'

const standIn = 'assets/x/courses/scenes/amusement_park_poster.webp'
/** The picture reaches a little over the edges, so that a zoom shows no gap. */
const spare = 0.07
/** So many go onto the graphics chip in no time. From a megabyte on, each costs a browser fifty times as much. */
const pixelsAtOnce = 200_000

const withTextures = { children: true, texture: true, textureSource: true }

/** The place of a scene with what stands there, sharp or out of focus. It keeps one at a time. */
export class StageBackground extends Container {
  /** In strips, measured in the picture's own pixels. */
  private sharp = this.addChild(new Container())
  private readonly blurred = this.addChild(new Sprite({ texture: Texture.EMPTY, anchor: 0.5, visible: false }))
  private things = this.addChild(new StageThings())
  private size = { width: 1, height: 1 }
  /** How far it reaches over the stage on either side: a zoom may show it. */
  overhang = 0
  private loads = 0
  private stageWidth = 0

  /** `copy` shows the same place out of focus, wherever it stands. */
  constructor(private readonly copy: Sprite) {
    super()
  }

  /**
   * Pictures are decoded beside the page, and the place that was there stays until the new one is. A place that can't be had
   * is a fairground: nobody stands in the dark.
   */
  async show(path: string, names: readonly string[] = []): Promise<void> {
    const load = ++this.loads
    const things = new StageThings()
    const [picture] = await Promise.all([ResourceCache.instance.loadImage(path), things.load(names)])
    const found = picture ?? (await instead(path))
    const soft = found && (await softCopyOf(found))
    const coming = new Container()
    const { width = 1, height = 1 } = found ?? {}
    if (found && this.isLatest(load)) {
      // Behind the old place, so that it is drawn and nobody sees it.
      this.addChildAt(coming, 0)
      await this.lay(found, coming, load)
    }
    found?.close()
    if (!this.isLatest(load)) {
      coming.destroy(withTextures)
      things.destroy(withTextures)
      return soft?.close()
    }
    this.forget()
    this.sharp = this.addChildAt(coming, 0)
    this.things = this.addChild(things)
    this.size = { width, height }
    if (soft) this.copy.texture = this.blurred.texture = textureOf(soft)
    this.softened = false
    this.fit(this.stageWidth)
  }

  get softened(): boolean {
    return this.blurred.visible
  }

  set softened(softened: boolean) {
    this.blurred.visible = softened && this.blurred.texture !== Texture.EMPTY
    this.sharp.visible = !this.blurred.visible
    this.things.softened = this.blurred.visible
  }

  fit(stageWidth: number): void {
    this.stageWidth = stageWidth
    const scale = designHeight / this.size.height + spare
    const width = Math.max(this.size.width * scale, stageWidth)
    const height = this.size.height * scale
    this.overhang = (width - stageWidth) / 2
    for (const sprite of [this.blurred, this.copy]) {
      sprite.position.set(stageWidth / 2, designHeight / 2)
      sprite.setSize(width, height)
    }
    this.sharp.position.set((stageWidth - width) / 2, (designHeight - height) / 2)
    this.sharp.scale.set(width / this.size.width, scale)
    this.things.fit(stageWidth)
  }

  override destroy(): void {
    this.loads++
    this.forget()
    super.destroy(withTextures)
  }

  private isLatest(load: number): boolean {
    return load === this.loads && !this.destroyed
  }

  /**
   * Strip by strip, one in each frame; the first place at once, as nothing moves before it. Each strip has a row of its
   * neighbours, so that nobody sees where they meet.
   */
  private async lay(picture: ImageBitmap, strips: Container, load: number): Promise<void> {
    const { width, height } = picture
    const rows = this.sharp.children.length ? Math.ceil(pixelsAtOnce / width) : height
    for (let top = 0; top < height; top += rows) {
      const above = Math.min(top, 1)
      const shown = Math.min(rows, height - top)
      const below = Math.min(height - top - shown, 1)
      const strip = await createImageBitmap(picture, 0, top - above, width, above + shown + below)
      if (!this.isLatest(load)) return strip.close()
      const texture = textureOf(strip, new Rectangle(0, above, width, shown))
      strips.addChild(new Sprite({ texture, y: top }))
      if (rows < height) await nextFrame()
    }
  }

  private forget(): void {
    const { texture } = this.blurred
    this.blurred.texture = this.copy.texture = Texture.EMPTY
    texture.destroy(true)
    this.sharp.destroy(withTextures)
    this.things.destroy(withTextures)
  }
}

async function instead(path: string): Promise<ImageBitmap | undefined> {
  debugLog(`❌ 加载背景图失败: ${path}`)
  return ResourceCache.instance.loadImage(standIn)
}

import { Container, Rectangle, Sprite, Texture } from 'pixi.js'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { nextFrame } from '@/platform/frames'
import { debugLog } from '@/platform/log'
import { BlurredPlace } from './BlurredPlace'
import { blurredCopyOf } from './blurredCopy'
import { loadThings, StageThings, type ThingPictures } from './StageThings'
import { designHeight } from './stageSize'
import { textureOf } from './textureOf'

const standIn = 'assets/x/courses/scenes/amusement_park_poster.webp'
/** The picture reaches a little over the edges, so that a zoom shows no gap. */
const spare = 0.07
/**
 * How many pixels the graphics chip takes at once without a delay. From a megabyte on, each pixel takes a browser fifty
 * times as long.
 */
const pixelsAtOnce = 200_000

const withTextures = { children: true, texture: true, textureSource: true }

/** The picture of a scene's place with the things that stand there, sharp or out of focus. One place at a time. */
export class StageBackground extends Container {
  /** The place in strips, measured in the picture's own pixels. */
  private sharp = this.addChild(new Container())
  /** The last place, which lies over the new one until it has faded. */
  private before?: Container
  private readonly between = this.addChild(new StageThings())
  private readonly soft = this.addChild(new BlurredPlace({ visible: false }))
  /** The things left and right of the roles. They lie over the roles, whose tails may reach there. */
  readonly beside = new StageThings(1)
  private textures: readonly Texture[] = []
  private names: readonly string[] = []
  private size = { width: 1, height: 1 }
  /** How far the place reaches over the stage on either side: a zoom may show it. */
  overhang = 0
  private loads = 0
  private stageWidth = 0

  /** `copy` shows the same place out of focus elsewhere, such as on the cover. */
  constructor(private readonly copy: BlurredPlace) {
    super()
  }

  /**
   * Shows another place. Pictures are decoded in the background, and the old place stays until the new one is there. A
   * place whose picture can't be loaded is replaced by a fairground. With "fades", the old place stays on top until
   * `fadeBefore` has faded it out. With "covered", the new place may be drawn at once, since nobody sees a jerk.
   */
  async show(path: string, names: readonly string[] = [], old?: 'fades' | 'covered'): Promise<void> {
    const load = ++this.loads
    const [picture, things] = await Promise.all([ResourceCache.instance.loadImage(path), loadThings(names)])
    const bitmap = picture ?? (await instead(path))
    const soft = bitmap && (await blurredCopyOf(bitmap))
    const coming = new Container()
    const { width = 1, height = 1 } = bitmap ?? {}
    if (bitmap && this.isLatest(load)) {
      // Behind the old place, so that it is drawn and nobody sees it.
      this.addChildAt(coming, 0)
      await this.lay(bitmap, coming, load, old === 'covered')
    }
    bitmap?.close()
    const blurred = soft ? textureOf(soft) : Texture.EMPTY
    if (!this.isLatest(load)) {
      coming.destroy(withTextures)
      return giveBack([...things.sharp, ...things.soft, blurred])
    }
    this.fadeBefore(1)
    this.before = this.sharp
    this.sharp = this.addChildAt(coming, 0)
    this.size = { width, height }
    this.furnish(names, things, blurred)
    this.softened = false
    if (old !== 'fades') this.fadeBefore(1)
  }

  fadeBefore(done: number): void {
    if (!this.before) return
    this.before.alpha = 1 - done
    if (done < 1) return
    this.before.destroy(withTextures)
    this.before = undefined
  }

  /** Exchanges the things that stand in the place. Gives which of the three are new. */
  async exchange(names: readonly string[]): Promise<number[]> {
    const load = ++this.loads
    const things = await loadThings(names)
    if (!this.isLatest(load)) {
      giveBack([...things.sharp, ...things.soft])
      return []
    }
    const coming = [...names.keys()].filter(index => names[index] !== this.names[index])
    this.furnish(names, things, this.textures.at(-1) ?? Texture.EMPTY)
    return coming
  }

  grow(coming: readonly number[], done: number): void {
    for (const things of [this.between, this.beside]) things.grow(coming, done)
  }

  private furnish(names: readonly string[], { sharp, soft }: ThingPictures, blurred: Texture): void {
    this.names = names
    this.between.show(sharp.slice(0, 1))
    this.beside.show(sharp.slice(1))
    for (const place of [this.soft, this.copy]) place.show(blurred, soft)
    giveBack(this.textures.filter(texture => texture !== blurred))
    this.textures = [...sharp, ...soft, blurred]
    this.fit(this.stageWidth)
  }

  get softened(): boolean {
    return this.soft.visible
  }

  set softened(softened: boolean) {
    this.soft.visible = softened && !this.soft.isEmpty
    for (const part of [this.sharp, this.between, this.beside]) part.visible = !this.soft.visible
  }

  fit(stageWidth: number): void {
    this.stageWidth = stageWidth
    const scale = designHeight / this.size.height + spare
    const width = Math.max(this.size.width * scale, stageWidth)
    const height = this.size.height * scale
    this.overhang = (width - stageWidth) / 2
    for (const place of [this.soft, this.copy]) place.fit(stageWidth, width, height)
    this.sharp.position.set((stageWidth - width) / 2, (designHeight - height) / 2)
    this.sharp.scale.set(width / this.size.width, scale)
    for (const things of [this.between, this.beside]) things.fit(stageWidth)
  }

  override destroy(): void {
    this.loads++
    this.fadeBefore(1)
    this.sharp.destroy(withTextures)
    super.destroy({ children: true })
    giveBack(this.textures)
  }

  private isLatest(load: number): boolean {
    return load === this.loads && !this.destroyed
  }

  /**
   * Puts the picture onto the graphics chip strip by strip, one in each frame; the first place at once, as nothing
   * moves before it. Each strip has a row of its neighbours, so that nobody sees where they meet.
   */
  private async lay(picture: ImageBitmap, strips: Container, load: number, atOnce: boolean): Promise<void> {
    const { width, height } = picture
    const rows = this.sharp.children.length && !atOnce ? Math.ceil(pixelsAtOnce / width) : height
    for (let top = 0; top < height; top += rows) {
      const above = Math.min(top, 1)
      const shownRows = Math.min(rows, height - top)
      const below = Math.min(height - top - shownRows, 1)
      const strip = await createImageBitmap(picture, 0, top - above, width, above + shownRows + below)
      if (!this.isLatest(load)) return strip.close()
      const texture = textureOf(strip, new Rectangle(0, above, width, shownRows))
      strips.addChild(new Sprite({ texture, y: top }))
      if (rows < height) await nextFrame()
    }
  }
}

function giveBack(textures: readonly Texture[]): void {
  for (const texture of textures) if (texture !== Texture.EMPTY) texture.destroy(true)
}

async function instead(path: string): Promise<ImageBitmap | undefined> {
  debugLog(`❌ 加载背景图失败: ${path}`)
  return ResourceCache.instance.loadImage(standIn)
}

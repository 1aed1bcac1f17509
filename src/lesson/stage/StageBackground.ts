import { Container, ImageSource, Sprite, Texture } from 'pixi.js'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { debugLog } from '@/platform/log'
import { softCopyOf } from './softCopy'
import { designHeight } from './stageSize'

const standIn = 'assets/x/courses/scenes/amusement_park_poster.webp'
/** The picture reaches a little over the edges, so that a zoom shows no gap. */
const spare = 0.07

/** The place of a scene, sharp or out of focus. It keeps one picture at a time. */
export class StageBackground extends Container {
  private readonly picture = this.addChild(new Sprite({ anchor: 0.5 }))
  private sharp = Texture.EMPTY
  private soft = Texture.EMPTY
  private loads = 0
  private stageWidth = 0
  private outOfFocus = false

  /** `copy` shows the same place out of focus, wherever it stands. */
  constructor(private readonly copy: Sprite) {
    super()
  }

  /** Pictures are decoded beside the page. A place that can't be had is a fairground: nobody stands in the dark. */
  async show(path: string): Promise<void> {
    const load = ++this.loads
    const found = (await ResourceCache.instance.loadImage(path)) ?? (await instead(path))
    const soft = found && (await softCopyOf(found))
    if (load !== this.loads || this.destroyed) {
      found?.close()
      soft?.close()
      return
    }
    this.forget()
    if (found) this.sharp = textureOf(found)
    if (soft) this.soft = textureOf(soft)
    this.copy.texture = this.soft
    this.outOfFocus = false
    this.picture.texture = this.sharp
    this.fit(this.stageWidth)
  }

  get softened(): boolean {
    return this.outOfFocus
  }

  set softened(softened: boolean) {
    this.outOfFocus = softened
    const { width, height } = this.picture
    this.picture.texture = softened && this.soft !== Texture.EMPTY ? this.soft : this.sharp
    this.picture.setSize(width, height)
  }

  fit(stageWidth: number): void {
    this.stageWidth = stageWidth
    const { width, height } = this.sharp
    const scale = designHeight / height + spare
    for (const sprite of [this.picture, this.copy]) {
      sprite.position.set(stageWidth / 2, designHeight / 2)
      sprite.setSize(Math.max(width * scale, stageWidth), height * scale)
    }
  }

  override destroy(): void {
    this.loads++
    this.forget()
    super.destroy({ children: true })
  }

  private forget(): void {
    this.picture.texture = this.copy.texture = Texture.EMPTY
    for (const texture of [this.sharp, this.soft]) if (texture !== Texture.EMPTY) texture.destroy(true)
    this.sharp = this.soft = Texture.EMPTY
  }
}

async function instead(path: string): Promise<ImageBitmap | undefined> {
  debugLog(`❌ 加载背景图失败: ${path}`)
  return ResourceCache.instance.loadImage(standIn)
}

function textureOf(resource: ImageBitmap): Texture {
  const source = new ImageSource({ resource })
  source.once('destroy', () => resource.close())
  return new Texture({ source })
}

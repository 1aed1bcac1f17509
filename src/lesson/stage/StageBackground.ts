import { Container, ImageSource, Sprite, Texture } from 'pixi.js'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { debugLog } from '@/platform/log'
import { softCopyOf } from './softCopy'
import { designHeight } from './stageSize'

const standIn = 'courses/scenes/amusement_park_poster.webp'
/** The picture reaches a little over the edges, so that a zoom or a wide tablet shows no gap. */
const spare = 0.07

/** The place of a scene, sharp or soft. It keeps one picture at a time. */
export class StageBackground extends Container {
  private readonly picture = this.addChild(new Sprite({ anchor: 0.5 }))
  private sharp = Texture.EMPTY
  private soft = Texture.EMPTY
  private loads = 0
  private blurred = false

  /** A place that can't be had is a fairground, so that nobody stands in the dark. */
  async show(path: string, stageWidth: number): Promise<void> {
    const load = ++this.loads
    const found = (await ResourceCache.instance.loadImage(path)) ?? (await this.instead(path))
    const soft = found && (await softCopyOf(found))
    if (load !== this.loads || this.destroyed) {
      found?.close()
      soft?.close()
      return
    }
    this.forget()
    if (found) this.sharp = textureOf(found)
    if (soft) this.soft = textureOf(soft)
    this.softened = false
    this.fit(stageWidth)
  }

  get softened(): boolean {
    return this.blurred
  }

  set softened(soft: boolean) {
    this.blurred = soft
    const { width, height } = this.picture
    this.picture.texture = soft && this.soft !== Texture.EMPTY ? this.soft : this.sharp
    this.picture.setSize(width, height)
  }

  fit(stageWidth: number): void {
    const { width, height } = this.sharp
    const scale = designHeight / height + spare
    this.picture.position.set(stageWidth / 2, designHeight / 2)
    this.picture.setSize(Math.max(width * scale, stageWidth), height * scale)
  }

  override destroy(): void {
    this.loads++
    this.forget()
    super.destroy({ children: true })
  }

  private async instead(path: string): Promise<ImageBitmap | undefined> {
    debugLog(`❌ 加载背景图失败: ${path}`)
    return ResourceCache.instance.loadImage(standIn)
  }

  private forget(): void {
    this.picture.texture = Texture.EMPTY
    for (const texture of [this.sharp, this.soft]) if (texture !== Texture.EMPTY) texture.destroy(true)
    this.sharp = this.soft = Texture.EMPTY
  }
}

function textureOf(resource: ImageBitmap): Texture {
  const source = new ImageSource({ resource })
  source.once('destroy', () => resource.close())
  return new Texture({ source })
}

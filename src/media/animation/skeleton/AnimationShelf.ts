import { parse } from 'valibot'
import { debugLog } from '@/platform/log'
import { type Places, readAnimation } from './readAnimation'
import type { Animations, SkeletonAnimation } from './SkeletonData'
import { animationFile } from './skeletonFile'

/**
 * The animations of a file, each read when it is first played: a figure has dozens of them, and reading all would hold up
 * the screen that waits for the first.
 */
export class AnimationShelf implements Animations {
  private readonly animations = new Map<string, SkeletonAnimation | undefined>()

  constructor(
    private readonly file: Record<string, unknown>,
    private readonly places: Places,
  ) {}

  has(name: string): boolean {
    return Object.hasOwn(this.file, name)
  }

  keys(): Iterable<string> {
    return Object.keys(this.file)
  }

  /** The animation of this name; a broken one counts as missing. */
  get(name: string): SkeletonAnimation | undefined {
    if (!this.animations.has(name)) this.animations.set(name, this.has(name) ? this.readFrom(name) : undefined)
    return this.animations.get(name)
  }

  private readFrom(name: string): SkeletonAnimation | undefined {
    try {
      return readAnimation(name, parse(animationFile, this.file[name]), this.places)
    } catch (error) {
      debugLog(`骨骼动画数据错误: ${name}, 错误: ${error}`)
      return undefined
    }
  }
}

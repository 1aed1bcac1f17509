import { Container } from 'pixi.js'
import { debugLog } from '@/platform/log'
import type { SkeletonSprite } from './SkeletonSprite'

/** A role of a lesson: its actions lie in one folder for each skin, and what a skin lacks comes from "normal". */
export class SkeletonCharacter extends Container {
  skin = 'normal'

  constructor(
    readonly roleName: string,
    readonly sprite: SkeletonSprite,
  ) {
    super()
    this.addChild(sprite)
  }

  playSkinnedAction(action: string, loop = false): Promise<void> {
    return this.playAction(this.skin === 'normal' ? action : `${action}_${this.skin}`, loop)
  }

  playAction(action: string, loop = false): Promise<void> {
    const { roleName, skin, sprite } = this
    let full = `${skin}/${action}`
    debugLog(`执行动作 ：：：${roleName} ${full}}`)
    if (!sprite.hasAnimation(full)) {
      debugLog('动作不存在 ：：：')
      full = full.replaceAll(`_${skin}`, '').replaceAll(skin, 'normal')
      debugLog(`执行动作替换动作 ：：：${roleName} ${full}`)
      if (!sprite.hasAnimation(full)) full = 'normal/stand'
    }
    return sprite.playAnimation(full, loop)
  }
}

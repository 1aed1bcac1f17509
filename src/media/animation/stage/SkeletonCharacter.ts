import { Container } from 'pixi.js'
import { debugLog } from '@/platform/log'
import { roleActions } from './roleActions'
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

  playAction(action: string, loop = false): Promise<void> {
    const { roleName, skin, sprite } = this
    const [own, plain, stand] = roleActions(skin, action)
    debugLog(`执行动作 ：：：${roleName} ${own}}`)
    if (sprite.hasAnimation(own)) return sprite.playAnimation(own, loop)
    debugLog('动作不存在 ：：：')
    debugLog(`执行动作替换动作 ：：：${roleName} ${plain}`)
    return sprite.playAnimation(sprite.hasAnimation(plain) ? plain : stand, loop)
  }
}

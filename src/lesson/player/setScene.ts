import { cardPath, scenePath } from '@/core/resources/courseAssets'
import type { ScriptItem } from '@/core/script/scriptItems'
import { pairAt } from '../stage/castOfScene'
import { defaultBackground } from './defaultBackground'
import type { Play } from './Play'

/** Sets the stage as it stands when the item at `position` begins: in the last scene before it, with those who were there. */
export async function setScene(play: Play, items: readonly ScriptItem[], position: number): Promise<void> {
  const { stage } = play
  play.sceneCount++
  const at = items.findLastIndex(({ type }, index) => type === 'scene' && index <= position)
  const scene = items[at]
  const background = defaultBackground(play.lesson.kind)
  if (scene?.type === 'scene') await stage.setBackground(scenePath(scene.name), scene.things)
  else if (background) await stage.setBackground(background)
  for (const item of items.slice(0, position))
    if (item.type === 'wear') await stage.dress(item.character, item.on, item.image && cardPath(item.image))
  const { pair } = pairAt(items, position)
  await stage.raiseRoles(pair)
  await stage.characters.bringFirstTwo(pair, false)
}

/** The item with which a scene begins; scenes count from 1. */
export function sceneAt(items: readonly ScriptItem[], scene: number): number {
  const scenes = items.filter(({ type }) => type === 'scene')
  const wanted = scenes[scene - 1]
  return wanted ? items.indexOf(wanted) : 0
}

import { isChild } from '@/core/script/childName'
import type { ScriptItem } from '@/core/script/scriptItems'

/**
 * Who speaks before the next scene, in the order in which they first do, without the child itself, which sits before
 * the stage. Where only things come and go, everybody stays.
 */
export function castOfScene(items: readonly ScriptItem[], scene: number): string[] {
  const cast = new Set<string>()
  for (const [index, item] of items.entries()) {
    if (index <= scene) continue
    if (leadsElsewhere(items, index)) break
    const speaker = speakerOf(item)
    if (speaker) cast.add(speaker)
  }
  return [...cast]
}

/**
 * Who stands there when an item begins, left and right, and who of them spoke last: whoever came in took the place of the
 * other one. A question can come from outside the scene, and whoever has asked it is gone again.
 */
export function pairAt(items: readonly ScriptItem[], itemIndex: number): { pair: string[]; lastSpeaker: string } {
  const scene = items.findLastIndex((_, index) => index <= itemIndex && leadsElsewhere(items, index))
  const pair = castOfScene(items, scene).slice(0, 2)
  let lastSpeaker = ''
  for (const item of items.slice(scene + 1, itemIndex)) {
    const speaker = speakerOf(item)
    if (!speaker) continue
    if (item.type === 'dialogue' && !pair.includes(speaker)) pair[pair.indexOf(lastSpeaker) === 1 ? 0 : 1] = speaker
    if (pair.includes(speaker)) lastSpeaker = speaker
  }
  return { pair, lastSpeaker }
}

/** "park_in_rain" is the park: where only the weather or the light changes, everybody stays as well. */
export const isSamePlace = (one = '', other = ''): boolean => spotOf(one) === spotOf(other)

const spotOf = (name: string) => name.replace(/_(in|at)_[a-z]+/, '')

function leadsElsewhere(items: readonly ScriptItem[], index: number): boolean {
  const scene = items[index]
  if (scene?.type !== 'scene') return false
  const before = items.slice(0, index).findLast(item => item.type === 'scene')
  return !scene.things || !isSamePlace(before?.name, scene.name)
}

function speakerOf(item: ScriptItem): string | undefined {
  const speaker = item.type !== 'wear' && 'character' in item ? item.character : undefined
  return speaker && isChild(speaker) ? undefined : speaker
}

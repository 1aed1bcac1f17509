import type { ScriptItem } from './scriptItems'

/** Who speaks before the next scene, in the order in which they first do. Where only things come and go, everybody stays. */
export function castOfScene(items: readonly ScriptItem[], scene: number): string[] {
  const here = items[scene]
  const cast = new Set<string>()
  for (const item of items.slice(scene + 1)) {
    if (item.type === 'scene' && !(item.things && here?.type === 'scene' && item.name === here.name)) break
    if ('character' in item && typeof item.character === 'string') cast.add(item.character)
  }
  return [...cast]
}

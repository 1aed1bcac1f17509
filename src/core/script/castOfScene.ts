import type { ScriptItem } from './scriptItems'

/** Who speaks before the next scene, in the order in which they first do. */
export function castOfScene(items: readonly ScriptItem[], scene: number): string[] {
  const cast = new Set<string>()
  for (const item of items.slice(scene + 1)) {
    if (item.type === 'scene') break
    if ('character' in item && typeof item.character === 'string') cast.add(item.character)
  }
  return [...cast]
}

import { isObject, parseJson } from '@/core/net/parseJson'
import type { LayoutNode } from '../model/LayoutNode'

export type NodeValue = string | number | null | undefined

/**
 * Reads the value that a script gives a node. It is one text for everything: words, "hide", the path of a picture, or
 * JSON: `{"progress":"0.4"}` for a bar, `{"path":"btn_arrow_r","action":"scale"}` for a picture.
 */
export function readNodeValue(value: NodeValue): Pick<LayoutNode, 'textOverride' | 'shown' | 'picture' | 'progress'> {
  if (value === null || value === undefined) return {}
  const text = `${value}`
  if (text === 'hide') return { shown: false }
  const json = text.startsWith('{') && parseJson(text)
  if (!isObject(json)) return { textOverride: text, picture: text }
  const progress = Number.parseFloat(`${json.progress}`)
  return {
    textOverride: text,
    picture: {
      path: typeof json.path === 'string' ? json.path : '',
      moves: movementOf(json.action),
      grey: Boolean(json.blend),
    },
    progress: Number.isFinite(progress) ? progress : undefined,
  }
}

function movementOf(action: unknown): 'turning' | 'pulsing' | undefined {
  if (action === 'rotation') return 'turning'
  return action === 'scale' ? 'pulsing' : undefined
}

import './life.css'
import { styleClass } from '../build/styleClass'
import type { LayoutNode } from '../model/LayoutNode'

/** Each begins somewhere in its round, so that no two breathe together. */
const roundMs = 24_000

/** The classes of a node that lives by itself: each at its own moment, and at the same one whenever it is shown. */
export function lifeClass({ life, path }: LayoutNode): string {
  if (!life) return ''
  const moment = [...path].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % roundMs, 0)
  return ` lives ${life} ${styleClass(`animation-delay:${-moment}ms;`)}`
}

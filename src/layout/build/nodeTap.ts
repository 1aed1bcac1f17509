import { debugLog } from '@/platform/log'
import type { LayoutNode } from '../model/LayoutNode'
import { isUnderside } from './decoration'
import { nodeLabel } from './nodeLabel'
import { tapTarget } from './tapTarget'

/** The attributes that make a node's element a button, where the screen has bound a tap to it. */
export function nodeTap(node: LayoutNode) {
  if (!node.tapHandler) return undefined
  debugLog(`${node.name}listenerParam${node.tapOption ?? null}`)
  // The handler is looked up at the tap: a screen may hand over a new function each time it is drawn.
  const tap = tapTarget(() => node.tapHandler?.(node), {
    label: nodeLabel(node),
    quiet: node.tapOption === 'noAction',
  })
  return { ...tap, className: tap.className + wayToGive(node) }
}

/** The class of a node's press: thick things are pushed in, and floating ones dip into the water. See `press.css`. */
function wayToGive(node: LayoutNode): string {
  if (surface(node, ({ effects }) => effects.some(isUnderside))) return ' thick'
  return surface(node, ({ life }) => life === 'floats') ? ' afloat' : ''
}

/** True where `is` holds for the whole surface of a node, not only for something on it. */
function surface(node: LayoutNode, is: (node: LayoutNode) => boolean, width = node.width): boolean {
  return node.width >= width * 0.8 && (is(node) || node.children.some(child => surface(child, is, width)))
}

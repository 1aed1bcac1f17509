import { debugLog } from '@/platform/log'
import type { LayoutNode } from '../model/LayoutNode'
import { isUnderside } from './decoration'
import { nodeLabel } from './nodeLabel'
import { tapTarget } from './tapTarget'

/** What makes a node's element a button, when the screen has given it something to do. */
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

/** Thick things are pushed in, and what floats dips into the water: see `press.css`. */
function wayToGive(node: LayoutNode): string {
  if (surface(node, ({ effects }) => effects.some(isUnderside))) return ' thick'
  return surface(node, ({ life }) => life === 'floats') ? ' afloat' : ''
}

/** Is it true of what makes up the node, not only of something on it? */
function surface(node: LayoutNode, is: (node: LayoutNode) => boolean, width = node.width): boolean {
  return node.width >= width * 0.8 && (is(node) || node.children.some(child => surface(child, is, width)))
}

import { debugLog } from '@/platform/log'
import type { LayoutNode } from '../model/LayoutNode'
import { nodeLabel } from './nodeLabel'
import { tapTarget } from './tapTarget'

/** What makes a node's element a button, when the screen has given it something to do. */
export function nodeTap(node: LayoutNode) {
  if (!node.tapHandler) return undefined
  debugLog(`${node.name}listenerParam${node.tapOption ?? null}`)
  // Asked for at the tap: a screen may hand over a new function each time it is drawn.
  return tapTarget(() => node.tapHandler?.(node), { label: nodeLabel(node), quiet: node.tapOption === 'noAction' })
}

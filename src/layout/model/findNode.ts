import type { LayoutNode } from './LayoutNode'
import { normaliseNodeName } from './nodeNames'

/** The first node of that name, the node itself before its children, each child with all that is below it. */
export function findNodeByName(node: LayoutNode, name: string): LayoutNode | undefined {
  return firstNamed(node, normaliseNodeName(name))
}

/**
 * The first node for a key, which is a name or a chain of names: "card/title" is the first "title" below the first
 * "card".
 */
export function findNodeByPath(root: LayoutNode, key: string): LayoutNode | undefined {
  if (!key.includes('/')) return findNodeByName(root, key)
  let current: LayoutNode | undefined = root
  for (const segment of key.toLowerCase().split('/')) {
    const name = normaliseNodeName(segment)
    if (current.name !== name) current = firstBelow(current, name)
    if (!current) return undefined
  }
  return current
}

function firstNamed(node: LayoutNode, name: string): LayoutNode | undefined {
  return node.name === name ? node : firstBelow(node, name)
}

function firstBelow(node: LayoutNode, name: string): LayoutNode | undefined {
  for (const child of node.children) {
    const found = firstNamed(child, name)
    if (found) return found
  }
  return undefined
}

import type { CSSProperties } from 'react'
import type { LayoutNode } from '../model/LayoutNode'

/** Groups and components have no constraints and no coordinates of their own. */
export function placingAncestor(node: LayoutNode): LayoutNode | undefined {
  let ancestor = node.parent
  while (ancestor && (ancestor.kind === 'GROUP' || ancestor.kind === 'COMPONENT')) ancestor = ancestor.parent
  return ancestor
}

/** In its parent's box, which for a group is the box around its children. */
export function positionInParent({ x, y, parent }: LayoutNode): { x: number; y: number } {
  return parent?.kind === 'GROUP' ? { x: x - parent.x, y: y - parent.y } : { x, y }
}

/**
 * Where a node's box stands in its parent's. A frame holds its children by its own constraints: one that is anchored to
 * the right keeps them at their distance from its right edge, a centred one centres them.
 */
export function placement(node: LayoutNode): CSSProperties {
  const { parent } = node
  const style: CSSProperties = {}
  const ancestor = placingAncestor(node)
  if (!parent) return { left: 0, top: 0 }
  if (node.kind !== 'VECTOR') {
    if (node.opacity < 1) style.opacity = node.opacity
    if (Math.abs(node.rotation) > 0.001) style.rotate = `${node.rotation}rad`
  }
  if (parent.layoutMode) return style
  if (!ancestor) return { ...style, left: 0, top: 0 }

  const position = positionInParent(node)
  const { horizontal, vertical } = parent.kind === 'GROUP' ? topLeft : ancestor.constraints
  const centred = { across: horizontal === 'CENTER', down: vertical === 'CENTER' }
  if (horizontal === 'RIGHT') style.right = designWidth(parent) - position.x - designWidth(node)
  else style.left = centred.across ? '50%' : position.x
  if (vertical === 'BOTTOM') style.bottom = designHeight(parent) - position.y - designHeight(node)
  else style.top = centred.down ? '50%' : position.y
  if (centred.across || centred.down) style.translate = `${centred.across ? '-50%' : 0} ${centred.down ? '-50%' : 0}`
  return style
}

const topLeft = { horizontal: 'LEFT', vertical: 'TOP' } as const
const designWidth = ({ designRect }: LayoutNode) => designRect.right - designRect.left
const designHeight = ({ designRect }: LayoutNode) => designRect.bottom - designRect.top

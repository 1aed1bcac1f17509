import type { LayoutNode } from '../model/LayoutNode'

/**
 * The nearest node around this one that places it: groups and components have no constraints and no coordinates of
 * their own.
 */
function placingAncestor(node: LayoutNode): LayoutNode | undefined {
  let ancestor = node.parent
  while (ancestor && (ancestor.kind === 'GROUP' || ancestor.kind === 'COMPONENT')) ancestor = ancestor.parent
  return ancestor
}

/** The place of a node in its parent's box, which for a group is the box around its children. */
function positionInParent({ x, y, parent }: LayoutNode): { x: number; y: number } {
  return parent?.kind === 'GROUP' ? { x: x - parent.x, y: y - parent.y } : { x, y }
}

/**
 * The place of a node's box in its parent's, as CSS. A frame places its children by their own constraints: one that is
 * anchored to the right keeps its distance from the right edge, and a centred one stays in the middle.
 */
export function placement(node: LayoutNode): string {
  const { parent } = node
  if (!parent) return 'left:0;top:0;'
  const look = node.kind === 'VECTOR' ? '' : fadedAndTurned(node)
  // Rows and columns place their children themselves.
  if (parent.layoutMode) return look
  const ancestor = placingAncestor(node)
  if (!ancestor) return `${look}left:0;top:0;`

  const { x, y } = positionInParent(node)
  const { horizontal, vertical } = parent.kind === 'GROUP' ? topLeft : ancestor.constraints
  const across = horizontal === 'CENTER'
  const down = vertical === 'CENTER'
  let left = across ? 'left:50%;' : `left:${x}px;`
  if (horizontal === 'RIGHT') left = `right:${designWidth(parent) - x - designWidth(node)}px;`
  let top = down ? 'top:50%;' : `top:${y}px;`
  if (vertical === 'BOTTOM') top = `bottom:${designHeight(parent) - y - designHeight(node)}px;`
  const centred = across || down ? `translate:${across ? '-50%' : 0} ${down ? '-50%' : 0};` : ''
  return look + left + top + centred
}

function fadedAndTurned({ opacity, rotation }: LayoutNode): string {
  return (opacity < 1 ? `opacity:${opacity};` : '') + (Math.abs(rotation) > 0.001 ? `rotate:${rotation}rad;` : '')
}

export function sized({ width, height }: { width: number; height: number }): string {
  return `width:${width}px;height:${height}px;`
}

const topLeft = { horizontal: 'LEFT', vertical: 'TOP' } as const
export const designWidth = ({ designRect }: LayoutNode) => designRect.right - designRect.left
export const designHeight = ({ designRect }: LayoutNode) => designRect.bottom - designRect.top

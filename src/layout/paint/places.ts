import { flatTransform, type LayoutNode } from '../model/LayoutNode'
import type { NodeOverrides } from './NodeOverrides'
import { isStretched, ownSize } from './nodeShapes'

/** The matrix from a node's own coordinates to those around it, as it is moved, turned and stretched. */
export function placeOf(node: LayoutNode, overrides?: NodeOverrides): DOMMatrix {
  const { kind, transform, parent } = node
  const matrix = new DOMMatrix()
  if (kind !== 'COMPONENT' && transform) {
    const { a, b, c, d, x, y } = flatTransform(overrides?.transform ?? transform)
    matrix.a = a
    matrix.b = b
    matrix.c = c
    matrix.d = d
    matrix.e = x
    matrix.f = y
  } else if (kind !== 'COMPONENT') {
    // What lies in a group is placed in the frame around it.
    const group = parent?.kind === 'GROUP' ? parent : { x: 0, y: 0 }
    matrix.translateSelf(node.x - group.x, node.y - group.y)
    turn(matrix, node, node.rotation)
  }
  if (kind === 'COMPONENT' || kind === 'INSTANCE') turn(matrix, node, overrides?.rotation)
  if (overrides?.size && isStretched(node)) {
    const { x, y } = ownSize(node)
    matrix.scaleSelf(overrides.size.x / x, overrides.size.y / y)
  }
  return matrix
}

/** Turns a matrix around the node's middle, by radians. */
function turn(matrix: DOMMatrix, { width, height }: LayoutNode, angle = 0): void {
  if (angle === 0) return
  matrix.translateSelf(width / 2, height / 2)
  matrix.rotateSelf((angle * 180) / Math.PI)
  matrix.translateSelf(-width / 2, -height / 2)
}

/** The place of a nested component, which fills its node. */
export function nestedPlace(node: LayoutNode, nested: LayoutNode, overrides?: NodeOverrides): DOMMatrix {
  const room = overrides?.size ?? ownSize(node)
  const { x, y } = ownSize(nested)
  return new DOMMatrix().scaleSelf(Math.min(room.x / x, room.y / y))
}

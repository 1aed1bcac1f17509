/*
 * Lays out a tree of nodes for a new width and leaves the given tree as it was. A node is first
 * copied at its new size, held to its limits, and its children are then worked out from the old
 * and the new width. Rows, columns and nodes without such a layout have rules of their own, and
 * these call back into the same steps for the levels below. A node with a target aspect ratio has
 * its children copied at their old size, unless it is the root.
 */
import { copyLayoutNode, type LayoutNode } from './LayoutNode'

/**
 * The node laid out anew for another width, as the design tool would: the root of a screen gets the shape of the display
 * before it is scaled. Gives a copy.
 */
export function resizeToWidth(node: LayoutNode, width: number): LayoutNode {
  const clamped = clampSize(node, width, node.height)
  return withChildren(clamped, resizeChildren(clamped, clamped.width, clamped.height, node.width))
}

/**
 * Changes the node in place, so it must be given a copy, with children that are copies too.
 */
function withChildren(node: LayoutNode, children: LayoutNode[]): LayoutNode {
  node.children = children
  for (const child of children) child.parent = node
  return node
}

function copiesOf(nodes: readonly LayoutNode[]): LayoutNode[] {
  return nodes.map(node => copyLayoutNode(node))
}

/** A copy of the node alone; its children are still those of the original. */
function clampSize(node: LayoutNode, width: number, height: number): LayoutNode {
  const ratio = node.targetAspectRatio && node.targetAspectRatio.x / node.targetAspectRatio.y
  const { minWidth, minHeight, maxWidth, maxHeight } = node
  // The limits are applied in turn, the maxima last. With a ratio of 2, 100×50 and a minWidth of
  // 120 become 120×60; a minHeight of 80 then makes it 160×80. A maxWidth of 150 cuts only the
  // width, so the result, 150×80, no longer has the ratio.
  if (minWidth !== undefined && width < minWidth) {
    if (ratio) height = minWidth / ratio
    width = minWidth
  }
  if (minHeight !== undefined && height < minHeight) {
    if (ratio) width = ratio * minHeight
    height = minHeight
  }
  if (maxWidth !== undefined && width > maxWidth) width = maxWidth
  if (maxHeight !== undefined && height > maxHeight) height = maxHeight
  if (width < 0) throw new RangeError(` destWidth < 0 (${width}`)
  if (height < 0) throw new RangeError(` destHeight < 0 (${height}`)
  return copyLayoutNode(node, { width, height, children: node.children })
}

/**
 * The node already has its new size here; oldWidth is what its children were designed for.
 */
function resizeChildren(node: LayoutNode, width: number, height: number, oldWidth: number): LayoutNode[] {
  const { children, layoutMode } = node
  if (!children.length) return []
  const gaps = (node.itemSpacing ?? 0) * (children.length - 1)
  const spaceBetween = node.primaryAxisAlignItems === 'SPACE_BETWEEN'
  const around =
    (node.paddingLeft ?? 0) + (node.paddingRight ?? 0) + (layoutMode === 'HORIZONTAL' && !spaceBetween ? gaps : 0)
  const above = (node.paddingTop ?? 0) + (node.paddingBottom ?? 0) + (layoutMode === 'VERTICAL' ? gaps : 0)
  // Compares the room for the children, without padding and gaps: with 40 around them, going from
  // 200 to 300 gives 260 / 160 = 1.625. Where the old width left no room the ratio is 1, which
  // also avoids a division by zero.
  const ratio = oldWidth > around ? Math.max(0, width - around) / (oldWidth - around) : 1

  if (layoutMode === 'HORIZONTAL') {
    const resized = children.map(child => resizeInRow(child, ratio, height - above))
    return fillRow(resized, width - around)
  }
  if (layoutMode === 'VERTICAL') {
    return children.map(child => resizeInColumn(child, ratio, Math.max(0, width - around), children.length === 1))
  }
  // Without a row or column, children are resized only in a node that fills its parent.
  if (node.layoutSizingHorizontal !== 'FILL') return copiesOf(children)
  return children.map(child => resizeFreely(child, node, ratio, height))
}

/** Fills a row: the one child that stretches takes what the fixed ones leave. */
function fillRow(children: LayoutNode[], inner: number): LayoutNode[] {
  const filling = children.filter(child => child.layoutSizingHorizontal === 'FILL')
  const fixed = children.filter(child => child.layoutSizingHorizontal === 'FIXED')
  const [fill] = filling
  // Works only with exactly one filling child and all others fixed. An inner width of 300 with
  // fixed children of 50 and 70 leaves 180.
  if (children.length < 2 || !fill || filling.length > 1 || fixed.length !== children.length - 1) return children
  const left = Math.max(0, inner - fixed.reduce((sum, child) => sum + child.width, 0))
  return children.map(child => (child === fill ? withWidth(child, left) : child))
}

/**
 * Resizes the children a second time, starting from the width that the row's ratio gave. The
 * height is kept, and the limits of clampSize aren't applied.
 */
function withWidth(node: LayoutNode, width: number): LayoutNode {
  if (node.width === width) return node
  const resized = copyLayoutNode(node, { width, children: node.children })
  return withChildren(resized, resizeChildren(resized, width, node.height, node.width))
}

function resizeInRow(child: LayoutNode, ratio: number, innerHeight: number): LayoutNode {
  const grows = (child.layoutGrow ?? 0) > 0
  const fills = child.layoutSizingHorizontal === 'FILL'
  // A plain leaf keeps its size, and when the row gets wider only filling children widen. At ratio
  // 0.5 a child of 50 with children of its own shrinks to 25; at 1.5 it stays 50 unless it fills.
  if ((!child.targetAspectRatio && !child.children.length && !grows) || (ratio > 1 && !fills))
    return copyLayoutNode(child)
  const resized = clampSize(child, child.width * ratio, heightInRow(child, ratio, innerHeight))
  return withChildren(
    resized,
    child.targetAspectRatio
      ? copiesOf(child.children)
      : resizeChildren(resized, resized.width, resized.height, child.width),
  )
}

/**
 * A filling child takes the inner height and a hugging one keeps its own. Otherwise the height
 * follows the ratio, rounded down (45 at 0.5 gives 22), except for texts and for fixed heights
 * without an aspect ratio.
 */
function heightInRow(child: LayoutNode, ratio: number, innerHeight: number): number {
  if (child.layoutSizingVertical === 'FILL') return Math.max(0, innerHeight)
  if (child.layoutSizingVertical === 'HUG') return child.height
  const scales = child.layoutSizingVertical !== 'FIXED' || child.targetAspectRatio !== undefined
  return scales && child.kind !== 'TEXT' ? Math.floor(child.height * ratio) : child.height
}

function resizeInColumn(child: LayoutNode, factor: number, inner: number, alone: boolean): LayoutNode {
  const aspect = child.targetAspectRatio
  if (!aspect) return resizeToWidth(child, widthInColumn(child, factor, inner, alone))
  const width = child.width * factor
  // The height grows by the new width over aspect.x: height 50, aspect.x 100 and a new width of
  // 120 give 60.
  const resized = clampSize(child, width, Math.floor((child.height * width) / aspect.x))
  return withChildren(resized, copiesOf(child.children))
}

/**
 * A fixed child never gets wider, but shrinks to the inner width if that is smaller. An only
 * child, a filling one and one of fixed height take the whole inner width; the others are scaled.
 */
function widthInColumn(child: LayoutNode, factor: number, inner: number, alone: boolean): number {
  if (child.layoutSizingHorizontal === 'FIXED') return Math.min(child.width, inner)
  const spans = alone || child.layoutSizingVertical === 'FIXED' || child.layoutSizingHorizontal === 'FILL'
  return spans ? inner : factor * child.width
}

/**
 * The width follows the ratio, while the height changes only for a child that fills vertically.
 * What is below the child is laid out anew only if the frame around it is a group.
 */
function resizeFreely(child: LayoutNode, frame: LayoutNode, ratio: number, height: number): LayoutNode {
  const resized = clampSize(child, ratio * child.width, child.layoutSizingVertical === 'FILL' ? height : child.height)
  return withChildren(
    resized,
    frame.kind === 'GROUP'
      ? resizeChildren(resized, resized.width, resized.height, child.width)
      : copiesOf(child.children),
  )
}

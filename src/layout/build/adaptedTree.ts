import { currentColourTheme } from '../model/designColours'
import { copyLayoutNode, type LayoutNode } from '../model/LayoutNode'
import { resizeToWidth } from '../model/resizeToWidth'
import { buildView } from './buildView'

interface Adapted {
  width: number
  theme: string
  root: LayoutNode
}

const adapted = new WeakMap<LayoutNode, Adapted>()

/**
 * A copy of the tree for one screen, laid out for this width. The display rarely changes, so each tree is laid out and
 * built once; screens share its views, but for what they bind.
 */
export function adaptedTree(tree: LayoutNode, width: number): LayoutNode {
  const theme = currentColourTheme()
  let ready = adapted.get(tree)
  if (ready?.width !== width || ready.theme !== theme) {
    ready = { width, theme, root: width === tree.width ? copyLayoutNode(tree) : resizeToWidth(tree, width) }
    buildView(ready.root)
    adapted.set(tree, ready)
  }
  return copyWithViews(ready.root)
}

function copyWithViews(node: LayoutNode, parent?: LayoutNode): LayoutNode {
  const copy = { ...node, parent }
  copy.children = node.children.map(child => copyWithViews(child, copy))
  return copy
}

/*
 * Tells whether a node stays undrawn: `shown`, once set, overrules `visible`.
 */
import type { LayoutNode } from '../model/LayoutNode'

export const isHidden = (node: LayoutNode) => !(node.shown ?? node.visible)

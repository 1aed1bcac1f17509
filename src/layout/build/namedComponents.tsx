/*
 * Draws a node named `img_` or `btn_` as a single element with its picture as background, and
 * makes it a button where a tap is bound.
 */
import type { ReactNode } from 'react'
import type { LayoutNode } from '../model/LayoutNode'
import { isHidden } from './hidden'
import { nodeLabel } from './nodeLabel'
import { placement } from './placement'
import { tapTarget } from './tapTarget'

/** Nodes whose names ask for a ready-made view. Nothing for all others. */
export function buildNamedComponent(node: LayoutNode): ReactNode | undefined {
  if (!/^(img_|btn_)/.test(node.name)) return undefined
  // Null, unlike the undefined above, means that the name matched but nothing is drawn.
  if (isHidden(node)) return null
  // A text override replaces the name, and so swaps the picture.
  const path = `/assets/x/images/figmas/${node.textOverride ?? node.name}.png`
  const tap = node.tapHandler && tapTarget(() => node.tapHandler?.(node), { label: nodeLabel(node) })
  return (
    <div
      {...tap}
      data-node={node.name || undefined}
      className={`picture ${tap?.className ?? ''}`}
      style={{ ...placement(node), width: node.width, height: node.height, backgroundImage: `url("${path}")` }}
    />
  )
}

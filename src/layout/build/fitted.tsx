import type { ReactNode } from 'react'
import type { LayoutNode } from '../model/LayoutNode'
import { designHeight, designWidth, placement, sized } from './placement'
import { styleClass } from './styleClass'

export interface Size {
  width: number
  height: number
}

/** Lays out a node with a fixed ratio as it was drawn, and then scales it as a whole, words and all. */
export function fitted(node: LayoutNode, build: (positionCss: string, size: Size) => ReactNode): ReactNode {
  const drawnSize = { width: designWidth(node), height: designHeight(node) }
  if (!node.targetAspectRatio || (drawnSize.width === node.width && drawnSize.height === node.height))
    return build(placement(node), node)
  const scale = Math.min(node.width / drawnSize.width, node.height / drawnSize.height)
  const left = (node.width - drawnSize.width * scale) / 2
  const top = (node.height - drawnSize.height * scale) / 2
  const positionCss = `left:${left}px;top:${top}px;transform:scale(${scale});transform-origin:0 0;`
  return <div className={`fitted ${styleClass(placement(node) + sized(node))}`}>{build(positionCss, drawnSize)}</div>
}

import { type CSSProperties, createElement, type ReactNode } from 'react'
import { lifeClass } from '../life/lives'
import type { LayoutNode } from '../model/LayoutNode'
import { innerShadows, layerBlur } from './decoration'
import { nodeTap } from './nodeTap'
import { styleClass } from './styleClass'

/** The one element of a node, with its effects and its tap. `style` is for what changes while it is shown. */
export function box(
  node: LayoutNode,
  css: string,
  content: readonly ReactNode[],
  layout = '',
  style?: CSSProperties,
): ReactNode {
  const tap = nodeTap(node)
  const shadow = innerShadows(node)
  const look = styleClass(node.kind === 'ELLIPSE' ? css : css + layerBlur(node))
  const solid = tap?.className ?? (css.includes('background:') ? 'solid' : '')
  return createElement(
    'div',
    { ...tap, 'data-node': node.name, className: `${layout} ${look} ${solid}${lifeClass(node)}`.trim(), style },
    ...content,
    shadow && <div className={`inner-shadow ${styleClass(shadow)}`} />,
  )
}

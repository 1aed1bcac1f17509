import type { ReactNode } from 'react'
import { debugLog } from '@/platform/log'
import type { LayoutNode } from '../model/LayoutNode'
import { box } from './box'
import { buildBackdrop } from './buildBackdrop'
import { buildDecoration } from './decoration'
import { fitted } from './fitted'
import { sized } from './placement'

const arrangements: Readonly<Record<string, string>> = {
  CENTER: 'center',
  MAX: 'flex-end',
  SPACE_BETWEEN: 'space-between',
  BASELINE: 'baseline',
}

/** A frame whose children stand in a row or a column. */
export function buildAutoLayout(node: LayoutNode, buildView: (node: LayoutNode) => ReactNode): ReactNode {
  const { layoutMode, children } = node
  const inRow = layoutMode === 'HORIZONTAL'
  if (!inRow && layoutMode !== 'VERTICAL') debugLog(`不支持的布局模式: ${layoutMode}`)
  const shownChildren = inRow || layoutMode === 'VERTICAL' ? children.filter(child => child.shown !== false) : []
  // A child that the design hides keeps its gap.
  const views = shownChildren.map(child => buildView(child) ?? <i />)

  const spaceBetween = node.primaryAxisAlignItems === 'SPACE_BETWEEN'
  const spacing = inRow ? (node.itemSpacing ?? 0) : Math.floor(node.itemSpacing ?? 0)
  const gap = spacing > 0.01 && !spaceBetween ? spacing : 0
  // A column keeps the gap before a hidden last child.
  if (gap && !inRow && shownChildren.length && shownChildren.at(-1) !== children.at(-1)) views.push(<i />)
  if (inRow) reportOverflow(node, shownChildren, gap)

  const main =
    spaceBetween && inRow && views.length === 1 ? 'center' : arrangements[node.primaryAxisAlignItems ?? 'MIN']
  const decoration = buildDecoration(node)
  const css = [
    decoration,
    padding(node),
    gap && `gap:${gap}px;`,
    main && `justify-content:${main};`,
    `align-items:${arrangements[node.counterAxisAlignItems ?? 'MIN'] ?? 'flex-start'};`,
    node.clipsContent && decoration && 'overflow:clip;',
  ]
  const layout = inRow ? 'row' : 'column'
  return fitted(node, (positionCss, size) => {
    const room = node.targetAspectRatio ? sized(size) : autoLayoutSize(node)
    return box(node, positionCss + room + css.filter(Boolean).join(''), [buildBackdrop(node), ...views], layout)
  })
}

function reportOverflow(node: LayoutNode, shownChildren: LayoutNode[], gap: number): void {
  const width = shownChildren.reduce((sum, child) => sum + child.width, 0) + gap * Math.max(0, shownChildren.length - 1)
  if (width > node.width) debugLog(`width: ${width} > ${node.width} overflow`)
}

function padding({ paddingTop = 0, paddingRight = 0, paddingBottom = 0, paddingLeft = 0 }: LayoutNode): string {
  if (!paddingTop && !paddingRight && !paddingBottom && !paddingLeft) return ''
  return `padding:${paddingTop}px ${paddingRight}px ${paddingBottom}px ${paddingLeft}px;`
}

/**
 * The size of a row or column. One that hugs its children on either axis grows with them on both, and is never smaller
 * than drawn.
 */
function autoLayoutSize(node: LayoutNode): string {
  const { width, height, layoutSizingHorizontal: across, layoutSizingVertical: down } = node
  if (across !== 'HUG' && down !== 'HUG') return sized(node)
  const inRow = node.layoutMode === 'HORIZONTAL'
  const least = (hugs: boolean, minimum: number | undefined, drawn: number) =>
    hugs ? Math.max(0, minimum ?? 0) : drawn
  const minWidth = inRow ? least(across === 'HUG', node.minWidth, width) : (node.minWidth ?? width)
  const minHeight = inRow ? (node.minHeight ?? height) : least(down === 'HUG', node.minHeight, height)
  return `width:max-content;height:max-content;min-width:${minWidth}px;min-height:${minHeight}px;`
}

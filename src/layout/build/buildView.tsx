import { observer } from 'mobx-react-lite'
import { type CSSProperties, createElement, type ReactNode, useSyncExternalStore } from 'react'
import { debugLog } from '@/platform/log'
import type { LayoutNode, ReplacementBuilder } from '../model/LayoutNode'
import type { NodeChangeCounter } from '../model/NodeChangeCounter'
import { buildBackdrop } from './buildBackdrop'
import { buildText } from './buildText'
import { buildVector } from './buildVector'
import { buildDecoration, innerShadows, layerBlur } from './decoration'
import { isHidden } from './hidden'
import { buildNamedComponent } from './namedComponents'
import { nodeTap } from './nodeTap'
import { placement } from './placement'

/** The view of a node with all that is below it. One that has not changed since is given again, which costs nothing. */
export function buildView(node: LayoutNode): ReactNode {
  node.view ??= node.replacementBuilder ? (
    <Slot node={node} build={node.replacementBuilder} />
  ) : node.changeNotifier ? (
    <NotifiedFrame node={node} counter={node.changeNotifier} />
  ) : (
    buildDrawn(node)
  )
  return node.view
}

/** A place where the screen shows a view of its own. What that view reads is watched here, not by the whole screen. */
const Slot = observer(({ node, build }: { node: LayoutNode; build: ReplacementBuilder }) => {
  const replacement = build(node)
  if (replacement === undefined || replacement === null)
    return node.changeNotifier ? <NotifiedFrame node={node} counter={node.changeNotifier} /> : buildDrawn(node)
  return (
    <div data-node={node.name} className="slot" style={{ ...placement(node), ...slotSize(node) }}>
      {replacement}
    </div>
  )
})

function slotSize(node: LayoutNode): CSSProperties {
  return {
    [node.layoutSizingHorizontal === 'HUG' ? 'minWidth' : 'width']: node.width,
    [node.layoutSizingVertical === 'HUG' ? 'minHeight' : 'height']: node.height,
  }
}

/** Drawn anew whenever its counter moves, without the rest of the screen. */
function NotifiedFrame({ node, counter }: { node: LayoutNode; counter: NodeChangeCounter }) {
  const value = useSyncExternalStore(counter.listen, () => counter.value)
  if (value > 0) {
    debugLog(`_buildWithNotifier: ${node.name} ${counter.rebuildChildren} ${value}`)
    if (counter.rebuildChildren) for (const child of node.children) forgetBelow(child)
  }
  return buildDrawn(node)
}

function forgetBelow(node: LayoutNode): void {
  node.view = undefined
  for (const child of node.children) forgetBelow(child)
}

function buildDrawn(node: LayoutNode): ReactNode {
  const named = buildNamedComponent(node)
  if (named !== undefined) return named
  if (isHidden(node)) return null
  if (node.opacity < 0.01)
    return <div data-node={node.name} style={{ ...placement(node), width: node.width, height: node.height }} />
  switch (node.kind) {
    case 'TEXT':
      return buildText(node, nodeTap(node))
    case 'VECTOR':
      return buildVector(node, nodeTap(node))
    case 'FRAME':
      return node.layoutMode ? buildAutoLayout(node) : buildBox(node)
    case 'GROUP':
    case 'COMPONENT':
      return box(node, { ...placement(node), width: node.width, height: node.height, ...clip(node) }, children(node))
    case 'ELLIPSE':
      return buildBox(node, { borderRadius: '50%' })
    case 'RECTANGLE':
      return buildBox(node, { width: rectangleWidth(node) })
    default:
      return (
        <div
          data-node={node.name}
          className="unsupported"
          style={{ ...placement(node), width: node.width, height: node.height }}
        >
          not supported
        </div>
      )
  }
}

const clip = (node: LayoutNode): CSSProperties => (node.clipsContent ? { overflow: 'hidden' } : {})

/** One element for the node, its effects and its taps. */
function box(node: LayoutNode, style: CSSProperties, content: ReactNode[], layout = ''): ReactNode {
  const tap = nodeTap(node)
  const blur = layerBlur(node)
  const shadow = innerShadows(node)
  if (blur && node.kind !== 'ELLIPSE') style.filter = blur
  const seen = tap?.className ?? (style.background ? 'solid' : '')
  const className = layout && seen ? `${layout} ${seen}` : layout || seen || undefined
  return createElement(
    'div',
    { ...tap, 'data-node': node.name, className, style },
    ...content,
    shadow && <div className="inner-shadow" style={{ boxShadow: shadow }} />,
  )
}

function buildBox(node: LayoutNode, shape: CSSProperties = {}): ReactNode {
  const style = {
    ...placement(node),
    width: node.width,
    height: node.height,
    ...buildDecoration(node),
    ...clip(node),
    ...shape,
  }
  return box(node, style, [buildBackdrop(node), ...children(node)])
}

function children(node: LayoutNode): ReactNode[] {
  return node.children.map(buildView)
}

/** A "progress" from 0 to 1 in the node's text makes it a bar in its parent. */
function rectangleWidth({ textOverride, parent, width }: LayoutNode): number {
  if (!textOverride?.includes('progress')) return width
  try {
    const progress = Number.parseFloat(JSON.parse(textOverride).progress)
    return Number.isFinite(progress) ? (parent?.width ?? width) * progress : width
  } catch {
    return width
  }
}

const arrangements: Readonly<Record<string, string>> = {
  MIN: 'flex-start',
  CENTER: 'center',
  MAX: 'flex-end',
  SPACE_BETWEEN: 'space-between',
  BASELINE: 'baseline',
}

function arrangement(name = 'MIN'): string {
  return arrangements[name] ?? 'flex-start'
}

function buildAutoLayout(node: LayoutNode): ReactNode {
  const { layoutMode, children: all } = node
  const inRow = layoutMode === 'HORIZONTAL'
  if (!inRow && layoutMode !== 'VERTICAL') debugLog(`不支持的布局模式: ${layoutMode}`)
  const shown = inRow || layoutMode === 'VERTICAL' ? all.filter(child => child.textOverride !== 'hide') : []
  const views = shown.map(child => buildView(child) ?? <i />)

  const spaceBetween = node.primaryAxisAlignItems === 'SPACE_BETWEEN'
  const spacing = inRow ? (node.itemSpacing ?? 0) : Math.floor(node.itemSpacing ?? 0)
  const gap = spacing > 0.01 && !spaceBetween ? spacing : undefined
  // A column keeps the gap before a hidden last child.
  if (gap && !inRow && shown.length && shown.at(-1) !== all.at(-1)) views.push(<i />)
  if (inRow) reportOverflow(node, shown, gap ?? 0)

  const style: CSSProperties = {
    ...placement(node),
    ...autoLayoutSize(node),
    ...buildDecoration(node),
    ...padding(node),
    gap,
  }
  if (node.clipsContent && (style.background || style.boxShadow || style.borderRadius)) style.overflow = 'hidden'
  const main = spaceBetween && views.length === 1 ? 'center' : arrangement(node.primaryAxisAlignItems)
  if (main !== 'flex-start') style.justifyContent = main
  style.alignItems = arrangement(node.counterAxisAlignItems)
  const content = [buildBackdrop(node), ...views]
  return fitted(node, style, scaled => box(node, scaled, content, inRow ? 'row' : 'column'))
}

function reportOverflow(node: LayoutNode, shown: LayoutNode[], gap: number): void {
  const width = shown.reduce((sum, child) => sum + child.width, 0) + gap * Math.max(0, shown.length - 1)
  if (width > node.width) debugLog(`width: ${width} > ${node.width} overflow`)
}

function padding({ paddingTop = 0, paddingRight = 0, paddingBottom = 0, paddingLeft = 0 }: LayoutNode): CSSProperties {
  if (!paddingTop && !paddingRight && !paddingBottom && !paddingLeft) return {}
  return { padding: `${paddingTop}px ${paddingRight}px ${paddingBottom}px ${paddingLeft}px` }
}

/** A frame that hugs its children on either axis grows with them on both, and never falls below what was drawn. */
function autoLayoutSize(node: LayoutNode): CSSProperties {
  const { width, height, layoutSizingHorizontal: across, layoutSizingVertical: down, targetAspectRatio } = node
  if (targetAspectRatio || (across !== 'HUG' && down !== 'HUG')) return { width, height }
  const inRow = node.layoutMode === 'HORIZONTAL'
  const least = (hugs: boolean, minimum: number | undefined, drawn: number) =>
    hugs ? Math.max(0, minimum ?? 0) : drawn
  return {
    width: 'max-content',
    height: 'max-content',
    minWidth: inRow ? least(across === 'HUG', node.minWidth, width) : (node.minWidth ?? width),
    minHeight: inRow ? (node.minHeight ?? height) : least(down === 'HUG', node.minHeight, height),
  }
}

/** A frame with a fixed ratio is laid out as drawn and then scaled as a picture would be. */
function fitted(node: LayoutNode, style: CSSProperties, build: (style: CSSProperties) => ReactNode): ReactNode {
  const { designRect, width, height, targetAspectRatio } = node
  const drawnWidth = designRect.right - designRect.left
  const drawnHeight = designRect.bottom - designRect.top
  if (!targetAspectRatio || (drawnWidth === width && drawnHeight === height)) return build(style)
  const scale = Math.min(width / drawnWidth, height / drawnHeight)
  const left = (width - drawnWidth * scale) / 2
  const top = (height - drawnHeight * scale) / 2
  return (
    <div style={{ position: 'absolute', ...placement(node), width, height }}>
      {build({
        ...style,
        ...{
          left,
          top,
          right: undefined,
          bottom: undefined,
          translate: undefined,
          rotate: undefined,
          opacity: undefined,
        },
        ...{ width: drawnWidth, height: drawnHeight, transform: `scale(${scale})`, transformOrigin: '0 0' },
      })}
    </div>
  )
}

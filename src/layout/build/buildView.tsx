import { observer } from 'mobx-react-lite'
import { type ReactNode, useSyncExternalStore } from 'react'
import { debugLog } from '@/platform/log'
import type { LayoutNode, ReplacementBuilder } from '../model/LayoutNode'
import type { NodeChangeCounter } from '../model/NodeChangeCounter'
import { BuildFailure } from './BuildFailure'
import { box } from './box'
import { buildAutoLayout } from './buildAutoLayout'
import { buildBackdrop } from './buildBackdrop'
import { buildNamedComponent } from './buildNamedComponent'
import { buildText } from './buildText'
import { buildVector } from './buildVector'
import { buildDecoration } from './decoration'
import { isHidden } from './isHidden'
import { nodeTap } from './nodeTap'
import { placement, sized } from './placement'
import { styleClass } from './styleClass'

/** The view of a node with all that is below it. One that has not changed since is given again, which costs nothing. */
export function buildView(node: LayoutNode): ReactNode {
  node.view ??= node.replacementBuilder ? (
    <BuildFailure>
      <Slot node={node} build={node.replacementBuilder} />
    </BuildFailure>
  ) : (
    buildOwn(node)
  )
  return node.view
}

/** A place where the screen shows a view of its own. What that view reads is watched here, not by the whole screen. */
const Slot = observer(({ node, build }: { node: LayoutNode; build: ReplacementBuilder }) => {
  const replacement = build(node)
  if (replacement === undefined || replacement === null) {
    // The screen only wanted to see the node, and may have changed what is in it.
    for (const child of node.children) forgetBelow(child)
    return buildOwn(node)
  }
  const width = `${node.layoutSizingHorizontal === 'HUG' ? 'min-' : ''}width:${node.width}px;`
  const height = `${node.layoutSizingVertical === 'HUG' ? 'min-' : ''}height:${node.height}px;`
  const tap = nodeTap(node)
  const className = `slot ${styleClass(placement(node) + width + height)}`
  return (
    <div data-node={node.name} {...tap} className={tap ? `${className} ${tap.className}` : className}>
      {replacement}
    </div>
  )
})

function buildOwn(node: LayoutNode): ReactNode {
  return node.changeNotifier ? <NotifiedFrame node={node} counter={node.changeNotifier} /> : buildDrawn(node)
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
  if (isHidden(node)) return null
  const named = buildNamedComponent(node)
  if (named !== undefined) return named
  if (node.opacity < 0.01) return <div data-node={node.name} className={styleClass(placement(node) + sized(node))} />
  switch (node.kind) {
    case 'TEXT':
      return buildText(node)
    case 'VECTOR':
      return buildVector(node)
    case 'FRAME':
      return node.layoutMode ? buildAutoLayout(node, buildView) : buildBox(node)
    case 'GROUP':
    case 'COMPONENT':
      return box(node, placement(node) + sized(node) + clip(node), node.children.map(buildView))
    case 'ELLIPSE':
      return buildBox(node, 'border-radius:50%;')
    case 'RECTANGLE':
      return buildBox(node, '', progressWidth(node))
    default:
      return box(node, placement(node) + sized(node), ['not supported'], 'unsupported')
  }
}

const clip = (node: LayoutNode) => (node.clipsContent ? 'overflow:clip;' : '')

function buildBox(node: LayoutNode, shape = '', width?: number): ReactNode {
  const css = placement(node) + sized(node) + buildDecoration(node) + clip(node) + shape
  return box(
    node,
    css,
    [buildBackdrop(node), ...node.children.map(buildView)],
    '',
    width === undefined ? width : { width },
  )
}

/** A bar is as wide as its progress in its parent. */
function progressWidth({ progress, parent }: LayoutNode): number | undefined {
  return parent && progress !== undefined ? parent.width * progress : undefined
}

import './layout.css'
import { useContext, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { debugLog } from '@/platform/log'
import type { LayoutNode } from '../model/LayoutNode'
import { adaptedTree } from './adaptedTree'
import { BuildFailure } from './BuildFailure'
import { NodeBinder, type NodeBindings } from './bindNodes'
import { buildView } from './buildView'
import { DrawnScale } from './DrawnScale'
import { Guide } from './Guide'
import { cachedLayout, layoutPath, loadLayoutByName } from './loadLayout'
import { useWhole } from './useWhole'

export type LayoutFit = 'contain' | 'fitHeight' | 'fitWidth' | 'none'

export interface LayoutTreeProps extends NodeBindings {
  /** Given the root after each binding: to look up nodes, or to change texts with `setNodeTexts`. */
  onTreeReady?: (root: LayoutNode) => void
  fit?: LayoutFit
}

export interface LayoutScreenProps extends LayoutTreeProps {
  /** The name of a design file: "phoneLogin", or its whole path. */
  layout: string
}

/** A design file as a live screen. */
export function LayoutScreen({ layout, ...props }: LayoutScreenProps) {
  const path = layoutPath(layout)
  const [loaded, setLoaded] = useState<{ path: string; tree: LayoutNode }>()
  const tree = cachedLayout(path) ?? (loaded?.path === path ? loaded.tree : undefined)
  useEffect(() => {
    if (tree) return
    let wanted = true
    loadLayoutByName(path).then(
      read => wanted && setLoaded({ path, tree: read }),
      error => debugLog(`加载动画文件失败: ${error} ${path}`),
    )
    return () => {
      wanted = false
    }
  }, [path, tree])
  return tree ? (
    <BuildFailure key={path}>
      <LayoutTree {...props} tree={tree} name={layout} />
    </BuildFailure>
  ) : (
    <div className="layout-space" data-waits />
  )
}

interface Space {
  width: number
  height: number
}

/** A tree that the caller already holds, fitted into the space around it. */
export function LayoutTree({
  tree,
  name = tree.name,
  fit = 'contain',
  onTreeReady,
  ...bindings
}: LayoutTreeProps & { tree: LayoutNode; name?: string }) {
  const place = useRef<HTMLDivElement>(null)
  const [space, setSpace] = useState<Space>()
  useLayoutEffect(() => {
    const element = place.current
    if (!element) return
    const measure = () => {
      const [width, height] = [element.clientWidth, element.clientHeight]
      setSpace(known => (known?.width === width && known.height === height ? known : { width, height }))
    }
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(element)
    return () => observer.disconnect()
  }, [])
  // Cards and other parts come with the screen that they are in.
  const isPart = useContext(DrawnScale) !== 1
  const whole = useWhole(place, space !== undefined)
  return (
    <div ref={place} className="layout-space" data-waits={isPart || whole ? undefined : true}>
      {space && <FittedTree {...{ tree, name, fit, onTreeReady, bindings }} space={space} />}
    </div>
  )
}

interface FittedTreeProps {
  tree: LayoutNode
  name: string
  fit: LayoutFit
  space: Space
  bindings: NodeBindings
  onTreeReady?: (root: LayoutNode) => void
}

function FittedTree({ tree, name, fit, space, bindings, onTreeReady }: FittedTreeProps) {
  const width = space.width || tree.width
  const height = space.height || tree.height
  const adapts = fit !== 'none' && tree.layoutSizingHorizontal !== 'FILL'
  const rootWidth = adapts ? (tree.height * width) / height : tree.width
  const { root, binder } = useMemo(() => {
    const root = adaptedTree(tree, rootWidth)
    return { root, binder: new NodeBinder(root, name) }
  }, [tree, name, rootWidth])
  const drawnAround = useContext(DrawnScale)
  binder.bind(bindings)
  onTreeReady?.(root)
  const view = buildView(root)
  if (fit === 'none') return view
  const scale = scaleFor(fit, width / root.width, height / root.height)
  const { guides } = bindings
  return (
    <>
      <div
        className="layout-canvas"
        style={{
          width: root.width,
          height: root.height,
          left: (width - root.width * scale) / 2,
          top: (height - root.height * scale) / 2,
          transform: `scale(${scale})`,
        }}
      >
        <DrawnScale value={drawnAround * scale}>{view}</DrawnScale>
      </div>
      {guides && Object.keys(guides).length > 0 && <Guide guides={guides} />}
    </>
  )
}

function scaleFor(fit: LayoutFit, across: number, down: number): number {
  if (fit === 'fitWidth') return across
  return fit === 'fitHeight' ? down : Math.min(across, down)
}

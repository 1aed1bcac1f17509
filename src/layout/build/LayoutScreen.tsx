import './layout.css'
import { type Key, type ReactNode, useContext, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import type { Bindings, LayoutName, OnlyKnown } from '../layoutNames'
import type { LayoutNode } from '../model/LayoutNode'
import { adaptedTree } from './adaptedTree'
import { BuildFailure } from './BuildFailure'
import { NodeBinder, type NodeBindings } from './bindNodes'
import { buildView } from './buildView'
import { DrawnScale } from './DrawnScale'
import { Guide } from './Guide'
import { PicturesTogether, TogetherChange } from './PicturesTogether'
import { preloadHiddenPictures } from './preloadWithPictures'
import { useLayoutFile } from './useLayoutFile'
import { usePicturesIn } from './usePicturesIn'

type LayoutFit = 'contain' | 'fitHeight' | 'fitWidth' | 'none'

export interface LayoutTreeProps extends NodeBindings {
  /** Called with the root after each binding, to look up nodes, or to change texts with `setNodeTexts`. */
  onTreeReady?: (root: LayoutNode) => void
  fit?: LayoutFit
}

interface LayoutScreenProps<Name extends LayoutName> extends Pick<LayoutTreeProps, 'fit' | 'onTreeReady'> {
  layout: Name
  key?: Key
}

/** One of the app's own layouts as a live screen. Its names, and what each can be given, are known to the compiler. */
export function LayoutScreen<Name extends LayoutName, Given extends Bindings<Name>>(
  props: LayoutScreenProps<Name> & OnlyKnown<Name, Given, LayoutScreenProps<Name>>,
): ReactNode
export function LayoutScreen({ layout, ...props }: LayoutTreeProps & { layout: string }) {
  return <LayoutFile file={layout} {...props} />
}

/** Shows a design file that is only known when the app runs, by its name or its path. */
export function LayoutFile({ file, ...props }: LayoutTreeProps & { file: string }) {
  const tree = useLayoutFile(file)
  return (
    tree && (
      <BuildFailure key={file}>
        <LayoutTree {...props} tree={tree} name={file} />
      </BuildFailure>
    )
  )
}

interface Space {
  width: number
  height: number
}

/**
 * The size of the place in which each layout was last drawn, by the layout's name. Cards of one kind have the same
 * size: with it, the next card is drawn at once, and needn't be measured first.
 */
const usualSpaces = new Map<string, Space>()

/** Shows a tree that the caller already has, fitted into the space around it. */
export function LayoutTree({
  tree,
  name = tree.name,
  fit = 'contain',
  onTreeReady,
  ...bindings
}: LayoutTreeProps & { tree: LayoutNode; name?: string }) {
  const container = useRef<HTMLDivElement>(null)
  const [space, setSpace] = useState(() => usualSpaces.get(name))
  useLayoutEffect(() => {
    const element = container.current
    if (!element) return
    const measure = () => {
      const now = { width: element.clientWidth, height: element.clientHeight }
      usualSpaces.set(name, now)
      setSpace(known => (known?.width === now.width && known.height === now.height ? known : now))
    }
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(element)
    return () => observer.disconnect()
  }, [name])
  usePicturesIn(container, space !== undefined)
  return (
    <div ref={container} className="layout-space">
      {space && (
        <FittedTree tree={tree} name={name} fit={fit} onTreeReady={onTreeReady} bindings={bindings} space={space} />
      )}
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
  const [together] = useState(() => new TogetherChange())
  binder.bind(bindings)
  onTreeReady?.(root)
  useEffect(() => void preloadHiddenPictures(root), [root])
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
          // Most cards are drawn at their own size, without a transform: each one costs with every frame, even where it
          // changes nothing.
          transform: scale === 1 ? undefined : `scale(${scale})`,
        }}
      >
        <DrawnScale value={drawnAround * scale}>
          <PicturesTogether value={together}>{view}</PicturesTogether>
        </DrawnScale>
      </div>
      {guides && Object.keys(guides).length > 0 && <Guide guides={guides} />}
    </>
  )
}

function scaleFor(fit: LayoutFit, across: number, down: number): number {
  if (fit === 'fitWidth') return across
  return fit === 'fitHeight' ? down : Math.min(across, down)
}

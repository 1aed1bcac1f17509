import type { LayoutNode } from '../model/LayoutNode'
import { paintAllEffects, paintBackgroundBlurs, paintDropShadows, paintInnerShadows } from './effects'
import { paintFrameColour, paintNodeFills } from './fills'
import { type LayeredCanvas, type LayerPaint, scaleOf } from './LayeredCanvas'
import type { NodeOverrides } from './NodeOverrides'
import { nodeShapePath } from './nodeShapes'
import { nestedPlace, placeOf } from './places'
import { reachOf } from './reach'
import type { StillPictures } from './StillPictures'
import { paintNodeStrokes } from './strokes'
import { paintTextNode } from './texts'

/** What the painter asks about a tree that moves. Nodes are named, so namesakes move together. */
export interface TreeInMotion {
  overridesFor(name: string): NodeOverrides | undefined
  /** The painter of a component that is nested in this node. */
  instancePainterFor(name: string): NodeTreePainter | undefined
  /** The pictures of parts that stand still; only set while other parts move. */
  readonly stillPictures?: StillPictures
}

const stillTree: TreeInMotion = { overridesFor: () => undefined, instancePainterFor: () => undefined }

/** Paints all that is below one node, as the design tool shows it, with its animations as they are now. */
export class NodeTreePainter {
  constructor(
    readonly root: LayoutNode,
    private readonly tree: TreeInMotion = stillTree,
  ) {}

  /** Fits the design into the size, from its upper left corner. */
  paint(canvas: LayeredCanvas, size: { width: number; height: number }): void {
    const { width, height } = this.root
    const scale = Math.min(size.width / width, size.height / height)
    if (!(scale > 0 && Number.isFinite(scale))) return
    canvas.saved(context => {
      context.beginPath()
      context.rect(0, 0, size.width, size.height)
      context.clip()
      context.scale(scale, scale)
      if (this.tree.stillPictures) this.tree.stillPictures.density = scaleOf(context)
      this.paintChildren(canvas, this.root)
    })
  }

  /** A mask shows its later siblings only where it has painted itself. */
  paintChildren(canvas: LayeredCanvas, { children }: LayoutNode): void {
    const mask = children.findIndex(child => child.isMask)
    for (const child of mask < 0 ? children : children.slice(0, mask)) this.paintNode(canvas, child)
    const masking = children[mask]
    if (!masking) return
    canvas.inLayer({}, () => {
      this.paintNode(canvas, masking)
      canvas.inLayer({ blend: 'source-in' }, () => {
        for (const child of children.slice(mask + 1)) this.paintNode(canvas, child)
      })
    })
  }

  paintNode(canvas: LayeredCanvas, node: LayoutNode): void {
    const overrides = this.tree.overridesFor(node.name)
    const opacity = overrides?.opacity ?? node.opacity
    if (opacity < 0.01 || !node.visible) return
    canvas.saved(context => {
      context.setTransform(context.getTransform().multiplySelf(placeOf(node, overrides)))
      const instance = node.kind === 'INSTANCE' ? this.tree.instancePainterFor(node.name) : undefined
      if (instance) {
        context.setTransform(context.getTransform().multiplySelf(nestedPlace(node, instance.root, overrides)))
        return instance.paintChildren(canvas, instance.root)
      }
      const layer = nodeLayerPaint(node, overrides, opacity)
      const { stillPictures } = this.tree
      if (stillPictures && !stillPictures.taking && this.isStill(node, overrides)) {
        context.globalAlpha = layer?.alpha ?? 1
        if (layer?.blur) context.filter = `blur(${layer.blur * scaleOf(context)}px)`
        const reach = () => reachOf(context, node, this.tree)
        stillPictures.lay(context, node, reach, own => this.paintWhole(own, node, overrides))
      } else if (layer) {
        canvas.inLayer(layer, () => this.paintWhole(canvas, node, overrides))
      } else {
        this.paintWhole(canvas, node, overrides)
      }
    })
  }

  /** True where a part may move as a whole, but nothing in it changes. */
  private isStill(node: LayoutNode, overrides: NodeOverrides = {}): boolean {
    const { transform, opacity, position, viewBox, ...changes } = overrides
    return node.children.length > 0 && Object.keys(changes).length === 0 && !this.movesWithin(node)
  }

  private movesWithin(node: LayoutNode): boolean {
    const nested = node.kind === 'INSTANCE' ? this.tree.instancePainterFor(node.name)?.root : undefined
    return (nested ?? node).children.some(child => this.tree.overridesFor(child.name) || this.movesWithin(child))
  }

  private paintWhole(canvas: LayeredCanvas, node: LayoutNode, overrides: NodeOverrides | undefined): void {
    const { context } = canvas
    if (node.kind === 'TEXT') {
      paintAllEffects(canvas, node, overrides)
      paintTextNode(context, node, overrides)
    } else {
      paintDropShadows(canvas, node, overrides)
      if (node.kind === 'UNKNOWN') paintBackgroundBlurs(canvas, node, overrides)
      if (node.kind === 'FRAME') paintFrameColour(context, node, overrides)
      if (node.kind !== 'VECTOR' || node.fillGeometry.length > 0) paintNodeFills(context, node, overrides)
    }
    if (node.children.length > 0) this.paintContent(canvas, node, overrides)
    if (node.kind !== 'TEXT') {
      paintInnerShadows(canvas, node, overrides)
      paintNodeStrokes(context, node, overrides)
    }
  }

  /** Paints the content of a node. Only this is cut at the edge, not the node's own shadow. */
  private paintContent(canvas: LayeredCanvas, node: LayoutNode, overrides: NodeOverrides | undefined): void {
    canvas.saved(context => {
      const { path, rule } = nodeShapePath(node, overrides)
      if (node.clipsContent) context.clip(path, rule)
      this.paintChildren(canvas, node)
    })
  }
}

/** How a node is drawn as a whole: faded or blurred. Gives nothing where it needs no layer. */
function nodeLayerPaint(
  node: LayoutNode,
  overrides: NodeOverrides | undefined,
  opacity: number,
): LayerPaint | undefined {
  if (['TEXT', 'GROUP', 'INSTANCE', 'COMPONENT'].includes(node.kind)) return undefined
  const index = node.effects.findIndex(({ type }) => type === 'LAYER_BLUR')
  const effect = node.effects[index]
  const animated = overrides?.effects?.[index]
  const radius = typeof animated === 'number' ? animated : (effect?.radius ?? 0)
  const blur = effect?.visible && radius > 0.01 ? radius : 0
  return opacity < 1 || blur > 0 ? { alpha: Math.min(1, opacity), blur } : undefined
}

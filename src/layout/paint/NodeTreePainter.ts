import type { LayoutNode } from '../model/LayoutNode'
import { paintAllEffects, paintBackgroundBlurs, paintDropShadows, paintInnerShadows } from './effects'
import { paintFrameColour, paintNodeFills } from './fills'
import type { LayeredCanvas, LayerPaint } from './LayeredCanvas'
import type { NodeOverrides } from './NodeOverrides'
import { isStretched, nodeShapePath, ownSize } from './nodeShapes'
import { paintNodeStrokes } from './strokes'
import { paintText } from './texts'

/** What the painter asks about a tree that moves. Nodes are named, so namesakes move together. */
export interface TreeInMotion {
  overridesFor(name: string): NodeOverrides | undefined
  /** What stands in the place of a nested component. */
  instancePainterFor(name: string): NodeTreePainter | undefined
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
      moveTo(context, node, overrides)
      const instance = node.kind === 'INSTANCE' ? this.tree.instancePainterFor(node.name) : undefined
      if (instance) return paintInstance(canvas, node, instance, overrides)
      const layer = nodeLayerPaint(node, overrides, opacity)
      if (layer) canvas.inLayer(layer, () => this.paintWhole(canvas, node, overrides))
      else this.paintWhole(canvas, node, overrides)
    })
  }

  private paintWhole(canvas: LayeredCanvas, node: LayoutNode, overrides: NodeOverrides | undefined): void {
    const { context } = canvas
    if (node.kind === 'TEXT') {
      paintAllEffects(canvas, node, overrides)
      paintText(context, node, overrides)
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

  /** Only what is within is cut at the edge, not the node's own shadow. */
  private paintContent(canvas: LayeredCanvas, node: LayoutNode, overrides: NodeOverrides | undefined): void {
    canvas.saved(context => {
      const { path, rule } = nodeShapePath(node, overrides)
      if (node.clipsContent) context.clip(path, rule)
      this.paintChildren(canvas, node)
    })
  }
}

/** Moves the canvas to where the node lies, as it is turned and stretched. */
function moveTo(context: CanvasRenderingContext2D, node: LayoutNode, overrides: NodeOverrides | undefined): void {
  const { kind, transform, parent } = node
  if (kind !== 'COMPONENT' && transform) {
    const [a = 1, b = 0, , , c = 0, d = 1, , , , , , , x = 0, y = 0] = overrides?.transform ?? transform
    context.transform(a, b, c, d, x, y)
  } else if (kind !== 'COMPONENT') {
    // What lies in a group is placed in the frame around it.
    const group = parent?.kind === 'GROUP' ? parent : { x: 0, y: 0 }
    context.translate(node.x - group.x, node.y - group.y)
    turn(context, node, node.rotation)
  }
  if (kind === 'COMPONENT' || kind === 'INSTANCE') turn(context, node, overrides?.rotation)
  if (overrides?.size && isStretched(node)) {
    const { x, y } = ownSize(node)
    context.scale(overrides.size.x / x, overrides.size.y / y)
  }
}

/** About the node's middle, by radians. */
function turn(context: CanvasRenderingContext2D, { width, height }: LayoutNode, angle = 0): void {
  if (angle === 0) return
  context.translate(width / 2, height / 2)
  context.rotate(angle)
  context.translate(-width / 2, -height / 2)
}

/** A nested component fills the node that stands for it. */
function paintInstance(
  canvas: LayeredCanvas,
  node: LayoutNode,
  painter: NodeTreePainter,
  overrides: NodeOverrides | undefined,
): void {
  const room = overrides?.size ?? ownSize(node)
  const { x, y } = ownSize(painter.root)
  const scale = Math.min(room.x / x, room.y / y)
  canvas.context.scale(scale, scale)
  painter.paintChildren(canvas, painter.root)
}

/** How a node is laid down as a whole: faded or blurred. Nothing where it can be painted straight away. */
export function nodeLayerPaint(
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

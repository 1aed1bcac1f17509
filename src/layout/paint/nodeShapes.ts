import { svgPathBbox } from 'svg-path-bbox'
import type { LayoutNode, LayoutVector } from '../model/LayoutNode'
import type { NodeOverrides } from './NodeOverrides'

export interface Bounds {
  left: number
  top: number
  right: number
  bottom: number
}

/** An outline with its bounds, which the browser's own path doesn't have. */
export interface Shape {
  path: Path2D
  rule: CanvasFillRule
  bounds: Bounds
}

const ownShapes = new WeakMap<LayoutNode, Shape>()

/** The outline of a node, at its animated size where the kind can take one. */
export function nodeShapePath(node: LayoutNode, overrides?: NodeOverrides): Shape {
  if (overrides?.size && takesSize(node)) {
    const { x, y } = overrides.size
    return shapeOf(shapePathForKind(node, x, y), 'nonzero', { left: 0, top: 0, right: x, bottom: y })
  }
  let shape = ownShapes.get(node)
  if (!shape) {
    shape = ownShape(node)
    ownShapes.set(node, shape)
  }
  return shape
}

/** True for the kinds whose outline is drawn anew at an animated size. */
function takesSize({ kind }: LayoutNode): boolean {
  return kind === 'RECTANGLE' || kind === 'ELLIPSE'
}

/** True for the kinds that are stretched to an animated size, with all that is in them. */
export function isStretched({ kind }: LayoutNode): boolean {
  return kind === 'FRAME' || kind === 'VECTOR' || kind === 'STAR' || kind === 'UNKNOWN'
}

export function ownSize({ size, width, height }: LayoutNode): LayoutVector {
  return size ?? { x: width, y: height }
}

/** The factor by which strokes and shadows of a stretched node keep their thickness. */
export function stretchRelief(node: LayoutNode, overrides: NodeOverrides | undefined): LayoutVector {
  const stretched = overrides?.size
  if (!stretched || !isStretched(node) || !(stretched.x > 0 && stretched.y > 0)) return { x: 1, y: 1 }
  const { x, y } = ownSize(node)
  return { x: x / stretched.x, y: y / stretched.y }
}

function ownShape(node: LayoutNode): Shape {
  if (node.fillGeometry.length > 0) {
    const path = vectorGeometryPath(node)
    const rule = node.fillGeometry.at(-1)?.windingRule === 'EVENODD' ? 'evenodd' : 'nonzero'
    const [left, top, right, bottom] = svgPathBbox(path)
    return shapeOf(path, rule, { left, top, right, bottom })
  }
  const { width, height } = node
  return shapeOf(shapePathForKind(node, width, height), 'nonzero', { left: 0, top: 0, right: width, bottom: height })
}

function shapeOf(path: string, rule: CanvasFillRule, bounds: Bounds): Shape {
  return { path: new Path2D(path), rule, bounds }
}

/** The outline of a shape, made larger or smaller around its middle. */
export function scaledPath({ path, bounds }: Shape, across: number, down: number): Path2D {
  const scaled = new Path2D()
  scaled.addPath(path, {
    a: across,
    d: down,
    e: ((bounds.left + bounds.right) / 2) * (1 - across),
    f: ((bounds.top + bounds.bottom) / 2) * (1 - down),
  })
  return scaled
}

export function isEmpty({ left, top, right, bottom }: Bounds): boolean {
  return !(left < right && top < bottom)
}

/** The outline of a vector, as SVG path data. */
function vectorGeometryPath({ fillGeometry }: LayoutNode): string {
  return fillGeometry.map(({ path }) => path).join(' ')
}

function shapePathForKind(node: LayoutNode, width: number, height: number): string {
  if (node.kind === 'STAR') return starPath(node)
  if (node.kind === 'ELLIPSE') return ovalPath(width, height)
  return roundedRectPath(width, height, node.cornerRadius)
}

function ovalPath(width: number, height: number): string {
  const arc = `A${width / 2} ${height / 2} 0 0 1`
  return `M0 ${height / 2}${arc} ${width} ${height / 2}${arc} 0 ${height / 2}Z`
}

function roundedRectPath(width: number, height: number, radius = 0): string {
  const r = Math.min(radius, width / 2, height / 2)
  if (!(r > 0)) return `M0 0H${width}V${height}H0Z`
  const arc = `A${r} ${r} 0 0 1`
  return `M${r} 0H${width - r}${arc} ${width} ${r}V${height - r}${arc} ${width - r} ${height}H${r}${arc} 0 ${height - r}V${r}${arc} ${r} 0Z`
}

/** A star with five points, the first straight up. */
export function starPath({ size, cornerRadius = 0 }: LayoutNode): string {
  if (!size) return ''
  const outer = Math.min(size.x, size.y) / 2
  const corners = Array.from({ length: 10 }, (_, index) => {
    const angle = (index * Math.PI) / 5 - Math.PI / 2
    const reach = index % 2 ? 0.382 * outer : outer
    return { x: size.x / 2 + reach * Math.cos(angle), y: size.y / 2 + reach * Math.sin(angle) }
  })
  const pieces = corners.map((corner, index) =>
    cornerRadius > 0
      ? roundStarCorner(corners.at(index - 1) ?? corner, corner, corners[(index + 1) % 10] ?? corner, cornerRadius)
      : `${corner.x} ${corner.y}`,
  )
  return `M${pieces.join('L')}Z`
}

function roundStarCorner(before: LayoutVector, corner: LayoutVector, after: LayoutVector, radius: number): string {
  const towards = (end: LayoutVector) => {
    const length = Math.hypot(end.x - corner.x, end.y - corner.y)
    const part = length && Math.min(radius / length, 0.5)
    return `${corner.x + (end.x - corner.x) * part} ${corner.y + (end.y - corner.y) * part}`
  }
  return `${towards(before)}Q${corner.x} ${corner.y} ${towards(after)}`
}

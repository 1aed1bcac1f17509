import type { ReactNode } from 'react'
import type { Colour } from './colours'
import type {
  FigmaConstraintType,
  FigmaEffectType,
  FigmaNodeType,
  FigmaPaintType,
  FigmaScaleMode,
  Life,
  MaskType,
} from './enumerations'
import type { Json } from './jsonFields'
import type { NodeChangeCounter } from './NodeChangeCounter'

export interface LayoutVector {
  x: number
  y: number
}

export interface LayoutPaint {
  type: FigmaPaintType
  color: Colour
  /** The gradient's handles as points in the node's box, with 0 at its left or top edge and 1 at the other. */
  gradientHandlePositions?: readonly Readonly<Record<string, number>>[]
  gradientStops?: readonly Json[]
  visible: boolean
  opacity: number
  scaleMode?: FigmaScaleMode
}

export interface LayoutEffect {
  type: FigmaEffectType
  visible: boolean
  color: Colour
  offset: LayoutVector
  radius: number
  blendMode: string
  showShadowBehindNode: boolean
  spread: number
}

export interface LayoutGeometryPath {
  /** The outline as SVG path data. */
  path: string
  windingRule: string
}

/** A transform as a matrix of sixteen numbers, column by column. */
export type LayoutTransform = readonly number[]

/** The six numbers of a transform that move something in the plane; the others are the same in each. */
export function flatTransform(transform: LayoutTransform) {
  return {
    a: transform[0] ?? 1,
    b: transform[1] ?? 0,
    c: transform[4] ?? 0,
    d: transform[5] ?? 1,
    x: transform[12] ?? 0,
    y: transform[13] ?? 0,
  }
}

export interface LayoutConstraints {
  vertical: FigmaConstraintType
  horizontal: FigmaConstraintType
}

export interface LayoutTextData {
  characters: string
  fontSize: number
  fontFamily: string
  fontWeight: number
  italic: boolean
  letterSpacing: number
  lineHeightPx: number
  textAlign: 'left' | 'right' | 'center' | 'justify'
  textAlignHorizontal: string
  textAlignVertical: string
  /** The colour of the first fill, where it is a plain one. */
  color?: Colour
  fillStyleName?: string
  textStyleName?: string
}

interface DesignRect {
  left: number
  top: number
  right: number
  bottom: number
}

export interface GuideSpec {
  description: string
  type: number
  /** The sound in which a voice says the text. */
  say?: string
}

/** The path of a picture, or one that also moves or has lost its colours. */
export type NodePicture = string | { path: string; moves?: 'turning' | 'pulsing'; grey?: boolean }

export type ReplacementBuilder = (node: LayoutNode) => ReactNode
/** The action of a tap; a check box also passes whether it is checked now. */
export type NodeTapHandler = (node: LayoutNode, checked?: boolean) => unknown

/** A node of a design file. Lengths are design pixels. */
export interface LayoutNode {
  id: string
  /** The name in the form that `normaliseNodeName` gives it. */
  name: string
  /** The names from the root down to this node, which are unique within its tree. */
  path: string
  kind: FigmaNodeType
  /** The place in the nearest frame above: groups have no coordinates of their own. */
  x: number
  y: number
  /** The current size; `designRect` has the drawn one. */
  width: number
  height: number
  designRect: DesignRect
  /** The rotation around the node's middle, in radians, clockwise. */
  rotation: number
  cornerRadius?: number
  /** The radii of the corners: top left, top right, bottom right, bottom left. */
  cornerRadii?: readonly [number, number, number, number]
  fills: readonly LayoutPaint[]
  strokes: readonly LayoutPaint[]
  effects: readonly LayoutEffect[]
  opacity: number
  fillColor?: Colour
  strokeWeight: number
  /** Where the stroke is: 1 outside, -1 inside, 0 on the edge. */
  strokeAlign: -1 | 0 | 1
  strokeJoin?: string
  strokeCap?: string
  constraints: LayoutConstraints
  clipsContent: boolean
  targetAspectRatio?: LayoutVector
  text?: LayoutTextData
  isMask: boolean
  maskType?: MaskType
  transitionNodeID?: string
  transitionDuration?: number
  transitionEasing?: string
  interactions: readonly Json[]
  blendMode?: string
  layoutMode?: string
  primaryAxisSizingMode?: string
  counterAxisSizingMode?: string
  primaryAxisAlignItems?: string
  counterAxisAlignItems?: string
  layoutSizingHorizontal?: string
  layoutSizingVertical?: string
  paddingLeft?: number
  paddingRight?: number
  paddingTop?: number
  paddingBottom?: number
  itemSpacing?: number
  layoutGrow?: number
  minWidth?: number
  maxWidth?: number
  minHeight?: number
  maxHeight?: number
  fileName?: string
  fillGeometry: readonly LayoutGeometryPath[]
  strokeGeometry: readonly LayoutGeometryPath[]
  transform?: LayoutTransform
  size?: LayoutVector
  /** Names of design tokens: "fill" for the colour, "text" for the text style. */
  styles?: Json
  visible: boolean
  /** How the node moves by itself. */
  life?: Life
  children: LayoutNode[]
  parent?: LayoutNode

  // Set by the screen that shows the tree, on its own copy.
  replacementBuilder?: ReplacementBuilder
  tapHandler?: NodeTapHandler
  tapOption?: string
  textOverride?: string
  /** Whether the screen shows the node, whatever the design says. */
  shown?: boolean
  picture?: NodePicture
  /** The progress from 0 to 1, as a part of the parent's width. */
  progress?: number
  /** The design colour that a screen gives the node in place of its own. */
  fillName?: string
  changeNotifier?: NodeChangeCounter
  fillImage?: ImageBitmap | HTMLImageElement
  /** The last view of the node, which is used again as long as nothing in it has changed. */
  view?: ReactNode
}

/** The fields of a node to which no screen has bound anything. */
export const unbound = {
  replacementBuilder: undefined,
  tapHandler: undefined,
  tapOption: undefined,
  textOverride: undefined,
  shown: undefined,
  picture: undefined,
  progress: undefined,
  fillName: undefined,
  changeNotifier: undefined,
  view: undefined,
}

/** A copy of the node with its whole subtree, without what a screen has bound to it. */
export function copyLayoutNode(
  node: LayoutNode,
  changes: { width?: number; height?: number; children?: LayoutNode[]; parent?: LayoutNode } = {},
): LayoutNode {
  const copy: LayoutNode = {
    ...node,
    width: changes.width ?? node.width,
    height: changes.height ?? node.height,
    parent: changes.parent ?? node.parent,
    ...unbound,
  }
  copy.children = changes.children ?? node.children.map(child => copyLayoutNode(child, { parent: copy }))
  return copy
}

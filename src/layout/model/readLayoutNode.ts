/*
 * Turns the parsed JSON of a design file into a tree of layout nodes, parents before children. A
 * node starts as a copy of the blank one; a table of setters, looked up by JSON key, then fills in
 * what the file gives. Name, path, kind, place, fill colour and text are worked out afterwards,
 * because some of them depend on fields already set. The children come last, since their paths
 * begin with the finished path of their parent. A wrong type anywhere throws and ends the whole
 * read.
 */
import { debugLog } from '@/platform/log'
import { colorFromJson } from './colours'
import { designColorByName } from './designColours'
import {
  type FigmaNodeType,
  figmaConstraintTypes,
  figmaNodeTypes,
  lives,
  maskTypes,
  matchFigmaEnum,
} from './enumerations'
import { boolean, type Json, list, listOf, number, object, optional, type Reader, required, text } from './jsonFields'
import { type LayoutConstraints, type LayoutNode, unbound } from './LayoutNode'
import { normaliseNodeName, SiblingNames } from './nodeNames'
import {
  readCornerRadii,
  readGeometryPath,
  readLayoutEffect,
  readLayoutPaint,
  readLayoutTransform,
  readLayoutVector,
} from './readPaints'
import { readLayoutText } from './readText'

/** A node with all fields, also the empty ones: nodes of the same shape are read and copied much faster. */
const blank: LayoutNode = {
  id: '',
  name: '',
  path: '',
  kind: 'UNKNOWN',
  x: 0,
  y: 0,
  width: 0,
  height: 0,
  designRect: { left: 0, top: 0, right: 0, bottom: 0 },
  rotation: 0,
  cornerRadius: undefined,
  cornerRadii: undefined,
  fills: [],
  strokes: [],
  effects: [],
  opacity: 1,
  fillColor: undefined,
  strokeWeight: 0,
  strokeAlign: 0,
  strokeJoin: undefined,
  strokeCap: undefined,
  constraints: { vertical: 'TOP', horizontal: 'LEFT' },
  clipsContent: false,
  targetAspectRatio: undefined,
  text: undefined,
  isMask: false,
  maskType: undefined,
  transitionNodeID: undefined,
  transitionDuration: undefined,
  transitionEasing: undefined,
  interactions: [],
  blendMode: undefined,
  layoutMode: undefined,
  primaryAxisSizingMode: undefined,
  counterAxisSizingMode: undefined,
  primaryAxisAlignItems: undefined,
  counterAxisAlignItems: undefined,
  layoutSizingHorizontal: undefined,
  layoutSizingVertical: undefined,
  paddingLeft: undefined,
  paddingRight: undefined,
  paddingTop: undefined,
  paddingBottom: undefined,
  itemSpacing: undefined,
  layoutGrow: undefined,
  minWidth: undefined,
  maxWidth: undefined,
  minHeight: undefined,
  maxHeight: undefined,
  fileName: undefined,
  fillGeometry: [],
  strokeGeometry: [],
  transform: undefined,
  size: undefined,
  styles: undefined,
  visible: true,
  life: undefined,
  children: [],
  parent: undefined,
  fillImage: undefined,
  ...unbound,
}

/**
 * Checks a raw value and stores it in the node. It has nothing to do with the fills that a node is
 * painted with.
 */
type Fill = (node: LayoutNode, value: unknown) => void

/**
 * Ties a node field to its key in the file, which is the field's own name unless another is given.
 * The type parameter makes the compiler refuse a reader whose result doesn't suit the field.
 * Errors name the key of the file, such as "rectangleCornerRadii", not the field.
 */
function field<Field extends keyof LayoutNode>(
  name: Field,
  read: Reader<LayoutNode[Field]>,
  key: string = name,
): [string, Fill] {
  return [
    key,
    (node, value) => {
      node[name] = read(value, key)
    },
  ]
}

/**
 * Each direction has its own default, so { horizontal: 'RIGHT' } gives TOP and RIGHT.
 */
const readConstraints: Reader<LayoutConstraints> = (value, key) => {
  const json = object(value, key)
  return {
    vertical: matchFigmaEnum(figmaConstraintTypes, json.vertical, 'TOP'),
    horizontal: matchFigmaEnum(figmaConstraintTypes, json.horizontal, 'LEFT'),
  }
}

/**
 * Gives 1 for outside and -1 for inside; any other text counts as centred, 0. A value that isn't a
 * text throws.
 */
const readStrokeAlign: Reader<-1 | 0 | 1> = (value, key) => {
  const align = text(value, key)
  if (align === 'OUTSIDE') return 1
  return align === 'INSIDE' ? -1 : 0
}

/** The fields of a node in a file, by their keys there. */
const fields = new Map<string, Fill>([
  field('id', text),
  field('rotation', number),
  field('cornerRadius', number),
  field('cornerRadii', readCornerRadii, 'rectangleCornerRadii'),
  field('fills', listOf(readLayoutPaint)),
  field('strokes', listOf(readLayoutPaint)),
  field('effects', listOf(readLayoutEffect)),
  field('opacity', number),
  field('strokeWeight', number),
  field('strokeAlign', readStrokeAlign),
  field('strokeJoin', text),
  field('strokeCap', text),
  field('constraints', readConstraints),
  field('clipsContent', boolean),
  field('targetAspectRatio', readLayoutVector),
  field('isMask', boolean),
  field('maskType', value => matchFigmaEnum(maskTypes, value, 'alpha')),
  field('transitionNodeID', text),
  field('transitionDuration', number),
  field('transitionEasing', text),
  field('interactions', listOf(object)),
  field('blendMode', text),
  field('layoutMode', text),
  field('primaryAxisSizingMode', text),
  field('counterAxisSizingMode', text),
  field('primaryAxisAlignItems', text),
  field('counterAxisAlignItems', text),
  field('layoutSizingHorizontal', text),
  field('layoutSizingVertical', text),
  field('paddingLeft', number),
  field('paddingRight', number),
  field('paddingTop', number),
  field('paddingBottom', number),
  field('itemSpacing', number),
  field('layoutGrow', number),
  field('minWidth', number),
  field('maxWidth', number),
  field('minHeight', number),
  field('maxHeight', number),
  field('fileName', text),
  field('fillGeometry', listOf(readGeometryPath)),
  field('strokeGeometry', listOf(readGeometryPath)),
  field('transform', readLayoutTransform, 'relativeTransform'),
  field('size', readLayoutVector),
  field('styles', object),
  field('visible', boolean),
  field('life', value => lives.find(life => life === value)),
])

/** Reads a node of a design file with all that is below it. Throws where a field has the wrong type. */
export function readLayoutNode(json: Json, parent?: LayoutNode, siblings?: SiblingNames): LayoutNode {
  // The list of children must be new: the spread copies only references, so every node would
  // otherwise push into the one list of the blank node. Other defaults, such as the empty fills,
  // stay shared and mustn't be changed in place.
  const node: LayoutNode = { ...blank, children: [], parent }
  // A null leaves the default standing, just like a missing key. Keys without a setter are passed
  // over here, among them name, rect, type and children, which are read below.
  for (const key in json) {
    const value = json[key]
    if (value !== undefined && value !== null) fields.get(key)?.(node, value)
  }
  node.name = normaliseNodeName(optional(json, 'name', text) ?? '')
  // Only the path gets the number that tells namesakes apart; the name stays the same for all of
  // them. A second "item" below "root" has the path "root/item(1)" and the name "item".
  node.path = parent ? `${parent.path}/${siblings ? siblings.unique(node.name) : node.name}` : node.name
  node.kind = readKind(json.type)
  placeNode(node, required(json, 'rect', object))
  // Needs the styles that the loop has stored. A colour found by the style's name wins over the
  // background colour.
  node.fillColor =
    designColorByName(node.styles && optional(node.styles, 'fill', text)) ?? colorFromJson(json.backgroundColor)
  if (node.kind === 'TEXT') node.text = readLayoutText(json)

  // One counter serves all children of this node, so names need to be unique only among siblings.
  const names = new SiblingNames()
  for (const child of optional(json, 'children', list) ?? [])
    node.children.push(readLayoutNode(object(child, 'children'), node, names))
  return node
}

/**
 * Missing numbers count as 0. The right and bottom edges are sums: x 10 and width 100 give right
 * 110.
 */
function placeNode(node: LayoutNode, rect: Json): void {
  node.x = optional(rect, 'x', number) ?? 0
  node.y = optional(rect, 'y', number) ?? 0
  node.width = optional(rect, 'width', number) ?? 0
  node.height = optional(rect, 'height', number) ?? 0
  node.designRect = { left: node.x, top: node.y, right: node.x + node.width, bottom: node.y + node.height }
}

/**
 * An unknown type is logged but doesn't stop the read. A missing one is logged as
 * "FigmaNodeType.null not found".
 */
function readKind(type: unknown): FigmaNodeType {
  if (!figmaNodeTypes.some(kind => kind === type)) debugLog(`FigmaNodeType.${type ?? null} not found`)
  return matchFigmaEnum(figmaNodeTypes, type, 'UNKNOWN')
}

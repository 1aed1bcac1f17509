import { debugLog } from '@/platform/log'
import { colorFromJson } from './colours'
import { designColorByName } from './designColours'
import { type FigmaNodeType, figmaConstraintTypes, figmaNodeTypes, maskTypes, matchFigmaEnum } from './enumerations'
import { booleanIn, isObject, type Json, listIn, numberIn, objectIn, objectsIn, required, textIn } from './jsonFields'
import type { LayoutConstraints, LayoutNode } from './LayoutNode'
import { normaliseNodeName, SiblingNames } from './nodeNames'
import {
  readCornerRadii,
  readEach,
  readGeometryPath,
  readLayoutEffect,
  readLayoutPaint,
  readLayoutTransform,
  readLayoutVector,
} from './readPaints'
import { readLayoutText } from './readText'

/** Reads a node of a design file with all that is below it. Throws where a field has the wrong type. */
export function readLayoutNode(json: Json, parent?: LayoutNode, siblings?: SiblingNames): LayoutNode {
  const rect = required(objectIn(json, 'rect'), 'rect')
  const x = numberIn(rect, 'x') ?? 0
  const y = numberIn(rect, 'y') ?? 0
  const width = numberIn(rect, 'width') ?? 0
  const height = numberIn(rect, 'height') ?? 0
  const kind = readKind(json.type)
  const name = normaliseNodeName(textIn(json, 'name') ?? '')
  const styles = objectIn(json, 'styles')
  const radii = listIn(json, 'rectangleCornerRadii')
  const transform = listIn(json, 'relativeTransform')
  const size = objectIn(json, 'size')
  const targetAspectRatio = objectIn(json, 'targetAspectRatio')

  const node: LayoutNode = {
    id: textIn(json, 'id') ?? '',
    name,
    path: parent ? `${parent.path}/${siblings ? siblings.unique(name) : name}` : name,
    kind,
    x,
    y,
    width,
    height,
    designRect: { left: x, top: y, right: x + width, bottom: y + height },
    rotation: numberIn(json, 'rotation') ?? 0,
    cornerRadius: numberIn(json, 'cornerRadius'),
    cornerRadii: radii && readCornerRadii(radii),
    fills: readEach(json, 'fills', readLayoutPaint),
    strokes: readEach(json, 'strokes', readLayoutPaint),
    effects: readEach(json, 'effects', readLayoutEffect),
    opacity: numberIn(json, 'opacity') ?? 1,
    fillColor: designColorByName(styles && textIn(styles, 'fill')) ?? colorFromJson(json.backgroundColor),
    strokeWeight: numberIn(json, 'strokeWeight') ?? 0,
    strokeAlign: readStrokeAlign(textIn(json, 'strokeAlign')),
    strokeJoin: textIn(json, 'strokeJoin'),
    strokeCap: textIn(json, 'strokeCap'),
    constraints: readConstraints(objectIn(json, 'constraints')),
    clipsContent: booleanIn(json, 'clipsContent') ?? false,
    targetAspectRatio: targetAspectRatio && readLayoutVector(targetAspectRatio),
    text: kind === 'TEXT' ? readLayoutText(json) : undefined,
    isMask: booleanIn(json, 'isMask') ?? false,
    maskType: json.maskType == null ? undefined : matchFigmaEnum(maskTypes, json.maskType, 'alpha'),
    transitionNodeID: textIn(json, 'transitionNodeID'),
    transitionDuration: numberIn(json, 'transitionDuration'),
    transitionEasing: textIn(json, 'transitionEasing'),
    interactions: objectsIn(json, 'interactions') ?? [],
    blendMode: textIn(json, 'blendMode'),
    layoutMode: textIn(json, 'layoutMode'),
    primaryAxisSizingMode: textIn(json, 'primaryAxisSizingMode'),
    counterAxisSizingMode: textIn(json, 'counterAxisSizingMode'),
    primaryAxisAlignItems: textIn(json, 'primaryAxisAlignItems'),
    counterAxisAlignItems: textIn(json, 'counterAxisAlignItems'),
    layoutSizingHorizontal: textIn(json, 'layoutSizingHorizontal'),
    layoutSizingVertical: textIn(json, 'layoutSizingVertical'),
    paddingLeft: numberIn(json, 'paddingLeft'),
    paddingRight: numberIn(json, 'paddingRight'),
    paddingTop: numberIn(json, 'paddingTop'),
    paddingBottom: numberIn(json, 'paddingBottom'),
    itemSpacing: numberIn(json, 'itemSpacing'),
    layoutGrow: numberIn(json, 'layoutGrow'),
    minWidth: numberIn(json, 'minWidth'),
    maxWidth: numberIn(json, 'maxWidth'),
    minHeight: numberIn(json, 'minHeight'),
    maxHeight: numberIn(json, 'maxHeight'),
    fileName: textIn(json, 'fileName'),
    fillGeometry: readEach(json, 'fillGeometry', readGeometryPath),
    strokeGeometry: readEach(json, 'strokeGeometry', readGeometryPath),
    transform: transform && readLayoutTransform(transform),
    size: size && readLayoutVector(size),
    styles,
    visible: booleanIn(json, 'visible') ?? true,
    children: [],
    parent,
    // Named here although empty, so that all nodes have one shape and are copied fast.
    replacementBuilder: undefined,
    tapHandler: undefined,
    tapOption: undefined,
    textOverride: undefined,
    fillName: undefined,
    changeNotifier: undefined,
    fillImage: undefined,
    view: undefined,
  }
  const names = new SiblingNames()
  for (const child of listIn(json, 'children') ?? []) {
    if (!isObject(child)) throw new TypeError('"children" is not a list of objects')
    node.children.push(readLayoutNode(child, node, names))
  }
  return node
}

function readKind(type: unknown): FigmaNodeType {
  if (!figmaNodeTypes.some(kind => kind === type)) debugLog(`FigmaNodeType.${type ?? null} not found`)
  return matchFigmaEnum(figmaNodeTypes, type, 'UNKNOWN')
}

function readStrokeAlign(text: string | undefined): -1 | 0 | 1 {
  if (text === 'OUTSIDE') return 1
  return text === 'INSIDE' ? -1 : 0
}

const topLeft: LayoutConstraints = { vertical: 'TOP', horizontal: 'LEFT' }

function readConstraints(json: Json | undefined): LayoutConstraints {
  if (!json) return topLeft
  return {
    vertical: matchFigmaEnum(figmaConstraintTypes, json.vertical, 'TOP'),
    horizontal: matchFigmaEnum(figmaConstraintTypes, json.horizontal, 'LEFT'),
  }
}

import { black, colorFromJson } from './colours'
import { figmaEffectTypes, figmaPaintTypes, figmaScaleModes, matchFigmaEnum } from './enumerations'
import { booleanIn, isObject, type Json, listIn, numberIn, objectIn, objectsIn, required, textIn } from './jsonFields'
import type { LayoutEffect, LayoutGeometryPath, LayoutPaint, LayoutTransform, LayoutVector } from './LayoutNode'

export function readLayoutPaint(json: Json): LayoutPaint {
  checkUnusedPaintFields(json)
  return {
    type: matchFigmaEnum(figmaPaintTypes, json.type, 'NONE'),
    color: colorFromJson(json.color) ?? black,
    gradientHandlePositions: objectsIn(json, 'gradientHandlePositions')?.map(allNumbers),
    gradientStops: objectsIn(json, 'gradientStops'),
    visible: booleanIn(json, 'visible') ?? true,
    opacity: numberIn(json, 'opacity') ?? 1,
    scaleMode: json.scaleMode == null ? undefined : matchFigmaEnum(figmaScaleModes, json.scaleMode, 'FILL'),
  }
}

/** Fields that nothing draws. A file in which they have another form wasn't written by the design tool. */
function checkUnusedPaintFields(json: Json): void {
  if (json.imageTransform != null) readLayoutTransform(listIn(json, 'imageTransform') ?? [])
  for (const key of ['blendMode', 'imageRef', 'gifRef', 'patternType', 'sourceNodeId']) textIn(json, key)
  for (const key of ['boundVariables', 'gradientTransform', 'filters', 'patternTransform']) objectIn(json, key)
  for (const key of ['scalingFactor', 'rotation']) numberIn(json, key)
  allNumbers(objectIn(json, 'spacing') ?? {})
}

function allNumbers(json: Json): Record<string, number> {
  const numbers: Record<string, number> = {}
  for (const key of Object.keys(json)) numbers[key] = required(numberIn(json, key), key)
  return numbers
}

export function readLayoutEffect(json: Json): LayoutEffect {
  const offset = objectIn(json, 'offset')
  return {
    type: matchFigmaEnum(figmaEffectTypes, json.type, 'DROP_SHADOW'),
    visible: booleanIn(json, 'visible') ?? true,
    color: colorFromJson(json.color) ?? black,
    offset: offset ? readLayoutVector(offset) : { x: 0, y: 0 },
    radius: numberIn(json, 'radius') ?? 0,
    blendMode: textIn(json, 'blendMode') ?? 'NORMAL',
    showShadowBehindNode: booleanIn(json, 'showShadowBehindNode') ?? false,
    spread: numberIn(json, 'spread') ?? 0,
  }
}

export function readGeometryPath(json: Json): LayoutGeometryPath {
  return {
    path: required(textIn(json, 'path'), 'path'),
    windingRule: required(textIn(json, 'windingRule'), 'windingRule'),
  }
}

export function readLayoutVector(json: Json): LayoutVector {
  return { x: numberIn(json, 'x') ?? 0, y: numberIn(json, 'y') ?? 0 }
}

/** From the rows [[a, c, tx], [b, d, ty]]. */
export function readLayoutTransform(rows: readonly unknown[]): LayoutTransform {
  const at = (row: number, column: number): number => {
    const entries = rows[row]
    const value = Array.isArray(entries) ? entries[column] : undefined
    if (typeof value !== 'number') throw new TypeError('a transform is not two rows of three numbers')
    return value
  }
  return [at(0, 0), at(1, 0), 0, 0, at(0, 1), at(1, 1), 0, 0, 0, 0, 1, 0, at(0, 2), at(1, 2), 0, 1]
}

export function readCornerRadii(entries: readonly unknown[]): [number, number, number, number] | undefined {
  const [a = 0, b = 0, c = 0, d = 0] = entries.map(entry => {
    if (entry == null) return 0
    if (typeof entry !== 'number') throw new TypeError('"rectangleCornerRadii" holds something other than numbers')
    return entry
  })
  return entries.length === 4 ? [a, b, c, d] : undefined
}

/** The list at a key, each entry read by `read`; empty where the key is absent. */
export function readEach<T>(json: Json, key: string, read: (entry: Json) => T): readonly T[] {
  const entries = listIn(json, key)
  if (!entries?.length) return none
  return entries.map(entry => {
    if (!isObject(entry)) throw new TypeError(`"${key}" is not a list of objects`)
    return read(entry)
  })
}

const none: readonly never[] = []

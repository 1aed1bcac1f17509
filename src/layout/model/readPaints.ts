/*
 * Readers for the compound values of a node: paints, effects, outlines, vectors, transforms and
 * corner radii. Each checks the type of what it gets, throws a TypeError naming the key if it is
 * wrong, and fills gaps with defaults where a gap is allowed. They are built from the small field
 * readers and have the same signature, so they can be nested in listOf and optional.
 */
import { black, colorFromJson } from './colours'
import { figmaEffectTypes, figmaPaintTypes, figmaScaleModes, matchFigmaEnum } from './enumerations'
import { boolean, type Json, list, listOf, number, object, optional, type Reader, required, text } from './jsonFields'
import type { LayoutEffect, LayoutGeometryPath, LayoutPaint, LayoutTransform, LayoutVector } from './LayoutNode'

export const readLayoutPaint: Reader<LayoutPaint> = (value, key) => {
  const json = object(value, key)
  checkUnusedPaintFields(json)
  return {
    type: matchFigmaEnum(figmaPaintTypes, json.type, 'NONE'),
    color: colorFromJson(json.color) ?? black,
    gradientHandlePositions: optional(json, 'gradientHandlePositions', listOf(numbers)),
    gradientStops: optional(json, 'gradientStops', listOf(object)),
    visible: optional(json, 'visible', boolean) ?? true,
    opacity: optional(json, 'opacity', number) ?? 1,
    scaleMode: optional(json, 'scaleMode', mode => matchFigmaEnum(figmaScaleModes, mode, 'FILL')),
  }
}

/**
 * Reads an object whose values must all be numbers. An error names the entry, such as "x", and not
 * the key of the object.
 */
const numbers: Reader<Record<string, number>> = (value, key) =>
  Object.fromEntries(Object.entries(object(value, key)).map(([name, entry]) => [name, number(entry, name)]))

/**
 * This map is built while the module loads, so numbers has to be declared above it.
 * readLayoutTransform is declared further down; the arrow function puts off its use until a paint
 * is read, where naming it directly would throw at load.
 */
const unusedPaintFields = new Map<string, Reader<unknown>>([
  ['blendMode', text],
  ['imageRef', text],
  ['gifRef', text],
  ['patternType', text],
  ['sourceNodeId', text],
  ['boundVariables', object],
  ['gradientTransform', object],
  ['filters', object],
  ['patternTransform', object],
  ['scalingFactor', number],
  ['rotation', number],
  ['spacing', numbers],
  ['imageTransform', (value, key) => readLayoutTransform(value, key)],
])

/** Checks fields that nothing draws. A file in which they have another form wasn't written by the design tool. */
function checkUnusedPaintFields(json: Json): void {
  for (const key in json) {
    const read = unusedPaintFields.get(key)
    // The result is dropped: only the throw on a wrong type matters. Missing and null fields pass.
    if (read) optional(json, key, read)
  }
}

/**
 * An unknown type is read as a drop shadow, and an effect that doesn't say otherwise is visible.
 */
export const readLayoutEffect: Reader<LayoutEffect> = (value, key) => {
  const json = object(value, key)
  return {
    type: matchFigmaEnum(figmaEffectTypes, json.type, 'DROP_SHADOW'),
    visible: optional(json, 'visible', boolean) ?? true,
    color: colorFromJson(json.color) ?? black,
    offset: optional(json, 'offset', readLayoutVector) ?? { x: 0, y: 0 },
    radius: optional(json, 'radius', number) ?? 0,
    blendMode: optional(json, 'blendMode', text) ?? 'NORMAL',
    showShadowBehindNode: optional(json, 'showShadowBehindNode', boolean) ?? false,
    spread: optional(json, 'spread', number) ?? 0,
  }
}

export const readGeometryPath: Reader<LayoutGeometryPath> = (value, key) => {
  const json = object(value, key)
  return { path: required(json, 'path', text), windingRule: required(json, 'windingRule', text) }
}

export const readLayoutVector: Reader<LayoutVector> = (value, key) => {
  const json = object(value, key)
  return { x: optional(json, 'x', number) ?? 0, y: optional(json, 'y', number) ?? 0 }
}

/** Reads a transform from its rows [[a, c, tx], [b, d, ty]]. */
export const readLayoutTransform: Reader<LayoutTransform> = (value, key) => {
  const [top = [], bottom = []] = listOf(listOf(number))(value, key)
  const [a, c, tx] = top
  const [b, d, ty] = bottom
  // Spreads the rows into a 4×4 matrix, column by column: [[1, 0, 5], [0, 1, 7]] puts 5 and 7 at
  // places 12 and 13. An entry missing from a row is undefined here, and the check by number
  // throws.
  return [a, b, 0, 0, c, d, 0, 0, 0, 0, 1, 0, tx, ty, 0, 1].map(entry => number(entry, key))
}

/**
 * Gives nothing unless there are exactly four entries. The zeros in the destructuring are for the
 * compiler; with four entries they don't come into play.
 */
export const readCornerRadii: Reader<LayoutCornerRadii | undefined> = (value, key) => {
  const radii = list(value, key).map(entry => (entry === null ? 0 : number(entry, key)))
  const [a = 0, b = 0, c = 0, d = 0] = radii
  return radii.length === 4 ? [a, b, c, d] : undefined
}

type LayoutCornerRadii = readonly [number, number, number, number]

/*
 * Turns the loose JSON of a component file into state names, node trees and checked transitions.
 * readComponentFile gathers the trees itself and passes each transition through the valibot
 * schemas, which fill in defaults and map names to known constants. Trees stay raw here and are
 * read only when their state is shown.
 */
import { array, type InferOutput, looseObject, nullish, optional, parse, pipe, transform, unknown } from 'valibot'
import { maybe, numberOrZero, optionalText, textOrEmpty, whole } from '@/core/net/fields'
import { isObject } from '@/core/net/parseJson'
import { asList } from '@/core/script/fields'
import { debugLog } from '@/platform/log'
import { type FigmaEasing, figmaEasings, figmaTriggerTypes, matchFigmaEnum } from '../model/enumerations'
import type { Json } from '../model/jsonFields'
import { normaliseNodeName } from '../model/nodeNames'

/** What can be animated, by the name that files give it. */
const figmaPropertyTypes = {
  position: 'POSITION',
  size: 'SIZE',
  rotation: 'ROTATION',
  opacity: 'OPACITY',
  text: 'TEXT',
  fontSize: 'FONT_SIZE',
  fontFamily: 'FONT_FAMILY',
  fills: 'FILLS',
  strokes: 'STROKES',
  strokeWidth: 'STROKE_WIDTH',
  effects: 'EFFECTS',
  viewBox: 'VIEW_BOX',
  transform: 'TRANSFORM',
} as const
export type FigmaPropertyType = (typeof figmaPropertyTypes)[keyof typeof figmaPropertyTypes]

/**
 * A path is accepted in the input but not passed on; the node is named by the change around it.
 */
const FigmaPropertyChange = pipe(
  looseObject({
    name: nullish(unknown(), ''),
    path: optionalText,
    from: optional(unknown()),
    to: optional(unknown()),
  }),
  transform(({ name, from, to }) => ({ type: readPropertyType(`${name}`), from, to })),
)
export type FigmaPropertyChange = InferOutput<typeof FigmaPropertyChange>

const FigmaNodeChange = looseObject({
  /** The name of the changed node. */
  path: pipe(textOrEmpty, transform(normaliseNodeName)),
  properties: nullish(array(FigmaPropertyChange), []),
})

/**
 * A missing or null delay becomes 0 and a missing or null duration 300 ms. The output calls them
 * delay and duration.
 */
const FigmaTransition = pipe(
  looseObject({
    from: textOrEmpty,
    to: textOrEmpty,
    trigger: optional(unknown()),
    delayMs: nullish(whole, 0),
    durationMs: nullish(whole, 300),
    easing: optional(unknown()),
    changes: nullish(array(FigmaNodeChange), []),
    bezier: maybe(looseObject({ x1: numberOrZero, y1: numberOrZero, x2: numberOrZero, y2: numberOrZero })),
    spring: maybe(looseObject({ mass: numberOrZero, stiffness: numberOrZero, damping: numberOrZero })),
  }),
  transform(({ trigger, easing, delayMs, durationMs, ...same }) => ({
    ...same,
    trigger: matchFigmaEnum(figmaTriggerTypes, trigger, 'NONE'),
    easing: readEasing(easing),
    delay: delayMs,
    duration: durationMs,
  })),
)
export type FigmaTransition = InferOutput<typeof FigmaTransition>

export interface ComponentFile {
  /** The names of the states, in order. */
  variantOptions: readonly string[]
  /** The node trees of the states as text, by the state's place among the options. */
  states: ReadonlyMap<string, Json>
  /**
   * Order matters: lookups take the first transition that fits.
   */
  transitions: readonly FigmaTransition[]
}

/** Reads a component file. Whatever is broken is left out, with a line in the log. */
export function readComponentFile(json: Json): ComponentFile {
  const states = new Map<string, Json>()
  // Two layouts are read. { states: { 0: a, 1: b } } gives the keys "0" and "1", while { state0: a
  // } keeps the key "state0". A field "0" in the value tells them apart.
  for (const [key, value] of Object.entries(json)) {
    if (!key.startsWith('state')) continue
    if (!isObject(value)) {
      debugLog(`Warning: Invalid state data for ${key}: ${value}`)
    } else if (value['0'] === undefined) {
      states.set(key, value)
    } else {
      for (const [index, tree] of Object.entries(value)) {
        if (isObject(tree)) states.set(index, tree)
      }
    }
  }
  const { variantOptions = [], transitions } = json
  // The default covers only a missing field; null ends up here and gives an empty list.
  if (!Array.isArray(variantOptions)) debugLog(`Warning: Invalid variantOptions data: ${variantOptions}`)
  return {
    variantOptions: Array.isArray(variantOptions) ? variantOptions.map(String) : [],
    states,
    transitions: asList(transitions)
      .filter(isObject)
      .map(readTransition)
      .filter(transition => transition !== undefined),
  }
}

function readTransition(json: Json): FigmaTransition | undefined {
  try {
    // One field that does not fit drops the whole transition, but not its neighbours.
    return parse(FigmaTransition, json)
  } catch (error) {
    debugLog(`Warning: Failed to parse transition: ${error}`)
    return undefined
  }
}

function readPropertyType(name: string): FigmaPropertyType {
  // Searching the table's own entries keeps inherited names such as "toString" from matching.
  const known = Object.entries(figmaPropertyTypes).find(([key]) => key === name)
  if (!known) debugLog(`Warning: Unknown property type: ${name}`)
  // An unknown name counts as a position, so the transition around it survives.
  return known?.[1] ?? 'POSITION'
}

function readEasing(value: unknown): FigmaEasing {
  // Without an easing the transition's own bezier decides; if that is missing too, resolveCurve
  // falls back to a linear movement.
  if (typeof value !== 'string') return 'CUSTOM_CUBIC_BEZIER'
  const easing = matchFigmaEnum(figmaEasings, value, 'UNKNOWN')
  if (easing === 'UNKNOWN') debugLog(`FigmaEasing.UNKNOWN:: ${value}`)
  return easing
}

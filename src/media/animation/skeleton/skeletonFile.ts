/*
 * Describes with valibot what is read from a skeleton file and fills in what the file may leave
 * out, so that the readers meet complete values. `skeletonFile` covers the figure and passes its
 * animations on unchecked; `animationFile` describes a single one of those. The types come from
 * the schemas, so a changed field or default shows in the readers' types.
 */
import { array, type InferOutput, literal, number, object, optional, record, string, union, unknown } from 'valibot'
import { optionalText } from '@/core/net/fields'
import type { Colour } from './SkeletonData'

/** The skeleton file as it is written: what isn't named here is not read. */

const zero = optional(number(), 0)
/**
 * A left-out factor changes nothing, as 0 does for values that are added.
 */
const one = optional(number(), 1)
/**
 * Opaque white leaves a picture's own colours as they are.
 */
const colour = optional(string(), 'ffffffff')
/**
 * How a value changes until the next key. Without this field it changes evenly. Numbers are two handles (time, value)
 * for each of the key's values.
 */
const curve = optional(union([literal('stepped'), array(number())]))

const region = object({
  type: optional(literal('region'), 'region'),
  path: optional(string()),
  x: zero,
  y: zero,
  rotation: zero,
  scaleX: one,
  scaleY: one,
  width: number(),
  height: number(),
  color: colour,
})

const mesh = object({
  type: literal('mesh'),
  path: optional(string()),
  uvs: array(number()),
  triangles: array(number()),
  vertices: array(number()),
  color: colour,
})

/**
 * The union takes the first schema that fits, so the open one has to stand last. What ends there
 * keeps only its `type` and gives nothing to draw.
 */
const skin = object({
  name: string(),
  attachments: optional(record(string(), record(string(), union([region, mesh, object({ type: string() })]))), {}),
})

const valueKeys = optional(array(object({ time: zero, value: zero, curve })))
/**
 * Apart from `valueKeys`, because a key without a value has to mean the size at rest, not size 0.
 */
const factorKeys = optional(array(object({ time: zero, value: one, curve })))
const pairKeys = optional(array(object({ time: zero, x: zero, y: zero, curve })))
const factorPairKeys = optional(array(object({ time: zero, x: one, y: one, curve })))
const colourKeys = optional(array(object({ time: zero, color: colour, curve })))

const boneKeys = object({
  rotate: valueKeys,
  translate: pairKeys,
  translatex: valueKeys,
  translatey: valueKeys,
  scale: factorPairKeys,
  scalex: factorKeys,
  scaley: factorKeys,
  shear: pairKeys,
  shearx: valueKeys,
  sheary: valueKeys,
})

const slotKeys = object({
  attachment: optional(array(object({ time: zero, name: optionalText }))),
  rgba: colourKeys,
  rgb: colourKeys,
  alpha: factorKeys,
})

/**
 * A key without vertices brings the mesh back to its own shape.
 */
const deformKeys = object({
  deform: optional(array(object({ time: zero, offset: zero, vertices: optional(array(number()), []), curve }))),
})

/**
 * `drawOrder` has no default, so an animation that doesn't touch the order can be told from one
 * that does. A key without offsets brings back the order at rest.
 */
export const animationFile = object({
  bones: optional(record(string(), boneKeys), {}),
  slots: optional(record(string(), slotKeys), {}),
  attachments: optional(record(string(), record(string(), record(string(), deformKeys))), {}),
  drawOrder: optional(
    array(object({ time: zero, offsets: optional(array(object({ slot: string(), offset: number() })), []) })),
  ),
  events: optional(array(object({ time: zero, name: string() })), []),
})

export const skeletonFile = object({
  skeleton: optional(object({ x: zero, y: zero, width: zero, height: zero }), {}),
  bones: array(
    object({
      name: string(),
      parent: optional(string()),
      x: zero,
      y: zero,
      rotation: zero,
      scaleX: one,
      scaleY: one,
      shearX: zero,
      shearY: zero,
    }),
  ),
  slots: optional(
    array(
      object({
        name: string(),
        bone: string(),
        attachment: optional(string()),
        color: colour,
        blend: optional(
          union([literal('normal'), literal('additive'), literal('multiply'), literal('screen')]),
          'normal',
        ),
      }),
    ),
    [],
  ),
  skins: optional(array(skin), []),
  /** Each animation is read when it is first played. */
  animations: optional(record(string(), unknown()), {}),
})

export type SkeletonFile = InferOutput<typeof skeletonFile>
export type AnimationFile = InferOutput<typeof animationFile>

/** Reads a colour as red, green, blue and alpha from 0 to 1; a part that can't be read counts as 1. */
export function colourOf(hex: string): Colour {
  // An empty slice counts as ff, so a colour of six digits is opaque: ff8000 gives 1, 0.502, 0 and
  // 1.
  const part = (index: number) => {
    const value = Number.parseInt(hex.slice(index * 2, index * 2 + 2) || 'ff', 16) / 255
    return Number.isNaN(value) ? 1 : value
  }
  return [part(0), part(1), part(2), part(3)]
}

import {
  array,
  type GenericSchema,
  type InferOutput,
  minLength,
  nullish,
  object,
  pipe,
  rawTransform,
  safeParse,
  transform,
  unknown,
} from 'valibot'
import { isObject } from './parseJson'

/**
 * Reads the entries of a list each by itself: one that can't be used is left out. Where none can be used, the list is
 * broken, and not empty.
 */
export const readEach = <Schema extends GenericSchema>(schema: Schema) =>
  rawTransform<unknown[], InferOutput<Schema>[]>(({ dataset: { value }, addIssue, NEVER }) => {
    const read = value.map(item => safeParse(schema, item))
    const usable = read.flatMap(({ success, output }) => (success ? [output] : []))
    if (usable.length || !value.length) return usable
    addIssue()
    return NEVER
  })

/** Many servers send null for an empty list, or leave it out. */
const sent = nullish(array(unknown()), () => [])

/** A list in a reply, without the entries that can't be used. */
export const listOf = <Schema extends GenericSchema>(schema: Schema) => pipe(sent, readEach(schema))

/** A list without which there is nothing to show or to play: where it's empty, the reply is broken. */
export const filledListOf = <Schema extends GenericSchema>(schema: Schema) => pipe(listOf(schema), minLength(1))

/** A page of a list. */
export const pageOf = <Schema extends GenericSchema>(schema: Schema) => nullish(object({ content: listOf(schema) }), {})

/** A list where every entry gets its `place` in the reply, from 0, counting also those that are left out. */
export const placedListOf = <Schema extends GenericSchema>(schema: Schema) =>
  pipe(
    sent,
    transform(items => items.map((item, place) => (isObject(item) ? { ...item, place } : item))),
    readEach(schema),
  )

import { array, type GenericSchema, type InferOutput, pipe, rawTransform, safeParse, transform, unknown } from 'valibot'
import { isObject } from './parseJson'

/**
 * A list in a reply, whose entries stand each by itself: one that can't be used is left out. Where none can be used,
 * the reply is broken, and not empty.
 */
export const listOf = <Schema extends GenericSchema>(schema: Schema) =>
  pipe(
    array(unknown()),
    rawTransform<unknown[], InferOutput<Schema>[]>(({ dataset: { value }, addIssue, NEVER }) => {
      const read = value.map(item => safeParse(schema, item))
      const usable = read.flatMap(({ success, output }) => (success ? [output] : []))
      if (usable.length || !value.length) return usable
      addIssue()
      return NEVER
    }),
  )

/** The same list, where every entry gets its `place` in the reply, from 0, counting also those that are left out. */
export const placedListOf = <Schema extends GenericSchema>(schema: Schema) =>
  pipe(
    array(unknown()),
    transform(items => items.map((item, place) => (isObject(item) ? { ...item, place } : item))),
    listOf(schema),
  )

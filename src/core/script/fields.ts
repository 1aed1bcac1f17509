import {
  boolean,
  fallback,
  finite,
  type GenericSchema,
  nonEmpty,
  number,
  optional,
  pipe,
  string,
  transform,
  trim,
  union,
} from 'valibot'

/** Scripts are written by hand and by several tools: a number may stand as text, and a text as a number. */
export const text = union([string(), pipe(number(), transform(String))])

export const amount = union([pipe(number(), finite()), pipe(string(), trim(), nonEmpty(), transform(Number), finite())])

export const flag = union([
  boolean(),
  pipe(
    number(),
    transform(value => value > 0),
  ),
  pipe(
    string(),
    transform(value => value.toLowerCase() === 'true'),
  ),
])

/** A field that an item can do without: a wrong value counts as none. */
export const maybe = <Schema extends GenericSchema>(schema: Schema) => fallback(optional(schema), undefined)

export function listOf(value: unknown): unknown[] {
  return Array.isArray(value) ? value : []
}

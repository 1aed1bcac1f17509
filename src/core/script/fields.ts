import { boolean, finite, nonEmpty, number, pipe, string, transform, trim, union } from 'valibot'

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

/** The items of a list; none where it is anything else. */
export function asList(value: unknown): unknown[] {
  return Array.isArray(value) ? value : []
}

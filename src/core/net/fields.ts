import {
  boolean,
  fallback,
  type GenericSchema,
  integer,
  looseObject,
  nullish,
  number,
  optional,
  pipe,
  string,
  transform,
  union,
} from 'valibot'

// The fields of what comes from outside, such as a reply. What is lacking may be left out, or be null.

export const optionalText = nullish(string())
export const textOrEmpty = nullish(string(), '')

/** A text that some servers send alone, and others in a record, under one of these names. */
export const textIn = (...names: string[]) => {
  const firstIn = (record: Record<string, unknown>) => names.map(name => record[name]).find(Boolean)
  return union([string(), pipe(looseObject({}), transform(firstIn), string())])
}

export const optionalNumber = nullish(number())
export const numberOrZero = nullish(number(), 0)

export const whole = pipe(number(), integer())
export const optionalWhole = nullish(whole)

export const optionalFlag = nullish(boolean())
export const flagOrFalse = nullish(boolean(), false)

/** A field that can be done without: a wrong value counts as none. */
export const maybe = <Schema extends GenericSchema>(schema: Schema) => fallback(optional(schema), undefined)

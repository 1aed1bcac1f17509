import { boolean, integer, maxLength, minLength, number, pipe, regex, string, transform, union } from 'valibot'

/**
 * What a request may carry. Forms and addresses bring every value as text, JSON bodies bring it typed: both fit.
 * The app sends "none" as an empty text, which counts as absent: write `optional(text)`.
 */
export const text = pipe(
  union([string(), number()]),
  transform(value => `${value}`),
  maxLength(2000),
)

export const whole = pipe(union([pipe(string(), minLength(1)), number()]), transform(Number), integer())

export const real = pipe(
  union([pipe(string(), minLength(1)), number()]),
  transform(Number),
  number(), // refuses NaN
)

export const flag = pipe(
  union([boolean(), string(), number()]),
  transform(value => ['true', '1'].includes(`${value}`)),
)

export const phoneNumber = pipe(text, regex(/^1\d{10}$/, '手机号码格式不正确'))

/** Such as "2026-05". */
export const monthText = pipe(text, regex(/^\d{4}-(0[1-9]|1[0-2])$/))

import {
  boolean,
  check,
  finite,
  maxLength,
  maxValue,
  minLength,
  minValue,
  number,
  pipe,
  record,
  regex,
  safeInteger,
  string,
  transform,
  union,
} from 'valibot'

/**
 * What a request may carry. Forms and addresses bring every value as text, JSON bodies bring it typed: both fit.
 * The app sends "none" as an empty text, which counts as absent: write `optional(text)`.
 */
export const text = pipe(
  union([string(), number()]),
  transform(value => `${value}`),
  maxLength(2000),
)

/** A name, or another text that fits on a line. */
export const line = pipe(text, maxLength(100))

/** A finite number. One such as "1e999" can neither be counted with nor kept. */
export const real = pipe(union([pipe(string(), minLength(1)), number()]), transform(Number), finite())

export const whole = pipe(real, safeInteger())

/** How often something happened, or what it was worth: no child comes near the end. */
export const amount = pipe(real, minValue(0), maxValue(1_000_000))

/** Numbers by names that the app chooses. */
export const figures = pipe(
  record(pipe(string(), maxLength(50)), amount),
  check(given => Object.keys(given).length <= 50),
)

export const flag = pipe(
  union([boolean(), string(), number()]),
  transform(value => ['true', '1'].includes(`${value}`)),
)

export const phoneNumber = pipe(text, regex(/^1\d{10}$/, '手机号码格式不正确'))

/** A month, such as "2026-05". */
export const monthText = pipe(text, regex(/^\d{4}-(0[1-9]|1[0-2])$/))

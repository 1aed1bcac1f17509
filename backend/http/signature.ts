/*
 * Computes the signature that a request must carry, so that `api` can compare it with the one
 * sent. Parameters lose their files, are sorted by name, written as text and brought to the form
 * "a=1&b=2"; the headers and the hashed key follow, and MD5 is taken of the whole. Each step must
 * match the app's signing character for character, or its requests are refused.
 */
import { createHash, timingSafeEqual } from 'node:crypto'

interface SignedHeaders {
  appVersion: string
  nn: string
  tt: string
}

/** What the app signs: the parameters in fixed order and punctuation, then version, random number and time. */
export function signatureOf(parameters: unknown, { appVersion, nn, tt }: SignedHeaders, key: string): string {
  // For example, { b: 2, a: 'x y' } becomes "{a: x y, b: 2}" and then "a=xy&b=2".
  const signed = normalised(textOf(sorted(withoutNulls(parameters))))
  const headers = `appVersion=${appVersion.replaceAll(' ', '')}&nn=${nn}&tt=${tt}`
  const text = signed.length > 1 ? `${signed}&${headers}` : headers
  return md5(`${text}&${md5(key)}`)
}

export function sameSignature(one: string, other: string): boolean {
  // `timingSafeEqual` throws on buffers of unequal length, so lengths are compared first.
  return one.length === other.length && timingSafeEqual(Buffer.from(one), Buffer.from(other))
}

/** Files aren't signed. */
function withoutNulls(parameters: unknown): unknown {
  if (parameters === undefined || parameters === null) return ''
  if (!isRecord(parameters)) return parameters
  const signed = Object.entries(parameters).filter(([, value]) => !(value instanceof Blob))
  // A null field stays in the signed text as "name=" rather than vanishing.
  return Object.fromEntries(signed.map(([name, value]) => [name, value ?? '']))
}

function sorted(value: unknown): unknown {
  if (!isRecord(value)) return value
  // Compares by character codes, not by language, so "B" comes before "a".
  const names = Object.keys(value).sort((one, other) => (one < other ? -1 : 1))
  // A Map, because a record would put names that look like numbers first.
  return new Map(names.map(name => [name, sortedInside(value[name])]))
}

/**
 * Lists keep their order; only the records in them are sorted.
 */
function sortedInside(value: unknown): unknown {
  return Array.isArray(value) ? value.map(sorted) : sorted(value)
}

function textOf(value: unknown): string {
  if (value instanceof Map) return `{${[...value].map(([name, inner]) => `${name}: ${textOf(inner)}`).join(', ')}}`
  if (isRecord(value)) return textOf(new Map(Object.entries(value)))
  if (Array.isArray(value)) return `[${value.map(textOf).join(', ')}]`
  return String(value)
}

function normalised(text: string): string {
  // This also changes the values themselves: "10:30, ok" is signed as "10=30&ok". Square brackets
  // stay.
  return text.replaceAll(/[{} ]/g, '').replaceAll(':', '=').replaceAll(',', '&')
}

function md5(text: string): string {
  return createHash('md5').update(text).digest('hex')
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Map)
}

import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

export type Fields = Record<string, unknown>
export type RequestBody = Fields | unknown[] | FormData | undefined

/** What a signature is made of besides the body, and what the server needs to check it. */
interface Stamp {
  appVersion: string
  /** A random number below 65535. */
  nn: number
  /** The time in milliseconds since 1970. */
  tt: number
}

/** The headers by which the server sees that a request comes from the app and arrived as it was sent. */
export function buildRequestSignature(body: RequestBody, stamp: Stamp, key: string): Record<string, string> {
  const { appVersion, nn, tt } = stamp
  return { appVersion, nn: `${nn}`, tt: `${tt}`, sg: digest(`${signedText(body, stamp)}&${digest(key)}`) }
}

export function signedText(body: RequestBody, { appVersion, nn, tt }: Stamp): string {
  const about = normalised(textForm({ appVersion, nn, tt }))
  const parameters = normalised(parameterText(body))
  return parameters.length > 1 ? `${parameters}&${about}` : about
}

function parameterText(body: RequestBody): string {
  if (!body) return ''
  if (Array.isArray(body)) return textForm(body)
  const fields = Object.entries(body instanceof FormData ? Object.fromEntries(body) : body)
  const signed = fields.filter(([, value]) => !(value instanceof Blob)).map(([key, value]) => [key, value ?? ''])
  return textForm(Object.fromEntries(signed), true)
}

/** The same entries with their keys in ascending order, in the maps inside too. What is undefined isn't sent. */
export function sortMapKeysDeep(map: Fields): Fields {
  const keys = Object.keys(map).filter(key => map[key] !== undefined)
  keys.sort()
  return Object.fromEntries(keys.map(key => [key, sortedInside(map[key])]))
}

function sortedInside(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(element => (isMap(element) ? sortMapKeysDeep(element) : element))
  return isMap(value) ? sortMapKeysDeep(value) : value
}

function isMap(value: unknown): value is Fields {
  return typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Blob)
}

/** Sorts the keys itself where that is asked: a JavaScript object always has keys such as "10" first, as numbers. */
function textForm(value: unknown, sorted = false): string {
  if (Array.isArray(value)) return `[${value.map(element => textForm(element, sorted && isMap(element))).join(', ')}]`
  if (!isMap(value)) return `${value}`
  const keys = Object.keys(value).filter(key => value[key] !== undefined)
  if (sorted) keys.sort()
  return `{${keys.map(key => `${key}: ${textForm(value[key], sorted)}`).join(', ')}}`
}

function normalised(text: string): string {
  return text.replaceAll(/[{} ]/g, '').replaceAll(':', '=').replaceAll(',', '&')
}

function digest(text: string): string {
  return bytesToHex(md5(utf8ToBytes(text)))
}

import { isObject } from '@/core/net/parseJson'

/** A JSON object whose fields are still to be checked. */
export type Json = Readonly<Record<string, unknown>>

/** Gives the value if it has the right type, and throws otherwise; the key is for the message. */
export type Reader<T> = (value: unknown, key: string) => T

function wrong(key: string, wanted: string): never {
  throw new TypeError(`"${key}" is not ${wanted}`)
}

export const number: Reader<number> = (value, key) => (typeof value === 'number' ? value : wrong(key, 'a number'))
export const text: Reader<string> = (value, key) => (typeof value === 'string' ? value : wrong(key, 'a text'))
export const boolean: Reader<boolean> = (value, key) =>
  typeof value === 'boolean' ? value : wrong(key, 'true or false')
export const object: Reader<Json> = (value, key) => (isObject(value) ? value : wrong(key, 'an object'))
export const list: Reader<readonly unknown[]> = (value, key) => (Array.isArray(value) ? value : wrong(key, 'a list'))

export function listOf<T>(read: Reader<T>): Reader<readonly T[]> {
  return (value, key) => list(value, key).map(entry => read(entry, key))
}

/** The value of a field; nothing where the field is missing. */
export function optional<T>(json: Json, key: string, read: Reader<T>): T | undefined {
  const value = json[key]
  return value === undefined || value === null ? undefined : read(value, key)
}

export function required<T>(json: Json, key: string, read: Reader<T>): T {
  const value = optional(json, key, read)
  if (value === undefined) throw new TypeError(`"${key}" is missing`)
  return value
}

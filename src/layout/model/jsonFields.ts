/** A JSON object whose fields are still to be checked. */
export type Json = Readonly<Record<string, unknown>>

export function isObject(value: unknown): value is Json {
  return typeof value === 'object' && value !== null && !Array.isArray(value)
}

function wrong(key: string, wanted: string): never {
  throw new TypeError(`"${key}" is not ${wanted}`)
}

/** Each reader gives nothing for an absent field, and throws for a field of another type. */
export function numberIn(json: Json, key: string): number | undefined {
  const value = json[key] ?? undefined
  return value === undefined || typeof value === 'number' ? value : wrong(key, 'a number')
}

export function textIn(json: Json, key: string): string | undefined {
  const value = json[key] ?? undefined
  return value === undefined || typeof value === 'string' ? value : wrong(key, 'a text')
}

export function booleanIn(json: Json, key: string): boolean | undefined {
  const value = json[key] ?? undefined
  return value === undefined || typeof value === 'boolean' ? value : wrong(key, 'true or false')
}

export function objectIn(json: Json, key: string): Json | undefined {
  const value = json[key] ?? undefined
  return value === undefined || isObject(value) ? value : wrong(key, 'an object')
}

export function listIn(json: Json, key: string): readonly unknown[] | undefined {
  const value = json[key] ?? undefined
  return value === undefined || Array.isArray(value) ? value : wrong(key, 'a list')
}

export function objectsIn(json: Json, key: string): readonly Json[] | undefined {
  return listIn(json, key)?.map(entry => (isObject(entry) ? entry : wrong(key, 'a list of objects')))
}

export function required<T>(value: T | undefined, key: string): T {
  if (value === undefined) throw new TypeError(`"${key}" is missing`)
  return value
}

const secretField = /token|code|phone|mobile|password|openid|unionid|ticket|account|uuid/i
/** Phone numbers, codes and keys, wherever they stand in a text. */
const secretText = /\d{4,}|[\w+/=.-]{24,}/g

/** The value without whatever could sign somebody in: for logs and reports. */
export function redact(value: unknown, field = ''): unknown {
  if (secretField.test(field) && field !== 'errCode') return '***'
  if (typeof value === 'string') return value.replaceAll(secretText, '***')
  if (typeof value === 'number') return value < 1e9 ? value : '***'
  if (typeof value !== 'object' || value === null) return value
  if (value instanceof Blob) return `file of ${value.size} bytes`
  if (value instanceof FormData) return redact(Object.fromEntries(value))
  if (Array.isArray(value)) return value.map(element => redact(element))
  return Object.fromEntries(Object.entries(value).map(([key, inside]) => [key, redact(inside, key)]))
}

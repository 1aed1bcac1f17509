import type { Request } from 'express'

/** Where a request comes from. A home has a whole block of the long addresses. */
export function callerOf({ ip = '' }: Request): string {
  const short = ip.replace(/^::ffff:/, '')
  return short.includes(':') ? short.split(':').slice(0, 4).join(':') : short
}

import { AsyncLocalStorage } from 'node:async_hooks'
import type { Request } from 'express'

/** Where a request comes from. A home has a whole block of the long addresses. */
export function callerOf({ ip = '' }: Request): string {
  const short = ip.replace(/^::ffff:/, '')
  return short.includes(':') ? short.split(':').slice(0, 4).join(':') : short
}

/** For whom something is done: the number of the child, or where the request comes from. Slow work goes by turns. */
export const doneFor = new AsyncLocalStorage<string>()

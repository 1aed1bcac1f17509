import { AsyncLocalStorage } from 'node:async_hooks'
import type { Request } from 'express'

/** Where a request comes from. A home has a whole block of the long addresses, in which "::" stands for zeros. */
export function callerOf({ ip = '' }: Request): string {
  const start = ip.replace(/^::ffff:/, '').replace(/::.*/, '')
  return start.split(':').slice(0, 4).join(':')
}

/** For whom something is done: the number of the child, or where the request comes from. Slow work goes by turns. */
export const doneFor = new AsyncLocalStorage<string>()

import { AsyncLocalStorage } from 'node:async_hooks'
import type { Request } from 'express'

/**
 * The network address that a request comes from. Of an IPv6 address only the first half counts, as a home has a whole
 * block of them; "::" stands for zeros.
 */
export function callerOf({ ip = '' }: Request): string {
  const start = ip.replace(/^::ffff:/, '').replace(/::.*/, '')
  return start.split(':').slice(0, 4).join(':')
}

/** For whom the current work is done: the number of the child, or the address that asks. Slow work takes turns by it. */
export const doneFor = new AsyncLocalStorage<string>()

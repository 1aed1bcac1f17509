import type { Request } from 'express'
import { Refusal } from './endpoint'

const mostRemembered = 2000

/**
 * The app sends a change again when its answer didn't arrive, under the same key: then the first answer counts, and the
 * change is not made twice.
 */
export function answerOnce() {
  const answers = new Map<string, Promise<unknown>>()
  return (request: Request, answer: () => unknown): Promise<unknown> => {
    const given = request.get('Idempotency-Key')
    if (!given) return Promise.resolve().then(answer)
    const key = `${request.path} ${given}`
    const known = answers.get(key)
    if (known) return known
    const fresh = Promise.resolve().then(answer)
    answers.set(key, fresh)
    const [oldest = ''] = answers.keys()
    if (answers.size > mostRemembered) answers.delete(oldest)
    // What broke down may work the next time; a refusal stays one.
    fresh.catch(error => error instanceof Refusal || answers.delete(key))
    return fresh
  }
}

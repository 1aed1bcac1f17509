import type { Request } from 'express'
import { Refusal } from './endpoint'

const mostRemembered = 2000
const answers = new Map<string, Promise<unknown>>()

/**
 * The app sends a change again when its answer didn't arrive, under the same key: then the first answer counts, and the
 * change is not made twice.
 */
export function answerOnce(request: Request, answer: () => unknown): Promise<unknown> {
  const given = request.get('Idempotency-Key')
  if (!given) return Promise.resolve().then(answer)
  const key = [request.path, request.get('Authorization'), given].join(' ')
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

import type { GenericSchema, InferOutput } from 'valibot'
import { type ApiClient, newId } from '@/core/net/ApiClient'
import { ApiError } from '@/core/net/ApiError'
import { mayFail } from '@/core/net/mayFail'
import { retry } from '@/core/net/retry'
import type { Fields } from '@/core/net/signing'
import { notices } from '@/core/notices'
import { AppState } from '@/core/startup/AppState'
import { network } from '@/platform/network'

interface Spent<Result> {
  isDone: boolean
  /** The server's answer; undefined where it was lost. */
  result?: Result
  refusal?: string
}

interface Purchase<Shape> {
  /** The id of the product that is bought. */
  thing: number
  result: Shape
  /** Where the server tells what the child has. */
  changes: readonly string[]
  /** Asks the server whether the child has the product now, for a lost answer. */
  hasArrived: () => Promise<boolean>
}

const isWorthAnotherTry = (error: unknown) =>
  network.online &&
  error instanceof ApiError &&
  !error.loginEnded &&
  !['refused', 'receiveTimeout'].includes(error.kind)

/** The idempotency keys of purchases whose outcome isn't known yet, by what was bought. */
const open = new Map<string, string>()

/**
 * Pays for a product. A purchase keeps its idempotency key until its outcome is known, also over several taps, so that
 * the server counts it once. Where the answer is lost, `hasArrived` tells the outcome.
 */
export async function spend<Shape extends GenericSchema>(
  service: ApiClient,
  path: string,
  fields: Fields,
  { thing, result, changes, hasArrived }: Purchase<Shape>,
): Promise<Spent<InferOutput<Shape>>> {
  const purchase = `${AppState.instance.userId} ${path} ${thing}`
  const id = open.get(purchase) ?? newId()
  open.set(purchase, id)
  const done = notices.showLoadingMask()
  try {
    const reply = await retry(() => service.postQuiet(path, fields, { id, result, changes }), isWorthAnotherTry)
    open.delete(purchase)
    return { isDone: true, result: reply.result }
  } catch (error) {
    // A child whose sign-in has ended is on the login page already.
    if (!(error instanceof ApiError) || error.loginEnded) throw error
    if (error.kind !== 'refused' && !(await mayFail(hasArrived()))) return { isDone: false }
    open.delete(purchase)
    return error.kind === 'refused' ? { isDone: false, refusal: error.reason || '请稍后重试' } : { isDone: true }
  } finally {
    done()
  }
}

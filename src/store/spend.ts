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
  /** Missing where the reply got lost. */
  result?: Result
  refusal?: string
}

interface Purchase<Shape> {
  /** By its number in the shop. */
  thing: number
  result: Shape
  /** Reads again what the child has. */
  hasArrived: () => Promise<boolean>
}

const isWorthAnotherTry = (error: unknown) =>
  network.online &&
  error instanceof ApiError &&
  !error.loginEnded &&
  !['refused', 'receiveTimeout'].includes(error.kind)

/** Purchases of which nobody knows yet whether they were made, by what was bought. */
const open = new Map<string, string>()

/**
 * Pays for something. A purchase keeps its number until it is known whether it was made, also over another tap, and the
 * server counts it once. Where the reply gets lost, what the child has now tells it.
 */
export async function spend<Shape extends GenericSchema>(
  service: ApiClient,
  path: string,
  fields: Fields,
  { thing, result, hasArrived }: Purchase<Shape>,
): Promise<Spent<InferOutput<Shape>>> {
  const purchase = `${AppState.instance.userId} ${path} ${thing}`
  const id = open.get(purchase) ?? newId()
  open.set(purchase, id)
  const done = notices.showLoadingMask()
  try {
    const reply = await retry(() => service.postQuiet(path, fields, { id, result }), isWorthAnotherTry)
    open.delete(purchase)
    return { isDone: true, result: reply.result }
  } catch (error) {
    // Whose sign-in has ended is on the login page already, and knows why.
    if (!(error instanceof ApiError) || error.loginEnded) throw error
    if (error.kind !== 'refused' && !(await mayFail(hasArrived()))) return { isDone: false }
    open.delete(purchase)
    return error.kind === 'refused' ? { isDone: false, refusal: error.reason } : { isDone: true }
  } finally {
    done()
  }
}

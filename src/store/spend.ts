import type { GenericSchema, InferOutput } from 'valibot'
import type { ApiClient } from '@/core/net/ApiClient'
import { ApiError } from '@/core/net/ApiError'
import { patiently } from '@/core/net/patiently'
import type { Fields } from '@/core/net/signing'
import { notices } from '@/core/notices'
import { network } from '@/platform/network'

/** Either is missing where nobody knows: the reply got lost. */
interface Spent<Result> {
  result?: Result
  refusal?: string
}

const isWorthAnotherTry = (error: unknown) =>
  network.online &&
  error instanceof ApiError &&
  !error.loginEnded &&
  !['refused', 'receiveTimeout'].includes(error.kind)

/**
 * Pays for something. Whatever happens to the reply, the server counts all requests with one `id` once, so that this may
 * be asked again until it is known; the child is told nothing before.
 */
export async function spend<Shape extends GenericSchema>(
  service: ApiClient,
  path: string,
  fields: Fields,
  options: { id: string; result: Shape },
): Promise<Spent<InferOutput<Shape>>> {
  const done = notices.showLoadingMask()
  try {
    const { result } = await patiently(() => service.postQuiet(path, fields, options), isWorthAnotherTry)
    return { result }
  } catch (error) {
    if (!(error instanceof ApiError)) throw error
    return error.kind === 'refused' ? { refusal: error.reason } : {}
  } finally {
    done()
  }
}

import { reportUncaught } from '@/platform/errors'
import { ApiError } from './ApiError'

/** For a request that nobody misses: it gives nothing where it fails. Any other error is a fault of ours, and is reported. */
export async function mayFail<T>(request: Promise<T>): Promise<T | undefined> {
  try {
    return await request
  } catch (error) {
    if (!(error instanceof ApiError)) reportUncaught(error)
    return undefined
  }
}

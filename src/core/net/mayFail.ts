import { reportUncaught } from '@/platform/errors'
import { ApiError } from './ApiError'

/** The result of a request that isn't needed; nothing where it fails. Any other error is a fault of ours, and is reported. */
export async function mayFail<T>(request: Promise<T>): Promise<T | undefined> {
  try {
    return await request
  } catch (error) {
    if (!(error instanceof ApiError)) reportUncaught(error)
    return undefined
  }
}

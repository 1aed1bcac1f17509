import { wait } from '@/platform/clock'
import { network } from '@/platform/network'

/**
 * The pauses between tries: enough tries to get through where most fail, and yet the child hears in time that there is
 * no way.
 */
const pausesMs = [100, 200, 400, 800, 1000, 1000, 1000, 1000, 1000, 1000]

/** Loads something, and tries again after a broken connection, unless another try can't help. */
export async function retry<T>(load: () => Promise<T>, canHelp = (_error: unknown) => network.online): Promise<T> {
  for (const pause of pausesMs) {
    try {
      return await load()
    } catch (error) {
      if (!canHelp(error)) throw error
      await wait(pause)
    }
  }
  return load()
}

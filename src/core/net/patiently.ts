import { wait } from '@/platform/clock'
import { network } from '@/platform/network'

/** Long enough for a connection that keeps breaking, short enough to tell the child in time that there is none. */
const pausesMs = [200, 400, 800, 1600, 2000, 2000]

/** Asks again for what one broken connection has kept away, unless another try can't help. */
export async function patiently<T>(load: () => Promise<T>, canHelp = (_error: unknown) => network.online): Promise<T> {
  for (const pause of pausesMs)
    try {
      return await load()
    } catch (error) {
      if (!canHelp(error)) throw error
      await wait(pause)
    }
  return load()
}

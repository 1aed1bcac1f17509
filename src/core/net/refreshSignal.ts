import { network } from '@/platform/network'

const waiting = new Set<() => void>()

/**
 * Calls back when an open page should ask again: the network has returned, or a start is over for which cached replies
 * have served. Gives the function that ends it.
 */
export function watchRefreshSignal(update: () => void): () => void {
  const unwatch = network.watch(online => {
    if (online) update()
  })
  waiting.add(update)
  return () => {
    unwatch()
    waiting.delete(update)
  }
}

export function sendRefreshSignal(): void {
  for (const update of [...waiting]) update()
}

import { network } from '@/platform/network'

const waiting = new Set<() => void>()

/**
 * Calls back when new answers can take the place of earlier ones: the network has returned, or a start is over that went by
 * what the services had answered last.
 */
export function watchNewAnswers(update: () => void): () => void {
  const unwatch = network.watch(online => online && update())
  waiting.add(update)
  return () => {
    unwatch()
    waiting.delete(update)
  }
}

export function tellOfNewAnswers(): void {
  for (const update of [...waiting]) update()
}

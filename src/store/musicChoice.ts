import type { StoreProduct } from './gemStoreApi'

type Track = Pick<StoreProduct, 'productId' | 'isPurchased'>

/** The choice after a tap on a track: one track, or in random mode as many as the child likes. */
export function chooseTrack(chosen: readonly number[], { productId }: Track, randomMode: boolean): number[] {
  if (!randomMode) return [productId]
  return chosen.includes(productId) ? chosen.filter(id => id !== productId) : [...chosen, productId]
}

/**
 * The choice after a tap on the switch for the random mode: on, it begins with all tracks of the child; off, with the
 * first one.
 */
export function switchRandom(tracks: readonly Track[], randomMode: boolean): number[] {
  const own = tracks.filter(({ isPurchased }) => isPurchased).map(({ productId }) => productId)
  return randomMode ? own : own.slice(0, 1)
}

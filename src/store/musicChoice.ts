import type { StoreProduct } from './gemStoreApi'

type Track = Pick<StoreProduct, 'productId' | 'isPurchased'>

/** One track, or in random mode as many as the child likes. */
export function chooseTrack(chosen: readonly number[], { productId }: Track, randomMode: boolean): number[] {
  if (!randomMode) return [productId]
  return chosen.includes(productId) ? chosen.filter(id => id !== productId) : [...chosen, productId]
}

/** Random mode begins with all that the child has, and ends with the first. */
export function switchRandom(tracks: readonly Track[], randomMode: boolean): number[] {
  const own = tracks.filter(({ isPurchased }) => isPurchased).map(({ productId }) => productId)
  return randomMode ? own : own.slice(0, 1)
}

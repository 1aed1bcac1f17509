import { byName } from '@/layout'

const numbers = [1, 2, 3, 4] as const

/** The covers of an album's first packs, for its layout; places without a pack are hidden. */
export const albumCovers = (urls: readonly string[]) => ({
  pictures: byName(numbers, number => [`img_cover_${number}`, urls[number - 1]]),
  shown: byName(numbers, number => [`img_cover_${number}`, number <= urls.length]),
})

import { byName } from '@/layout'

const places = [1, 2, 3, 4] as const

/** The covers of an album's first packs, for its layout; places without a pack are hidden. */
export const albumCovers = (urls: readonly string[]) => ({
  pictures: byName(places, at => [`img_cover_${at}`, urls[at - 1]]),
  shown: byName(places, at => [`img_cover_${at}`, at <= urls.length]),
})

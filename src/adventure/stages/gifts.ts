import type { ContentCard } from '../letter/LetterReport'

/** Puts the presents into rows: up to two side by side, more in two rows of at most two. */
export function giftRows(cards: readonly ContentCard[]): ContentCard[][] {
  const upper = cards.length % 2 ? 1 : 2
  return [cards.slice(0, upper), cards.length > 2 ? cards.slice(upper, upper + 2) : []].filter(row => row.length > 0)
}

/** The cover of a song. Each three lessons of a level share one. */
export const musicCoverName = (lessonId: number): string =>
  `lv${Math.ceil(lessonId / 30)}-${Math.ceil((lessonId % 30) / 3)}.png`

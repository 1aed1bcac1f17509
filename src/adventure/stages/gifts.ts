import type { ContentCard } from '../letter/LetterReport'

/** Puts up to four presents into rows: two stand side by side, more in two rows. */
export function giftRows(cards: readonly ContentCard[]): (readonly ContentCard[])[] {
  if (!cards.length) return []
  if (cards.length <= 2) return [cards]
  const inUpperRow = cards.length === 3 ? 1 : 2
  return [cards.slice(0, inUpperRow), cards.slice(inUpperRow)]
}

/** The cover of a song. Each three lessons of a level share one. */
export const musicCoverName = (lessonId: number): string =>
  `lv${Math.ceil(lessonId / 30)}-${Math.ceil((lessonId % 30) / 3)}.png`

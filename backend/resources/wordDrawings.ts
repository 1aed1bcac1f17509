import { type Actor, picture, portrait, type Svg } from '../../design/art'
import { wordCards } from '../../design/art/words'
import { wordById } from '../content'

/** Friends whose names are asked in games like any word. */
const friendsOnCards: Record<string, Actor> = { joe: 'monkey', moq: 'moq', mallow: 'hedgehog' }

/** What a word's card shows, 480 x 480; nothing for what is no word. */
export function wordDrawing(id: string): Svg | undefined {
  const friend = friendsOnCards[id]
  if (friend) return portrait(friend, 480)
  const word = wordById(id)
  return word && (wordCards[id]?.draw() ?? (word.picture ? picture(word.picture, 240, 240, 440) : undefined))
}

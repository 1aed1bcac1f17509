import { type Actor, friends, picture, portrait, type Svg } from '../../design/art'
import { counted, hatCards, wordCards } from '../../design/art/words'
import { wordById } from '../content'

/** Friends whose names are asked in games like any word, and who did what in a story. */
const friendsOnCards: Record<string, Actor> = { ...friends, mallow: 'hedgehog' }

/** What a card shows, 480 x 480: a word, a friend, so many of a thing ("4-star"), or where a hat is. */
export function wordDrawing(id: string): Svg | undefined {
  const friend = friendsOnCards[id]
  if (friend) return portrait(friend, 480)
  const [, count, thing = id] = /^(\d+)-(.+)$/.exec(id) ?? []
  const word = wordById(thing)
  if (count) return word?.picture ? counted(Number(count), word.picture) : undefined
  return (
    hatCards[id]?.() ??
    (word && (wordCards[id]?.draw() ?? (word.picture ? picture(word.picture, 240, 240, 440) : undefined)))
  )
}

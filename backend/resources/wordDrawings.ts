import { type Actor, friends, picture, portrait, type Svg } from '../../design/art'
import { counted, hatCards, wordCards } from '../../design/art/words'
import { wordById } from '../content'

/** Friends with a card: games ask their names like any word, and stories ask who did something. */
const friendsOnCards: Record<string, Actor> = { ...friends, mallow: 'hedgehog' }

/** The drawing on a card, 480 x 480: a word, a friend, several of a thing ("4-star"), or a place where a hat is. */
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

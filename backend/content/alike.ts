// Which words a child could take for one another, so that no question has two right answers.
import type { Word } from '.'
import { linesOf } from './lines'

/** Pairs of words that would both fit the same gap. */
const twins = [
  ['hello', 'hi'],
  ['boy', 'girl'],
  ['quick', 'fast'],
  ['song', 'tune'],
  ['lonely', 'sad'],
  ['delicious', 'fresh'],
  ['small', 'little'],
  ['say', 'speak'],
  ['would like', 'want to'],
  ['true', 'real'],
  ['lost', 'missing'],
  ['maybe', 'probably'],
  ['quietly', 'gently'],
  ['on', 'above'],
  ['photo', 'picture'],
  ['house', 'home'],
  ['near', 'next to'],
  ['road', 'street'],
  ['second', 'moment'],
]

/** The topics that a word is a general name for: a ball is a toy. */
const kinds: Record<string, string[]> = {
  animal: ['animals'],
  vegetable: ['food'],
  toy: ['toys'],
  clothes: ['clothes'],
  weather: ['weather'],
  fruit: ['fruit'],
  food: ['food', 'fruit'],
  breakfast: ['food'],
  lunch: ['food'],
}

/** The topics that can be seen on a word's card, whose words fit it too: there are cows on the card of the farm. */
const shown: Record<string, string[]> = { ...kinds, farm: ['animals'], zoo: ['animals'] }

/**
 * Each line of lookalikes.txt: words whose drawings a child could take for one another. Behind a colon stand those that
 * only the first one is like.
 */
const lookalikes = linesOf('lookalikes.txt').flatMap(line => {
  const [one = '', ...others] = line.split(/:? /)
  return line.includes(':') ? others.map(other => [one, other]) : [[one, ...others]]
})

export const groupsOf = (word: Word): string[][] => lookalikes.filter(group => group.includes(word.id))

/** True where a child could take the drawing of one word for the other's. */
export const lookAlike = (one: Word, other: Word): boolean =>
  (one.picture !== null && one.picture === other.picture) || groupsOf(one).some(group => group.includes(other.id))

/** True where a child who hears `word` could as well choose the drawing of `other`. */
export const isRightToo = (word: Word, other: Word): boolean =>
  lookAlike(word, other) ||
  Boolean(kinds[word.id]?.includes(other.topic)) ||
  Boolean(shown[other.id]?.includes(word.topic))

export const meanAlike = (one: Word, other: Word): boolean =>
  twins.some(pair => pair.includes(one.en) && pair.includes(other.en)) ||
  one.zh.split('；').some(meaning => other.zh.split('；').includes(meaning))

// Which words a child could take for one another, so that no question has two right answers.
import { readFileSync } from 'node:fs'

/** Pairs of words that would both fit the same gap. */
const twins = [
  ['hello', 'hi'], ['boy', 'girl'], ['quick', 'fast'], ['song', 'tune'], ['lonely', 'sad'], ['delicious', 'fresh'], ['small', 'little'],
  ['say', 'speak'], ['would like', 'want to'], ['true', 'real'], ['lost', 'missing'], ['maybe', 'probably'], ['quietly', 'gently'],
  ['on', 'above'], ['photo', 'picture'], ['house', 'home'], ['near', 'next to'], ['road', 'street'], ['second', 'moment'],
]

/** The topics that a word is a general name for: a ball is a toy. */
const kinds = { animal: ['animals'], vegetable: ['food'], toy: ['toys'], clothes: ['clothes'], weather: ['weather'], fruit: ['fruit'], food: ['food', 'fruit'], breakfast: ['food'], lunch: ['food'] }
/** The topics that can be seen on a word's card, whose words fit it too: there are cows on the card of the farm. */
const shown = { ...kinds, farm: ['animals'], zoo: ['animals'] }

/**
 * Each line of lookalikes.txt: words whose drawings a child could take for one another. Behind a colon stand those that
 * only the first one is like.
 */
const lookalikes = readFileSync(new URL('lookalikes.txt', import.meta.url), 'utf8').trim().split('\n').flatMap(line => {
  const [one, ...others] = line.split(/:? /)
  return line.includes(':') ? others.map(other => [one, other]) : [[one, ...others]]
})
export const groupsOf = word => lookalikes.filter(group => group.includes(word.id))

export const lookAlike = (a, b) => (a.picture !== null && a.picture === b.picture) || groupsOf(a).some(group => group.includes(b.id))
/** True where a child who hears `word` could as well choose the drawing of `other`. */
export const isRightToo = (word, other) => lookAlike(word, other) || Boolean(kinds[word.id]?.includes(other.topic) || shown[other.id]?.includes(word.topic))
export const meanAlike = (a, b) => twins.some(pair => pair.includes(a.en) && pair.includes(b.en)) || a.zh.split('；').some(meaning => b.zh.split('；').includes(meaning))

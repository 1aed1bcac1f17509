// How near two words are: whoever isn't sure which one was said could mean the other.
import type { Word } from '.'
import { isRightToo, lookAlike } from './alike'

/** Topics whose words a child meets together. */
const worlds = [
  ['animals', 'nature'],
  ['food', 'fruit'],
  ['people', 'family', 'jobs'],
  ['toys', 'hobbies', 'sports'],
  ['hobbies', 'music', 'celebrations'],
  ['home', 'school', 'communication', 'art', 'science', 'materials', 'travel'],
  ['nature', 'weather', 'sky', 'daily life'],
  ['transport', 'places', 'travel'],
  ['places', 'shopping'],
  ['body', 'health', 'feelings', 'clothes'],
  ['feelings', 'describing'],
  ['colours', 'shapes'],
  ['numbers', 'time'],
  ['numbers', 'positions'],
]

/**
 * Words that are nearer to each other than to the rest of their topic: a sword isn't told from an alien, but from what
 * else a king has.
 */
const belongings = [['sword', 'castle', 'treasure']]

/** How near the topics are: 2 for the same topic, 1 for one beside it. */
function likeKind(one: Word, other: Word): number {
  if (one.topic === other.topic) return 2
  return worlds.some(world => world.includes(one.topic) && world.includes(other.topic)) ? 1 : 0
}

const soundsOf = ({ ipa }: Word): string[] => ipa.replace(/[ˈˌː() ./]/g, '').match(/tʃ|dʒ|[eaɔ]ɪ|[aə]ʊ|[ɪeʊ]ə|./g) ?? []

/**
 * How alike two words sound: 2 where they begin with the same two sounds, or differ in one sound only; 1 where just the
 * first sound is the same.
 */
function likeSound(one: Word, other: Word): number {
  const sounds = soundsOf(one)
  const otherSounds = soundsOf(other)
  const beginAlike = sounds[0] === otherSounds[0]
  if (beginAlike && sounds[1] === otherSounds[1]) return 2
  const isAsLong = sounds.length === otherSounds.length
  if (isAsLong && sounds.filter((sound, at) => sound !== otherSounds[at]).length <= 1) return 2
  return beginAlike ? 1 : 0
}

const belongTogether = (one: Word, other: Word) =>
  belongings.some(ids => ids.includes(one.id) && ids.includes(other.id))

/** How easily one word is taken for the other: the higher, the likelier. The same part of speech counts too. */
export const nearness = (one: Word, other: Word): number =>
  2 * likeKind(one, other) +
  1.2 * likeSound(one, other) +
  (one.pos === other.pos ? 2 : 0) +
  (belongTogether(one, other) ? 1.5 : 0)

/** True where two words are of one kind, or sound much alike; for beginners, the same first sound is enough. */
export const isNear = (one: Word, other: Word, forBeginners: boolean): boolean =>
  likeKind(one, other) > 0 || likeSound(one, other) > (forBeginners ? 0 : 1)

/**
 * The three cards that a child who hears the word could most easily mean by mistake; those that it is just learning come
 * first. None is right as well, or could be taken for another one.
 */
export function wrongCards(word: Word, cards: Word[], isLearntNow: (card: Word) => boolean): Word[] {
  const worth = (card: Word) => nearness(word, card) + (isLearntNow(card) ? 2.5 : 0)
  const possible = cards.filter(card => card !== word && !isRightToo(word, card))
  const wrong: Word[] = []
  for (const card of possible.sort((one, other) => worth(other) - worth(one))) {
    if (wrong.length < 3 && !wrong.some(chosen => lookAlike(chosen, card))) wrong.push(card)
  }
  return wrong
}

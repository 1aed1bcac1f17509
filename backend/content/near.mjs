// How near two words are: whoever isn't sure which one was said could mean the other.
import { readFileSync } from 'node:fs'
import { isRightToo, lookAlike } from './alike.mjs'

const ipa = JSON.parse(readFileSync(new URL('ipa.json', import.meta.url), 'utf8'))

/** Topics whose words a child meets together. */
const worlds = [
  ['animals', 'nature'], ['food', 'fruit'], ['people', 'family', 'jobs'], ['toys', 'hobbies', 'sports'], ['hobbies', 'music', 'celebrations'],
  ['home', 'school', 'communication', 'art', 'science', 'materials', 'travel'], ['nature', 'weather', 'sky', 'daily life'], ['transport', 'places', 'travel'], ['places', 'shopping'],
  ['body', 'health', 'feelings', 'clothes'], ['feelings', 'describing'], ['colours', 'shapes'], ['numbers', 'time'], ['numbers', 'positions'],
]

/**
 * Words that are nearer to each other than to the rest of their topic: a sword isn't told from an alien, but from what
 * else a king has.
 */
const belongings = [['sword', 'castle', 'treasure']]

/** How near the topics are: 2 for the same topic, 1 for one beside it. */
function likeKind(a, b) {
  if (a.topic === b.topic) return 2
  return worlds.some(world => world.includes(a.topic) && world.includes(b.topic)) ? 1 : 0
}

const soundsOf = ({ en }) => ipa[en].replace(/[ˈˌː() .]/g, '').match(/tʃ|dʒ|[eaɔ]ɪ|[aə]ʊ|[ɪeʊ]ə|./g)

/**
 * How alike two words sound: 2 where they begin with the same two sounds, or differ in one sound only; 1 where just the
 * first sound is the same.
 */
function likeSound(a, b) {
  const [one, other] = [soundsOf(a), soundsOf(b)]
  const beginAlike = one[0] === other[0]
  const others = one.length === other.length ? one.filter((sound, at) => sound !== other[at]).length : Number.POSITIVE_INFINITY
  if (others <= 1 || (beginAlike && one[1] === other[1])) return 2
  return beginAlike ? 1 : 0
}

const belongTogether = (a, b) => belongings.some(ids => ids.includes(a.id) && ids.includes(b.id))

/** How near two words are: the higher, the nearer. The same part of speech counts too. */
export const nearness = (a, b) =>
  2 * likeKind(a, b) + 1.2 * likeSound(a, b) + (a.pos === b.pos ? 2 : 0) + (belongTogether(a, b) ? 1.5 : 0)

/** True where two words are of one kind, or sound much alike; for beginners, the same first sound is enough. */
export const isNear = (a, b, forBeginners) => likeKind(a, b) > 0 || likeSound(a, b) > (forBeginners ? 0 : 1)

/** Of these cards, the three that are nearest to the word's own; none is right as well, or could be taken for another one. */
export function wrongCards(word, cards, isLearntNow) {
  const worth = other => nearness(word, other) + (isLearntNow(other) ? 2.5 : 0)
  const wrong = []
  for (const other of cards.filter(card => card !== word && !isRightToo(word, card)).sort((a, b) => worth(b) - worth(a)))
    if (wrong.length < 3 && !wrong.some(one => lookAlike(one, other))) wrong.push(other)
  return wrong
}

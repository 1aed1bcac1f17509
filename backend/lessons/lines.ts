import { friends } from '../../design/art'
import { type Course, type Line, levels, type Pair, type Word, wordsOf } from '../content'
import { isUnmistakable } from '../words/questions'

/** Somebody who has begun to dance, drum or run goes on with it. */
const goesOn = (action: string) => ({ state: 'happy', action, default_action: action })

/** A mood colours the whole line and how its speaker stands there afterwards, or shows in a movement before it. */
const moods: Record<string, { state?: string; action?: string; default_action?: string }> = {
  happy: { state: 'happy' },
  excited: { state: 'happy', action: 'cheer' },
  surprised: { action: 'jump' },
  thinking: { action: 'think' },
  worried: { action: 'sad' },
  sad: { state: 'sad', action: 'sad' },
  angry: { state: 'angry' },
  sleepy: { state: 'sleepy' },
  flying: { state: 'flying' },
  dancing: goesOn('dance'),
  drumming: goesOn('drum'),
  running: goesOn('run'),
}

/** Who says a line, or listens while the child says it: whoever spoke last, at the beginning whoever speaks next. */
export function partnerAt({ dialogue }: Course, index: number): string {
  const partner = speakersOf(dialogue.slice(0, index + 1)).at(-1) ?? speakersOf(dialogue)[0]
  if (!partner) throw new Error('the child talks to nobody')
  return partner
}

/** How many lines are looked at for the moods at the beginning: what happens later doesn't trouble anybody yet. */
const firstLinesSeen = 3

/** The moods that are seen before anybody speaks of them. */
const seenFirst = ['sad', 'angry', 'sleepy']

/** How each friend feels from the beginning. */
export function firstMoods({ dialogue }: Course) {
  const others = dialogue.filter(({ speaker }) => speaker !== 'player')
  const firstLines = others.filter(({ speaker }, at) => others.findIndex(line => line.speaker === speaker) === at)
  return firstLines
    .filter(line => dialogue.indexOf(line) < firstLinesSeen && seenFirst.includes(line.mood))
    .map(({ speaker, mood }) => ({ type: 'state', character: speaker, state: moods[mood]?.state }))
}

/** True where a text names this friend, or is the id of its card. */
export const isNamed = (who: string, text: string): boolean =>
  new RegExp(`\\b${who.replaceAll('-', '.')}\\b`, 'i').test(text)

/** How many friends are on stage from the beginning. */
const firstOnStage = 2

/** A scene without its weather or time of day: in rain, in snow or at night it is the same place. */
const spotOf = (scene: string) => scene.replace(/_(in|at)_[a-z]+$/, '')

/** Where the play is when a line begins. */
const placeAt = ({ scene, changes }: Course, index: number) =>
  spotOf(changes.findLast(({ from }) => from <= index + 1)?.scene ?? scene)

/** Who speaks in the place where the play begins, in the order in which they do. */
export function firstCast(course: Course): string[] {
  return [...new Set(speakersOf(course.dialogue.filter((_, at) => placeAt(course, at) === spotOf(course.scene))))]
}

/** Between which lines the play stays in the place of this one. */
function stayAround({ scene, changes }: Course, index: number): [start: number, end?: number | undefined] {
  const moves = changes.filter((change, at) => spotOf(change.scene) !== spotOf(changes[at - 1]?.scene ?? scene))
  const starts = moves.map(({ from }) => from - 1)
  return [starts.findLast(at => at <= index) ?? 0, starts.find(at => at > index)]
}

const speakersOf = (lines: Line[]) => lines.map(({ speaker }) => speaker).filter(who => who !== 'player')

/** Who stands there when a line begins: whoever came in took the place of the one who hadn't spoken last. */
function pairAt(course: Course, index: number): string[] {
  const [start, end] = stayAround(course, index)
  const heard = speakersOf(course.dialogue.slice(start, index)).reverse()
  return [...new Set([...heard, ...speakersOf(course.dialogue.slice(start, end))])].slice(0, firstOnStage)
}

/** Who listens while the child says a line: whoever it calls by name, or spoke last. */
function listenerAt(course: Course, index: number): string {
  const { en } = course.dialogue[index]!
  const isCalled = (who: string) => new RegExp(`(^|[,.!?] )${who.replaceAll('-', '.')}[,.!?]`, 'i').test(en)
  return pairAt(course, index).find(isCalled) ?? partnerAt(course, index)
}

/** Who was heard in the place of a line before the play came there, on an earlier visit. */
function heardBefore(course: Course, index: number): string[] {
  const [start] = stayAround(course, index)
  const earlier = [...course.dialogue.keys()].slice(0, start)
  return earlier.filter(at => placeAt(course, at) === placeAt(course, index)).map(at => voiceAt(course, at))
}

/** Who could ask something about a line: first whoever is there, then who has been there. */
export function witnessesOf(course: Course, index: number): string[] {
  const { dialogue } = course
  const [start] = stayAround(course, index)
  const speakers = (from: number) => speakersOf(dialogue.slice(from, index + 1))
  return [...speakers(start), ...heardBefore(course, index), ...speakers(0)]
}

/**
 * Who says a line. What the child is going to say is said by a friend who is there, but never by the one to whom it is
 * said: nobody answers themselves. Where only that one is there, a friend from outside of the story helps.
 */
export function voiceAt(course: Course, index: number): string {
  const { dialogue } = course
  const { speaker, en } = dialogue[index]!
  if (speaker !== 'player') return speaker
  const cast = speakersOf(dialogue)
  const before = speakersOf(dialogue.slice(0, index))
  const after = speakersOf(dialogue.slice(index))
  const [start, end] = stayAround(course, index)
  const firstThere = [...new Set(speakersOf(dialogue.slice(start, end)))].slice(0, firstOnStage)
  const isThere = (who: string) => [...speakersOf(dialogue.slice(start, index)), ...firstThere].includes(who)
  // A question is meant for whoever answers it, and anything else for whoever spoke last, unless it calls somebody.
  let meant = before.at(-1) ?? after[0]
  if (cast.some(who => isNamed(who, en))) meant = undefined
  if (en.endsWith('?')) meant = after[0]
  const helpers = Object.keys(friends).filter(who => who !== meant && !isNamed(who, en))
  const story = dialogue.map(line => line.en).join(' ')
  const isOutside = (who: string) => !cast.includes(who) && !isNamed(who, story)
  const isKnown = (who: string) => before.includes(who)
  const wasThere = () => heardBefore(course, index).find(who => helpers.includes(who))
  return (
    helpers.find(isThere) ?? wasThere() ?? helpers.find(isKnown) ?? helpers.find(isOutside) ?? partnerAt(course, index)
  )
}

/** Sentences that a child says only of itself: no friend says them first, but a voice for the child does. */
const onlyOfItself = /<player>|^(\w+! )?(I'm from|I have|I can|I want|My)\b/

/** A line of the play as a script item; the card of a word can stand beside it. */
export function lineItem(course: Course, index: number, card?: string) {
  const line = course.dialogue[index]!
  if (line.childReads) {
    const helper = onlyOfItself.test(line.en) && beginners.has(course.level) ? 'player' : voiceAt(course, index)
    return readAloud(course, line, listenerAt(course, index), helper)
  }
  const [start] = stayAround(course, index)
  // The first line in a new place comes before any movement, as nobody was heard on the way.
  return { ...saidLine(line), ...(start === index && { action: undefined }), ...(card && { image: card }) }
}

/** The fewest lines between two cards: with more pictures, bubbles would be noise. */
const linesForEachCard = 4

/**
 * The cards that stand beside lines, by the line's index: each time the one new word there, unless it is seen on the
 * stage at some time.
 */
export function cardsIn(course: Course): Map<number, string> {
  const { dialogue, changes, worn } = course
  const onStage = [course, ...changes].flatMap(({ scene, things }) => [
    scene,
    ...things.flatMap(thing => thing.split('_')),
  ])
  const seen = [...onStage, ...worn.map(({ thing }) => thing), ...dialogue.map(({ speaker }) => speaker)]
  /** True where a word is seen on the stage; an "otter-mum" is a mum. */
  const isSeen = ({ id, picture }: Word) =>
    seen.some(name => name === id || name === picture || name.endsWith(`-${id}`))
  const clear = wordsOf(course).filter(isUnmistakable)
  const heardIn = (line: Line) => clear.filter(({ en }) => new RegExp(`\\b${en}(e?s)?\\b`, 'i').test(line.en))
  const heardWords = new Set<Word>()
  const cards = new Map<number, string>()
  let next = 0
  for (const [index, line] of dialogue.entries()) {
    const [word, another] = heardIn(line)
    const isNew = word && !another && !heardWords.has(word) && !isSeen(word)
    for (const one of heardIn(line)) heardWords.add(one)
    if (!isNew || line.childReads || line.picture || index < next) continue
    cards.set(index, word.id)
    next = index + linesForEachCard
  }
  return cards
}

export const saidLine = ({ speaker, mood, en, zh, picture }: Line) => ({
  type: 'dialogue',
  character: speaker,
  text: en,
  text_zh: zh,
  ...(picture && { image: picture, image_only: true }),
  ...moods[mood],
})

/** The levels where children hear a line before they say it themselves. */
const beginners = new Set(levels.filter(({ band }) => band === 'enlighten' || band === 'starters').map(({ id }) => id))

/**
 * The item where the child reads a sentence aloud to a listener. The helper says it first on beginners' levels, and
 * otherwise only where it was difficult.
 */
export function readAloud(course: Course, { en, zh }: Pair, listener: string, helper = listener) {
  const isHeardFirst = beginners.has(course.level)
  const again = { type: 'dialogue', character: helper, text: en, text_zh: zh }
  return {
    type: 'assess',
    character: isHeardFirst ? helper : listener,
    text: isHeardFirst ? en : undefined,
    assess_text: en,
    tips: zh,
    // A child who couldn't say the sentence hears it, and tries again.
    feedback: helper === 'player' ? undefined : [[again]],
    skill_type: 'Speaking',
    test_point: pointIn(course, en),
  }
}

/**
 * The text by which a sentence is remembered as a weak point; one with the child's own name in it goes by the pattern
 * it teaches.
 */
export function pointIn({ patterns }: Course, sentence: string): string {
  return sentence.includes('<player>') ? (patterns[0]?.en ?? sentence) : sentence
}

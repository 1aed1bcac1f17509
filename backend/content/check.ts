// What is wrong with the curriculum, as a list of texts; its test prints them.
import { isPicture } from '../../design/art/pictures'
import { hatCards } from '../../design/art/words/hatCards'
import type { Course, Line, Pair, Question } from '.'
import { isRightToo } from './alike'
import { audioStories, pictureBooks } from './books'
import { characters, courses, levels } from './courses'
import { irregular, stemsOf } from './forms'
import { isNear } from './near'
import { albums } from './packs'
import { slug } from './readLevels'
import { textbooks } from './textbooks'
import { words } from './words'

export const faults: string[] = []

function expect(holds: unknown, where: string, what: string): void {
  if (!holds) faults.push(`${where}: ${what}`)
}

const wordById = new Map(words.map(word => [word.id, word]))
const partsOfSpeech = ['n.', 'v.', 'adj.', 'adv.', 'pron.', 'prep.', 'num.', 'int.', 'conj.', 'phr.']
const speakers = new Set(characters.map(one => one.id))
const calmMoods = ['normal', 'happy', 'excited', 'surprised', 'thinking', 'worried', 'sad', 'angry', 'sleepy']
const moods = new Set([...calmMoods, 'dancing', 'drumming', 'running', 'flying'])
const tokensIn = (text: string): string[] =>
  text
    .replaceAll('<player>', '')
    .toLowerCase()
    .match(/[a-z][a-z']*/g) ?? []
const isChinese = (text: string) => /[\u4e00-\u9fff]/.test(text)

function checkIds(name: string, list: { id: string | number }[]): void {
  const seen = new Set<string | number>()
  for (const { id } of list) {
    expect(!seen.has(id), name, `the id ${id} comes twice`)
    seen.add(id)
  }
}

function checkPicture(where: string, picture: string): void {
  expect(isPicture(picture), where, `there is no drawing "${picture}"`)
}

function checkWordIds(where: string, ids: string[]): void {
  for (const id of ids) expect(wordById.has(id), where, `there is no word "${id}"`)
  expect(new Set(ids).size === ids.length, where, 'a word comes twice')
}

/** A pair of texts: English without Chinese signs, and a Chinese text (a name or "OK" may stand alone). */
function checkPair(where: string, { en, zh }: Pair): void {
  expect(en && zh, where, `a text is missing beside "${en || zh}"`)
  expect(en && !isChinese(en) && !/[，。！？“”’]/.test(en), where, `Chinese signs in "${en}"`)
  expect(zh && (isChinese(zh) || /\d{3}/.test(zh)), where, `no Chinese for "${en}"`)
}

function checkLines(where: string, lines: Line[], least: number, most: number): void {
  expect(lines.length >= least && lines.length <= most, where, `${lines.length} lines`)
  expect(
    lines.some(line => line.childReads),
    where,
    'nothing for the child to read',
  )
  for (const line of lines) {
    checkPair(where, line)
    if (line.childReads) expect(line.en.split(' ').length <= 18, where, `too long to read aloud: ${line.en}`)
    expect(speakers.has(line.speaker), where, `nobody is called ${line.speaker}`)
    expect(moods.has(line.mood), where, `no mood ${line.mood}`)
  }
}

// Words
checkIds('words', words)
for (const word of words) {
  checkPair(word.id, word)
  checkPair(word.id, word.example)
  expect(/^\/\S.*\/$/.test(word.ipa) && !word.ipa.includes('undefined'), word.id, 'no sound')
  expect(partsOfSpeech.includes(word.pos), word.id, `no part of speech ${word.pos}`)
  expect(word.topic && word.level >= 1 && word.level <= 22, word.id, 'topic or level is missing')
  if (word.picture) checkPicture(word.id, word.picture)
}
const examples = new Set(words.map(word => word.example.en))
expect(examples.size === words.length, 'words', 'two words share an example sentence')
const drawn = words.filter(word => word.picture).length
expect(drawn >= 450, 'words', `only ${drawn} have a picture`)

// Courses
checkIds('courses', courses)
checkIds(
  'questions',
  courses.flatMap(course => course.questions),
)
expect(levels.length === 22, 'levels', `${levels.length} instead of 22`)
for (const { id } of levels) {
  expect(courses.filter(course => course.level === id).length >= 6, `level ${id}`, 'fewer than six courses')
}

function checkQuestion({ id, kind, ask, say, right, wrong }: Course['questions'][number]): void {
  if (kind === 'say') return
  if (typeof right !== 'string') {
    expect(kind === 'order' && right.length >= 3 && right.length <= 10, id, `${right.length} pieces to order`)
    return
  }
  const answers = [right, ...wrong]
  expect(wrong.length >= 2, id, 'fewer than two wrong answers')
  // What is heard has no full stop.
  const sounds = answers.map(answer => answer.toLowerCase().replace(/[.!?]+$/, ''))
  expect(new Set(sounds).size === answers.length, id, `an answer comes twice: ${answers.join(' / ')}`)
  if (kind === 'fill') expect(ask.split('___').length === 2, id, 'needs one gap')
  if (kind === 'listen') expect(say === right, id, 'the right answer is not what is said')
  if (kind === 'picture') {
    // Other words have a drawing that is made for them alone.
    const pictures = answers.flatMap(answer => wordById.get(answer)?.picture ?? [])
    expect(new Set(pictures).size === pictures.length, id, 'two answers have the same drawing')
  }
}

const isIn = (text: string, { en }: Pair) => new RegExp(`\\b${en}`, 'i').test(text)

/**
 * Checks the wrong cards of a question: a child could mean each of them, and none is right as well. From level 11 on, a
 * card isn't near just because it is in the story or has one sound in common.
 */
function checkWrongCards({ level, wordIds, dialogue }: Course, { say = '', right, wrong }: Question): void {
  const word = wordById.get(`${right}`)
  const story = dialogue.map(line => line.en).join(' ')
  const isEasy = level < 11
  for (const other of wrong.flatMap(id => wordById.get(id) ?? [])) {
    const where = `the card of "${other.en}" beside "${right}" (${level})`
    const isOfStory = wordIds.includes(other.id) || isIn(story, other)
    if (word) expect(isNear(word, other, isEasy) || (isEasy && isOfStory), where, 'nobody would mean it')
    expect(!(word && isRightToo(word, other)) && !isIn(say, other), where, 'it is right as well')
  }
}

function checkThings(where: string, things: string[]): void {
  const pictures = things.filter(Boolean).flatMap(thing => thing.replace(/_(on|in|behind)_[a-z-]+$/, '').split('_'))
  for (const picture of pictures) checkPicture(where, picture)
  expect(things.length <= 3, where, 'more on its stage than there is room for')
}

/** What children who can't read, or hardly, are asked and told. */
function checkForBeginners({ id, level, patterns, dialogue, questions, drills }: Course): void {
  if (level <= 5) {
    const kinds = [...questions, ...Object.values(drills)].map(({ kind }) => kind)
    expect(
      kinds.every(kind => kind === 'picture' || kind === 'say'),
      id,
      'has to be read',
    )
  }
  if (level > 6) return
  for (const { en } of [...dialogue, ...patterns]) {
    const length = en.split(/\s+/).filter(part => /\w/.test(part)).length
    expect(length <= 8, id, `more than eight words: ${en}`)
  }
}

for (const course of courses) {
  const { id, wordIds, patterns, task, dialogue, questions, drills } = course
  checkWordIds(id, wordIds)
  expect(wordIds.length >= 6 && wordIds.length <= 10, id, `${wordIds.length} words`)
  expect(patterns.length >= 2 && patterns.length <= 3, id, `${patterns.length} sentence patterns`)
  expect(questions.length >= 6 && questions.length <= 10, id, `${questions.length} questions`)
  checkLines(id, dialogue, 8, 14)
  const sentences = patterns.map(({ en }) => slug(en))
  expect(!wordIds.some(word => sentences.includes(word)), id, 'a word is also one of its sentences')
  for (const pattern of patterns) checkPair(id, pattern)
  checkPair(id, task)
  checkPair(id, { en: task.keySentence, zh: task.keySentenceZh })
  checkPair(id, { en: course.title, zh: course.titleZh })
  expect(course.goal.length <= 36, id, `the goal is long: ${course.goal}`)
  if (course.picture) checkPicture(id, course.picture)
  for (const { things } of [course, ...course.changes]) checkThings(id, things)
  for (const { who, thing } of course.worn) {
    const isInPlay = dialogue.some(({ speaker }) => speaker === who)
    expect(isInPlay, id, `${who} has ${thing} on, and isn't in the play`)
    const hasCard = thing === 'nothing' || speakers.has(thing) || wordById.has(thing) || thing in hatCards
    expect(hasCard, id, `nobody can have ${thing} on: it has no card`)
  }
  questions.forEach(checkQuestion)
  for (const question of [...questions, ...Object.values(drills)]) {
    if (question.kind === 'picture') checkWrongCards(course, question)
  }
  checkForBeginners(course)
}

// Does a dialogue use words that the child has met? Met are: the words and sentence patterns of all courses so far, in
// every form; the little words that hold any sentence together; names; and sounds such as "quack".
const littleWords =
  `a an the i you he she it we they me him her us them my your his its our their mine yours ours this that
  these those here there am is are was were be been being do does did done doing have has had having can could will would
  shall may what who whose which where when why how and or but if as of to in on at for from with by about into out off up
  down over after before not no yes oh ah aha ok hmm um wow ouch shh mmm please thank thanks sorry hello very too so then
  some any all many much more most one's just also only well mr mrs miss sir madam`.split(/\s+/)
const endings = ['s', 'es', 'd', 'ed', 'ing', 'r', 'er', 'st', 'est', 'ly', 'y']

function everyForm(word: string): string[] {
  const regular = stemsOf(word).flatMap(stem => endings.map(ending => stem + ending))
  return [word, ...(irregular[word]?.split(' ') ?? []), ...regular]
}

const bare = (token: string) => token.replace(/n't$/, '').replace(/'(s|m|re|ll|ve|d)?$/, '')
const names = new Set([...characters.flatMap(one => tokensIn(one.name)), 'mia', 'snow', 'leo', 'tom', 'rose'])

const met = new Set([...littleWords, 'ca', 'wo'])
for (const { id, wordIds, patterns, dialogue } of courses) {
  const taught = [...wordIds.flatMap(word => wordById.get(word) ?? []), ...patterns]
  for (const token of taught.flatMap(({ en }) => tokensIn(en))) {
    for (const form of everyForm(bare(token))) met.add(form)
  }
  const spoken = dialogue.flatMap(line => tokensIn(line.en).map(bare)).filter(token => token && !names.has(token))
  const share = spoken.filter(token => met.has(token)).length / spoken.length
  expect(share >= 0.85, id, `only ${Math.round(share * 100)} % of its words are known`)
}

// Textbooks
const units = textbooks.flatMap(book => book.units)
checkIds('textbooks', textbooks)
checkIds('textbook units', units)
checkIds(
  'textbook unit numbers',
  units.map(unit => ({ id: unit.bookUnitId })),
)
for (const { id, wordIds, texts, dialogues } of units) {
  checkWordIds(id, wordIds)
  expect(texts.length && dialogues.length, id, 'a text or a dialogue is missing')
  for (const line of texts.flatMap(text => text.lines)) checkPair(id, line)
  for (const { lines, things } of dialogues) {
    checkLines(id, lines, 5, 10)
    checkThings(id, things)
  }
}

// Word packs
const packs = albums.flatMap(album => album.packs)
checkIds('albums', albums)
checkIds('packs', packs)
for (const { id, wordIds, picture } of packs) {
  checkWordIds(`pack ${id}`, wordIds)
  checkPicture(`pack ${id}`, picture)
  expect(wordIds.length >= 6 && wordIds.length <= 32, `pack ${id}`, `${wordIds.length} words`)
}
const packed = new Set(packs.flatMap(pack => pack.wordIds))
const leftOut = words.filter(word => !packed.has(word.id)).map(word => word.en)
expect(!leftOut.length, 'packs', `not in any pack: ${leftOut.join(', ')}`)

// Books
checkIds('books', [...pictureBooks, ...audioStories])
for (const { id, pages } of pictureBooks) {
  expect(pages.length >= 8 && pages.length <= 12, id, `${pages.length} pages`)
  for (const page of pages) checkPair(id, page)
}
for (const { id, lines } of audioStories) {
  for (const line of lines) checkPair(id, line)
}

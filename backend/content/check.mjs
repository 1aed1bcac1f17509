// What is wrong with the curriculum, as a list of texts; its test prints them.
import { isPicture } from '../../design/art/pictures'
import { hatCards } from '../../design/art/words/hatCards'
import { audioStories, pictureBooks } from './books.mjs'
import { characters, courses, levels } from './courses.mjs'
import { isRightToo } from './alike.mjs'
import { irregular, stemsOf } from './forms.mjs'
import { isNear } from './near.mjs'
import { albums } from './packs.mjs'
import { slug } from './read-levels.mjs'
import { books, publishers } from './textbooks.mjs'
import { words } from './words.mjs'

export const faults = []
const expect = (holds, where, what) => { if (!holds) faults.push(`${where}: ${what}`) }

const wordById = new Map(words.map(word => [word.id, word]))
const speakers = new Set(characters.map(one => one.id))
const moods = new Set(['normal', 'happy', 'excited', 'surprised', 'thinking', 'worried', 'sad', 'angry', 'sleepy', 'dancing', 'drumming', 'running', 'flying'])
const tokens = text => text.replaceAll('<player>', '').toLowerCase().match(/[a-z][a-z']*/g) ?? []
const isChinese = text => /[\u4e00-\u9fff]/.test(text)

function checkIds(name, list) {
  const seen = new Set()
  for (const { id } of list) { expect(!seen.has(id), name, `the id ${id} comes twice`); seen.add(id) }
}
function checkPicture(where, picture) { expect(isPicture(picture), where, `there is no drawing "${picture}"`) }
function checkWordIds(where, ids) {
  for (const id of ids) expect(wordById.has(id), where, `there is no word "${id}"`)
  expect(new Set(ids).size === ids.length, where, 'a word comes twice')
}
/** A pair of texts: English without Chinese signs, and a Chinese text (a name or "OK" may stand alone). */
function checkPair(where, { en, zh }) {
  expect(en && zh, where, `a text is missing beside "${en ?? zh}"`)
  expect(en && !isChinese(en) && !/[，。！？“”’]/.test(en), where, `Chinese signs in "${en}"`)
  expect(zh && (isChinese(zh) || /\d{3}/.test(zh)), where, `no Chinese for "${en}"`)
}
function checkLines(where, lines, least, most) {
  expect(lines.length >= least && lines.length <= most, where, `${lines.length} lines`)
  expect(lines.some(line => line.childReads), where, 'nothing for the child to read')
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
  expect(word.pos && word.topic && word.level >= 1 && word.level <= 22, word.id, 'part of speech, topic or level is missing')
  if (word.picture) checkPicture(word.id, word.picture)
}
const examples = new Set(words.map(word => word.example.en))
expect(examples.size === words.length, 'words', 'two words share an example sentence')
const drawn = words.filter(word => word.picture).length
expect(drawn >= 450, 'words', `only ${drawn} have a picture`)

// Courses
checkIds('courses', courses)
checkIds('questions', courses.flatMap(course => course.questions))
expect(levels.length === 22, 'levels', `${levels.length} instead of 22`)
for (const level of levels) expect(courses.filter(course => course.level === level.id).length >= 6, `level ${level.id}`, 'fewer than six courses')

function checkQuestion(question) {
  const { id, kind, right, wrong } = question
  if (kind === 'order') {
    expect(right.length >= 3 && right.length <= 10, id, `${right.length} pieces to order`)
    return
  }
  if (kind === 'say') return
  const answers = [right, ...wrong]
  expect(wrong.length >= 2, id, 'fewer than two wrong answers')
  // What is heard has no full stop.
  const sounds = answers.map(answer => answer.toLowerCase().replace(/[.!?]+$/, ''))
  expect(new Set(sounds).size === answers.length, id, `an answer comes twice: ${answers.join(' / ')}`)
  if (kind === 'fill') expect(question.ask.split('___').length === 2, id, 'needs one gap')
  if (kind === 'listen') expect(question.say === right, id, 'the right answer is not what is said')
  if (kind === 'picture') {
    // Other words have a drawing that is made for them alone.
    const pictures = answers.flatMap(answer => wordById.get(answer)?.picture ?? [])
    expect(new Set(pictures).size === pictures.length, id, 'two answers have the same drawing')
  }
}

/**
 * Checks the wrong cards of a question: a child could mean each of them, and none is right as well. From level 11 on, a
 * card isn't near just because it is in the story or has one sound in common.
 */
function checkWrongCards({ level, wordIds, dialogue }, { say = '', right, wrong }) {
  const word = wordById.get(right)
  const story = dialogue.map(line => line.en).join(' ')
  const isIn = (text, { en }) => new RegExp(`\\b${en}`, 'i').test(text)
  for (const other of wrong.flatMap(id => wordById.get(id) ?? [])) {
    const where = `the card of "${other.en}" beside "${right}" (${level})`
    if (word) expect(isNear(word, other, level < 11) || (level < 11 && (wordIds.includes(other.id) || isIn(story, other))), where, 'nobody would mean it')
    expect(!(word && isRightToo(word, other)) && !isIn(say, other), where, 'it is right as well')
  }
}

function checkThings(where, things) {
  for (const picture of things.filter(Boolean).flatMap(thing => thing.replace(/_(on|in|behind)_[a-z-]+$/, '').split('_'))) checkPicture(where, picture)
  expect(things.length <= 3, where, 'more on its stage than there is room for')
}

for (const course of courses) {
  const { id, level, wordIds, patterns, task, dialogue, questions, drills } = course
  checkWordIds(id, wordIds)
  expect(wordIds.length >= 6 && wordIds.length <= 10, id, `${wordIds.length} words`)
  expect(patterns.length >= 2 && patterns.length <= 3, id, `${patterns.length} sentence patterns`)
  expect(questions.length >= 6 && questions.length <= 10, id, `${questions.length} questions`)
  checkLines(id, dialogue, 8, 14)
  const sentences = patterns.map(({ en }) => slug(en))
  expect(!wordIds.some(word => sentences.includes(word)), id, 'a word is also one of its sentences')
  for (const pair of [...patterns, { en: task.en, zh: task.zh }, { en: task.keySentence, zh: task.keySentenceZh }, { en: course.title, zh: course.titleZh }]) checkPair(id, pair)
  expect(course.goal.length <= 36, id, `the goal is long: ${course.goal}`)
  if (course.picture) checkPicture(id, course.picture)
  for (const { things } of [course, ...course.changes]) checkThings(id, things)
  for (const { who, thing } of course.worn) {
    expect(dialogue.some(({ speaker }) => speaker === who), id, `${who} has ${thing} on, and isn't in the play`)
    expect(thing === 'nothing' || speakers.has(thing) || wordById.has(thing) || thing in hatCards, id, `nobody can have ${thing} on: it has no card`)
  }
  questions.forEach(checkQuestion)
  for (const question of [...questions, ...Object.values(drills)]) if (question.kind === 'picture') checkWrongCards(course, question)
  if (level <= 5) for (const { id, kind } of [...questions, ...Object.values(drills)]) expect(/picture|say/.test(kind), id ?? course.id, 'has to be read')
  if (level <= 6) {
    for (const { en } of [...dialogue, ...patterns]) expect(en.split(/\s+/).filter(part => /\w/.test(part)).length <= 8, id, `more than eight words: ${en}`)
  }
}

// Does a dialogue use words that the child has met? Met are: the words and sentence patterns of all courses so far, in
// every form; the little words that hold any sentence together; names; and sounds such as "quack".
const littleWords = `a an the i you he she it we they me him her us them my your his its our their mine yours ours this that these
  those here there am is are was were be been being do does did done doing have has had having can could will would shall may
  what who whose which where when why how and or but if as of to in on at for from with by about into out off up down over after
  before not no yes oh ah aha ok hmm um wow ouch shh mmm please thank thanks sorry hello very too so then some any all many much
  more most one's just also only well mr mrs miss sir madam`.split(/\s+/)
const endings = ['s', 'es', 'd', 'ed', 'ing', 'r', 'er', 'st', 'est', 'ly', 'y']
function everyForm(word) {
  return [word, ...(irregular[word]?.split(' ') ?? []), ...stemsOf(word).flatMap(stem => endings.map(ending => stem + ending))]
}
const bare = token => token.replace(/n't$/, '').replace(/'(s|m|re|ll|ve|d)?$/, '')
const names = new Set([...characters.flatMap(one => tokens(one.name)), 'mia', 'snow', 'leo', 'tom', 'rose'])

const met = new Set([...littleWords, 'ca', 'wo'])
for (const course of courses) {
  for (const text of [...course.wordIds.map(id => wordById.get(id).en), ...course.patterns.map(pattern => pattern.en)]) {
    for (const token of tokens(text)) for (const form of everyForm(bare(token))) met.add(form)
  }
  const spoken = course.dialogue.flatMap(line => tokens(line.en).map(bare)).filter(token => token && !names.has(token))
  const share = spoken.filter(token => met.has(token)).length / spoken.length
  expect(share >= 0.85, course.id, `only ${Math.round(share * 100)} % of its words are known`)
}

// Textbooks
checkIds('textbooks', books)
checkIds('textbook units', books.flatMap(book => book.units))
checkIds('textbook unit numbers', books.flatMap(book => book.units.map(unit => ({ id: unit.bookUnitId }))))
const publisherIds = new Set(publishers.map(one => one.id))
const units = books.flatMap(book => {
  expect(publisherIds.has(book.publisherId), book.id, 'unknown publisher')
  return book.units
})
for (const unit of units) {
  checkWordIds(unit.id, unit.wordIds)
  expect(unit.texts.length && unit.dialogues.length, unit.id, 'a text or a dialogue is missing')
  for (const text of unit.texts) for (const line of text.lines) checkPair(text.id, line)
  for (const dialogue of unit.dialogues) {
    checkLines(dialogue.id, dialogue.lines, 5, 10)
    checkThings(dialogue.id, dialogue.things)
  }
}

// Word packs
const packs = albums.flatMap(album => album.packs)
checkIds('albums', albums)
checkIds('packs', packs)
for (const pack of packs) {
  checkWordIds(`pack ${pack.id}`, pack.wordIds)
  checkPicture(`pack ${pack.id}`, pack.picture)
  expect(pack.wordIds.length >= 6 && pack.wordIds.length <= 32, `pack ${pack.id}`, `${pack.wordIds.length} words`)
}
const packed = new Set(packs.flatMap(pack => pack.wordIds))
expect(packed.size === words.length, 'packs', `not in any pack: ${words.filter(word => !packed.has(word.id)).map(word => word.en).join(', ')}`)

// Books
checkIds('books', [...pictureBooks, ...audioStories])
for (const book of pictureBooks) {
  expect(book.pages.length >= 8 && book.pages.length <= 12, book.id, `${book.pages.length} pages`)
  for (const page of book.pages) checkPair(book.id, page)
}
for (const story of audioStories) for (const line of story.lines) checkPair(story.id, line)

// Levels, characters and courses. The questions that a level file gives for each course ask about
// its story and its sentences; the others are made here from its words, sentences and dialogue.
import { readFileSync } from 'node:fs'
import { groupsOf, meanAlike } from './alike.mjs'
import { isNear, wrongCards } from './near.mjs'
import { cast, findPicture, readLevels, thingsIn } from './read-levels.mjs'

const levelFacts = JSON.parse(readFileSync(new URL('levels.json', import.meta.url), 'utf8'))
/** The lines of scenes.txt: "3-2@10: snow | sled" is a place, "3-2@10: moq has hat on head" is what somebody has on. */
const staged = readFileSync(new URL('scenes.txt', import.meta.url), 'utf8').trim().split('\n').map(line => {
  const [when = '', what = ''] = line.split(': ')
  const [course, from = 1] = when.split('@')
  const [, who = '', thing = '', on = ''] = /^([\w-]+) has (.+) on ([a-z]+)$/.exec(what) ?? []
  return { course, from: Number(from), what, who, thing, on }
})

/** Where a play begins and what stands there, what comes later, and who has what on; each with the number of its first line. */
function setsOf(id) {
  const own = staged.filter(({ course }) => course === id)
  const [{ scene, things }, ...changes] = own.filter(({ who }) => !who).map(({ from, what }) => {
    const [scene = '', things = ''] = what.split(' | ')
    return { from, scene, things: thingsIn(things) }
  })
  return { scene, things, changes, worn: own.filter(({ who }) => who).map(({ from, who, thing, on }) => ({ from, who, thing, on })) }
}

const wordsIn = text => text.toLowerCase().match(/[a-z'’-]+/g) ?? []
const mentions = (text, word) => new RegExp(`\\b${word.en.replace(/s$/, '')}`, 'i').test(text)

/** The first level where a wrong card must be near the right one; before it, any card from the story will do. */
const firstOfTheBig = 11

/** All cards that a child has met, the latest first. For a child who can't read, every word of the course has a card. */
function cardsAround({ words, isHeard }, taught, word) {
  const at = words.indexOf(word)
  const own = [...words.slice(at + 1), ...words.slice(0, at)].filter(other => isHeard || other.picture)
  return [...own, ...taught.filter(other => other.picture).reverse()]
}

/** A question where the child hears a word, or a sentence with it, and finds its drawing among similar ones. */
function pictureQuestion(course, taught, word, say, sayZh) {
  const isOwn = other => course.words.includes(other)
  const isEasy = course.level < firstOfTheBig
  const mayBeMeant = other => isNear(word, other, isEasy) || (isEasy && isOwn(other))
  const possible = cardsAround(course, taught, word).filter(other => mayBeMeant(other) && !mentions(say, other))
  const wrong = wrongCards(word, possible, isOwn)
  return { kind: 'picture', skill: 'listening', ask: findPicture, say, right: word.id, wrong: wrong.map(other => other.id), explain: { en: say, zh: sayZh } }
}

/** Two picture questions: one asks for a word alone, the other for a word in a sentence. */
function pictureQuestions(course, taught, asked = []) {
  const clearest = course.words.filter(word => word.picture && !asked.includes(word.id))
    .sort((a, b) => (b.pos === 'n.') - (a.pos === 'n.') || groupsOf(a).length - groupsOf(b).length)
  return clearest.slice(0, 2).map((word, index) => index === 0
    ? pictureQuestion(course, taught, word, word.en, word.zh)
    : pictureQuestion(course, taught, word, word.example, word.exampleZh))
}

/** A question for one word that can be asked again whenever it is needed. */
function drillFor(course, taught, word) {
  const question = (course.isHeard || word.picture) && pictureQuestion(course, taught, word, word.en, word.zh)
  return question && question.wrong.length >= 2 ? question : meaningQuestion(course, word)
}

/** Two wrong answers for a word: of the same kind if there are two, and never with the same meaning. */
function wrongWords(course, word) {
  const others = course.words.filter(other => other !== word && !meanAlike(word, other))
  return [...others.filter(other => other.pos === word.pos), ...others.filter(other => other.pos !== word.pos)].slice(0, 2)
}

/** The question what a word means, for courses with few drawings. */
function meaningQuestion(course, word) {
  return { kind: 'text', skill: 'reading', ask: word.en, askZh: '选出正确的意思。', right: word.zh, wrong: wrongWords(course, word).map(other => other.zh), explain: { en: word.example, zh: word.exampleZh } }
}

/** The question which line the child has heard. The wrong answers are the lines of the same talk that sound most like it. */
function listeningQuestion(course) {
  const lines = course.dialogue.filter(line => !line.en.includes('<player>'))
  const length = line => wordsIn(line.en).length
  const likeness = (a, b) => wordsIn(a.en).filter(word => wordsIn(b.en).includes(word)).length * 2 - Math.abs(length(a) - length(b))
  const heard = lines.filter(line => !line.childReads && length(line) >= 2 && length(line) <= 12 && !line.en.endsWith('...')).sort((a, b) => length(b) - length(a))
  const line = heard[Math.floor(heard.length / 3)]
  const sound = ({ en }) => wordsIn(en).join(' ')
  const likely = lines.sort((a, b) => likeness(b, line) - likeness(a, line))
  const wrong = likely.filter((other, at) => sound(other) !== sound(line) && likely.findIndex(one => sound(one) === sound(other)) === at)
  const texts = wrong.slice(0, 2).map(other => other.en)
  return { kind: 'listen', skill: 'listening', ask: '听一听，你听到的是哪一句？', say: line.en, right: line.en, wrong: texts, explain: { en: line.en, zh: line.zh } }
}

/** A question with a gap for a word in its example sentence; the Chinese sentence says which word is missing. */
function gapQuestion(course, taken) {
  const gapIn = word => new RegExp(`\\b${word.en}\\b`)
  const candidates = course.words.filter(word => !taken.includes(word.id) && gapIn(word).test(word.example) && word.pos !== 'int.').reverse()
  const word = candidates.find(one => course.words.filter(other => other.pos === one.pos).length > 2) ?? candidates[0]
  return word && { word, kind: 'fill', skill: 'reading', ask: word.example.replace(gapIn(word), '___'), askZh: word.exampleZh, right: word.en, wrong: wrongWords(course, word).map(other => other.en), explain: { en: word.example, zh: word.exampleZh } }
}

function orderQuestion(course) {
  const spoken = course.dialogue.filter(line => line.childReads)
  const candidates = [...[...course.patterns].reverse(), ...spoken].map(line => ({ ...line, parts: line.en.split(' ') }))
  // Leaves out what has two right orders: "Whose are these footprints?" would be as right.
  const inOnePiece = line => !/[.!?"] |[<"]|,.*,|^Whose /.test(line.en)
  const sentence = candidates.find(line => line.parts.length >= 4 && line.parts.length <= 9 && inOnePiece(line))
    ?? candidates.find(line => line.parts.length >= 3 && inOnePiece(line))
  return { kind: 'order', skill: 'writing', ask: '把单词排成一句话。', askZh: sentence.zh, right: sentence.parts, wrong: [], explain: { en: sentence.en, zh: sentence.zh } }
}

function writtenQuestion(question) {
  if (question.kind === 'text') return { ...question, skill: 'comprehensive' }
  const sentence = question.ask.replace('___', question.right)
  return { ...question, skill: 'writing', explain: { en: sentence, zh: question.askZh } }
}

/**
 * The questions for children who can't read yet: words to find, what the level file asks with pictures, and a sentence
 * to say.
 */
function heardQuestions(course, taught) {
  const pictures = pictureQuestions(course, taught, course.questions.map(question => question.right))
  const asked = [...pictures, ...course.questions].map(question => question.right)
  const word = course.words.find(one => !asked.includes(one.id))
  return [...pictures, pictureQuestion(course, taught, word, word.en, word.zh), ...course.questions, sentenceToSay(course)]
}

/** One of the course's patterns, if possible one that the child hasn't said in the play. */
function sentenceToSay({ patterns, dialogue, task }) {
  const said = [task.keySentence, ...dialogue.filter(line => line.childReads).map(line => line.en)]
  const { en, zh } = patterns.findLast(line => !said.includes(line.en)) ?? patterns.find(line => line.en !== task.keySentence)
  return { kind: 'say', skill: 'speaking', ask: '听一听，跟着说一说。', right: en, wrong: [], explain: { en, zh } }
}

/**
 * The questions for children who can read: words to find and to say as above, and sentences to find, to fill and to put
 * in order.
 */
function readQuestions(course, taught) {
  const pictures = pictureQuestions(course, taught)
  const asked = pictures.map(question => question.right)
  const { word: gapWord, ...gap } = gapQuestion(course, asked) ?? {}
  const meanings = course.words.filter(word => !asked.includes(word.id) && word !== gapWord && word.pos !== 'int.').slice(0, 2 - pictures.length).map(word => meaningQuestion(course, word))
  return [...pictures, ...meanings, listeningQuestion(course), ...(gapWord ? [gap] : []), orderQuestion(course), ...course.questions.map(writtenQuestion)]
}

/** The Chinese of one sentence, found where somebody says it, alone or among others. */
function chineseFor(sentence, lines) {
  const sentences = text => text.match(/[^.!?。！？…]+[.!?。！？…]+["”]?/g)?.map(one => one.trim()) ?? [text]
  for (const line of lines) {
    const english = sentences(line.en)
    const chinese = sentences(line.zh)
    if (line.en === sentence) return line.zh
    const at = english.indexOf(sentence)
    if (at >= 0 && english.length === chinese.length) return chinese[at]
  }
}

const factsOf = ({ id }) => levelFacts.find(one => one.id === id)
const written = readLevels()
const taught = []
export const courses = written.flatMap(level => level.courses.map((course, index) => {
  const number = index + 1
  const id = `course-${String(level.id).padStart(2, '0')}-${number}`
  const isHeard = factsOf(level).band === 'enlighten'
  const full = { ...course, id, level: level.id, number, isHeard }
  const questions = isHeard ? heardQuestions(full, taught) : readQuestions(full, taught)
  const drills = Object.fromEntries(course.words.map(word => [word.id, drillFor(full, taught, word)]))
  taught.push(...course.words)
  const keySentenceZh = chineseFor(course.task.keySentence, [...course.patterns, ...course.dialogue])
  if (!keySentenceZh) console.warn(`${id}: nobody says the key sentence "${course.task.keySentence}"`)
  return {
    id,
    level: level.id,
    number,
    title: course.title,
    titleZh: course.titleZh,
    goal: course.goal,
    ...setsOf(`${level.id}-${number}`),
    picture: course.words.find(word => word.picture)?.picture ?? null,
    wordIds: course.words.map(word => word.id),
    patterns: course.patterns,
    task: { ...course.task, keySentenceZh },
    dialogue: course.dialogue,
    questions: questions.map((question, at) => ({ id: `${id}-q${at + 1}`, ...question })),
    drills,
  }
}))

let words = 0
let patterns = 0
const heard = new Set()
let heardPatterns = 0
export const levels = written.map(level => {
  for (const course of level.courses) {
    words += course.words.length
    patterns += course.patterns.length
    heardPatterns += course.patterns.length + 2
    for (const line of course.dialogue) for (const word of wordsIn(line.en)) heard.add(word)
    for (const word of course.words) for (const one of wordsIn(`${word.en} ${word.example}`)) heard.add(one)
  }
  const { id, band, number, ...facts } = factsOf(level)
  return { id, band, number, title: level.title, titleZh: level.titleZh, ...facts, totals: { words, patterns, heardWords: heard.size, heardPatterns } }
})

export const characters = cast.map(({ code, ...one }) => one)

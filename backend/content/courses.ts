// Levels, characters and courses. The questions that a level file gives for each course ask about its story and its
// sentences; the others are made here from its words, sentences and dialogue.
import { array, number, object, parse, picklist, string } from 'valibot'
import type { Character, Course, Level, Line, Pair, Question, Word } from '.'
import { groupsOf, meanAlike } from './alike'
import { linesOf, read } from './lines'
import { isNear, wrongCards } from './near'
import { cast, findPicture, thingsIn, type WrittenCourse, type WrittenLevel, writtenLevels } from './readLevels'

const factsOfLevel = object({
  id: number(),
  band: picklist(['enlighten', 'starters', 'movers', 'flyers']),
  number: number(),
  cambridge: string(),
  cefr: string(),
  schoolGrade: string(),
  difficulty: number(),
  listening: string(),
  grammar: string(),
  topics: string(),
})
const levelFacts = parse(array(factsOfLevel), JSON.parse(read('levels.json')))
const factsOf = ({ id }: WrittenLevel) => levelFacts.find(one => one.id === id)!

/** The lines of scenes.txt: "3-2@10: snow | sled" is a place, "3-2@10: moq has hat on head" is what somebody has on. */
const staged = linesOf('scenes.txt').map(line => {
  const [when = '', what = ''] = line.split(': ')
  const [course, from = 1] = when.split('@')
  const [, who = '', thing = '', on = ''] = /^([\w-]+) has (.+) on ([a-z]+)$/.exec(what) ?? []
  return { course, from: Number(from), what, who, thing, on }
})

/**
 * Where a play begins and what stands there, what comes later, and who has what on; each with the number of its first
 * line.
 */
function setsOf(id: string): Pick<Course, 'scene' | 'things' | 'changes' | 'worn'> {
  const own = staged.filter(({ course }) => course === id)
  const [first, ...changes] = own
    .filter(({ who }) => !who)
    .map(({ from, what }) => {
      const [scene = '', things = ''] = what.split(' | ')
      return { from, scene, things: thingsIn(things) }
    })
  if (!first) throw new Error(`scenes.txt has no place for ${id}`)
  const worn = own.filter(({ who }) => who).map(({ from, who, thing, on }) => ({ from, who, thing, on }))
  return { scene: first.scene, things: first.things, changes, worn }
}

const wordsIn = (text: string): string[] => text.toLowerCase().match(/[a-z'’-]+/g) ?? []
const mentions = (text: string, word: Word) => new RegExp(`\\b${word.en.replace(/s$/, '')}`, 'i').test(text)

/** The first level where a wrong card must be near the right one; before it, any card from the story will do. */
const firstOfTheBig = 11

/** A course whose questions are made; `isHeard` is true where its children can't read yet. */
interface TaughtCourse extends WrittenCourse {
  isHeard: boolean
}

/** All cards that a child has met, the latest first. For a child who can't read, every word of the course has a card. */
function cardsAround({ words, isHeard }: TaughtCourse, taught: Word[], word: Word): Word[] {
  const at = words.indexOf(word)
  const own = [...words.slice(at + 1), ...words.slice(0, at)].filter(other => isHeard || other.picture)
  return [...own, ...taught.filter(other => other.picture).reverse()]
}

/** A question where the child hears a word, or a sentence with it, and finds its drawing among similar ones. */
function pictureQuestion(course: TaughtCourse, taught: Word[], word: Word, { en, zh }: Pair): Question {
  const isOwn = (other: Word) => course.words.includes(other)
  const isEasy = word.level < firstOfTheBig
  const mayBeMeant = (other: Word) => isNear(word, other, isEasy) || (isEasy && isOwn(other))
  const possible = cardsAround(course, taught, word).filter(other => mayBeMeant(other) && !mentions(en, other))
  return {
    kind: 'picture',
    skill: 'listening',
    ask: findPicture,
    say: en,
    right: word.id,
    wrong: wrongCards(word, possible, isOwn).map(({ id }) => id),
    explain: { en, zh },
  }
}

/** Two picture questions: one asks for a word alone, the other for a word in a sentence. */
function pictureQuestions(course: TaughtCourse, taught: Word[], asked: Question['right'][] = []): Question[] {
  const [clearest, next] = course.words
    .filter(word => word.picture && !asked.includes(word.id))
    .sort(
      (one, other) =>
        Number(other.pos === 'n.') - Number(one.pos === 'n.') || groupsOf(one).length - groupsOf(other).length,
    )
  const questions: Question[] = []
  if (clearest) questions.push(pictureQuestion(course, taught, clearest, clearest))
  if (next) questions.push(pictureQuestion(course, taught, next, next.example))
  return questions
}

/** A question for one word that can be asked again whenever it is needed. */
function drillFor(course: TaughtCourse, taught: Word[], word: Word): Question {
  if (course.isHeard || word.picture) {
    const question = pictureQuestion(course, taught, word, word)
    if (question.wrong.length >= 2) return question
  }
  return meaningQuestion(course, word)
}

/** Two wrong answers for a word: of the same kind if there are two, and never with the same meaning. */
function wrongWords(course: WrittenCourse, word: Word): Word[] {
  const others = course.words.filter(other => other !== word && !meanAlike(word, other))
  const alike = others.filter(other => other.pos === word.pos)
  return [...alike, ...others.filter(other => other.pos !== word.pos)].slice(0, 2)
}

/** The question what a word means, for courses with few drawings. */
const meaningQuestion = (course: WrittenCourse, word: Word): Question => ({
  kind: 'text',
  skill: 'reading',
  ask: word.en,
  askZh: '选出正确的意思。',
  right: word.zh,
  wrong: wrongWords(course, word).map(({ zh }) => zh),
  explain: word.example,
})

const lengthOf = ({ en }: Pair) => wordsIn(en).length

/** How much two lines sound alike: the higher, the more. */
function likeness(one: Pair, other: Pair): number {
  const inBoth = wordsIn(one.en).filter(word => wordsIn(other.en).includes(word))
  return inBoth.length * 2 - Math.abs(lengthOf(one) - lengthOf(other))
}

/**
 * The question which line the child has heard. The wrong answers are the lines of the same talk that sound most like it.
 */
function listeningQuestion({ dialogue }: WrittenCourse): Question {
  const lines = dialogue.filter(({ en }) => !en.includes('<player>'))
  const isClear = (line: Line) => lengthOf(line) >= 2 && lengthOf(line) <= 12 && !line.en.endsWith('...')
  const heard = lines
    .filter(line => !line.childReads && isClear(line))
    .sort((one, other) => lengthOf(other) - lengthOf(one))
  const { en, zh } = heard[Math.floor(heard.length / 3)]!
  const line = { en, zh }
  const soundOf = (text: string) => wordsIn(text).join(' ')
  const likely = lines.sort((one, other) => likeness(other, line) - likeness(one, line)).map(other => other.en)
  const wrong = likely.filter((text, at) => {
    const comesTwice = likely.findIndex(one => soundOf(one) === soundOf(text)) < at
    return !comesTwice && soundOf(text) !== soundOf(en)
  })
  return {
    kind: 'listen',
    skill: 'listening',
    ask: '听一听，你听到的是哪一句？',
    say: en,
    right: en,
    wrong: wrong.slice(0, 2),
    explain: line,
  }
}

const gapFor = ({ en }: Word) => new RegExp(`\\b${en}\\b`)

/** The word that is left out of its example sentence: if possible one with two others of its kind. */
function wordForGap({ words }: WrittenCourse, taken: Question['right'][]): Word | undefined {
  const candidates = words
    .filter(word => !taken.includes(word.id) && gapFor(word).test(word.example.en) && word.pos !== 'int.')
    .reverse()
  return candidates.find(one => words.filter(other => other.pos === one.pos).length > 2) ?? candidates[0]
}

/** A question with a gap for a word in its example sentence; the Chinese sentence says which word is missing. */
const gapQuestion = (course: WrittenCourse, word: Word): Question => ({
  kind: 'fill',
  skill: 'reading',
  ask: word.example.en.replace(gapFor(word), '___'),
  askZh: word.example.zh,
  right: word.en,
  wrong: wrongWords(course, word).map(({ en }) => en),
  explain: word.example,
})

function orderQuestion({ patterns, dialogue }: WrittenCourse): Question {
  const spoken = dialogue.filter(line => line.childReads)
  // Leaves out what has two right orders: "Whose are these footprints?" would be as right.
  const candidates = [...patterns.toReversed(), ...spoken]
    .filter(({ en }) => !/[.!?"] |[<"]|,.*,|^Whose /.test(en))
    .map(({ en, zh }) => ({ en, zh, parts: en.split(' ') }))
  const { en, zh, parts } =
    candidates.find(line => line.parts.length >= 4 && line.parts.length <= 9) ??
    candidates.find(line => line.parts.length >= 3)!
  return {
    kind: 'order',
    skill: 'writing',
    ask: '把单词排成一句话。',
    askZh: zh,
    right: parts,
    wrong: [],
    explain: { en, zh },
  }
}

/** One of the course's patterns, if possible one that the child hasn't said in the play. */
function sentenceToSay({ patterns, dialogue, task }: WrittenCourse): Question {
  const said = [task.keySentence, ...dialogue.filter(line => line.childReads).map(line => line.en)]
  const { en, zh } =
    patterns.findLast(line => !said.includes(line.en)) ?? patterns.find(line => line.en !== task.keySentence)!
  return { kind: 'say', skill: 'speaking', ask: '听一听，跟着说一说。', right: en, wrong: [], explain: { en, zh } }
}

/**
 * The questions for children who can't read yet: words to find, what the level file asks with pictures, and a sentence
 * to say.
 */
function heardQuestions(course: TaughtCourse, taught: Word[]): Question[] {
  const pictures = pictureQuestions(
    course,
    taught,
    course.questions.map(({ right }) => right),
  )
  const asked = [...pictures, ...course.questions].map(({ right }) => right)
  const word = course.words.find(one => !asked.includes(one.id))!
  return [...pictures, pictureQuestion(course, taught, word, word), ...course.questions, sentenceToSay(course)]
}

/**
 * The questions for children who can read: words to find and to say as above, and sentences to find, to fill and to put
 * in order.
 */
function readQuestions(course: TaughtCourse, taught: Word[]): Question[] {
  const pictures = pictureQuestions(course, taught)
  const askedWords = pictures.map(({ right }) => right)
  const gapWord = wordForGap(course, askedWords)
  const meanings = course.words
    .filter(word => !askedWords.includes(word.id) && word !== gapWord && word.pos !== 'int.')
    .slice(0, 2 - pictures.length)
    .map(word => meaningQuestion(course, word))
  const gaps = gapWord ? [gapQuestion(course, gapWord)] : []
  return [...pictures, ...meanings, listeningQuestion(course), ...gaps, orderQuestion(course), ...course.questions]
}

const sentencesIn = (text: string): string[] =>
  text.match(/[^.!?。！？…]+[.!?。！？…]+["”]?/g)?.map(one => one.trim()) ?? [text]

/** The Chinese of one sentence, found where somebody says it, alone or among others. */
function chineseFor(sentence: string, lines: Pair[]): string | undefined {
  for (const { en, zh } of lines) {
    if (en === sentence) return zh
    const english = sentencesIn(en)
    const chinese = sentencesIn(zh)
    const at = english.indexOf(sentence)
    if (at >= 0 && english.length === chinese.length) return chinese[at]
  }
  return undefined
}

/** All words of the courses so far. */
const taught: Word[] = []

function courseOf(written: WrittenCourse, level: WrittenLevel, number: number): Course {
  const { title, titleZh, goal, words, patterns, task, dialogue } = written
  const id = `course-${`${level.id}`.padStart(2, '0')}-${number}`
  const course = { ...written, isHeard: factsOf(level).band === 'enlighten' }
  const questions = course.isHeard ? heardQuestions(course, taught) : readQuestions(course, taught)
  const drills = Object.fromEntries(words.map(word => [word.id, drillFor(course, taught, word)]))
  taught.push(...words)
  const keySentenceZh = chineseFor(task.keySentence, [...patterns, ...dialogue])
  if (!keySentenceZh) console.warn(`${id}: nobody says the key sentence "${task.keySentence}"`)
  return {
    id,
    level: level.id,
    number,
    title,
    titleZh,
    goal,
    ...setsOf(`${level.id}-${number}`),
    picture: words.find(word => word.picture)?.picture ?? null,
    wordIds: words.map(word => word.id),
    patterns,
    task: { ...task, keySentenceZh: keySentenceZh ?? '' },
    dialogue,
    questions: questions.map((question, at) => ({ id: `${id}-q${at + 1}`, ...question })),
    drills,
  }
}

export const courses: Course[] = writtenLevels.flatMap(level =>
  level.courses.map((course, index) => courseOf(course, level, index + 1)),
)

let words = 0
let patterns = 0
let heardPatterns = 0
const heardWords = new Set<string>()

export const levels: Level[] = writtenLevels.map(level => {
  for (const course of level.courses) {
    words += course.words.length
    patterns += course.patterns.length
    heardPatterns += course.patterns.length + 2
    const texts = [
      ...course.dialogue.map(line => line.en),
      ...course.words.map(word => `${word.en} ${word.example.en}`),
    ]
    for (const word of texts.flatMap(wordsIn)) heardWords.add(word)
  }
  const { id, band, number, ...facts } = factsOf(level)
  const totals = { words, patterns, heardWords: heardWords.size, heardPatterns }
  return { id, band, number, title: level.title, titleZh: level.titleZh, ...facts, totals }
})

export const characters: Character[] = cast.map(({ code, ...character }) => character)

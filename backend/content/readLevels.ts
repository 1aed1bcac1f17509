// Reads the level files in courses/ into plain records. The README beside this file says how one is written.
import { readdirSync } from 'node:fs'
import { array, number, object, optional, parse, picklist, record, string, tuple } from 'valibot'
import type { Course, Line, Pair, Question, Word } from '.'
import { fieldsOf, linesOf, read } from './lines'

export interface WrittenCourse extends Pick<Course, 'title' | 'titleZh' | 'goal' | 'patterns' | 'dialogue'> {
  topic: string
  words: Word[]
  task: Pair & { keySentence: string }
  /** Only those about its story and its sentences. */
  questions: Question[]
}

export interface WrittenLevel {
  id: number
  title: string
  titleZh: string
  courses: WrittenCourse[]
}

const voice = tuple([picklist(['slt', 'rms', 'awb']), number(), number()])
const member = object({ id: string(), name: string(), zh: string(), kind: string(), code: optional(string()), voice })
export const cast = parse(array(member), JSON.parse(read('cast.json')))
const longestNameFirst = cast.toSorted((one, other) => other.name.length - one.name.length)

const ipa = parse(record(string(), string()), JSON.parse(read('ipa.json')))

const moods: Record<string, string> = {
  '+': 'happy',
  '^': 'excited',
  '!': 'surprised',
  '?': 'thinking',
  '~': 'worried',
  '-': 'sad',
  '#': 'angry',
  z: 'sleepy',
  '*': 'dancing',
  '&': 'drumming',
  '%': 'running',
  '=': 'flying',
}

export const slug = (text: string): string =>
  text
    .toLowerCase()
    .replace(/['’.]/g, '')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')

/** The things on a stage, from a text such as "lemon salt on table, dog". Where "nothing" stands, the name is empty. */
export const thingsIn = (text: string): string[] =>
  text.split(', ').map(thing => (thing === 'nothing' ? '' : thing.replaceAll(' ', '_')))

/** Who speaks in a line, and how long the sign for it is: a letter, or ">" and the whole name. */
function speakerOf(line: string) {
  if (line.startsWith('>')) {
    const speaker = longestNameFirst.find(({ name }) => line.startsWith(name, 1))
    if (!speaker) throw new Error(`nobody of that name in cast.json: ${line}`)
    return { speaker, length: 1 + speaker.name.length }
  }
  const speaker = cast.find(({ code }) => code === line[0])
  if (!speaker) throw new Error(`what kind of line is this? ${line}`)
  return { speaker, length: 1 }
}

export function spokenLine(line: string): Line {
  const { speaker, length } = speakerOf(line)
  const rest = line.slice(length)
  const mood = moods[rest.charAt(0)]
  const [en = '', zh = ''] = rest
    .slice(mood ? 1 : 0)
    .split('|')
    .map(text => text.trim())
  const spoken = { speaker: speaker.id, mood: mood ?? 'normal', en, zh }
  return speaker.id === 'player' ? { ...spoken, childReads: true } : spoken
}

/** What the child is asked to do where a question is only heard. */
export const findPicture = '听一听，选出正确的图片。'

const usedIds = new Set<string>()

/** A second word with the same spelling gets its part of speech into its id: "cook" and "cook-n". */
function wordIn(line: string, level: number, courseTopic = ''): Word {
  const [en = '', zh = '', pos = '', example = '', exampleZh = '', picture, topic] = fieldsOf(line)
  const id = usedIds.has(slug(en)) ? `${slug(en)}-${pos}` : slug(en)
  usedIds.add(id)
  if (!ipa[en]) console.warn(`ipa.json has no sound for "${en}"`)
  return {
    id,
    en,
    zh,
    pos: `${pos}.`,
    ipa: `/${ipa[en]}/`,
    level,
    topic: topic || courseTopic,
    example: { en: example, zh: exampleZh },
    picture: picture || null,
  }
}

/** A question about the story, answered with pictures. Without `behind`, the child hears a sentence about one of them. */
function cardQuestion(line: string, { dialogue }: WrittenCourse): Question {
  const [en = '', zh = '', right = '', ...wrong] = fieldsOf(line)
  const behind = Number.parseInt(line.slice(2), 10)
  const lineBefore = dialogue[behind - 1]
  if (!lineBefore) {
    return { kind: 'picture', right, wrong, skill: 'listening', ask: findPicture, say: en, explain: { en, zh } }
  }
  const explain = { en: lineBefore.en, zh: lineBefore.zh }
  return { kind: 'picture', right, wrong, skill: 'comprehensive', behind, ask: en, askZh: zh, explain }
}

function textQuestion(line: string, { dialogue }: WrittenCourse): Question {
  const [ask = '', askZh = '', right = '', ...wrong] = fieldsOf(line)
  const behind = Number.parseInt(line.slice(2), 10)
  const { en, zh } = dialogue[behind - 1]!
  return { kind: 'text', behind, ask, askZh, right, wrong, explain: { en, zh }, skill: 'comprehensive' }
}

function gapQuestion(line: string): Question {
  const [ask = '', askZh = '', right = '', ...wrong] = fieldsOf(line)
  const explain = { en: ask.replace('___', right), zh: askZh }
  return { kind: 'fill', ask, askZh, right, wrong, skill: 'writing', explain }
}

/** Begins a course with its first line. */
function courseIn(line: string): WrittenCourse {
  const [title = '', titleZh = '', goal = ''] = fieldsOf(line)
  const task = { en: '', zh: '', keySentence: '' }
  return { title, titleZh, goal, topic: '', words: [], patterns: [], task, dialogue: [], questions: [] }
}

/** Adds to a course what another of its lines tells. */
function readInto(course: WrittenCourse, line: string, level: number): void {
  const [en = '', zh = '', keySentence = ''] = fieldsOf(line)
  if (line.startsWith('@ ')) course.topic = en
  else if (line.startsWith('w ')) course.words.push(wordIn(line, level, course.topic))
  else if (line.startsWith('s ')) course.patterns.push({ en, zh })
  else if (line.startsWith('k ')) course.task = { en, zh, keySentence }
  else if (line.startsWith('q@')) course.questions.push(textQuestion(line, course))
  else if (/^c(@\d+)? /.test(line)) course.questions.push(cardQuestion(line, course))
  else if (line.startsWith('f ')) course.questions.push(gapQuestion(line))
  else course.dialogue.push(spokenLine(line))
}

function readLevel(file: string): WrittenLevel {
  const [head = '', ...lines] = linesOf(`courses/${file}`)
  const [id, title = '', titleZh = ''] = fieldsOf(head)
  const level: WrittenLevel = { id: Number(id), title, titleZh, courses: [] }
  for (const line of lines) {
    if (line.startsWith('= ')) level.courses.push(courseIn(line))
    else readInto(level.courses.at(-1)!, line, level.id)
  }
  return level
}

export const writtenLevels = readdirSync(new URL('courses/', import.meta.url))
  .filter(name => name.endsWith('.txt'))
  .sort()
  .map(readLevel)

/** The words that no course teaches, for the packs and the textbooks. */
export const moreWords: Word[] = []
let level = 0
for (const line of linesOf('more-words.txt')) {
  if (line.startsWith('# ')) level = Number(line.slice(2))
  else moreWords.push(wordIn(line, level))
}

import { courses, textbooks, words } from '../content'
import { asSpoken, heardIn } from '../lessons/heard'
import { lessonScript } from '../lessons/script'
import { taskSections } from '../lessons/tasks'

/** A line as it is written in the name of its sound file: "Hello, Jim!" is "hello_jim". */
export function stemOf(text: string): string {
  return text
    .toLowerCase()
    .replaceAll(/[^a-z0-9~']+/g, ' ')
    .trim()
    .replaceAll(' ', '_')
}

const taughtAtSchool = textbooks
  .flatMap(({ units }) => units)
  .flatMap(({ texts, dialogues }) => [...texts, ...dialogues])
const written = [
  ...words.flatMap(word => [word.en, word.example.en]),
  ...courses.flatMap(course => course.patterns.map(line => line.en)),
  ...courses.flatMap(course => heardIn([lessonScript(course), taskSections(course)])).map(({ text }) => text),
  ...taughtAtSchool.flatMap(({ lines }) => lines.map(({ en }) => en)),
]
/** A line with the child's name in it is spoken in pieces, the name apart. */
const pieces = written.flatMap(text => text.split(/<player>/i))
const lineByStem = new Map(pieces.map(text => [stemOf(text), asSpoken(text)]))

/**
 * The most characters of a line that isn't in the curriculum, so that no stranger keeps the voices busy. A digit counts
 * as a word, since it takes as long.
 */
const longestUnwritten = 150

/**
 * The line of a sound file, with its punctuation. A line that isn't in the curriculum, such as a child's name, is read
 * as it stands.
 */
export function lineOf(stem: string): string | undefined {
  if (!/^[a-z0-9~'_]{1,300}$/.test(stem)) return undefined
  const isShort = stem.replaceAll(/\d/g, 'eleven').length <= longestUnwritten
  return lineByStem.get(stem) ?? (isShort ? stem.replaceAll('_', ' ') : undefined)
}

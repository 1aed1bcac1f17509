// The textbooks of all publishers, and each book's units with words, texts and dialogues.
import { readdirSync } from 'node:fs'
import type { Textbook, TextbookUnit } from '.'
import { fieldsOf, linesOf } from './lines'
import { slug, spokenLine, thingsIn } from './readLevels'
import { words } from './words'

interface Publisher {
  id: string
  name: string
  series: string
  number: number
}

function wordIdOf(en: string): string {
  const found = words.find(word => word.en === en) ?? words.find(word => word.id === slug(en))
  if (!found) throw new Error(`the vocabulary has no "${en}"`)
  return found.id
}

const grades = ['一年级', '二年级', '三年级', '四年级', '五年级', '六年级']
const volumes = ['上册', '下册']
const firstPage = 2
const pagesOfUnit = 8

function publisherIn(line: string): Publisher {
  const [name = '', series = '', id = '', number] = fieldsOf(line)
  return { id, name, series, number: Number(number) }
}

/** Begins a book with its line. */
function bookIn(line: string, { id, name, series }: Publisher): Textbook {
  const [gradeName = '', volumeName = ''] = fieldsOf(line)
  const grade = grades.indexOf(gradeName) + 1
  const volume = volumes.indexOf(volumeName) + 1
  return {
    id: `${id}-${grade}-${volume}`,
    publisher: name,
    series,
    grade,
    gradeName,
    volume,
    volumeName,
    units: [],
  }
}

/** Begins a unit with its line. */
function unitIn(line: string, { id, grade, volume, units }: Textbook, publisher: Publisher): TextbookUnit {
  const [title = '', titleZh = ''] = fieldsOf(line)
  const number = units.length + 1
  return {
    id: `${id}-u${number}`,
    // Devices keep this number. It is built from the unit's place in its book, so that a new book leaves it as it is.
    bookUnitId: ((publisher.number * 10 + grade) * 10 + volume) * 100 + number,
    number,
    title,
    titleZh,
    pageStart: firstPage + units.length * pagesOfUnit,
    wordIds: [],
    texts: [],
    dialogues: [],
  }
}

/** Adds to a unit what another of its lines tells. */
function readInto(unit: TextbookUnit, line: string): void {
  const fields = fieldsOf(line)
  const [first = '', second = '', targetSentence = '', scene = '', things = ''] = fields
  if (!unit.wordIds.length && line.startsWith('w ')) {
    unit.wordIds = first.split(', ').map(wordIdOf)
  } else if (line.startsWith('* ')) {
    unit.texts.push({ title: first, page: unit.pageStart + 2, lines: [] })
  } else if (line.startsWith('- ')) {
    unit.texts.at(-1)!.lines.push({ en: first, zh: second })
  } else if (line.startsWith('d ') && fields.length === 5) {
    const page = unit.pageStart + 4
    unit.dialogues.push({ title: first, page, targetSentence, scene, things: thingsIn(things), lines: [] })
  } else {
    unit.dialogues.at(-1)!.lines.push(spokenLine(line))
  }
}

export const textbooks: Textbook[] = []
for (const file of readdirSync(new URL('textbooks/', import.meta.url)).sort()) {
  const [head = '', ...lines] = linesOf(`textbooks/${file}`)
  const publisher = publisherIn(head)
  for (const line of lines) {
    const book = textbooks.at(-1)
    if (line.startsWith('= ')) textbooks.push(bookIn(line, publisher))
    else if (line.startsWith('u ')) book!.units.push(unitIn(line, book!, publisher))
    else readInto(book!.units.at(-1)!, line)
  }
}

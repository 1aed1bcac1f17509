// Publishers, their books, and each book's units with words, texts and dialogues.
import { readdirSync, readFileSync } from 'node:fs'
import { slug, spokenLine, thingsIn } from './read-levels.mjs'
import { words } from './words.mjs'

const wordId = en => {
  const found = words.find(word => word.en === en) ?? words.find(word => word.id === slug(en))
  if (!found) throw new Error(`the vocabulary has no "${en}"`)
  return found.id
}
const grades = ['一年级', '二年级', '三年级', '四年级', '五年级', '六年级']
const folder = new URL('textbooks/', import.meta.url)

export const publishers = []
export const books = []
let publisher, book, unit, page, text, dialogue
for (const file of readdirSync(folder).sort()) {
  for (const raw of readFileSync(new URL(file, folder), 'utf8').split('\n')) {
    const line = raw.trim()
    if (!line) continue
    const fields = line.replace(/^\S+ /, '').split('|').map(one => one.trim())
    if (line.startsWith('# ')) {
      publisher = { id: fields[2], name: fields[0], series: fields[1], number: Number(fields[3]) }
      if (!publishers.some(one => one.id === publisher.id)) publishers.push(publisher)
    } else if (line.startsWith('= ')) {
      const grade = grades.indexOf(fields[0]) + 1
      const volume = fields[1] === '上册' ? 1 : 2
      book = { id: `${publisher.id}-${grade}-${volume}`, publisher: publisher.name, publisherId: publisher.id, series: publisher.series, grade, gradeName: fields[0], volume, volumeName: fields[1], units: [] }
      books.push(book)
      page = 2
    } else if (line.startsWith('u ')) {
      const number = book.units.length + 1
      // Devices keep this number. It is built from the unit's place in its book, so that a new book leaves it as it is.
      const bookUnitId = ((publisher.number * 10 + book.grade) * 10 + book.volume) * 100 + number
      unit = { id: `${book.id}-u${number}`, bookUnitId, number, title: fields[0], titleZh: fields[1], pageStart: page, wordIds: [], texts: [], dialogues: [] }
      book.units.push(unit)
      dialogue = undefined
    } else if (!unit.wordIds.length && line.startsWith('w ')) unit.wordIds = fields[0].split(', ').map(wordId)
    else if (line.startsWith('* ')) {
      text = { id: `${unit.id}-t${unit.texts.length + 1}`, title: fields[0], titleZh: fields[1], page: page + 2, lines: [] }
      unit.texts.push(text)
    } else if (line.startsWith('d ') && fields.length === 5) {
      dialogue = { id: `${unit.id}-d${unit.dialogues.length + 1}`, title: fields[0], titleZh: fields[1], page: page + 4, targetSentence: fields[2], scene: fields[3], things: thingsIn(fields[4]), lines: [] }
      unit.dialogues.push(dialogue)
      page += 8
    } else if (!dialogue && line.startsWith('- ')) text.lines.push({ en: fields[0], zh: fields[1] })
    else dialogue.lines.push(spokenLine(line))
  }
}

// Picture books and audio stories.
import { readFileSync } from 'node:fs'

const read = name => readFileSync(new URL(name, import.meta.url), 'utf8').split('\n').filter(Boolean)
const fieldsOf = line => line.slice(2).split('|').map(text => text.trim())

export const pictureBooks = []
for (const line of read('books.txt')) {
  const fields = fieldsOf(line)
  if (line.startsWith('# ')) {
    const [id, title, titleZh, level, about] = fields
    pictureBooks.push({ id, title, titleZh, level: Number(level), about, pages: [] })
  } else {
    const [en, zh] = fields
    pictureBooks.at(-1).pages.push({ en, zh })
  }
}

export const audioStories = []
for (const line of read('stories.txt')) {
  const fields = fieldsOf(line)
  if (line.startsWith('# ')) {
    const [id, title, titleZh, level, picture] = fields
    audioStories.push({ id, title, titleZh, level: Number(level), picture, lines: [] })
  } else audioStories.at(-1).lines.push({ en: fields[0], zh: fields[1] })
}

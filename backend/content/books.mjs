// Picture books with their scenes, and audio stories.
import { readFileSync } from 'node:fs'

/** Bands of colour from the top of the page down: [colour, where it starts in percent].
 * @type {Record<string, [string, number][]>} */
export const backdrops = {
  meadow: [['#cfeefb', 0], ['#c3e6a4', 56], ['#a3d46c', 68]],
  road: [['#d8f0fa', 0], ['#b7dc95', 58], ['#cbbba3', 72]],
  bathroom: [['#fbe7d0', 0], ['#f2d3b3', 72], ['#9fd4d6', 76]],
  bedroom: [['#3d4c7c', 0], ['#55456b', 76], ['#7a5f7d', 79]],
  night: [['#26366a', 0], ['#33477c', 48], ['#3a6656', 80]],
  sea: [['#8bd9f0', 0], ['#6cc5e4', 45], ['#f1dca7', 84]],
  lake: [['#cfeefb', 0], ['#6cc5e4', 58], ['#4fb0d6', 78]],
  snow: [['#bcd7f0', 0], ['#dfecf8', 58], ['#f7fbff', 72]],
  beach: [['#fbdcb8', 0], ['#5fbbdd', 48], ['#f3dfa9', 68]],
}

function drawing(text) {
  const [picture, x, y, size, flip] = text.trim().split(' ')
  return { picture, x: Number(x), y: Number(y), size: Number(size), ...(flip && { flip: true }) }
}

const read = name => readFileSync(new URL(name, import.meta.url), 'utf8').split('\n').filter(Boolean)
const fieldsOf = line => line.slice(2).split('|').map(text => text.trim())

export const pictureBooks = []
for (const line of read('books.txt')) {
  const fields = fieldsOf(line)
  if (line.startsWith('# ')) {
    const [id, title, titleZh, level, about] = fields
    pictureBooks.push({ id, title, titleZh, level: Number(level), about, pages: [] })
  } else {
    const [en, zh, backdrop, drawings] = fields
    const { pages } = pictureBooks.at(-1)
    pages.push({ number: pages.length + 1, en, zh, scene: { backdrop, drawings: drawings.split(';').map(drawing) } })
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

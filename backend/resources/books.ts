import { pageSize } from '../../design/art/pictureBooks'
import { asSaid } from './asSaid'
import type { Thing } from './bookPages'
import { drawn, sound } from './making'
import { type Book, type BookPage, bookIn } from './pictureBooks'
import type { Recipe } from './Shelf'
import { letterTimes, speak, voiceOf } from './speech'
import { wordsSaidIn } from './spokenWords'

const cover = { width: 560, height: 300 }

/** All files of a picture book: its pages, what is said on them, and the map that holds them together. */
export function bookFileNames(book: Book): string[] {
  const names = book.pages.flatMap((page, index) => [
    pictureFile(index),
    ...page.lines.map((_, line) => lineFile(index, line)),
    ...page.draw().things.map(wordFile),
  ])
  return [...new Set(['book.json', ...names])]
}

const pictureFile = (page: number) => `page-${page + 1}.webp`
const lineFile = (page: number, line: number) => `page-${page + 1}-${line + 1}.mp3`
const wordFile = ({ name }: Thing) => `word-${name.toLowerCase().replaceAll(' ', '_')}.mp3`

/**
 * The recipe for a book's file. "too-many-ducks.webp" is the cover; the other files are in the book's folder, behind
 * the hash of their content.
 */
export function bookRecipe(path: string): Recipe | undefined {
  const folder = path.split('/')[0]?.replace(/\.webp$/, '') ?? ''
  const file = path.split('/').at(-1) ?? ''
  const book = bookIn(folder)
  if (!book) return undefined
  if (file === `${folder}.webp`) return drawn(cover.width, cover.height, book.cover(cover.width, cover.height))
  if (file === 'book.json') return mapOf(book)
  const [, word] = /^word-(.+)\.mp3$/.exec(file) ?? []
  if (word) return sound(word.replaceAll('_', ' '))
  const [, number, line] = /^page-(\d+)(?:-(\d+)\.mp3|\.webp)$/.exec(file) ?? []
  const page = book.pages[Number(number) - 1]
  if (!line) return page && drawn(pageSize.width, pageSize.height, page.draw().svg)
  const said = page?.lines[Number(line) - 1]
  return said && sound(said.en, said.speaker)
}

/** A book as a map editor would save it: for each page an image layer, and an object layer of the same name. */
function mapOf({ title, pages }: Book): Recipe {
  const drawings = pages.map(page => page.draw().things)
  const voices = pages.flatMap(page => page.lines.map(({ speaker, en }) => [voiceOf(speaker, en), asSaid(en)]))
  const words = wordsSaidIn(pages.flatMap(page => page.lines.map(({ en }) => en)))
  return {
    from: JSON.stringify(['book', title, pages, drawings, voices, words]),
    make: async () =>
      JSON.stringify({
        height: pageSize.height,
        width: pageSize.width,
        tileheight: 1,
        tilewidth: 1,
        infinite: false,
        orientation: 'orthogonal',
        type: 'map',
        layers: [
          { name: 'title', type: 'objectgroup', objects: [object('title', title)] },
          {
            name: 'words',
            type: 'objectgroup',
            objects: words.map(({ word, word_id }) => object('said', word, { id: word_id })),
          },
          ...(await Promise.all(pages.map((page, index) => layersOf(page, index, drawings[index]!)))).flat(),
        ],
      }),
  }
}

async function layersOf(page: BookPage, index: number, things: Thing[]) {
  const common = { name: `page-${index + 1}`, opacity: 1, visible: true, x: 0, y: 0 }
  const lines = await Promise.all(page.lines.map((line, number) => lineObject(line, lineFile(index, number))))
  const words = things.map(({ name, ...box }) => ({
    ...object('word', name, { sound: wordFile({ name, ...box }) }),
    ...box,
  }))
  return [
    { ...common, id: 2 * index + 1, type: 'imagelayer', image: pictureFile(index) },
    { ...common, id: 2 * index + 2, type: 'objectgroup', draworder: 'topdown', objects: [...lines, ...words] },
  ]
}

/** A line as an object of the map, with the second at which each of its words is heard. */
async function lineObject({ en, zh, speaker }: BookPage['lines'][number], file: string) {
  const letters = letterTimes(en, await speak(en, speaker))
  const times = [...en.matchAll(/\S+/g)].map(({ 0: written, index }) => {
    const first = Math.max(0, written.search(/[a-z\d]/i))
    return letters[index + first]
  })
  return object('line', en, { zh, sound: file, times: JSON.stringify(times) })
}

function object(type: string, name: string, properties: Record<string, string> = {}) {
  return {
    type,
    name,
    x: 0,
    y: 0,
    width: 0,
    height: 0,
    rotation: 0,
    visible: true,
    properties: Object.entries(properties).map(([key, value]) => ({ name: key, type: 'string', value })),
  }
}

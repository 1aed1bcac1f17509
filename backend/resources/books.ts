import { block, picture, type Svg } from '../../design/art'
import { audioStories, backdrops, type PictureBook, pictureBooks } from '../content'
import { drawn, json, sound } from './making'
import type { Recipe } from './Shelf'

const width = 1600
const height = 900

/** What a picture book is made of: its pages, their sounds, and the text that holds them together. */
export function bookFileNames(book: PictureBook): string[] {
  return ['book.json', ...book.pages.flatMap(({ number }) => [`page-${number}.webp`, `page-${number}.mp3`])]
}

/** "too-many-ducks.webp" is the cover; the book's own files lie in its folder, behind the hash of their content. */
export function bookRecipe(path: string): Recipe | undefined {
  const [id, file] = [path.split('/')[0]?.replace(/\.webp$/, ''), path.split('/').at(-1) ?? '']
  const book = pictureBooks.find(one => one.id === id)
  if (!book) return undefined
  if (file === `${id}.webp`) return drawn(width, height, pageDrawing(book, 1), 0.4)
  if (file === 'book.json') return json(contentOf(book))
  const [, number, kind] = /^page-(\d+)\.(webp|mp3)$/.exec(file) ?? []
  const page = book.pages.find(one => one.number === Number(number))
  if (!page) return undefined
  return kind === 'mp3' ? sound(page.en) : drawn(width, height, pageDrawing(book, page.number))
}

export function storyRecipe(id: string, kind: string): Recipe | undefined {
  const story = audioStories.find(one => one.id === id)
  if (!story) return undefined
  if (kind === 'mp3') return sound(story.lines.map(line => line.en).join(' '), 'lily')
  return drawn(
    480,
    480,
    block({ x: 0, y: 0, width: 480, height: 480 }, '#CFE8DC') + picture(story.picture, 240, 240, 320),
  )
}

function contentOf({ title, titleZh, pages }: PictureBook) {
  return {
    title,
    titleZh,
    pages: pages.map(({ number, en, zh }) => ({
      number,
      en,
      zh,
      picture: `page-${number}.webp`,
      sound: `page-${number}.mp3`,
    })),
  }
}

function pageDrawing(book: PictureBook, number: number): Svg {
  const { backdrop, drawings } = book.pages[number - 1]!.scene
  const bands = (backdrops[backdrop] ?? []).map(([color, from]) =>
    block({ x: 0, y: (from / 100) * height, width, height: height * (1 - from / 100) }, color),
  )
  const things = drawings.map(thing => {
    const [x, y, size] = [(thing.x / 100) * width, (thing.y / 100) * height, (thing.size / 100) * height]
    return thing.flip
      ? `<g transform="translate(${2 * x} 0) scale(-1 1)">${picture(thing.picture, x, y, size)}</g>`
      : picture(thing.picture, x, y, size)
  })
  return bands.join('') + things.join('')
}

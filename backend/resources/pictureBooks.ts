import { courseCover, type Svg } from '../../design/art'
import { stories } from '../../design/art/pictureBooks'
import { type Course, characters, type Line, levels, type PictureBook, pictureBooks } from '../content'
import { trialCourse } from '../content/trialCourse'
import { type Card, cards, isAdvanced } from '../model/catalogue'
import { coursePage, type DrawnPage, pageCover, scenePage } from './bookPages'
import { sceneOf } from './courseScenes'

export interface BookPage {
  lines: Pick<Line, 'speaker' | 'en' | 'zh'>[]
  draw(): DrawnPage
}

export interface Book {
  id: number
  /** The folder of the book's files. */
  folder: string
  title: string
  level: number
  /** The lesson that opens the book; the special books are open to everybody. */
  lessonId: number | null
  cover(width: number, height: number): Svg
  pages: BookPage[]
}

const linesOnPage = 2
const firstSpecial = 1001

/** The beginners' courses as books, with the numbers of their lessons. */
export const lessonBooks: Book[] = cards.flatMap(card =>
  card.course && !isAdvanced(card.level.id) ? lessonBook(card, card.course) : [],
)

export const specialBooks: Book[] = pictureBooks.map((book, index) => specialBook(book, firstSpecial + index))

/** The trial lesson's play as a book, for whoever only looks around. It is in no list, as it belongs to no level. */
const trialBook: Book = { ...lessonBook({ id: 10_000, level: levels[0]! }, trialCourse), title: 'Hello, Parrot!' }

const books = [...lessonBooks, ...specialBooks, trialBook]
export const bookById = (id: number): Book | undefined => books.find(book => book.id === id)
export const bookIn = (folder: string): Book | undefined => books.find(book => book.folder === folder)

function lessonBook({ id, level }: Pick<Card, 'id' | 'level'>, course: Course): Book {
  const story = { ...course, dialogue: withoutPlayer(course.dialogue) }
  const count = Math.ceil(story.dialogue.length / linesOnPage)
  const pages = Array.from({ length: count }, (_, index) => {
    const lines = story.dialogue.slice(index * linesOnPage, (index + 1) * linesOnPage)
    return { lines, draw: () => coursePage(story, lines) }
  })
  return {
    id,
    folder: course.id,
    title: course.title,
    level: level.id,
    lessonId: id,
    cover: (width, height) => courseCover(sceneOf(course), width, height),
    pages,
  }
}

/** The lines of a play that is the same for every child: one of the friends who isn't in the story takes the child's part. */
export function withoutPlayer(dialogue: Line[]): Line[] {
  const there = new Set(dialogue.map(line => line.speaker))
  const standIn = ['lily', 'jim', 'dot', 'joe'].find(one => !there.has(one)) ?? 'rusty'
  const name = characters.find(one => one.id === standIn)?.name ?? ''
  return dialogue.map(line => ({
    ...line,
    speaker: line.speaker === 'player' ? standIn : line.speaker,
    en: line.en.replaceAll('<player>', name),
    zh: line.zh.replaceAll('<player>', name),
  }))
}

function specialBook({ id: folder, title, level, pages }: PictureBook, id: number): Book {
  const story = stories[folder]
  if (story?.pages.length !== pages.length) throw new Error(`${folder} needs a picture for each of its pages`)
  return {
    id,
    folder,
    title,
    level,
    lessonId: null,
    cover: (width, height) => pageCover(scenePage(story.cover()), width, height),
    pages: story.pages.map((draw, index) => ({
      lines: [{ speaker: 'teacher', ...pages[index]! }],
      draw: () => scenePage(draw()),
    })),
  }
}

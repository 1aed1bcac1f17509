import { optional } from 'valibot'
import { audioStories } from '../content'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { real, whole } from '../http/fields'
import type { Account } from '../model/account'
import { cardsOf, isAdvanced } from '../model/catalogue'
import { type Book, bookById, lessonBooks, specialBooks } from '../resources/pictureBooks'

const page = { page: optional(whole, 0), size: optional(whole, 30), levelId: optional(whole) }

/** Picture books, audio stories and videos, with how far the child has come in each. */
export const reading: Endpoints = {
  'GET /v1/pictureBook/newPage': forChild(page, (child, asked) => ({
    pictureBookPage: pageOf(bookRecords(child, asked.levelId), asked),
  })),

  'GET /v1/pictureBook/specialPage': forChild(page, (child, asked) =>
    pageOf(
      specialBooks.map(book => bookRecord(child, book)),
      asked,
    ),
  ),

  'GET /v1/StuAudio/newPage': forChild(page, (child, asked) => ({
    audioPage: pageOf(storyRecords(child, asked.levelId), asked),
  })),

  'GET /v1/StuAudio/audioAndBookPage': forChild(page, (child, asked) => ({
    bookPage: { pictureBookPage: pageOf(bookRecords(child, asked.levelId), asked) },
    audioPage: { audioPage: pageOf(storyRecords(child, asked.levelId), asked) },
  })),

  'PUT|POST /v1/pictureBook/updateProgress': forChild({ stuPicBookId: whole, progress: real }, (child, given) => {
    further(child.books, knownBook(given.stuPicBookId), given.progress, readAloud)
  }),

  'PUT|POST /v1/pictureBook/updateScore': forChild({ stuPicBookId: whole, score: real }, (child, given) => {
    const book = readingOf(child.books, knownBook(given.stuPicBookId))
    book.score = Math.max(book.score, given.score)
  }),

  'PUT|POST /v1/StuAudio/updateStatus': forChild({ stuAudioId: whole, status: optional(whole, 1) }, (child, given) => {
    readingOf(child.stories, known(given.stuAudioId, audioStories)).status = given.status
  }),

  'PUT|POST /v1/StuVideo/updateProgress': forChild({ stuVideoId: whole, progress: real }, (child, given) => {
    further(child.videos, given.stuVideoId, given.progress)
  }),
}

type Shelf = Account['books']

const mostVideos = 500

function readingOf(shelf: Shelf, id: number) {
  if (!shelf[id] && Object.keys(shelf).length >= mostVideos) throw new Refusal('记录已满', 'COMM_ERR')
  shelf[id] ??= { progress: 0, score: 0, status: 0 }
  return shelf[id]!
}

/** A book that was heard to its end has 100, and twice that once the child has read it aloud. */
const readAloud = 200

function further(shelf: Shelf, id: number, progress: number, most = 100): void {
  const read = readingOf(shelf, id)
  read.progress = Math.max(read.progress, Math.min(progress, most))
  if (read.progress >= 100) read.status = 1
}

function knownBook(id: number): number {
  if (!bookById(id)) throw new Refusal('没有这本书', 'COMM_ERR')
  return id
}

function known(id: number, shelf: readonly unknown[]): number {
  if (!shelf[id - 1]) throw new Refusal('没有这本书', 'COMM_ERR')
  return id
}

function pageOf<T>(items: T[], { page: number, size }: { page: number; size: number }) {
  const totalPages = Math.ceil(items.length / size)
  return { content: items.slice(number * size, (number + 1) * size), totalPages, last: number + 1 >= totalPages }
}

const bookRecords = (child: Account, level?: number) =>
  lessonBooks.filter(book => level === undefined || book.level === level).map(book => bookRecord(child, book))

function bookRecord(child: Account, { id, lessonId, title, level, folder }: Book) {
  return {
    id,
    lessonId,
    name: title,
    difficulty: level,
    coverImageUri: `books/${folder}.webp`,
    stuPictureBook: { id, ...(child.books[id] ?? { progress: 0, score: 0, status: 0 }) },
  }
}

function storyRecords(child: Account, level?: number) {
  return numbered(audioStories, level).map(({ id, title, lessonId, name }) => ({
    id,
    lessonId,
    name: title,
    coverImageUri: `stories/${name}.webp`,
    audioUri: `stories/${name}.mp3`,
    stuAudio: { id, ...(child.stories[id] ?? { progress: 0, score: 0, status: 0 }) },
  }))
}

/** The app counts books; here they go by name. Each belongs to a lesson of its level. */
function numbered<T extends { id: string; level: number }>(shelf: T[], level?: number) {
  return shelf
    .map((item, index) => {
      const lessons = isAdvanced(item.level) ? cardsOf(5) : cardsOf(item.level)
      return { ...item, name: item.id, id: index + 1, lessonId: lessons[index % lessons.length]!.id }
    })
    .filter(item => level === undefined || item.level === level)
}

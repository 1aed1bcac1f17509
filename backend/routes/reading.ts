import type { RequestHandler } from 'express'
import { number, optional, parse } from 'valibot'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { flag, real, whole } from '../http/fields'
import { hostOf } from '../http/hostOf'
import { paged, pageOf } from '../http/paging'
import type { Account } from '../model/account'
import { cardById } from '../model/catalogue'
import { dayOf, startOf } from '../model/days'
import { programmes } from '../resources/films'
import { type Book, bookById, lessonBooks, specialBooks } from '../resources/pictureBooks'
import { shows } from '../resources/shows'
import { plays, songs, stories, type Track } from '../resources/tracks'
import type { Services } from '../services'

const page = { ...paged(30), levelId: optional(whole) }

const lessons = { minLessonId: optional(whole, 1), maxLessonId: optional(whole, 150) }

/** Endpoints for picture books, songs, stories and films, with how far the child has come in each. */
export const reading: Endpoints = {
  'GET /v1/pictureBook/newPage': forChild(page, (child, parameters) => ({
    pictureBookPage: pageOf(bookRecords(child, parameters.levelId), parameters),
  })),

  'GET /v1/pictureBook/specialPage': forChild(page, (child, parameters) =>
    pageOf(
      specialBooks.map(book => bookRecord(child, book)),
      parameters,
    ),
  ),

  'GET /v1/StuAudio/newPage': forChild(page, (child, parameters) => ({
    audioPage: pageOf(songRecords(child, parameters.levelId), parameters),
  })),

  'GET /v1/StuAudio/audioAndBookPage': forChild(page, (child, parameters) => ({
    bookPage: { pictureBookPage: pageOf(bookRecords(child, parameters.levelId), parameters) },
    audioPage: { audioPage: pageOf(songRecords(child, parameters.levelId), parameters) },
  })),

  'PUT|POST /v1/pictureBook/updateProgress': forChild({ stuPicBookId: whole, progress: real }, (child, parameters) => {
    further(child.books, knownBook(parameters.stuPicBookId), parameters.progress, readAloud)
  }),

  'PUT|POST /v1/pictureBook/updateScore': forChild({ stuPicBookId: whole, score: real }, (child, parameters) => {
    const book = readingOf(child.books, knownBook(parameters.stuPicBookId))
    book.score = Math.max(book.score, parameters.score)
  }),

  'PUT|POST /v1/StuAudio/updateStatus': forChild(
    { stuAudioId: whole, status: optional(whole, 1) },
    (child, parameters) => {
      readingOf(child.stories, knownSong(parameters.stuAudioId)).status = parameters.status
    },
  ),

  /** The stories, and the lessons as plays. */
  'GET /v1/StuVideo/video': forChild(lessons, (_child, parameters) => ({
    videoList: amongLessons([...stories, ...plays], parameters).map(track => heardRecord(track, storyType)),
  })),

  'GET /v1/StuVideo/audio': forChild(lessons, (_child, parameters) => ({
    videoList: amongLessons(songs, parameters).map(track => heardRecord(track, songType)),
  })),

  /** The films, with how far the child has come in each. */
  'GET /v1/StuVideo/page': forChild(page, (child, parameters) =>
    pageOf(
      programmes.map(({ name, id, title }) => ({
        id: firstFilm + id,
        title,
        videoUri: `films/${name}.mp4`,
        coverImageUri: `films/${name}.webp`,
        progress: child.videos[firstFilm + id]?.progress ?? 0,
      })),
      parameters,
    ),
  ),

  'GET /v1/StuVideo/stuShowPage': forChild(page, (child, parameters) =>
    pageOf(
      shows.map((show, index) => showRecord(child, show, index)),
      parameters,
    ),
  ),

  'PUT|POST /v1/StuVideo/stuShowUpdate': forChild(
    { stuShowId: whole, enjoy: optional(flag), playNum: optional(whole) },
    (child, { stuShowId: id, enjoy, playNum }) => {
      if (!shows[id - 1]) throw new Refusal('没有这个视频', 'COMM_ERR')
      const { plays, enjoyed } = child.shows[id] ?? unseen
      child.shows[id] = { plays: plays + (playNum ? 1 : 0), enjoyed: enjoy ?? enjoyed }
    },
  ),

  'PUT|POST /v1/StuVideo/updateProgress': forChild({ stuVideoId: whole, progress: real }, (child, parameters) => {
    further(child.videos, parameters.stuVideoId, parameters.progress)
  }),
}

/** The broadcast, which is the same for everybody, from seven in the morning until bedtime. */
export const broadcast =
  ({ now, resources }: Services): RequestHandler =>
  async (request, response) => {
    const serverTime = now()
    const midnight = startOf(dayOf(serverTime))
    const videoList = await Promise.all(
      programmes.slice(0, shownInTurn).map(async ({ name }) => ({
        videoUri: `films/${name}.mp4`,
        duration: parse(number(), await resources.read(`films/${name}.json`)),
      })),
    )
    const result = {
      startDate: midnight + 7 * oneHourMs,
      endDate: midnight + 20.5 * oneHourMs,
      sumTime: videoList.reduce((sum, { duration }) => sum + duration, 0),
      baseUri: `${hostOf(request)}/resources/`,
      videoList,
    }
    response.json({ serverTime, result })
  }

/** The first id of a film, above all ids of songs and stories. */
const firstFilm = 1000
const shownInTurn = 6
const oneHourMs = 60 * 60 * 1000

const unseen = { plays: 0, enjoyed: false }

/** A show of a sample child. Its counts make believe that others have watched as well, and the first shows most. */
function showRecord(child: Account, [name, title, , , first]: (typeof shows)[number], index: number) {
  const { plays, enjoyed } = child.shows[index + 1] ?? unseen
  const others = Math.round(326 / (1 + index * 0.35))
  return {
    id: index + 1,
    name,
    title,
    content: `Hi! I'm ${name}. ${first}`,
    videoUri: `shows/${name.toLowerCase()}.mp4`,
    coverImageUri: `shows/${name.toLowerCase()}.webp`,
    playNums: others + plays,
    enjoys: Math.round(others * 0.27) + (enjoyed ? 1 : 0),
    isEnjoy: enjoyed ? 1 : 0,
  }
}

type Shelf = Account['books']

const unread = { progress: 0, score: 0, status: 0 }

const mostVideos = 500

function readingOf(shelf: Shelf, id: number) {
  if (!shelf[id] && Object.keys(shelf).length >= mostVideos) throw new Refusal('记录已满', 'COMM_ERR')
  shelf[id] ??= { ...unread }
  return shelf[id]!
}

/** A book's progress once the child has read it aloud; one that was only heard to its end has 100. */
const readAloud = 200

function further(shelf: Shelf, id: number, progress: number, most = 100): void {
  const read = readingOf(shelf, id)
  read.progress = Math.max(read.progress, Math.min(progress, most))
  if (read.progress >= 100) read.status = 1
}

/**
 * Above all numbers of books and songs. A child's record of one has a number of its own, the same for every child, since a
 * guest may become a child with a phone. What was never opened has no record, and goes by its own number.
 */
const firstRecord = 100_000

/** The number of the book to which a record belongs. */
function knownBook(recordId: number): number {
  const id = recordId % firstRecord
  if (!bookById(id)) throw new Refusal('没有这本书', 'COMM_ERR')
  return id
}

/** The id of the song to which a record belongs; songs count from 1. */
function knownSong(recordId: number): number {
  const id = recordId % firstRecord
  if (!songs[id - 1]) throw new Refusal('没有这首歌', 'COMM_ERR')
  return id
}

const recordOf = (shelf: Shelf, id: number) => (shelf[id] ? { id: firstRecord + id, ...shelf[id] } : null)

const bookRecords = (child: Account, level?: number) =>
  lessonBooks.filter(book => level === undefined || book.level === level).map(book => bookRecord(child, book))

function bookRecord(child: Account, { id, lessonId, title, level, folder }: Book) {
  return {
    id,
    lessonId,
    name: title,
    difficulty: level,
    coverImageUri: `books/${folder}.webp`,
    stuPictureBook: recordOf(child.books, id),
  }
}

/** The songs that belong to lessons, with how far the child has come in each. */
function songRecords(child: Account, level?: number) {
  const isOfLevel = (lessonId: number) => level === undefined || cardById(lessonId)?.level.id === level
  return songs
    .map((song, index) => songRecord(child, song, index + 1))
    .filter(({ lessonId }) => lessonId !== null && isOfLevel(lessonId))
}

const songRecord = (child: Account, { name, title, lessonId }: Track, id: number) => ({
  id,
  lessonId,
  name: title,
  coverImageUri: `tracks/${name}.webp`,
  audioUri: `tracks/${name}.mp3`,
  stuAudio: recordOf(child.stories, id),
})

const storyType = 100
const songType = 1

/** The tracks that belong to these lessons, and those that are open to everybody. */
function amongLessons(tracks: Track[], { minLessonId, maxLessonId }: { minLessonId: number; maxLessonId: number }) {
  return tracks.filter(({ lessonId }) => lessonId === null || (lessonId >= minLessonId && lessonId <= maxLessonId))
}

/** A story or play for the app. Its length isn't known until it is played. */
const heardRecord = ({ name, title, lessonId }: Track, type: number) => ({
  lessonId,
  title,
  type,
  videoUri: `tracks/${name}.mp3`,
  coverImageUri: `tracks/${name}.webp`,
})

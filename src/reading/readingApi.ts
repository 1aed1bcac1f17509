import { type InferOutput, nullish, number, object, string } from 'valibot'
import { inBackground, type RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { numberOrZero, optionalNumber, textOrEmpty } from '@/core/net/fields'
import { listOf, pageOf } from '@/core/net/listOf'
import { outbox } from '@/core/net/Outbox'

const quietly = { loading: false }

const pictureBook = object({
  id: number(),
  /** The lesson that opens the book; the special ones are open to everybody. */
  lessonId: optionalNumber,
  name: textOrEmpty,
  coverImageUri: textOrEmpty,
  stuPictureBook: nullish(object({ id: optionalNumber, progress: numberOrZero, score: numberOrZero })),
})
export type PictureBookItem = InferOutput<typeof pictureBook>

const fetchNewPictureBooks = (options: RequestOptions) =>
  api.get(
    '/v1/pictureBook/newPage',
    { page: '0', size: '150', levelId: '' },
    {
      ...quietly,
      ...options,
      result: nullish(object({ pictureBookPage: pageOf(pictureBook) }), {}),
    },
  )

const fetchSpecialPictureBooks = (options: RequestOptions) =>
  api.get(
    '/v1/pictureBook/specialPage',
    { page: '0', size: '30' },
    { ...quietly, ...options, result: pageOf(pictureBook) },
  )

/** The books of the lessons, and the special ones. */
export async function fetchBookShelves(options: RequestOptions = {}) {
  const [lessons, special] = await Promise.all([fetchNewPictureBooks(options), fetchSpecialPictureBooks(options)])
  const books = lessons?.result?.pictureBookPage.content
  const others = special?.result?.content
  return books && others && { lessons: books, special: others }
}

const bookRecording = object({ key: string(), score: number(), mp3Url: string() })

/** What the child has read aloud of a book, on any device. */
export const fetchBookRecordings = (pictureBookId: number) =>
  api.get('/v1/lessonMp3/getBookMp3List', { pictureBookId }, { ...inBackground, result: listOf(bookRecording) })

/** A story or a song to listen to. */
const lessonVideo = object({
  /** The lesson that opens the story or song; without one it is open to everybody. */
  lessonId: numberOrZero,
  videoUri: textOrEmpty,
  coverImageUri: textOrEmpty,
  title: textOrEmpty,
})
export type LessonVideo = InferOutput<typeof lessonVideo>

const videos = nullish(object({ videoList: listOf(lessonVideo) }), {})
const allLessons = { minLessonId: 1, maxLessonId: 150 }

export const fetchStoryVideos = () => api.get('/v1/StuVideo/video', allLessons, { result: videos, ...quietly })
export const fetchSoundEpisodes = () => api.get('/v1/StuVideo/audio', allLessons, { result: videos, ...quietly })

const audioItem = object({
  id: number(),
  lessonId: optionalNumber,
  name: textOrEmpty,
  audioUri: textOrEmpty,
  coverImageUri: textOrEmpty,
  stuAudio: nullish(object({ id: optionalNumber, status: numberOrZero })),
})
export type AudioItem = InferOutput<typeof audioItem>

/** The songs that belong to lessons. */
export const fetchMusicPage = (options: RequestOptions = {}) =>
  api.get(
    '/v1/StuAudio/newPage',
    { page: '0', size: '50', levelId: '' },
    { ...quietly, ...options, result: nullish(object({ audioPage: pageOf(audioItem) }), {}) },
  )

export function postSongHeard(stuAudioId: number): void {
  void outbox.keep({ method: 'PUT', path: '/v1/StuAudio/updateStatus', body: { stuAudioId, status: 1 } })
}

import type { RequestOptions } from '@/core/net/ApiClient'
import { pushRouteByName } from '@/core/routes/mainRouter'
import type { PageStack } from '@/core/routes/PageStack'
import { openPictureBook } from '../openPictureBook'
import {
  type AudioItem,
  fetchBookShelves,
  fetchMusicPage,
  fetchSoundEpisodes,
  fetchStoryVideos,
  type LessonVideo,
  type PictureBookItem,
} from '../readingApi'
import { isReadAloud } from './libraryRules'

/** The categories of the library. */
export type Category = 'library' | 'music' | 'story_fm' | 'sound_fm'

/** A book, a story or a song. */
export interface Shelved {
  title: string
  cover: string
  /** The lesson that opens the item; without one it is open to everybody. */
  lessonId?: number | null
  /** How much of it the child has heard, in percent; undefined where that isn't counted. */
  progress?: number
  /** True for a book that the child has read aloud, and a song that it has heard to its end. */
  isDone: boolean
  /** Opens the item. Done when the child is back. */
  open(stack: PageStack): Promise<unknown>
}

interface Shelves {
  lessons: Shelved[]
  /** Books that belong to no lesson. */
  special: Shelved[]
}

/** For each category, the function that loads its shelves; it gives undefined where the server has none. */
export const fetchShelves: Record<Category, (options?: RequestOptions) => Promise<Shelves | undefined>> = {
  library: async options => {
    const books = await fetchBookShelves(options)
    return books && { lessons: books.lessons.map(bookOf), special: books.special.map(bookOf) }
  },
  music: async options => shelfOf((await fetchMusicPage(options))?.result?.audioPage.content.map(songOf)),
  story_fm: async () => shelfOf((await fetchStoryVideos())?.result?.videoList.map(trackOf)),
  sound_fm: async () => shelfOf((await fetchSoundEpisodes())?.result?.videoList.map(trackOf)),
}

const shelfOf = (lessons: Shelved[] | undefined) => lessons && { lessons, special: [] }

const bookOf = (book: PictureBookItem): Shelved => ({
  title: book.name,
  cover: book.coverImageUri,
  lessonId: book.lessonId,
  progress: book.stuPictureBook?.progress ?? 0,
  isDone: book.stuPictureBook ? isReadAloud(book.stuPictureBook) : false,
  open: stack => openPictureBook(stack, book),
})

const songOf = ({ id, lessonId, name, coverImageUri, audioUri, stuAudio }: AudioItem): Shelved => ({
  title: name,
  cover: coverImageUri,
  lessonId,
  isDone: (stuAudio?.status ?? 0) > 0,
  open: () => listenTo(audioUri, id),
})

const trackOf = ({ lessonId, title, coverImageUri, videoUri }: LessonVideo): Shelved => ({
  title,
  cover: coverImageUri,
  lessonId,
  isDone: false,
  open: () => listenTo(videoUri),
})

const listenTo = (param: string, id = 0) =>
  pushRouteByName('/kiv', { initRoute: '/audioPlayPage', params: { param, id } })

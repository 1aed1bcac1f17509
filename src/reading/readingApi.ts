import { array, type InferOutput, nullish, number, object, string } from 'valibot'
import { api } from '@/core/net/api'

const quietly = { loading: false }
const progress = nullish(object({ id: number(), progress: number(), score: number(), status: number() }))

const pictureBook = object({
  id: number(),
  /** The lesson that opens it; the special ones are open to everybody. */
  lessonId: nullish(number()),
  name: string(),
  coverImageUri: string(),
  stuPictureBook: progress,
})
export type PictureBookItem = InferOutput<typeof pictureBook>

export const fetchNewPictureBooks = () =>
  api.get(
    '/v1/pictureBook/newPage',
    { page: '0', size: '150', levelId: '' },
    { result: object({ pictureBookPage: object({ content: array(pictureBook) }) }), ...quietly },
  )

export const fetchSpecialPictureBooks = () =>
  api.get(
    '/v1/pictureBook/specialPage',
    { page: '0', size: '30' },
    { result: object({ content: array(pictureBook) }), ...quietly },
  )

const bookRecording = object({ key: string(), score: number(), mp3Url: string() })

/** What the child has read aloud of a book, on any device. */
export const fetchBookRecordings = (pictureBookId: number) =>
  api.get(
    '/v1/lessonMp3/getBookMp3List',
    { pictureBookId },
    { result: array(bookRecording), ...quietly, onError: () => true },
  )

import { type InferOutput, nullish, number, object } from 'valibot'
import { inBackground } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { flagOrFalse, numberOrZero, optionalNumber, optionalText, optionalWhole, textOrEmpty } from '@/core/net/fields'
import { pageOf } from '@/core/net/listOf'

/** A picture book of a level, and how far it was read. */
const readingBookItem = object({
  id: optionalWhole,
  lessonId: optionalWhole,
  coverImageUri: optionalText,
  name: optionalText,
  difficulty: optionalWhole,
  stuPictureBook: nullish(
    object({ id: optionalWhole, status: optionalWhole, progress: optionalWhole, score: optionalWhole }),
  ),
})
export type ReadingBookItem = InferOutput<typeof readingBookItem>

/** A song, which belongs to the lesson of `lessonId` and the two after it. */
const audioStoryItem = object({
  id: number(),
  lessonId: optionalNumber,
  audioUri: textOrEmpty,
  coverImageUri: textOrEmpty,
})
export type AudioStoryItem = InferOutput<typeof audioStoryItem>

const readingPages = object({
  bookPage: nullish(object({ pictureBookPage: pageOf(readingBookItem) })),
  audioPage: nullish(object({ audioPage: pageOf(audioStoryItem) })),
})

/** The picture books and audio stories of a level. */
export const fetchReadingPages = (levelId: number) =>
  api.get(
    '/v1/StuAudio/audioAndBookPage',
    { page: '0', size: '30', levelId },
    { result: readingPages, loading: false, offline: 'giveUp' },
  )

/** Fetches the number of days on which the child has used the app. */
export const fetchSignStatus = () => api.get('/v1/userStudent/getSignStatus', {}, inBackground)

const weeklyAwardReply = object({ weekAward: numberOrZero, isShare: flagOrFalse })

/** Fetches the award of the ranking's last week, and whether the child has shared it. */
export const fetchWeeklyAwardAvailability = () =>
  api.get('/v1/activity/isAbleActivityV2', {}, { result: weeklyAwardReply, ...inBackground })

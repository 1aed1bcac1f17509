import { type InferOutput, object } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { numberOrZero } from '@/core/net/fields'

/** The figures of the child's speaking in a lesson: counts, and averages up to 100. */
export const speechReport = object({
  asrCount: numberOrZero,
  correctCount: numberOrZero,
  averageCorrectScore: numberOrZero,
  argPronunciation: numberOrZero,
  argWordScore: numberOrZero,
  argSenseOfRhythm: numberOrZero,
  argIntegrity: numberOrZero,
  argFluency: numberOrZero,
})
export type SpeechReport = InferOutput<typeof speechReport>

/** Fetches the report of a course. It has no "result" where the child hasn't read anything aloud in that course. */
export const getCourseReport = (courseId: number, options: RequestOptions = {}) =>
  api.get('/v1/stuLesson2/getCourserReport', { courseId }, { ...options, result: speechReport })

import { fallback, type InferOutput, nullish, number, object, string } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'

const count = nullish(number(), 0)
const text = nullish(string(), '')

const film = object({ id: number(), title: text, videoUri: string(), coverImageUri: text, progress: count })
export type FilmItem = InferOutput<typeof film>

/** A list of films; empty where a server has none, or none of this kind. */
const films = fallback(object({ content: nullish(listOf(film), []) }), { content: [] })

const mostFilms = 100
export const fetchFilms = () => api.get('/v1/StuVideo/page', { page: 0, size: mostFilms }, { result: films })

const loopVideo = object({
  startDate: count,
  endDate: count,
  sumTime: count,
  /** The beginning of the films' addresses. */
  baseUri: text,
  videoList: listOf(object({ videoUri: string(), duration: count, title: text, coverImageUri: text })),
})
export type LoopVideo = InferOutput<typeof loopVideo>

/** Fetches today's television programme. */
export const fetchLoopVideoSchedule = (options: RequestOptions = { loading: false }) =>
  api.get('/v1/StuVideo/loopVideo', {}, { ...options, result: loopVideo })

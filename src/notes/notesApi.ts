import {
  array,
  fallback,
  type InferOutput,
  looseObject,
  nullish,
  number,
  object,
  record,
  string,
  unknown,
} from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'

const dayNotes = looseObject({ date: fallback(string(), ''), data: fallback(record(string(), unknown()), {}) })
export type DayNotes = InferOutput<typeof dayNotes>

const notesPage = object({
  pages: nullish(number(), 1),
  pageNum: nullish(number(), 1),
  content: nullish(array(dayNotes), []),
})

/** Fetches the notes of the days on which the child has learnt, the newest first; pages count from 1. */
export const fetchLastDaysLogs = (pageNum: number, options: RequestOptions = {}) =>
  api.get(
    '/v1/userLearningLog/getLastDaysLogs',
    { pageNum, pageSize: 5, sortBy: 'last_operate_time' },
    { ...options, result: nullish(notesPage, {}) },
  )

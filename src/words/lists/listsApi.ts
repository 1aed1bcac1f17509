import { type InferOutput, nullish, number, object, string } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { formApi } from '@/core/net/api'
import { numberOrZero } from '@/core/net/fields'
import { listOf, pageOf } from '@/core/net/listOf'

/** A word with its `checkStatus`. 1 and 2: the child knows it. 0: it doesn't. -1: not judged yet. */
const word = object({ word: string(), checkStatus: nullish(number(), -1) })
export type WordEntry = InferOutput<typeof word>

/** Fetches all words of a pack in one reply. */
export const fetchPackWordList = (packTemplateId: number, options: RequestOptions = {}) =>
  formApi.get(
    '/v1/userWordPack/wordList',
    { packTemplateId, page: 0, size: 10_000 },
    { loading: false, ...options, result: pageOf(word) },
  )

const record = object({
  word: string(),
  totalStudyCount: numberOrZero,
  totalCorrectCount: numberOrZero,
  totalErrorCount: numberOrZero,
  /** When the word comes back, in seconds since 1970. */
  dueDate: numberOrZero,
})
export type WordRecord = InferOutput<typeof record>

const recordPage = object({
  countInfo: nullish(object({ totalWordNum: numberOrZero, accuracyRate: numberOrZero }), {}),
  worlist: listOf(record),
  totalPage: nullish(number(), 1),
})
export type RecordPage = InferOutput<typeof recordPage>

/** Fetches a page of the record; pages count from 1. */
export const fetchSrsRecordList = (packId: number, page: number) =>
  formApi.get(
    '/v1/srs/getSrsRecordList',
    { packId, size: 10, page },
    { result: nullish(recordPage, {}), loading: false },
  )

import { fallback, type GenericSchema, type InferOutput, nullish, number, object, record, string } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { formApi } from '@/core/net/api'
import { numberOrZero, optionalNumber, optionalText, textOrEmpty } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'
import type { SharedWords } from './sharedWords'

/** A word pack of the child's own. */
const ownPack = {
  userWordPackId: number(),
  packTemplateId: number(),
  /** The album's number; undefined where the pack belongs to none. */
  userWordAlbumId: optionalNumber,
  title: nullish(string(), '单词包'),
  description: textOrEmpty,
  coverImageUrl: optionalText,
  /** The name of the friend who gave the pack. */
  name: textOrEmpty,
  headImageUrl: optionalText,
  wordCount: numberOrZero,
  /** The number under which the pack is shared; without it, it can't be shared. */
  reportShareId: optionalText,
  /** How much of the pack is learnt, from 0 to 1. */
  progress: numberOrZero,
  difficultyLevels: fallback(nullish(record(string(), number())), undefined),
}

const shelfPack = object({
  ...ownPack,
  albumTitle: optionalText,
  lockStatus: optionalText,
})
export type OwnPack = InferOutput<typeof shelfPack>

const ownAlbum = object({
  userAlbumId: number(),
  title: nullish(string(), '专辑'),
  name: textOrEmpty,
  headImageUrl: optionalText,
  wordCount: numberOrZero,
  /** How many packs of the album are open. */
  collectPackCount: numberOrZero,
  totalPackCount: numberOrZero,
  reportShareId: optionalText,
  coverImageUrls: fallback(listOf(string()), () => []),
})
export type OwnAlbum = InferOutput<typeof ownAlbum>

const pageOf = <const Shape extends GenericSchema>(shape: Shape) =>
  nullish(object({ content: listOf(shape), totalElements: numberOrZero }), {})

/** The child's packs in one album, or all of them. */
export const fetchOwnPacks = (page: number, userAlbumId?: number) =>
  formApi.get('/v1/userWordPack/page', { userAlbumId, page, size: 12 }, { result: pageOf(shelfPack), loading: false })

export const fetchOwnAlbums = (page: number) =>
  formApi.get('/v1/userWordAlbum/albumPage', { page, size: 12 }, { result: pageOf(ownAlbum), loading: false })

const packHome = object({
  ...ownPack,
  reviewableCount: optionalNumber,
  packCount: numberOrZero,
  albumCount: numberOrZero,
})
export type PackHome = InferOutput<typeof packHome>

export const fetchPackHome = (options: RequestOptions = {}) =>
  formApi.get('/v1/userWordPack/packHome', {}, { loading: false, ...options, result: packHome })

const present = object({
  logId: number(),
  /** The kind of the present: "pack", or anything else for an album. */
  type: optionalText,
  title: textOrEmpty,
  description: textOrEmpty,
  name: textOrEmpty,
  headImageUrl: optionalText,
  wordCount: numberOrZero,
  coverImageUrl: optionalText,
  /** How many packs of an album are open, and how many it has. */
  collectPackCount: numberOrZero,
  totalPackCount: numberOrZero,
  /** The covers of an album's first packs. */
  coverImageUrls: fallback(listOf(string()), () => []),
})
export type Present = InferOutput<typeof present>

export const fetchPackAlbumPopups = () =>
  formApi.post('/v1/userWordPack/getPackAlbumPopups', {}, { result: listOf(present), loading: false })

/** Where the server tells of the child's own packs. */
const changes = ['/v1/userWordPack/packHome', '/v1/userWordPack/page', '/v1/userWordAlbum/albumPage']

export const clickAcceptGift = (logId: number) =>
  formApi.post(
    '/v1/userWordPack/clickAccept',
    { logId },
    { refusal: '操作失败，请稍后重试', offline: 'giveUp', changes },
  )

/** The address that brings shared words to a friend. */
export const fetchShareUrl = (reportShareId: string, shareType: 'pack' | 'album') =>
  formApi.post('/v1/userWordPack/getShareUrl', { reportShareId, shareType }, { result: string(), offline: 'giveUp' })

/** Adds shared words to the child's presents. The page behind a poster's code does the same. */
export const receiveSharedWords = (shared: SharedWords) =>
  formApi.post('/v1/userWordPack/receive', { ...shared }, { refusal: '没能收下，请稍后重试' })

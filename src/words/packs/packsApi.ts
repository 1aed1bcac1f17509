import { type InferOutput, nullish, number, object, string } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { formApi } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'

const album = object({
  albumId: number(),
  title: nullish(string(), ''),
  contentDesc: nullish(string(), ''),
  coverImageUrl: nullish(string()),
  wordCount: nullish(number(), 0),
  wordPackCount: nullish(number(), 0),
  /** The abilities that the album teaches, one in each line. */
  abilityDesc: nullish(string(), ''),
})
export type Album = InferOutput<typeof album>

export const fetchAlbums = () =>
  formApi.get('/v1/userWordAlbum/albumList', {}, { result: listOf(album), loading: false })

const albumPack = object({
  packTemplateId: number(),
  albumTitle: nullish(string(), ''),
  title: nullish(string(), ''),
  coverImageUrl: nullish(string()),
  wordCount: nullish(number(), 0),
  learnedCount: nullish(number(), 0),
  lockStatus: nullish(string()),
})
export type AlbumPack = InferOutput<typeof albumPack>

export const isOpen = ({ lockStatus }: Pick<AlbumPack, 'lockStatus'>) => lockStatus === 'UNLOCK'

export const fetchAlbumPacks = (albumId: number, options: RequestOptions = {}) =>
  formApi.get('/v1/userWordPack/packList', { albumId }, { loading: false, ...options, result: listOf(albumPack) })

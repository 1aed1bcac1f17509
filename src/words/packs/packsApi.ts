/*
 * Asks the server for all word albums, or for the packs of one album, and checks every item of a
 * reply against a valibot shape. The exported types are inferred from these shapes, so a field is
 * changed in one place only. Both requests run without the loading sign unless the caller of the
 * pack request turns it on.
 */
import { type InferOutput, number, object } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { formApi } from '@/core/net/api'
import { numberOrZero, optionalText, textOrEmpty } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'

const album = object({
  albumId: number(),
  title: textOrEmpty,
  contentDesc: textOrEmpty,
  coverImageUrl: optionalText,
  wordCount: numberOrZero,
  wordPackCount: numberOrZero,
  /** The abilities that the album teaches, one in each line. */
  abilityDesc: textOrEmpty,
})
export type Album = InferOutput<typeof album>

export const fetchWordAlbumList = () =>
  formApi.get('/v1/userWordAlbum/albumList', {}, { result: listOf(album), loading: false })

const albumPack = object({
  packTemplateId: number(),
  albumTitle: textOrEmpty,
  title: textOrEmpty,
  coverImageUrl: optionalText,
  wordCount: numberOrZero,
  learnedCount: numberOrZero,
  lockStatus: optionalText,
})
export type AlbumPack = InferOutput<typeof albumPack>

/**
 * Only this exact status counts as open; a pack without a status is closed.
 */
export const isOpen = ({ lockStatus }: Pick<AlbumPack, 'lockStatus'>) => lockStatus === 'UNLOCK'

/**
 * The order of the spread matters: a caller's loading: true wins over the default, but result
 * comes last and can't be replaced.
 */
export const fetchAlbumPacks = (albumId: number, options: RequestOptions = {}) =>
  formApi.get('/v1/userWordPack/packList', { albumId }, { loading: false, ...options, result: listOf(albumPack) })

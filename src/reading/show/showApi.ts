/*
 * Describes the films of the feed and the teacher's contact as the server sends them, and holds
 * the requests that KidsShowFeedPage makes for them.
 */
import { type InferOutput, nullish, number, object, string } from 'valibot'
import { inBackground } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { numberOrZero, textOrEmpty } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'

/**
 * A film needs its id and videoUri; the fields read with textOrEmpty and numberOrZero may be
 * missing.
 */
const show = object({
  id: number(),
  name: textOrEmpty,
  title: textOrEmpty,
  content: textOrEmpty,
  videoUri: string(),
  coverImageUri: textOrEmpty,
  playNums: numberOrZero,
  enjoys: numberOrZero,
  /** 1 once the child has said thanks. */
  isEnjoy: numberOrZero,
})
export type ShowVideoItem = InferOutput<typeof show>

/**
 * Asks for ten films at a time. A null result is read as an empty object, and a missing total as
 * Infinity, so it sets no limit.
 */
export const requestShowPage = (page: number) =>
  api.get(
    '/v1/StuVideo/stuShowPage',
    { page, size: 10 },
    {
      result: nullish(object({ content: listOf(show), totalElements: nullish(number(), Infinity) }), {}),
      loading: false,
    },
  )

/**
 * Sends one kind of change at a time: enjoy for thanks given or taken back, playNum for plays to
 * report.
 */
export const updateShowVideo = (stuShowId: number, change: { enjoy: boolean } | { playNum: number }) =>
  api.put('/v1/StuVideo/stuShowUpdate', { stuShowId, ...change }, { loading: false })

/** The teacher to whom parents send a film of their child. */
const teacher = object({ qrCodeUri: textOrEmpty, wxAccount: textOrEmpty })
export type Teacher = InferOutput<typeof teacher>

export const fetchTeacherContact = () =>
  api.get('/v1/userStudent/getTeacherWx', {}, { ...inBackground, result: teacher })

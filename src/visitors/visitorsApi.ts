import { type InferOutput, minLength, nullish, number, object, pipe, string, union } from 'valibot'
import { inBackground } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { optionalNumber, textOrEmpty } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'
import { environment } from '@/core/startup/environment'

const address = pipe(string(), minLength(1))

/** A campaign; the server also lists those for other places. */
export const campaign = object({
  position: number(),
  endDate: optionalNumber,
  expireDate: optionalNumber,
  topUpImg: address,
  linkUrl: textOrEmpty,
  showType: nullish(union([number(), string()]), 0),
  event: textOrEmpty,
  btnText: nullish(string(), '确定'),
})
export type Campaign = InferOutput<typeof campaign>

export const fetchOnlineQyvMax = () =>
  api.get(
    '/v1/activity/onlineQyvMax',
    { channel: environment.channel, appVersion: environment.appVersion },
    { result: object({ activityList: listOf(campaign) }), ...inBackground },
  )

const broadcast = object({ liveStatus: number(), coverUrl: textOrEmpty })

export const fetchLiveStatus = () => api.get('/v1/live/status', {}, { result: listOf(broadcast), ...inBackground })

const greeting = object({ imgUri: address, linkUri: textOrEmpty })

export const fetchActivityPopups = () =>
  api.get('/v1/userStudent/activityPopup', {}, { result: listOf(greeting), ...inBackground })

import { array, type InferOutput, looseObject, nullish, number, object, string } from 'valibot'
import { api, formApi } from '@/core/net/api'

const headImage = object({ uri: string() })

/** Pictures to choose from, for "boy" or "girl". */
export const fetchHeadImages = (sex: string) => api.get('/v1/sysHeadImage/list', { sex }, { result: array(headImage) })

const challenge = looseObject({ continueDays: nullish(number(), 0) })
export type Challenge = InferOutput<typeof challenge>

/** How many days in a row the child has learnt, and all else that the page about it is opened with. */
export const fetchChallenge = (month: string) =>
  formApi.get('/v1/home/challengeCalendar', { month }, { result: challenge, loading: false })

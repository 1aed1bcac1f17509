import { array, fallback, type InferOutput, looseObject, nullish } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api, formApi } from '@/core/net/api'
import { numberOrZero, optionalNumber, optionalText, textOrEmpty } from '@/core/net/fields'
import { monthOfTime, monthText } from './months'

const days = fallback(optionalNumber, undefined)

/** The server's answer about a month of the challenge; some servers send nothing but the calendar. */
const challengeMonth = looseObject({
  /** The number of days in the current challenge. */
  continueDays: days,
  targetDays: days,
  /** The number of days in a row, through all challenges. */
  daysInRow: days,
  rolePieceCount: fallback(numberOrZero, 0),
  roleNameEn: textOrEmpty,
  firstChallengeDate: optionalText,
  targetDayIndex: optionalNumber,
  gemAwards: fallback(nullish(array(optionalNumber), []), []),
})
export type ChallengeMonth = InferOutput<typeof challengeMonth>

/** How a month of the challenge has gone, such as "2026-05", and how the challenge stands today. */
export const fetchChallengeMonth = (month: string, options: RequestOptions = {}) =>
  formApi.get('/v1/home/challengeCalendar', { month }, { ...options, result: nullish(challengeMonth, {}) })

/** The challenge today, for pages that only mention it. */
export const fetchThisMonth = (options: RequestOptions = { loading: false }) =>
  fetchChallengeMonth(monthText(monthOfTime(api.serverTime)), options)

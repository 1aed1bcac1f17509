import { array, type InferOutput, looseObject, nullish, number, object, picklist, string, union } from 'valibot'
import { CourseProgressType } from '@/core/enumerations'
import type { RequestOptions } from '@/core/net/ApiClient'
import { formApi } from '@/core/net/api'
import { numberOrZero, optionalNumber, optionalText, textOrEmpty } from '@/core/net/fields'
import { filledListOf, listOf, placedListOf } from '@/core/net/listOf'
import { formOutbox } from '@/core/net/Outbox'
import { unitChoicePath } from '@/core/user/enterArea'
import { unitContent } from '@/lesson'
import { within } from '@/platform/clock'
import { debugLog } from '@/platform/log'

/** A textbook. Grade, half-year and names are texts, such as "三年级" and "上册". */
export const book = looseObject({
  fullShortname: string(),
  grade: textOrEmpty,
  volume: textOrEmpty,
  publisher: textOrEmpty,
  series: textOrEmpty,
})
export type Book = InferOutput<typeof book>

/** A unit with the book that it belongs to, and the course that goes with it. */
const unitInfo = looseObject({
  ...book.entries,
  bookUnitId: number(),
  title: textOrEmpty,
  courseId: optionalNumber,
  /** The number of the course, which is only shown. */
  courseLevel: nullish(union([number(), string()])),
  courseNo: nullish(union([number(), string()])),
})
export type UnitInfo = InferOutput<typeof unitInfo>

const unitModule = object({
  /** The module's place on the unit's way, from 0, counting also modules that this app doesn't know. */
  place: number(),
  module: picklist(CourseProgressType),
  moduleName: textOrEmpty,
  pageNo: nullish(union([string(), number()])),
  /** The stars of the module, from 0 to 3; -1 where it hasn't been learnt. */
  star: nullish(number(), -1),
  scripts: listOf(unitContent),
})
export type UnitModule = InferOutput<typeof unitModule>
export const unitPath = object({
  moduleList: placedListOf(unitModule),
  finishModuleCount: numberOrZero,
  totalModuleCount: numberOrZero,
})
export type UnitPath = InferOutput<typeof unitPath>

/** The texts, words or dialogues that the child has picked of a unit. */
export const chosenContents = object({ scripts: array(unitContent), unitId: number() })

const unitWithContents = looseObject({
  unitId: number(),
  bookUnitId: optionalNumber,
  unitFullTitle: textOrEmpty,
  scripts: listOf(unitContent),
})
export type UnitWithContents = InferOutput<typeof unitWithContents>

const quiet = { loading: false } as const
const timeoutMs = 1000

export const fetchAllBooks = () => formApi.get('/v1/book/getAllBooks', {}, { result: filledListOf(book), ...quiet })

/** Saves the child's unit. It reaches the server in any case, but the page doesn't wait long for that. */
export async function updateCurrentUnit(unitId: number): Promise<void> {
  const heard = await formOutbox.keep({ path: unitChoicePath, body: { unitId } })
  await within(timeoutMs, heard())
}

/** Fetches a unit, by default the child's current one. */
export const fetchUnitInfo = (bookUnitId?: number, options: RequestOptions = {}) =>
  formApi.get('/v1/stuBookInfo/unitBaseInfo', { bookUnitId }, { ...options, result: unitInfo, ...quiet })

const unitTitle = looseObject({
  unitId: optionalNumber,
  unitFullTitle: optionalText,
  /** The page of the book on which the unit begins. */
  pageStart: nullish(union([string(), number()])),
})

/** The units of a textbook, and the place of the one that the child is at. */
export async function fetchUnitTitles(fullShortname: string, title?: string | null) {
  const reply = await formApi.get('/v1/book/unitList', { fullShortname }, { result: listOf(unitTitle) })
  const units = reply?.result ?? []
  debugLog(`xxxllllgetAllBooks${JSON.stringify(units)}`)
  const chosen = title ? units.findIndex(({ unitFullTitle }) => unitFullTitle === title) : -1
  return { units, chosen: chosen < 0 ? undefined : chosen }
}

/** Fetches all units of a book with their texts, words or dialogues. */
export const fetchUnitList = (fullShortname: string, scriptField: 'ASSESS' | 'DIALOG' | 'WORD') =>
  formApi.get('/v1/book/unitList', { fullShortname, scriptField }, { result: listOf(unitWithContents), ...quiet })

export const fetchUnitModuleList = (bookUnitId: number, options: RequestOptions = {}) =>
  formApi.get(
    '/v1/stuBookInfo/getUnitModuleList',
    { bookUnitId },
    { ...quiet, ...options, result: nullish(unitPath, {}) },
  )

export const fetchUnitModules = (unitId: number, options: RequestOptions = {}) =>
  formApi.get('/v1/book/getUnitModules', { unitId }, { ...options, result: listOf(string()), ...quiet })

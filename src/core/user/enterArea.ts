import { fallback, type InferOutput, nullish, number, object, record, string } from 'valibot'
import { postAppEvent } from '../events/appEvents'
import type { RequestOptions } from '../net/ApiClient'
import { formApi } from '../net/api'
import { numberOrZero, optionalNumber, optionalText, textOrEmpty } from '../net/fields'
import { formOutbox } from '../net/Outbox'
import { notices } from '../notices'
import { goToRoute, pushRouteByName } from '../routes/mainRouter'
import { unitArguments } from '../routes/routeArguments'
import { areaChoice } from './areaChoice'
import { childSettings } from './childSettings'

/** The child's word pack, and how many words of all packs are due. */
const wordPackHome = object({
  packTemplateId: optionalNumber,
  albumId: optionalNumber,
  title: textOrEmpty,
  description: textOrEmpty,
  coverImageUrl: optionalText,
  wordCount: numberOrZero,
  learnedCount: numberOrZero,
  reviewableCount: numberOrZero,
  /** How many of the pack's words are on each level, "A1" to "C2". */
  difficultyLevels: fallback(nullish(record(string(), number())), undefined),
})
export type WordPackHome = InferOutput<typeof wordPackHome>

export const fetchWordPackHome = (packTemplateId?: number, options: RequestOptions = {}) =>
  formApi.get('/v1/userWordPack/wordHome', { packTemplateId }, { loading: false, ...options, result: wordPackHome })

/**
 * Leads to the child's word pack; without one, to the albums, where one is chosen. False where the server doesn't
 * answer.
 */
export async function enterWordsArea(): Promise<boolean> {
  const home = await fetchWordPackHome(undefined, { loading: true, offline: 'giveUp' })
  if (!home?.ok) return false
  // What the child has chosen on this device wins over a cached reply, which may be older.
  if (!home.isFromCache || areaChoice.packTemplateId === -1)
    areaChoice.packTemplateId = home.result?.packTemplateId ?? -1
  if (areaChoice.packTemplateId === -1) await pushRouteByName('/album_stage')
  else postAppEvent('choose', '/beatswords_stage')
  return true
}

/** The request that tells the server which unit the child has chosen. */
export const unitChoicePath = '/v1/stuBookInfo/updateUint'

const isChosen = (bookInfo: object) => Object.keys(bookInfo).length > 0

/**
 * Leads to the child's textbook unit; without one, to the choice of a textbook. False where the server doesn't answer.
 */
export async function enterTextbookArea(): Promise<boolean> {
  const unit = await formApi.get('/v1/stuBookInfo/unitBaseInfo', {}, { result: unitArguments, offline: 'giveUp' })
  if (!unit?.ok) return false
  const isOld = unit.isFromCache || (await formOutbox.holds(unitChoicePath))
  if (!isOld || !isChosen(areaChoice.bookInfo)) areaChoice.bookInfo = unit.result ?? {}
  postAppEvent('choose', isChosen(areaChoice.bookInfo) ? '/learns_stage' : '/LearnStart_stage')
  return true
}

/** Whether the child has been to the islands: until then, the button that leads there calls for a tap. */
export const navigationGuideSeen = (): boolean => childSettings.getFlag('daohangOnce') ?? false

/** Leads from any home back to the islands, where another area is chosen. */
export async function openChoosePageAndMarkGuide(): Promise<void> {
  await notices.playCloudInTransition()
  goToRoute('/choose_page')
  childSettings.set('daohangOnce', true)
}

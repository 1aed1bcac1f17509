import { looseObject, nullish, number } from 'valibot'
import { postAppEvent } from '../events/appEvents'
import { formApi } from '../net/api'
import { pushRouteByName } from '../routes/mainRouter'
import { AppState } from '../startup/AppState'

const wordPackHome = looseObject({ packTemplateId: nullish(number()) })

export const fetchWordPackHome = (packTemplateId?: number) =>
  formApi.get('/v1/userWordPack/wordHome', { packTemplateId }, { result: wordPackHome, loading: false })

export const getUnitBaseInfo = (bookUnitId?: number) =>
  formApi.get('/v1/stuBookInfo/unitBaseInfo', { bookUnitId }, { result: looseObject({}), loading: false })

/** To the child's word pack; without one, to the albums, where one is chosen. */
export async function enterWordsArea(): Promise<void> {
  const home = await fetchWordPackHome().catch(() => undefined)
  const packTemplateId = home?.result?.packTemplateId ?? -1
  AppState.instance.packTemplateId = packTemplateId
  if (packTemplateId === -1) await pushRouteByName('/album_stage')
  else postAppEvent('choose', '/beatswords_stage')
}

/** To the child's textbook unit; without one, to the choice of a textbook. */
export async function enterTextbookArea(): Promise<void> {
  const unit = await getUnitBaseInfo().catch(() => undefined)
  const bookInfo = unit?.result ?? {}
  AppState.instance.bookInfo = bookInfo
  postAppEvent('choose', Object.keys(bookInfo).length ? '/learns_stage' : '/LearnStart_stage')
}

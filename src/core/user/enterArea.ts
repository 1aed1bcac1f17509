import { looseObject, nullish, number } from 'valibot'
import { postAppEvent } from '../events/appEvents'
import { formApi } from '../net/api'
import { pushRouteByName } from '../routes/mainRouter'
import { areaChoice } from './areaChoice'

const wordPackHome = looseObject({ packTemplateId: nullish(number()) })

export const fetchWordPackHome = (packTemplateId?: number, loading = false) =>
  formApi.get('/v1/userWordPack/wordHome', { packTemplateId }, { result: wordPackHome, loading })

export const getUnitBaseInfo = (bookUnitId?: number, loading = false) =>
  formApi.get('/v1/stuBookInfo/unitBaseInfo', { bookUnitId }, { result: looseObject({}), loading })

/** To the child's word pack; without one, to the albums, where one is chosen. False where the server doesn't tell. */
export async function enterWordsArea(): Promise<boolean> {
  const home = await fetchWordPackHome(undefined, true)
  if (!home?.ok) return false
  const packTemplateId = home.result?.packTemplateId ?? -1
  areaChoice.packTemplateId = packTemplateId
  if (packTemplateId === -1) await pushRouteByName('/album_stage')
  else postAppEvent('choose', '/beatswords_stage')
  return true
}

/** To the child's textbook unit; without one, to the choice of a textbook. False where the server doesn't tell. */
export async function enterTextbookArea(): Promise<boolean> {
  const unit = await getUnitBaseInfo(undefined, true)
  if (!unit?.ok) return false
  const bookInfo = unit.result ?? {}
  areaChoice.bookInfo = bookInfo
  postAppEvent('choose', Object.keys(bookInfo).length ? '/learns_stage' : '/LearnStart_stage')
  return true
}

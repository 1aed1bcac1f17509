import { record, safeParse, string, unknown } from 'valibot'
import { settings } from '@/platform/settings'
import { parseJson } from '../net/parseJson'
import { AppState } from '../startup/AppState'
import { childState } from './childState'

/** What the child has chosen to learn in the areas of textbooks and words. */
class AreaChoice {
  /** A textbook's unit; empty before one is chosen. */
  bookInfo: Record<string, unknown> = {}
  /** A word pack; -1 before one is chosen. */
  packTemplateId = -1
}
export const areaChoice = childState(AreaChoice)

export function loadStoredPackChoice(): void {
  const { settingKeyPrefix } = AppState.instance
  const stored = parseJson(settings.getText(`${settingKeyPrefix}bookInfo`) ?? '')
  const bookInfo = safeParse(record(string(), unknown()), stored)
  if (bookInfo.success) areaChoice.bookInfo = bookInfo.output
  areaChoice.packTemplateId = settings.getNumber(`${settingKeyPrefix}packTemplateId`) ?? -1
}

/** Stores the choice for the next start; a textbook only once one was chosen. */
export function storePackChoice(): void {
  const { settingKeyPrefix } = AppState.instance
  const { bookInfo, packTemplateId } = areaChoice
  if (Object.keys(bookInfo).length) settings.set(`${settingKeyPrefix}bookInfo`, JSON.stringify(bookInfo))
  settings.set(`${settingKeyPrefix}packTemplateId`, packTemplateId)
}

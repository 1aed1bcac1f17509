import { safeParse } from 'valibot'
import { parseJson } from '../net/parseJson'
import type { PageArguments } from '../routes/mainRoutes'
import { unitArguments } from '../routes/routeArguments'
import { childSettings } from './childSettings'
import { childState } from './childState'

/** What the child has chosen to learn in the areas of textbooks and words. */
class AreaChoice {
  /** A textbook's unit; empty before one is chosen. */
  bookInfo: PageArguments['/learns_stage'] = {}
  /** A word pack; -1 before one is chosen. */
  packTemplateId = -1
}
export const areaChoice = childState(AreaChoice)

export function loadStoredPackChoice(): void {
  const stored = parseJson(childSettings.getText('bookInfo') ?? '')
  const bookInfo = safeParse(unitArguments, stored)
  if (bookInfo.success) areaChoice.bookInfo = bookInfo.output
  areaChoice.packTemplateId = childSettings.getNumber('packTemplateId') ?? -1
}

/** Stores the choice for the next start; a textbook only once one was chosen. */
export function savePackSettings(): void {
  const { bookInfo, packTemplateId } = areaChoice
  if (Object.keys(bookInfo).length) childSettings.set('bookInfo', JSON.stringify(bookInfo))
  childSettings.set('packTemplateId', packTemplateId)
}

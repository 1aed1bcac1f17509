import { isOurs, webPageAt } from '@/core/isOurs'
import { appProcess } from '@/platform/app'
import { withoutChild } from './webAddress'

/**
 * Opens a page of the web in the device's browser, and never another program. A page of ours may hand on what it knows
 * of the child: another server doesn't get that.
 */
export async function openInBrowser(address: string): Promise<void> {
  const page = webPageAt(address)?.href
  if (page) await appProcess.open(isOurs(page) ? page : withoutChild(page))
}

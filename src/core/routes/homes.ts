import { when } from 'mobx'
import { untilPagesAreThere } from '../screens/arrivals'
import { mainRouter } from './mainRouter'
import type { PageStack } from './PageStack'

/** The last two are the older island, inside "/kiv". */
const homes = [
  '/choose_page',
  '/basiclevels_stage',
  '/home_stage',
  '/learns_stage',
  '/beatswords_stage',
  '/',
  '/homePage',
]

/** Done at once where the child is at a home page, and has begun nothing that could be lost or disturbed. */
export async function untilAtHome(): Promise<void> {
  await when(() => isAtHome(mainRouter().stack))
  await untilPagesAreThere()
}

function isAtHome({ pages: [page, ...above] }: PageStack): boolean {
  if (!page || above.length) return false
  return page.inside ? isAtHome(page.inside) : homes.includes(page.content.name)
}

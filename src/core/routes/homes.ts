import { when } from 'mobx'
import { untilPagesAreThere } from '../screens/arrivals'
import { mainRouter } from './mainRouter'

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
  const { stack } = mainRouter()
  await when(() => stack.depth === 1 && homes.includes(stack.front?.content.name ?? ''))
  await untilPagesAreThere()
}

import { when } from 'mobx'
import { untilPagesAreThere } from '../screens/arrivals'
import { mainRouter } from './mainRouter'

const homes = ['/choose_page', '/basiclevels_stage', '/home_stage', '/learns_stage', '/beatswords_stage']

/** Done at once where the child is at a home page, and has begun nothing that could be lost or disturbed. */
export async function untilAtHome(): Promise<void> {
  const { stack } = mainRouter()
  await when(() => stack.pages.length === 1 && homes.includes(stack.top?.content.name ?? ''))
  await untilPagesAreThere()
}

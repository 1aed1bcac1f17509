import { when } from 'mobx'
import { wait } from '@/platform/clock'
import { untilPagesAreThere } from '../screens/arrivals'
import { mainRouter } from './mainRouter'

/** The homes. The last two are the older island, inside "/kiv". */
const homes = [
  '/choose_page',
  '/basiclevels_stage',
  '/home_stage',
  '/learns_stage',
  '/beatswords_stage',
  '/',
  '/homePage',
]

/** Resolves when the child is at a home page, and has begun nothing that could be lost or disturbed. */
export async function untilAtHome(): Promise<void> {
  const { stack } = mainRouter()
  await when(() => stack.depth === 1 && homes.includes(stack.front?.content.name ?? ''))
  await untilPagesAreThere()
}

/** Resolves when the child has stayed at a home page for this long: for work that would disturb a child that soon goes on. */
export async function untilRestedAtHome(milliseconds: number): Promise<void> {
  const { stack } = mainRouter()
  for (let rested = false; !rested; ) {
    await untilAtHome()
    const home = stack.front
    await wait(milliseconds)
    rested = stack.depth === 1 && stack.front === home
  }
}

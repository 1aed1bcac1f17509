import { serverConfig } from '@/core/startup/serverConfig'
import { reportUncaught } from '@/platform/errors'
import { showNextFirstRunStep } from './firstRunSteps'
import { maybeShowHomeGuide } from './maybeShowHomeGuide'
import type { Rest } from './Rest'
import { showCampaigns } from './showCampaigns'
import { showGreetings } from './showGreetings'
import { showPuzzle } from './showPuzzle'
import { showChannelOffer, showFirstBanner } from './showTeacher'

/** The visitors of each home page, in the order in which they come. */
const visitors = {
  island: [maybeShowHomeGuide, showPuzzle, showGreetings, showFirstBanner, showCampaigns],
  jetty: [showPuzzle, showChannelOffer, showCampaigns],
  map: [showPuzzle, showCampaigns],
  words: [showPuzzle, showCampaigns],
  textbooks: [showPuzzle, showCampaigns],
  shelf: [showNextFirstRunStep],
} satisfies Record<string, ((rest: Rest, leadBack?: () => Promise<void>) => Promise<void>)[]>
export type Home = keyof typeof visitors

/**
 * Lets the visitors come, once for each time that a home page opens. One that fails doesn't keep the next one away. A
 * child that comes back to the page may have learnt meanwhile, and finds the new piece of the puzzle.
 */
export async function receive(home: Home, rest: Rest, leadBack?: () => Promise<void>): Promise<void> {
  const { reviewMode, channelReview } = serverConfig
  if (reviewMode || (channelReview && home === 'island')) return
  for (const visit of visitors[home]) await visit(rest, leadBack).catch(reportUncaught)
  if (home === 'shelf') return
  for (;;) {
    await rest.comeBack()
    await showPuzzle(rest).catch(reportUncaught)
  }
}

import { serverConfig } from '@/core/startup/serverConfig'
import { reportUncaught } from '@/platform/errors'
import { showNextFirstRunStep } from './firstRunSteps'
import { maybeShowHomeGuide } from './maybeShowHomeGuide'
import type { Rest } from './Rest'
import { showCampaigns } from './showCampaigns'
import { showGreetings } from './showGreetings'
import { showPuzzle } from './showPuzzle'
import { showChannelOffer, showFirstBanner } from './showTeacher'

/** Who comes to which home page, in this order. */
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
 * Once for each time that a home page opens. What fails doesn't keep the next one away. Whoever comes back to it may have
 * learnt meanwhile, and finds the new piece of the puzzle.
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

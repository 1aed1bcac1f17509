import { serverConfig } from '@/core/startup/serverConfig'
import { reportUncaught } from '@/platform/errors'
import { showNextFirstRunStep } from './firstRunSteps'
import { maybeShowHomeGuide } from './maybeShowHomeGuide'
import type { Rest } from './Rest'
import { showCampaigns } from './showCampaigns'
import { showGreetings } from './showGreetings'
import { showPuzzle } from './showPuzzle'
import { showChannelOffer, showFirstBanner } from './showTeacher'

/** The functions that show the visitors of each home page, in the order in which they come. */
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
 * Shows the visitors one after the other, once for each time that a home page opens. A failure of one doesn't stop the
 * next. When the child comes back to the page, only the new piece of the puzzle is shown.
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

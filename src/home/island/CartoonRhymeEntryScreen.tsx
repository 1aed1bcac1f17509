/*
 * Shows a single layout with two tap targets: one reports a click and opens the classic video
 * list, the other reports a click and opens the music page. The view hands both methods over as
 * tap handlers, and each returns the promise of the page it opens.
 */
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { openClassicScreens } from '@/core/routes/openClassicScreens'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { AppState } from '@/core/startup/AppState'
import { LayoutScreen, preloadLayouts } from '@/layout'
import { openFmPage } from '../services/openFmPage'

preloadLayouts('cartoons')

/** The page that leads to cartoons and to nursery rhymes. */
class CartoonRhymeEntryPage extends ScreenState {
  watch(): Promise<unknown> {
    trackAnalyticsEvent('TV_Click', { userID: AppState.instance.userId })
    return openClassicScreens('/tvVideoList')
  }

  sing(): Promise<unknown> {
    trackAnalyticsEvent('Rhyme_Click', { userID: AppState.instance.userId })
    return openFmPage('music')
  }
}

export default screen(CartoonRhymeEntryPage, ({ state }) => (
  <LayoutScreen layout="cartoons" fit="fitHeight" taps={{ tv: state.watch, rhymes: state.sing }} />
))

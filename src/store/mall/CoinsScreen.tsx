/*
 * Shows the child's coins with an explanation of them, and leads on to the log of coins. Loading
 * puts the explanation into the shared `ScoreNotifier`, from which the view reads both texts. The
 * view picks one of two layouts by the way the device is held, inside an area that scrolls.
 */
import { useContext } from 'react'
import { legacyNavigate } from '@/core/routes/legacyRouter'
import { PageStackContext } from '@/core/routes/PageContext'
import { useWayBack } from '@/core/routes/useWayBack'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { fetchPointsExplain } from '@/core/user/points'
import { ScoreNotifier } from '@/core/user/ScoreNotifier'
import { LayoutScreen } from '@/layout'
import { debugLog } from '@/platform/log'
import { holdUpright, useIsLandscape } from '@/ui/upright/holdUpright'
import { UprightPage } from '@/ui/upright/UprightPage'

class Coins extends ScreenState {
  /** The explanation may be missing: the page is there for the coins. */
  override async load(): Promise<void> {
    // An answer that is missing or has no result becomes an empty text, so the page still opens
    // with the number of coins.
    ScoreNotifier.instance.scoreExplanation = (await this.ask(fetchPointsExplain()))?.result ?? ''
  }

  override start(): void {
    // Logs the time of the next animation frame; nothing else depends on it.
    requestAnimationFrame(time => debugLog(`timeStamp == ${time}`))
    holdUpright(this)
  }
}

export default screen(Coins, () => {
  const stack = useContext(PageStackContext)
  const leave = useWayBack()
  const isLandscape = useIsLandscape()
  const { restScore, scoreExplanation } = ScoreNotifier.instance
  return (
    <UprightPage place="meadow">
      <div className="rest scrolls">
        <div style={{ height: isLandscape ? 1242 : 1640 }}>
          <LayoutScreen
            layout={isLandscape ? 'coinPageLying' : 'coinPage'}
            texts={{ rest: restScore, explanation: scoreExplanation }}
            taps={{
              comp_btn_back: leave,
              // Without a page stack in the context the tap does nothing.
              log: () => stack && void legacyNavigate(stack, '/intergralMallDetail'),
            }}
          />
        </div>
      </div>
    </UprightPage>
  )
})

import { runGuardedTap } from '@/core/events/guardedTap'
import { reportAction } from '@/core/net/analytics'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { completeLevelRating } from '@/core/study/planActions'
import { byName, LayoutScreen } from '@/layout'

const stages = [1, 2, 3, 4] as const

/** The page on which a new child tells what it can say: that decides the level where it begins. */
class Rating extends ScreenState {
  /** The number of the chosen card; 0 for none. */
  stage = 0

  override start(): void {
    reportAction({ name: 'rating_page_view', page: 'new_user_rating_page', kind: 'exposure', isNewUser: false })
  }

  choose(stage: number): void {
    this.stage = stage
  }

  begin(): void {
    void runGuardedTap(() => completeLevelRating(this.stage), 'updatePlan')
  }
}

const RatingScreen = ({ state }: { state: Rating }) => (
  <LayoutScreen
    layout="EnglevelStage"
    fit="fitHeight"
    shown={{
      btn_back: false,
      steps: false,
      next: state.stage > 0,
      next_waits: state.stage === 0,
      ...byName(stages, stage => [`level_${stage}_chosen`, stage === state.stage]),
    }}
    taps={{
      next: state.begin,
      ...byName(stages, stage => [`level_${stage}`, () => state.choose(stage)]),
    }}
  />
)

export default screen(Rating, RatingScreen)

import { appEventsOfType, postAppEvent } from '@/core/events/appEvents'
import { runGuardedTap, secondTapMs } from '@/core/events/guardedTap'
import { notices } from '@/core/notices'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { enterTextbookArea, enterWordsArea } from '@/core/user/enterArea'
import { guideStep, passGuideStep } from '@/ui/guides/guideSteps'

async function leadTo(area: '/home_stage' | 'kiv'): Promise<true> {
  postAppEvent('choose', area)
  return true
}

/** The page on which the child chooses an area of the app. Each area is an island. */
export class IslandChoice extends ScreenState {
  /** The number of islands that Moq has explained. */
  step = guideStep('islandGuide')

  private sailing = false

  override start(): void {
    this.listening(
      appEventsOfType('guide').listen(({ value }) => {
        if (value === 'spineMask') this.explainNext()
      }),
    )
    postAppEvent('audio', 'playing')
  }

  /** Explains the next island. A double tap counts as one. */
  explainNext(): void {
    const pass = () => {
      this.step = passGuideStep('islandGuide')
    }
    void runGuardedTap(pass, 'islandGuide', secondTapMs)
  }

  openCourses(): Promise<void> {
    return this.sail(() => leadTo('/home_stage'))
  }

  openWords(): Promise<void> {
    return this.sail(enterWordsArea)
  }

  onTextbookIslandTapped(): Promise<void> {
    return this.sail(enterTextbookArea)
  }

  onClassicIslandTapped(): Promise<void> {
    return this.sail(() => leadTo('kiv'))
  }

  /**
   * Opens the area of an island behind clouds, one at a time. The clouds open over the next page, or over this one
   * where the area can't be opened.
   */
  private async sail(enter: () => Promise<boolean>): Promise<void> {
    if (this.sailing) return
    this.sailing = true
    await notices.playCloudInTransition()
    const entered = await this.ask(enter())
    this.sailing = false
    if (!entered) void notices.playCloudOutTransition()
  }

  async showIntroduction(): Promise<void> {
    await pushRouteByName('/video_intro', { btnText: '关 闭' })
  }
}

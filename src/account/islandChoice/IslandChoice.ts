import { appEventsOfType, postAppEvent } from '@/core/events/appEvents'
import { runGuardedTap, secondTapMs } from '@/core/events/guardedTap'
import { notices } from '@/core/notices'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { enterTextbookArea, enterWordsArea } from '@/core/user/enterArea'
import { guideStep, passGuideStep } from '@/ui/guides/guideSteps'

async function leadTo(area: string): Promise<true> {
  postAppEvent('choose', area)
  return true
}

/** Islands are the areas of the app; the child picks one. */
export class IslandChoice extends ScreenState {
  /** How many islands have been explained. */
  step = guideStep('islandGuide')

  private sailing = false

  override start(): void {
    this.listening(appEventsOfType('guide').listen(({ value }) => value === 'spineMask' && this.explainNext()))
    postAppEvent('audio', 'playing')
  }

  /** Explains the next island. A double tap skips none. */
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

  openTextbooks(): Promise<void> {
    return this.sail(enterTextbookArea)
  }

  openOlderScreens(): Promise<void> {
    return this.sail(() => leadTo('kiv'))
  }

  /**
   * Leads to an island, one at a time, behind clouds. They open over the next page, or here again where that can't be
   * had.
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

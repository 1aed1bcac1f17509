import { appEventsOfType, postAppEvent } from '@/core/events/appEvents'
import { notices } from '@/core/notices'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { enterTextbookArea, enterWordsArea } from '@/core/user/enterArea'
import { settings } from '@/platform/settings'

/** Islands are the areas of the app; the child picks one. */
export class IslandChoice extends ScreenState {
  private readonly storedAs = `${AppState.instance.settingKeyPrefix}islandGuide`
  /** How many islands have been explained. */
  step = settings.getNumber(this.storedAs) ?? 0

  override start(): void {
    this.listening(appEventsOfType('guide').listen(({ value }) => value === 'spineMask' && this.explainNext()))
    AppState.instance.islandGuideStep = this.step
    postAppEvent('audio', 'playing')
  }

  explainNext(): void {
    this.step++
    AppState.instance.islandGuideStep = this.step
    settings.set(this.storedAs, this.step)
  }

  async openCourses(): Promise<void> {
    await notices.playCloudInTransition()
    postAppEvent('choose', '/home_stage')
  }

  openWords(): Promise<void> {
    return enterWordsArea()
  }

  async openTextbooks(): Promise<void> {
    await notices.playCloudInTransition()
    await enterTextbookArea()
  }

  async openOlderScreens(): Promise<void> {
    await notices.playCloudInTransition()
    postAppEvent('choose', 'kiv')
  }

  async showIntroduction(): Promise<void> {
    await pushRouteByName('/video_intro', { btnText: '关 闭' })
  }
}

/*
 * Reports a visit to the page, plays the voice that the route names, and loads the teacher's code
 * before it is asked for. The result arrives in the shared familyTeacher, from which addTeacher
 * takes the picture for its popup.
 */
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { serverConfig } from '@/core/startup/serverConfig'
import { OneVoice } from '@/media/sound/OneVoice'
import { familyTeacher, loadCustomerServiceInfo } from '@/social'
import { showQrCodePopup } from '@/ui/qr/showQrCodePopup'

/** The page that tells parents about the teacher who helps them. */
export class ParentsHelper extends ScreenState {
  private readonly voice = new OneVoice()

  constructor(private readonly args: { voice: string }) {
    super()
  }

  override start(): void {
    this.report('parent_helper_page_show')
    this.after(3000, () => this.report('parent_helper_page_effective_view'))
    this.atRelease('players', () => this.voice.stop())
    if (this.args.voice) void this.voice.say(`assets/kiv/music/${this.args.voice}.mp3`)
    void loadCustomerServiceInfo()
  }

  async addTeacher(): Promise<void> {
    // The load begun in start may still be running or may have failed, so an empty code is
    // requested again before the popup opens.
    if (!familyTeacher.code) await this.own(loadCustomerServiceInfo())
    showQrCodePopup({ source: familyTeacher.code, title1: '扫码添加', title2: '截图保存，微信扫码添加' })
  }

  private report(event: string): void {
    // Both events are sent from learning devices alone; elsewhere the call does nothing.
    const { isLearningDevice: isXueXiJi } = serverConfig
    if (isXueXiJi) trackAnalyticsEvent(event, { userID: AppState.instance.userId, isXueXiJi })
  }
}

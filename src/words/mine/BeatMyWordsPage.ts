import { appEventsOfType } from '@/core/events/appEvents'
import { freshOrNothing, type RequestOptions } from '@/core/net/ApiClient'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { mayFail } from '@/core/net/mayFail'
import { notices } from '@/core/notices'
import { goToRoute, mainRouter, pushRouteByName } from '@/core/routes/mainRouter'
import { areaChoice } from '@/core/user/areaChoice'
import { refreshQuizSettings } from '@/core/user/profileSettings'
import { refreshStoreSettings } from '@/core/user/refreshStoreSettings'
import { debugLog } from '@/platform/log'
import { guideStep, passGuideStep } from '@/ui/guides/guideSteps'
import { WordGuard } from '../wordsHome/WordGuard'
import { firstStepAt } from './firstSteps'
import {
  clickAcceptGift,
  fetchPackAlbumPopups,
  fetchPackHome,
  type PackHome,
  type Present,
  receiveSharedWords,
} from './mineApi'
import { sharedWordsIn } from './sharedWords'

/** The home page of the child's own words: its presents, the words of its lessons, and those that it has picked. */
export class BeatMyWordsPage extends WordGuard {
  pack!: PackHome
  /** The presents that the child hasn't accepted yet; the first one is shown. */
  presents: Present[] = []
  settingTime = false
  private step = guideStep('beatMyWordsGuideStep')
  private hasLooked = false
  private readonly accepted = new Set<number>()

  override async load(): Promise<void> {
    void mayFail(refreshStoreSettings())
    void mayFail(refreshQuizSettings())
    this.take(await this.need(fetchPackHome()))
  }

  override start(): void {
    super.start()
    this.listening(
      appEventsOfType('guide').listen(() => {
        if (this.firstStep === 'review') this.passStep()
      }),
    )
    void this.lookForPresents()
  }

  /** The step that Moq explains, once all presents are accepted. */
  get firstStep(): ReturnType<typeof firstStepAt> {
    if (!this.hasLooked || this.presents.length || this.plays) return undefined
    return firstStepAt(this.step, this.pack.reviewableCount ?? 0)
  }

  private passStep(): void {
    trackAnalyticsEvent(this.firstStep === 'start' ? 'beatwords_first_start_click' : 'beatwords_first_complete_click')
    this.step = passGuideStep('beatMyWordsGuideStep')
  }

  async refresh(options: RequestOptions = freshOrNothing): Promise<void> {
    void mayFail(refreshQuizSettings())
    const reply = await this.ask(fetchPackHome(options))
    if (!reply?.result) return
    this.take(reply.result)
    await this.lookForPresents()
  }

  async startPackLearning(): Promise<void> {
    const { packTemplateId, userWordPackId } = this.pack
    if (this.firstStep === 'start') this.passStep()
    debugLog('comp_btn_开始学习')
    await this.play({ sessionType: 'word_pack_learning', packId: packTemplateId, stuPackId: userWordPackId })
  }

  /** Accepts a present. It disappears once the server has confirmed that, and the next one is shown. */
  async acceptGift({ logId }: Present): Promise<void> {
    debugLog(`frame_427320196 xxxxx ${JSON.stringify({ logId })}`)
    const reply = await this.ask(clickAcceptGift(logId))
    debugLog(`comp_btn_收下 xxxxx ${JSON.stringify(reply)}`)
    if (!reply?.ok) return
    this.accepted.add(logId)
    this.presents = this.presents.filter(present => present.logId !== logId)
    debugLog('xxxlll showGiftPop')
    await this.refresh()
  }

  openTime(): void {
    this.settingTime = true
  }

  closeTime(): void {
    this.settingTime = false
  }

  /** Goes back to the word area, also where this page was opened first. */
  leave(): void {
    if (!mainRouter().pop()) goToRoute('/beatswords_stage', areaChoice.packTemplateId)
  }

  override back(): boolean {
    const wasOpen = this.settingTime
    this.settingTime = false
    return wasOpen
  }

  openMusicPack(): Promise<unknown> {
    return pushRouteByName('/music_pack')
  }

  /** Scans a friend's poster, and adds its words to the presents. */
  async scan(): Promise<void> {
    const text = await this.own(pushRouteByName('/qr_view_example'))
    if (typeof text !== 'string') return
    const shared = sharedWordsIn(text)
    if (!shared) notices.toast('没有找到单词包的二维码，请换一张试试')
    else if ((await this.ask(receiveSharedWords(shared)))?.ok) await this.lookForPresents()
  }

  private async lookForPresents(): Promise<void> {
    const reply = await this.ask(fetchPackAlbumPopups())
    debugLog(`getPackAlbumPopups xxxx ${JSON.stringify(reply?.result)}`)
    // A present that was accepted while this was asked doesn't come back.
    if (reply?.result) this.presents = reply.result.filter(({ logId }) => !this.accepted.has(logId))
    this.hasLooked = true
  }

  private take(pack: PackHome): void {
    this.pack = pack
    this.partner.call(pack.reviewableCount ?? 0)
  }
}

import { runGuardedTap } from '@/core/events/guardedTap'
import { goToRoute, pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { areaChoice, storePackChoice } from '@/core/user/areaChoice'
import { refreshStudentInfo, reportCurrentPage } from '@/core/user/childApi'
import { fetchWordPackHome, type WordPackHome } from '@/core/user/enterArea'
import { refreshGameSettings } from '@/core/user/refreshGameSettings'
import { UserAccount } from '@/core/user/UserAccount'
import { watchForeground } from '@/platform/foreground'
import { type GameLaunch, launchBeatWordsGame } from '../game/launchBeatWordsGame'
import { ReviewPartner } from './ReviewPartner'

/** The home of the word area: the pack that is being learnt, and the partner who guards the words. */
export class WordsHome extends ScreenState {
  pack!: WordPackHome
  settingsOpen = false
  readonly partner = this.holding(new ReviewPartner())

  constructor(private packTemplateId: number) {
    super()
  }

  override async load(): Promise<void> {
    void this.refreshPartner()
    this.take(await this.need(fetchWordPackHome(this.packTemplateId)))
  }

  override start(): void {
    // Overnight other words may have become due.
    this.listening(watchForeground(inFront => inFront && this.refresh()))
    // The next start leads here again.
    reportCurrentPage('/beatswords_stage').catch(() => {})
    if (this.pack.packTemplateId != null) return
    // The pack is gone, and the child chooses another one.
    goToRoute('/choose_page')
    void pushRouteByName('/album_stage')
  }

  takeArgument(packTemplateId: number): void {
    this.packTemplateId = packTemplateId
    void this.refresh()
  }

  get avatar(): string {
    return UserAccount.instance.student.headImgUri || 'img_avatar_mr'
  }

  get learnt(): number {
    return this.pack.wordCount ? this.pack.learnedCount / this.pack.wordCount : 0
  }

  /** What was shown stays until something newer is there. */
  async refresh(): Promise<void> {
    const reply = await this.ask(fetchWordPackHome(this.packTemplateId))
    if (reply?.result) this.take(reply.result)
  }

  startReview(): Promise<void> {
    return this.play({ sessionType: 'review' })
  }

  startPackLearning(): Promise<void> {
    const { packTemplateId } = this
    return this.play({ sessionType: 'word_pack_learning', packId: packTemplateId, stuPackId: packTemplateId })
  }

  private play(launch: GameLaunch): Promise<void> {
    return runGuardedTap(async () => {
      const result = await this.own(launchBeatWordsGame(launch))
      if (result !== undefined) await this.refresh()
    }, '复习')
  }

  async openProfile(): Promise<void> {
    await this.own(pushRouteByName('/user_stage'))
    await refreshStudentInfo()
  }

  /** Music and partner are chosen there. */
  async openGames(): Promise<void> {
    await this.own(pushRouteByName('/game_stage'))
    await this.refreshPartner()
  }

  openSettings(): void {
    this.settingsOpen = true
  }

  closeSettings(): void {
    this.settingsOpen = false
  }

  override back(): boolean {
    const wasOpen = this.settingsOpen
    this.settingsOpen = false
    return wasOpen
  }

  private take(pack: WordPackHome): void {
    this.pack = pack
    this.packTemplateId = pack.packTemplateId ?? this.packTemplateId
    this.partner.call(pack.reviewableCount)
    areaChoice.packTemplateId = this.packTemplateId
    storePackChoice()
  }

  private async refreshPartner(): Promise<void> {
    await this.own(refreshGameSettings().catch(() => {}))
    const partner = AppState.instance.gameSettings?.rhythmPartner?.nameEn
    if (partner) this.partner.dress(partner)
  }
}

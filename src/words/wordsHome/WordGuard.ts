import { reaction } from 'mobx'
import { runGuardedTap } from '@/core/events/guardedTap'
import { watchRefreshSignal } from '@/core/net/refreshSignal'
import { pushRouteByName } from '@/core/routes/mainRouter'
import type { ArgsAt, Location } from '@/core/routes/mainRoutes'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { watchReturn } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import { sendWhatWasLearnt } from '@/visitors'
import { type GameLaunch, launchBeatWordsGame } from '../game/launchBeatWordsGame'
import { ReviewPartner } from './ReviewPartner'

/** What both homes of words share: the partner who guards the words, and the games that begin there. */
export abstract class WordGuard extends ScreenState {
  readonly partner = this.holding(new ReviewPartner())

  /** True while a game lies over the page, or is about to. */
  protected plays = false

  /** Loads the page anew. What was shown stays until something newer is there. */
  abstract refresh(): Promise<void>

  override start(): void {
    const chosen = () => AppState.instance.storeSettings?.rhythmPartner?.nameEn
    // The partner may be changed in any shop, or on another device.
    this.listening(reaction(chosen, partner => partner && this.partner.dress(partner), { fireImmediately: true }))
    this.listening(watchReturn(() => this.wake()))
    this.listening(watchRefreshSignal(() => void Promise.all([this.sendGames(), this.refresh()])))
    void this.sendGames()
  }

  /** Called when the child comes back to the app: overnight other words may have become due. */
  protected wake(): Promise<void> {
    return this.refresh()
  }

  /** Sends games that ended on a bad line: their words count now. */
  private async sendGames(): Promise<void> {
    if (await this.own(sendWhatWasLearnt())) await this.refresh()
  }

  startReview(): Promise<void> {
    debugLog('复习')
    return this.play({ sessionType: 'review' })
  }

  protected play(launch: GameLaunch): Promise<void> {
    return runGuardedTap(async () => {
      this.plays = true
      const result = await this.own(launchBeatWordsGame(launch)).finally(() => {
        this.plays = false
      })
      if (result === undefined) return
      void this.sendGames()
      await this.refresh()
    }, '复习')
  }

  /** Waits for a page on which words are learnt, or judged anew, and then renews this one. */
  async visit<At extends Location>(location: At, argument?: ArgsAt<At>): Promise<void> {
    await this.own(pushRouteByName(location, argument))
    await this.refresh()
  }
}

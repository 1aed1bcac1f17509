import { reaction } from 'mobx'
import { runGuardedTap } from '@/core/events/guardedTap'
import type { RequestOptions } from '@/core/net/ApiClient'
import { afterLearning } from '@/core/net/api'
import { pushRouteByName } from '@/core/routes/mainRouter'
import type { ArgsAt, PageLocation } from '@/core/routes/mainRoutes'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { watchReturn } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import { sendWhatWasLearnt } from '@/visitors'
import { type GameLaunch, launchBeatWordsGame } from '../game/launchBeatWordsGame'
import { ReviewPartner } from './ReviewPartner'

/** The common part of both home pages of words: the partner, and the games that begin there. */
export abstract class WordGuard extends ScreenState {
  readonly partner = this.holding(new ReviewPartner())

  /** True while a game is open over the page, or is opening. */
  protected plays = false

  /** Loads the page's data again. The old ones stay in sight until the new ones are there. */
  abstract refresh(options?: RequestOptions): Promise<void>

  override start(): void {
    const chosen = () => AppState.instance.storeSettings?.rhythmPartner?.nameEn
    // The partner can be changed in any shop, and on another device.
    this.listening(
      reaction(
        chosen,
        partner => {
          if (partner) this.partner.dress(partner)
        },
        { fireImmediately: true },
      ),
    )
    this.listening(watchReturn(() => this.wake()))
    this.keepUpToDate(() => Promise.all([this.sendGames(), this.refresh()]))
    void this.sendGames()
  }

  /** Called when the child comes back to the app, since more words may be due by then. */
  protected wake(): Promise<void> {
    return this.refresh()
  }

  /** Sends the results of games that are still on the device, so that their words count. */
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
      await this.refresh(afterLearning())
    }, '复习')
  }

  /** Opens a page on which words are learnt or judged, and renews this one when that has closed. */
  async visit<At extends PageLocation>(location: At, argument?: ArgsAt<At>): Promise<void> {
    await this.own(pushRouteByName(location, argument))
    await this.refresh()
  }
}

/*
 * Holds the state behind a settings page: playback speed, quiz round length, speech difficulty and
 * the link to WeChat. On start the quiz settings are refreshed first, and only after that does the
 * round length show what is saved. Choices go on to the shared sound and speech modules, while the
 * WeChat link is read from the user account, which is refreshed after a successful binding.
 */
import { ApiError } from '@/core/net/ApiError'
import { api } from '@/core/net/api'
import { notices } from '@/core/notices'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { refreshQuizSettings } from '@/core/user/profileSettings'
import { refreshUserInfo } from '@/core/user/refreshUserInfo'
import { UserAccount } from '@/core/user/UserAccount'
import { chooseSpeed } from '@/media/sound/soundChoices'
import { chooseDifficulty, chosenDifficulty, difficulties } from '@/media/speech'
import { chatApp } from '@/platform/chatApp'
import { RoundLength } from '@/ui/fields/QuizFields'
import { speedAt } from './speedRules'

/** The settings page, with two tabs. */
export class SettingsSheet extends ScreenState {
  tab: 'learning' | 'account' = 'learning'
  readonly roundLength = new RoundLength()
  difficulty = chosenDifficulty()

  override async start(): Promise<void> {
    await this.ask(refreshQuizSettings())
    this.roundLength.showSaved()
  }

  toLearning(): void {
    this.tab = 'learning'
  }

  toAccount(): void {
    this.tab = 'account'
  }

  /**
   * Changes only the app's shared speed; keepSpeed passes the same rounded value to chooseSpeed. A
   * part of 0.5 gives 1.25, rounded to 1.3.
   */
  drawSpeed(part: number): void {
    AppState.instance.globalSpeed = speedAt(part)
  }

  keepSpeed(part: number): void {
    chooseSpeed(speedAt(part))
  }

  turnDifficulty(): void {
    // The remainder leads from the last difficulty back to the first. A value that isn't in the
    // list has index -1, so it goes on to the first as well.
    this.difficulty = difficulties[(difficulties.indexOf(this.difficulty) + 1) % difficulties.length] ?? 0
    chooseDifficulty(this.difficulty)
  }

  get hasChatApp(): boolean {
    return UserAccount.instance.info?.thirdAccountType?.includes('WECHAT') ?? false
  }

  async bindChatApp(): Promise<void> {
    if (this.hasChatApp) return
    if (!(await chatApp.installed())) {
      notices.toast('未安装微信！')
      return
    }
    const code = await this.own(chatApp.signIn())
    // Without a code there is nothing to bind, so this ends without a message.
    if (code === undefined) return
    try {
      await api.putQuiet('/v1/thirdInfo/bindWx', { code })
      notices.toast('绑定成功')
      await refreshUserInfo()
    } catch (error) {
      // Only errors of the API become a toast; anything else goes on to the caller.
      if (!(error instanceof ApiError)) throw error
      notices.toast(error.reason || '绑定失败，请稍后重试')
    }
  }
}

export class AccountSheet extends SettingsSheet {
  override tab: SettingsSheet['tab'] = 'account'
}

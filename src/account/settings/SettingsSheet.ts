import { ApiError } from '@/core/net/ApiError'
import { api } from '@/core/net/api'
import { notices } from '@/core/notices'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { changeQuizSettings, type QuizSettings, quizSettings, refreshQuizSettings } from '@/core/user/profileSettings'
import { refreshUserInfo } from '@/core/user/refreshUserInfo'
import { minutesAt, noLimit, usualMinutes } from '@/core/user/studyMinutes'
import { UserAccount } from '@/core/user/UserAccount'
import { chooseSpeed } from '@/media/sound/soundChoices'
import { chooseDifficulty, chosenDifficulty, difficulties } from '@/media/speech'
import { chatApp } from '@/platform/chatApp'
import { speedAt } from './speedRules'

/** The settings page, with two tabs. */
export class SettingsSheet extends ScreenState {
  tab: 'learning' | 'account' = 'learning'
  /** The minutes on the slider, which keeps them while there is no limit. */
  minutes = quizSettings.timeLimitMinutes > 0 ? quizSettings.timeLimitMinutes : usualMinutes

  difficulty = chosenDifficulty()

  override async start(): Promise<void> {
    await this.ask(refreshQuizSettings())
    this.showMinutes()
  }

  toLearning(): void {
    this.tab = 'learning'
  }

  toAccount(): void {
    this.tab = 'account'
  }

  drawSpeed(part: number): void {
    AppState.instance.globalSpeed = speedAt(part)
  }

  keepSpeed(part: number): void {
    chooseSpeed(speedAt(part))
  }

  turnDifficulty(): void {
    this.difficulty = difficulties[(difficulties.indexOf(this.difficulty) + 1) % difficulties.length] ?? 0
    chooseDifficulty(this.difficulty)
  }

  drawMinutes(part: number): void {
    this.minutes = minutesAt(part)
  }

  keepMinutes(): Promise<void> {
    return this.changeLearning({ timeLimitMinutes: this.minutes })
  }

  toggleLimit(): Promise<void> {
    return this.changeLearning({ timeLimitMinutes: quizSettings.timeLimitMinutes === noLimit ? this.minutes : noLimit })
  }

  async changeLearning(choice: Partial<QuizSettings>): Promise<void> {
    if (!(await this.own(changeQuizSettings(choice)))) this.showMinutes()
  }

  private showMinutes(): void {
    if (quizSettings.timeLimitMinutes > 0) this.minutes = quizSettings.timeLimitMinutes
  }

  get hasChatApp(): boolean {
    return UserAccount.instance.info?.thirdAccountType?.includes('WECHAT') ?? false
  }

  async bindChatApp(): Promise<void> {
    if (this.hasChatApp) return
    const code = (await chatApp.installed()) ? await this.own(chatApp.signIn()) : notices.toast('未安装微信！')
    if (typeof code !== 'string') return
    try {
      await api.putQuiet('/v1/thirdInfo/bindWx', { code })
      notices.toast('绑定成功')
      await refreshUserInfo()
    } catch (error) {
      if (!(error instanceof ApiError)) throw error
      notices.toast(error.reason || '绑定失败，请稍后重试')
    }
  }
}

export class AccountSheet extends SettingsSheet {
  override tab: SettingsSheet['tab'] = 'account'
}

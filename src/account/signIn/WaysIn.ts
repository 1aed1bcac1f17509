import { TypedEventBus } from '@/core/events/appEvents'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { notices } from '@/core/notices'
import { ScreenState } from '@/core/screens/ScreenState'
import { loginAsGuest, loginWithWeChat } from '@/core/user/login'
import { SignedOutEvent } from '@/core/user/session'
import { chatApp } from '@/platform/chatApp'
import { appSettings } from '@/platform/settings'
import { showQuestion } from '@/ui/popups/notice'

const agreedAs = 'agreedToTerms'

/** The names of the events for the statistics about the other ways to sign in. */
type ClickEvents = Record<'chatApp' | 'guest', string>

/** The common part of all sign-in forms: the terms, and the ways to sign in that they share. */
export abstract class WaysIn extends ScreenState {
  agreed = appSettings.getFlag(agreedAs) ?? false
  /** True while the sign-in runs: the form ignores taps. */
  entering = false

  protected abstract readonly clicks: ClickEvents

  override start(): void {
    this.listening(TypedEventBus.on(SignedOutEvent).listen(() => this.signedOut()))
  }

  /** Called where the sign-in has failed or was ended: the form takes taps again. */
  protected signedOut(): void {
    this.entering = false
  }

  toggleAgreed(): void {
    this.agreed = !this.agreed
  }

  /** Signs in once the terms are accepted: a parent who has forgotten that is asked first. */
  protected async enter(signIn: () => Promise<boolean>): Promise<void> {
    if (this.entering) return
    if (!this.agreed) {
      void showQuestion({
        message: '请先阅读并同意《用户协议》和《隐私政策》',
        cancelText: '再看看',
        confirmText: '同意',
        onConfirm: () => {
          this.agreed = true
          return this.enter(signIn)
        },
      })
      return
    }
    appSettings.set(agreedAs, true)
    this.entering = true
    try {
      this.entering = await signIn()
    } catch (error) {
      this.entering = false
      throw error
    }
  }

  lookAround(): Promise<void> {
    trackAnalyticsEvent(this.clicks.guest)
    return this.enter(loginAsGuest)
  }

  async loginWithChatApp(): Promise<void> {
    trackAnalyticsEvent(this.clicks.chatApp)
    if (!(await chatApp.installed())) {
      notices.toast('未安装微信！')
      return
    }
    await this.enter(async () => {
      const code = await chatApp.signIn()
      return code ? loginWithWeChat(code) : false
    })
  }
}

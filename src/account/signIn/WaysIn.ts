import { TypedEventBus } from '@/core/events/appEvents'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { notices } from '@/core/notices'
import { ScreenState } from '@/core/screens/ScreenState'
import { loginAsGuest, loginWithWeChat } from '@/core/user/login'
import { SignedOutEvent } from '@/core/user/session'
import { chatApp } from '@/platform/chatApp'
import { settings } from '@/platform/settings'
import { showQuestion } from '@/ui/popups/notice'

const agreedAs = 'agreedToTerms'

/** The events by which the statistics know which way in was chosen on this form. */
type ClickEvents = Record<'chatApp' | 'guest', string>

/** What all sign-in forms have in common: the terms, and the ways in beside their own. */
export abstract class WaysIn extends ScreenState {
  agreed = settings.getFlag(agreedAs) ?? false
  /** The child is on its way in, and the form takes no taps. */
  entering = false

  protected abstract readonly clicks: ClickEvents

  override start(): void {
    this.listening(TypedEventBus.on(SignedOutEvent).listen(() => this.signedOut()))
  }

  /** The sign-in has ended before the child was in: the form takes taps again. */
  protected signedOut(): void {
    this.entering = false
  }

  toggleAgreed(): void {
    this.agreed = !this.agreed
  }

  /** Signs in, once the terms are agreed to: a parent who forgot the mark is asked, and goes on from there. */
  protected async enter(signIn: () => Promise<boolean>): Promise<void> {
    if (this.entering) return
    if (!this.agreed)
      return void showQuestion({
        message: '请先阅读并同意《用户协议》和《隐私政策》',
        cancelText: '再看看',
        confirmText: '同意',
        onConfirm: () => {
          this.agreed = true
          return this.enter(signIn)
        },
      })
    settings.set(agreedAs, true)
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

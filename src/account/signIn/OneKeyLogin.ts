import { trackAnalyticsEvent } from '@/core/net/analytics'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { AppState } from '@/core/startup/AppState'
import { loginWithOneKey, reportLoginPageView } from '@/core/user/login'
import { signInAgain } from '@/core/user/signInAgain'
import { logFailure } from '@/platform/errors'
import { debugLog } from '@/platform/log'
import { oneKeyLogin } from '@/platform/oneKeyLogin'
import { openScanLogin } from './openScanLogin'
import { WaysIn } from './WaysIn'

/** The state of the sign-in with the phone's own number. */
type LoginState = 'none' | 'initSuccess' | 'initFailed' | 'loginCheck' | 'loginSucess'

/** The login page. A child that is still signed in goes straight on; everybody else chooses how to sign in. */
export class OneKeyLogin extends WaysIn {
  /** The choices are shown once it is known whether the phone can tell its number. */
  loginState: LoginState = 'none'
  /** The phone's number, in the form in which the network operator lets it be shown: "138****8000". */
  number = ''
  protected override readonly clicks = { chatApp: 'login_wechat_one_click', guest: 'Skip_Login_Click' }

  override async start(): Promise<void> {
    super.start()
    debugLog('initLogin   ###')
    // After a sign-out the page always shows the choices, even where another window has a child that is signed in.
    const { loginExpired } = AppState.instance
    AppState.instance.loginExpired = false
    reportLoginPageView()
    if (loginExpired || !(await this.own(signInAgain()))) await this.showChoices()
  }

  protected override signedOut(): void {
    super.signedOut()
    AppState.instance.loginExpired = false
    void this.showChoices()
  }

  private async showChoices(): Promise<void> {
    this.number = (await this.own(oneKeyLogin.init().catch(logFailure))) ?? ''
    this.loginState = this.number ? 'initSuccess' : 'initFailed'
  }

  loginByPhone(): void {
    trackAnalyticsEvent('login_other_click')
    void pushRouteByName('/phone_login')
  }

  loginByScan(): Promise<void> {
    trackAnalyticsEvent('login_wechat_scan_click')
    return this.enter(async () => {
      openScanLogin()
      return false
    })
  }

  loginWithThisPhone(): Promise<void> {
    return this.enter(async () => {
      this.loginState = 'loginCheck'
      const token = await oneKeyLogin.getToken().catch(logFailure)
      // The network operator has given no number, or the parent wants to type another one.
      if (!token) void pushRouteByName('/phone_login')
      const entered = token !== undefined && (await loginWithOneKey(token))
      this.loginState = entered ? 'loginSucess' : 'initSuccess'
      return entered
    })
  }
}

import type { LoginState } from '@/core/enumerations'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { AppState } from '@/core/startup/AppState'
import { refreshTokensAndSignIn } from '@/core/user/autoLogin'
import { loginWithOneKey, reportLoginPageView } from '@/core/user/login'
import { lastSession } from '@/core/user/session'
import { oneKeyLogin } from '@/platform/oneKeyLogin'
import { showQuestion } from '@/ui/popups/notice'
import { openScanLogin } from './ScanLogin'
import { WaysIn } from './WaysIn'

/** The login page. A child who was signed in goes straight on; everybody else chooses a way in. */
export class OneKeyLogin extends WaysIn {
  /** The choices show once it is known whether the phone can say its number. */
  loginState: LoginState = 'none'
  /** As the network operator lets it be shown: "138****8000". */
  number = ''

  override start(): Promise<void> {
    super.start()
    AppState.instance.loginExpired = false
    reportLoginPageView()
    return this.goStraightOn()
  }

  private async goStraightOn(): Promise<void> {
    if (await this.own(refreshTokensAndSignIn())) return
    if (await this.own(lastSession())) return this.offerAnotherTry()
    await this.showChoices()
  }

  /** The child is still signed in, only the server is out of reach: nobody has to find a phone and a code for that. */
  private offerAnotherTry(): void {
    showQuestion({
      message: '没能连上网络，检查一下网络再试试吧',
      cancelText: '重新登录',
      confirmText: '再试一次',
      onCancel: this.showChoices,
      onConfirm: this.goStraightOn,
    })
  }

  protected override signedOut(): void {
    super.signedOut()
    AppState.instance.loginExpired = false
    void this.showChoices()
  }

  private async showChoices(): Promise<void> {
    this.number = (await this.own(oneKeyLogin.init().catch(() => undefined))) ?? ''
    this.loginState = this.number ? 'initSuccess' : 'initFailed'
  }

  loginByScan(): Promise<void> {
    return this.enter(async () => {
      openScanLogin()
      return false
    })
  }

  loginWithThisPhone(): Promise<void> {
    return this.enter(async () => {
      this.loginState = 'loginCheck'
      const token = await oneKeyLogin.getToken().catch(() => undefined)
      // No number after all, or the parent would rather type one.
      if (!token) void pushRouteByName('/phone_login')
      const entered = token !== undefined && (await loginWithOneKey(token))
      this.loginState = entered ? 'loginSucess' : 'initSuccess'
      return entered
    })
  }
}

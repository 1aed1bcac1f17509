import type { PhoneLoginType } from '@/core/enumerations'
import { appEventsOfType } from '@/core/events/appEvents'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { notices } from '@/core/notices'
import { preloadScreen } from '@/core/routes/screenRegister'
import { bindPhone, loginWithCode } from '@/core/user/login'
import { sendSmsCode } from '@/core/user/loginApi'
import { preloadLayouts } from '@/layout'
import { clock } from '@/platform/clock'
import { display } from '@/platform/display'
import { codeIn, isCode, isPhoneNumber, pauseLeft, pauseSeconds, phoneIn } from '@/ui/fields/phoneRules'
import { WaysIn } from './WaysIn'

interface OlderArguments {
  type?: PhoneLoginType
  tmpId: number
}

/**
 * The form for a phone number and the code that is sent to it. It signs in, or binds the phone of a new parent from the
 * chat app.
 */
export class PhoneLoginForm extends WaysIn {
  /** The number of the new parent from the chat app whose phone is bound; undefined for a sign-in. */
  readonly newcomer?: number
  phone = ''
  code = ''
  secondsLeft = 0
  sending = false
  /** The problem with a field, as a text below it. */
  problem = ''
  writingIn?: 'phone' | 'code'
  private sentAt = 0
  protected override readonly clicks = { chatApp: 'WeChat_Login_Click', guest: 'Skip_Login_Click' }

  constructor(given?: number | OlderArguments) {
    super()
    if (typeof given === 'number') this.newcomer = given
    else if (given?.type === 'bind') this.newcomer = given.tmpId
  }

  override start(): void {
    super.start()
    trackAnalyticsEvent('Login_Page_View')
    this.listening(
      appEventsOfType('unfocus').listen(() => {
        this.writingIn = undefined
      }),
    )
    display.immersive()
    this.every(1000, () => {
      this.secondsLeft = pauseLeft(this.secondsLeft, clock.now() - this.sentAt)
    })
    this.writingIn = 'phone'
  }

  typePhone(text: string): void {
    const phone = phoneIn(text)
    // The waiting time is that of the old number: for a new one, a code can be sent at once.
    if (phone !== this.phone) this.secondsLeft = 0
    this.phone = phone
    this.problem = ''
  }

  typeCode(text: string): Promise<void> | undefined {
    this.code = codeIn(text)
    this.problem = ''
    return isCode(this.code) ? this.submit() : undefined
  }

  async sendCode(): Promise<void> {
    if (this.secondsLeft || this.sending || !this.phoneFits()) return
    trackAnalyticsEvent('Code_Click')
    this.sending = true
    try {
      const reply = await this.ask(sendSmsCode(this.phone))
      if (reply?.ok) {
        notices.toast('验证码已发送，注意查收')
        this.secondsLeft = pauseSeconds
        this.sentAt = clock.now()
        this.code = ''
        this.writingIn = 'code'
        // Most parents who ask for a code are new, so the first question is loaded in advance.
        preloadScreen('/Sex_stage')
        preloadLayouts('SexStage')
      }
    } finally {
      this.sending = false
    }
  }

  get complete(): boolean {
    return isPhoneNumber(this.phone) && isCode(this.code)
  }

  async submit(): Promise<void> {
    if (!this.phoneFits()) return
    if (!isCode(this.code)) {
      this.mend('code', '请输入6位验证码')
      return
    }
    const { newcomer, phone, code } = this
    this.writingIn = undefined
    // A parent who binds a phone has agreed to the terms on the way here.
    if (newcomer !== undefined) this.agreed = true
    await this.enter(() => (newcomer === undefined ? loginWithCode(phone, code) : bindPhone(newcomer, phone, code)))
    if (this.agreed && !this.entering) this.writingIn = 'code'
  }

  private phoneFits(): boolean {
    if (isPhoneNumber(this.phone)) return true
    this.mend('phone', this.phone ? '手机号不对，请检查一下' : '请输入手机号')
    return false
  }

  private mend(field: 'phone' | 'code', problem: string): void {
    this.problem = problem
    this.writingIn = field
  }
}

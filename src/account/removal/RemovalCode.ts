import { ScreenState } from '@/core/screens/ScreenState'
import { sendSmsCode } from '@/core/user/loginApi'
import { removeAccount } from '@/core/user/removeAccount'
import { UserAccount } from '@/core/user/UserAccount'
import { clock } from '@/platform/clock'
import { codeIn, isCode, pauseLeft, pauseSeconds } from '@/ui/fields/phoneRules'

/** The page on which the parent types the code from the SMS. Its last digit removes the account. */
export class RemovalCode extends ScreenState {
  code = ''
  problem = ''
  secondsLeft = 0
  writing = false
  private removing = false
  private sentAt = 0

  override start(): void {
    this.every(1000, () => {
      this.secondsLeft = pauseLeft(this.secondsLeft, clock.now() - this.sentAt)
    })
    void this.sendCode()
  }

  async sendCode(): Promise<void> {
    this.secondsLeft = pauseSeconds
    this.sentAt = clock.now()
    const reply = await this.ask(sendSmsCode(UserAccount.instance.info?.mobile ?? ''))
    this.writing = true
    if (!reply?.ok) this.secondsLeft = 0
  }

  noteWriting(writing: boolean): void {
    this.writing = writing
  }

  async type(text: string): Promise<void> {
    if (this.removing) return
    this.code = codeIn(text)
    this.problem = ''
    if (!isCode(this.code)) return
    this.removing = true
    this.problem = (await this.ask(removeAccount(this.code))) ?? ''
    // The page is still open, so the account wasn't removed, or that isn't known yet.
    this.removing = false
    this.code = ''
    this.writing = true
  }
}

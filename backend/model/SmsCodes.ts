import { randomInt } from 'node:crypto'

const minute = 60 * 1000
const lifetime = 5 * minute
const mostWrong = 5
const mostWrongInAnHour = 15

interface SentCode {
  code: string
  sentAt: number
  wrong: number
}

/** The codes on their way to parents. Kept in memory only: a restart asks for a new one. */
export class SmsCodes {
  private readonly sent = new Map<string, SentCode>()
  /** When somebody has guessed wrong, whichever code it was. */
  private readonly guesses = new Map<string, number[]>()

  constructor(private readonly now: () => number) {}

  /** Asking again within a minute gives the same code. */
  send(phone: string): string {
    for (const [other, { sentAt }] of this.sent) if (this.now() - sentAt > lifetime) this.sent.delete(other)
    for (const [other, guesses] of this.guesses) if (!guesses.some(this.isRecent)) this.guesses.delete(other)
    const last = this.sent.get(phone)
    if (last && last.wrong < mostWrong && this.now() - last.sentAt < minute) return last.code
    const code = `${randomInt(1_000_000)}`.padStart(6, '0')
    this.sent.set(phone, { code, sentAt: this.now(), wrong: 0 })
    return code
  }

  sentTo(phone: string): string | undefined {
    return this.sent.get(phone)?.code
  }

  /** What is wrong with this code, in words for the parent; nothing when it is right. It opens one door, once. */
  problem(phone: string, code: string): string | undefined {
    const sent = this.sent.get(phone)
    if (!sent) return '请先获取验证码'
    if (this.now() - sent.sentAt > lifetime) return '验证码已过期，请重新获取'
    const guesses = (this.guesses.get(phone) ?? []).filter(this.isRecent)
    if (guesses.length >= mostWrongInAnHour) return '验证码错误次数过多，请一小时后再试'
    if (sent.wrong >= mostWrong) return '验证码错误次数过多，请重新获取'
    if (sent.code !== code) {
      sent.wrong++
      this.guesses.set(phone, [...guesses, this.now()])
      return '验证码错误'
    }
    this.sent.delete(phone)
    this.guesses.delete(phone)
    return undefined
  }

  private readonly isRecent = (at: number): boolean => this.now() - at < 60 * minute
}

import { randomInt } from 'node:crypto'
import { Refusal } from '../http/endpoint'
import { Lately } from './Lately'

const minute = 60 * 1000
const hour = 60 * minute
const lifetime = 5 * minute
/** Of one code: by one caller, and by all who haven't asked for it. */
const mostWrong = { byOne: 5, byStrangers: 20 }
/**
 * In an hour: to one phone, of these for one caller, and for one caller to all phones. A school has one address. Once a
 * phone has had all of its messages, the newest one opens again for whoever asks.
 */
const mostMessages = { toOne: 12, toOneForOne: 6, forOne: 100 }

interface SentCode {
  code: string
  sentAt: number
  goodUntil: number
  /** Who has asked for it. */
  caller: string
  /** How often each caller has typed another one. */
  wrong: Map<string, number>
}

/**
 * The codes on their way to parents. Kept in memory only: a restart asks for a new one. Whoever guesses, or asks too
 * often, harms itself: what the parent has asked for stays good.
 */
export class SmsCodes {
  /** By phone, the newest last. */
  private readonly sent = new Map<string, SentCode[]>()
  private readonly messages: Lately

  constructor(private readonly now: () => number) {
    this.messages = new Lately(now, hour)
  }

  /** The code of the message that goes out now; nothing where the last one serves. */
  send(phone: string, caller: string): string | undefined {
    const now = this.now()
    for (const [other, codes] of this.sent)
      if (!codes.some(({ sentAt }) => now - sentAt < hour)) this.sent.delete(other)
    const codes = this.sent.get(phone) ?? []
    const newest = codes.at(-1)
    const last = newest && mayTry(newest, caller) ? newest : undefined
    if (last && now - last.sentAt < minute) return undefined
    const { messages } = this
    const isForAll = messages.count('to', phone) >= mostMessages.toOne
    if (
      (isForAll && !last) ||
      messages.count('to', phone, 'for', caller) >= mostMessages.toOneForOne ||
      messages.count('for', caller) >= mostMessages.forOne
    )
      throw new Refusal('获取验证码太频繁，请一小时后再试')
    if (isForAll && last) {
      // Strangers may have asked for all of them, but the parent has the newest one.
      last.goodUntil = now + lifetime
      return undefined
    }
    messages.note('to', phone)
    messages.note('to', phone, 'for', caller)
    messages.note('for', caller)
    const code = `${randomInt(1_000_000)}`.padStart(6, '0')
    const sent = { code, caller, sentAt: now, goodUntil: now + lifetime, wrong: new Map() }
    this.sent.set(phone, [...codes.filter(this.isGood), sent])
    return code
  }

  sentTo(phone: string): string | undefined {
    return this.sent.get(phone)?.at(-1)?.code
  }

  /** What is wrong with this code, in words for the parent; nothing when it is right. It opens one door, once. */
  problem(phone: string, code: string, caller: string): string | undefined {
    const codes = this.sent.get(phone)
    if (!codes) return '请先获取验证码'
    const good = codes.filter(this.isGood)
    if (!good.length) return '验证码已过期，请重新获取'
    const open = good.filter(sent => mayTry(sent, caller))
    if (!open.length) return '验证码错误次数过多，请重新获取'
    if (!open.some(sent => sent.code === code)) {
      for (const { wrong } of open) wrong.set(caller, (wrong.get(caller) ?? 0) + 1)
      return '验证码错误'
    }
    this.sent.delete(phone)
    // These messages were wanted.
    this.messages.forget('to', phone)
    this.messages.forget('to', phone, 'for', caller)
    return undefined
  }

  private readonly isGood = ({ goodUntil }: SentCode): boolean => this.now() <= goodUntil
}

function mayTry({ caller: parent, wrong }: SentCode, caller: string): boolean {
  if ((wrong.get(caller) ?? 0) >= mostWrong.byOne) return false
  const strangers = [...wrong].reduce((sum, [other, count]) => sum + (other === parent ? 0 : count), 0)
  return caller === parent || strangers < mostWrong.byStrangers
}

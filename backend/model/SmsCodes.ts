import { randomInt } from 'node:crypto'
import { Refusal } from '../http/endpoint'
import { RecentEvents } from './RecentEvents'

const minute = 60 * 1000
const hour = 60 * minute
const lifetime = 5 * minute
/** How often a wrong code may be typed for one message: by the parent who has asked for it, and by all others together. */
const mostWrong = { byParent: 5, byOthers: 5 }
/**
 * The most in an hour: about one phone, about one phone by one caller, and by one caller about all phones. A whole
 * school has one address.
 */
const mostInHour = {
  messages: { phone: 12, phoneByOne: 6, byOne: 100 },
  /** With two valid codes, one wrong try counts as two guesses. These limits hold for everybody, the parent too. */
  guesses: { phone: 30, phoneByOne: 10, byOne: 100 },
}

interface SentCode {
  code: string
  sentAt: number
  goodUntil: number
  /** The address that has asked for this code. */
  caller: string
  /** How often a wrong code was typed while this one was valid. */
  wrong: { byParent: number; byOthers: number }
}

/**
 * The codes that were sent to parents. They are kept in memory only: after a restart, the parent asks for a new one.
 * Whoever guesses, or asks too often, blocks itself first: the parent's code stays valid until many strangers guess
 * together.
 */
export class SmsCodes {
  /** The codes by phone, the newest last. */
  private readonly sent = new Map<string, SentCode[]>()
  private readonly messages: InHour
  private readonly guesses: InHour

  constructor(private readonly now: () => number) {
    this.messages = new InHour(now, mostInHour.messages)
    this.guesses = new InHour(now, mostInHour.guesses)
  }

  /** The code for the message to send now; nothing where the last message still serves. */
  send(phone: string, caller: string): string | undefined {
    const { messages, guesses } = this
    if (guesses.areUsed(phone) || guesses.areUsedBy(caller, phone)) throw tooOften()
    const now = this.now()
    for (const [other, codes] of this.sent)
      if (!codes.some(({ sentAt }) => now - sentAt < hour)) this.sent.delete(other)
    const codes = this.sent.get(phone) ?? []
    const newest = codes.at(-1)
    const last = newest && mayTry(newest, caller) ? newest : undefined
    if (last && now - last.sentAt < minute) return undefined
    if (messages.areUsedBy(caller, phone)) throw tooOften()
    if (messages.areUsed(phone)) {
      if (!last) throw tooOften()
      // Strangers may have used up the messages, but the parent has the newest code. It stays valid for longer, and its
      // wrong tries still count.
      last.goodUntil = now + lifetime
      return undefined
    }
    messages.note(caller, phone)
    // A parent who asks again is waiting for a late message: the same code is sent again, so that each message works,
    // and a slip counts once.
    if (last?.caller === caller && this.isGood(last)) {
      last.sentAt = now
      last.goodUntil = now + lifetime
      return last.code
    }
    const code = `${randomInt(1_000_000)}`.padStart(6, '0')
    const sent = { code, caller, sentAt: now, goodUntil: now + lifetime, wrong: { byParent: 0, byOthers: 0 } }
    this.sent.set(phone, [...codes.filter(this.isGood), sent])
    return code
  }

  sentTo(phone: string): string | undefined {
    return this.sent.get(phone)?.at(-1)?.code
  }

  /** What is wrong with this code, in words for the parent; nothing when it is right. A code works once. */
  problem(phone: string, code: string, caller: string): string | undefined {
    const codes = this.sent.get(phone)
    if (!codes) return '请先获取验证码'
    const good = codes.filter(this.isGood)
    if (!good.length) return '验证码已过期，请重新获取'
    if (this.guesses.areUsed(phone) || this.guesses.areUsedBy(caller, phone))
      return '验证码错误次数过多，请一小时后再试'
    const open = good.filter(sent => mayTry(sent, caller))
    if (!open.length) return '验证码错误次数过多，请重新获取'
    if (!open.some(sent => sent.code === code)) {
      for (const sent of open) {
        sent.wrong[roleOf(caller, sent)]++
        this.guesses.note(caller, phone)
      }
      return '验证码错误'
    }
    this.sent.delete(phone)
    // The parent has got in, so these messages were wanted, and no longer count.
    this.messages.forget(caller, phone)
    return undefined
  }

  private readonly isGood = ({ goodUntil }: SentCode): boolean => this.now() <= goodUntil
}

const tooOften = () => new Refusal('获取验证码太频繁，请一小时后再试')

const roleOf = (caller: string, sent: SentCode) => (caller === sent.caller ? 'byParent' : 'byOthers')

function mayTry(sent: SentCode, caller: string): boolean {
  const role = roleOf(caller, sent)
  return sent.wrong[role] < mostWrong[role]
}

/** What callers have done about phones within the last hour. */
class InHour {
  private readonly done: RecentEvents

  constructor(
    now: () => number,
    private readonly most: { phone: number; phoneByOne: number; byOne: number },
  ) {
    this.done = new RecentEvents(now, hour)
  }

  note(caller: string, phone: string): void {
    this.done.note('phone', phone)
    this.done.note('phone', phone, 'by', caller)
    this.done.note('by', caller)
  }

  forget(caller: string, phone: string): void {
    this.done.forget('phone', phone)
    this.done.forget('phone', phone, 'by', caller)
  }

  areUsed(phone: string): boolean {
    return this.done.count('phone', phone) >= this.most.phone
  }

  areUsedBy(caller: string, phone: string): boolean {
    const { done, most } = this
    return done.count('phone', phone, 'by', caller) >= most.phoneByOne || done.count('by', caller) >= most.byOne
  }
}

import { randomInt } from 'node:crypto'

const tenMinutes = 10 * 60 * 1000

/** Parents who came through the chat app and have yet to bind a phone. */
export class PhonelessLogins {
  private readonly waiting = new Map<number, { chatId: string; since: number }>()

  constructor(private readonly now: () => number) {}

  add(chatId: string): number {
    for (const [id, { since }] of this.waiting) if (this.now() - since > tenMinutes) this.waiting.delete(id)
    // The id is a secret: whoever knows it binds a phone to this parent.
    const id = randomInt(2 ** 47)
    this.waiting.set(id, { chatId, since: this.now() })
    return id
  }

  find(id: number): string | undefined {
    const newcomer = this.waiting.get(id)
    return newcomer && this.now() - newcomer.since <= tenMinutes ? newcomer.chatId : undefined
  }
}

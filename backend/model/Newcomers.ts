const tenMinutes = 10 * 60 * 1000

/** Parents who came through the chat app and have yet to bind a phone. */
export class Newcomers {
  private readonly waiting = new Map<number, { chatId: string; since: number }>()
  private nextId = 1

  constructor(private readonly now: () => number) {}

  add(chatId: string): number {
    for (const [id, { since }] of this.waiting) if (this.now() - since > tenMinutes) this.waiting.delete(id)
    this.waiting.set(this.nextId, { chatId, since: this.now() })
    return this.nextId++
  }

  find(id: number): string | undefined {
    const newcomer = this.waiting.get(id)
    return newcomer && this.now() - newcomer.since <= tenMinutes ? newcomer.chatId : undefined
  }
}

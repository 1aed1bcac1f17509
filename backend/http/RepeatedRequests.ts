const mostKept = 2000
export const repeatedWithin = 10 * 60 * 1000

/**
 * Answers by idempotency key. The app repeats a request when its answer got lost: what was done already is not done
 * twice, and the same request gets the same answer, also while the first one is still being worked on.
 */
export class RepeatedRequests<Answer> {
  private readonly answers = new Map<string, { answer: Promise<Answer>; since: number }>()

  constructor(private readonly now: () => number) {}

  once(question: string, work: () => Promise<Answer>): Promise<Answer> {
    const known = this.answers.get(question)
    if (known && this.now() - known.since < repeatedWithin) return known.answer
    const answer = work()
    this.answers.set(question, { answer, since: this.now() })
    answer.catch(() => this.answers.delete(question))
    const [oldest] = this.answers.keys()
    if (oldest !== undefined && this.answers.size > mostKept) this.answers.delete(oldest)
    return answer
  }
}

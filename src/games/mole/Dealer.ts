import { shuffle } from '@/platform/clock'
import type { AnswerPiece, QuestionItem } from './questions'

const dealtTogether = 2

/** Hands out what the moles carry: pieces of the questions that come next, and always the one that is asked for. */
export class Dealer {
  private pool: AnswerPiece[] = []
  private next = 0

  constructor(private readonly questions: readonly QuestionItem[]) {}

  /** So many pieces beside those that are up; fewer where there are no more. */
  deal(count: number, current: QuestionItem, up: readonly AnswerPiece[]): AnswerPiece[] {
    const pieces: AnswerPiece[] = []
    while (pieces.length < count) {
      if (!this.pool.length) this.fillPool()
      const piece = this.pool.shift()
      if (!piece) break
      pieces.push(piece)
    }
    if ([...up, ...pieces].some(piece => current.fits(piece))) return pieces
    const { wanted } = current
    if (!wanted) return pieces
    const waiting = this.pool.find(piece => current.fits(piece)) ?? wanted
    const spared = pieces.length >= count ? pieces.pop() : undefined
    this.pool = [...(spared ? [spared] : []), ...this.pool.filter(piece => piece !== waiting)]
    waiting.dealt = true
    pieces.push(waiting)
    shuffle(pieces)
    return pieces
  }

  /** All are to be had again, those of the question at this place first. */
  restart(at: number): void {
    this.pool = []
    this.next = at % this.questions.length
    for (const question of this.questions) question.resetAnswers()
  }

  /** Once round at most: with few words all of them may be up. */
  private fillPool(): void {
    for (let tries = 0; tries <= this.questions.length && this.pool.length < dealtTogether; tries++) {
      const free = this.questions[this.next]?.pieces.filter(({ dealt }) => !dealt) ?? []
      for (const piece of free.slice(0, dealtTogether)) {
        piece.dealt = true
        this.pool.push(piece)
      }
      if (free.length <= dealtTogether) this.next = (this.next + 1) % this.questions.length
    }
    shuffle(this.pool)
  }
}

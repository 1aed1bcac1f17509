import { shuffle } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import type { AnswerPiece, QuestionItem } from './questions'

const dealtTogether = 2

/** Deals out what the moles carry: pieces of the next questions, and always the one that is asked for. */
export class Dealer {
  private pool: AnswerPiece[] = []
  private next = 0

  constructor(private readonly questions: readonly QuestionItem[]) {}

  /** Deals out `count` pieces that differ from each other and from those on the meadow; fewer where there are no more. */
  deal(count: number, current: QuestionItem, up: readonly AnswerPiece[]): AnswerPiece[] {
    const pieces: AnswerPiece[] = []
    const isNew = ({ text }: AnswerPiece) =>
      ![...up, ...pieces].some(other => other.text.toLowerCase() === text.toLowerCase())
    while (pieces.length < count) {
      if (!this.pool.some(isNew)) this.fillPool(isNew)
      const at = this.pool.findIndex(isNew)
      if (at < 0) break
      pieces.push(...this.pool.splice(at, 1))
    }
    if ([...up, ...pieces].some(piece => current.fits(piece))) return pieces
    const { wantedPiece } = current
    if (!wantedPiece) return pieces
    const waiting = this.pool.find(piece => current.fits(piece)) ?? wantedPiece
    this.pool = this.pool.filter(piece => piece !== waiting)
    const spared = pieces.length >= count ? pieces.pop() : undefined
    if (spared) this.pool.unshift(spared)
    waiting.dealt = true
    pieces.push(waiting)
    shuffle(pieces)
    return pieces
  }

  /** Deals out all pieces again, beginning with the question at this index. */
  restart(at: number): void {
    this.pool = []
    this.next = at % this.questions.length
    for (const question of this.questions) question.resetAnswers()
  }

  /** Fills the pool, going through the questions once at most: with few words, all of them may be up. */
  private fillPool(isNew: (piece: AnswerPiece) => boolean): void {
    const hasEnough = () => this.pool.filter(isNew).length >= dealtTogether
    for (let tries = 0; tries <= this.questions.length && !hasEnough(); tries++) {
      const free = this.questions[this.next]?.pieces.filter(({ dealt }) => !dealt) ?? []
      for (const piece of free.slice(0, dealtTogether)) {
        piece.dealt = true
        debugLog(`标记 ::: ${piece.text}  属于:${this.questions[this.next]?.entry.text}`)
        this.pool.push(piece)
      }
      if (free.length <= dealtTogether) this.next = (this.next + 1) % this.questions.length
    }
    shuffle(this.pool)
  }
}

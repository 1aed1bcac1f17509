import type { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import type { CardEvent } from './cardEvents'

/** Which card was found, and how many had left before it. */
export class PreviewClickData {
  constructor(
    readonly endedCount: number,
    readonly index: number,
  ) {}
}

/** Follows the cards of a row, which come in, are found one after the other, and leave. */
export class CardRow {
  private endedCount = 0

  constructor(
    private readonly length: number,
    private readonly stage: StageStatusNotifier,
  ) {}

  /** All cards of the row have gone. */
  get left(): boolean {
    return this.endedCount === this.length
  }

  onItemEvent(event: CardEvent, position: number): void {
    if (event === 'START' && position === this.length - 1) this.stage.enter('playing')
    if (event === 'END' && ++this.endedCount === this.length) this.stage.enter('ending')
    if (event === 'CLICK') this.stage.setStatus('TRUE', new PreviewClickData(this.endedCount, position))
  }
}

import type { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import type { CardEvent } from './cardEvents'

/** The index of a card that was found, and the number of cards that had left before. */
export class PreviewClickData {
  constructor(
    readonly endedCount: number,
    readonly index: number,
  ) {}
}

/** Counts the cards of a row that have come in or left, and reports that to the stage. */
export class CardRow {
  private endedCount = 0

  constructor(
    private readonly length: number,
    private readonly stage: StageStatusNotifier,
  ) {}

  /** True once all cards of the row have left. */
  get left(): boolean {
    return this.endedCount === this.length
  }

  onItemEvent(event: CardEvent, position: number): void {
    if (event === 'START' && position === this.length - 1) this.stage.enter('playing')
    if (event === 'END' && ++this.endedCount === this.length) this.stage.enter('ending')
    if (event === 'CLICK') this.stage.setStatus('TRUE', new PreviewClickData(this.endedCount, position))
  }
}

import { debugLog } from '@/platform/log'

/** How far the child has to pull the row past its end to turn to the next level, in design pixels. */
const pullToTurn = 400

type ShowCard = (card: number, gliding?: boolean) => void

/**
 * The row of cards under the child's finger. Each level has a row of its own; a pull past its end leads to the next
 * level.
 */
export class LevelStrip {
  /** How far the row in sight was moved last. */
  position = 0
  /** Whether a pull past the end counts: each pull turns one level, and none counts on the way back to the current course. */
  isArmed = true
  private step: -1 | 0 | 1 = 0
  private readonly rows = new Map<number, ShowCard>()

  constructor(private readonly turn: (step: -1 | 1) => void) {}

  /** `showCard` brings a card of the level's row to its beginning. */
  holdRow(level: number, showCard: ShowCard): void {
    this.rows.set(level, showCard)
  }

  show(level: number, card: number, gliding: boolean): void {
    this.rows.get(level)?.(card, gliding)
  }

  moved(past: number, position: number): void {
    this.position = position
    if (!this.isArmed || Math.abs(past) <= pullToTurn) return
    debugLog(past < 0 ? '左滑' : '右滑')
    this.step = past < 0 ? -1 : 1
    this.isArmed = false
  }

  stopped(): void {
    const { step } = this
    this.step = 0
    if (step) this.turn(step)
  }
}

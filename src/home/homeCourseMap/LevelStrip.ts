import { debugLog } from '@/platform/log'

/** Drawn so far past its end, the strip leads on to the next level. */
const pullToTurn = 400

type ShowCard = (card: number, gliding?: boolean) => void

/** The cards under the child's finger: each level has its own row, and past the ends of a row lie the other levels. */
export class LevelStrip {
  /** Where the row in sight was last drawn. */
  position = 0
  /** Whether a pull past the end counts: one leads to one level, and none does on the way back to the current course. */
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

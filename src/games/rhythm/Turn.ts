import type { StageClock } from '@/media/animation/stage'
import { debugLog } from '@/platform/log'

/**
 * One item while it is played. A practice, a change of mode or the end of the game can interrupt it at any moment: then
 * nothing goes on that waits for `until`.
 */
export class Turn {
  /** The time when the question was asked: from then on the child can answer. */
  private askedAt = 0
  private over = false

  constructor(private readonly clock: StageClock) {}

  end(): void {
    this.over = true
  }

  get open(): boolean {
    return !this.over
  }

  ask(): void {
    this.askedAt = this.clock.now
    debugLog('_canTouch :::')
  }

  /** How long the child has taken to answer, without the time for which the game was paused. */
  get timeSpent(): number {
    return Math.round(this.clock.now - this.askedAt)
  }

  async until<T>(result: Promise<T>): Promise<T> {
    const given = await this.clock.during(result)
    return this.over ? new Promise(() => {}) : given
  }

  wait(milliseconds: number): Promise<void> {
    return this.until(this.clock.wait(milliseconds))
  }
}

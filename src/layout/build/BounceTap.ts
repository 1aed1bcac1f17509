import { notices } from '@/core/notices'
import { debugLog } from '@/platform/log'

/** Moves the child's size between 1 and 1.1, and reports when it has arrived. */
interface BounceDriver {
  forward(): void
  reverse(): void
}

type Arrival = 'completed' | 'dismissed'
type Phase = 'idle' | 'held' | 'released' | 'cancelled'

/**
 * A press that is always seen in full: the child grows while the finger holds it, shrinks when it lets go, and only then
 * the action runs. A finger that slides off takes the press back.
 */
export class BounceTap {
  private phase: Phase = 'idle'
  private grown = 0

  constructor(
    private readonly driver: BounceDriver,
    private readonly fire: () => void,
  ) {}

  tapDown(): void {
    notices.playSound('music/button.mp3')
    debugLog('onTapDown:')
    this.phase = 'held'
    this.driver.forward()
  }

  tap(): void {
    if (this.phase !== 'held') return
    debugLog('onTap')
    this.phase = 'released'
    if (this.grown > 0) {
      debugLog('reverse')
      this.driver.reverse()
    }
  }

  cancel(): void {
    if (this.phase !== 'held') return
    this.phase = 'cancelled'
    this.grown = 0
    this.driver.reverse()
  }

  arrived(status: Arrival): void {
    if (status === 'completed') {
      this.grown++
      if (this.phase === 'released') {
        debugLog('reverse _completeCount')
        this.driver.reverse()
      }
    } else if (this.phase === 'released' && this.grown > 0) {
      this.phase = 'idle'
      this.grown = 0
      this.fire()
    }
    debugLog(`statusChanged: ${status} ${this.grown} ${this.phase}`)
  }
}

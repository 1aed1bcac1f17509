import { everyFrame } from '@/platform/frames'
import { somethingMoves } from '@/platform/moving'

interface StripListener {
  /** Called with the strip's position: below 0 and above `end` it is past its ends. */
  moved(position: number): void
  /** Called when the strip has come to rest within its ends. */
  stopped?(): void
}

/** After how many milliseconds a strip has half its speed, and half the way back from beyond its end. */
const slowingHalfMs = 230
const returnHalfMs = 55
const slowest = 0.04
/** The speed above which a touch only stops the strip: nobody aims at a card that passes so quickly. */
const flying = 0.3

/**
 * The movement of a strip: with the finger, on its own after a swipe, and back from beyond its end. Browsers don't
 * report how far it is past the end, which is what leads the child on to the next level.
 */
export class StripMotion {
  position = 0
  end = 0
  /** The length of the strip's visible part. */
  view = 1
  /** Where the strip was moved to. A wider window may change the position, and a narrower one brings it back. */
  private movedTo = 0
  private speed = 0
  private held = false
  private target?: { position: number; done: () => void }
  private stopFrames?: () => void

  constructor(private readonly listener: StripListener) {}

  measure(content: number, view: number): void {
    this.view = view
    this.end = Math.max(0, content - view)
    if (this.held || this.stopFrames) return
    const { movedTo } = this
    this.jumpTo(movedTo)
    this.movedTo = movedTo
  }

  jumpTo(position: number): void {
    this.rest()
    this.moveTo(this.within(position))
  }

  /** Moves to a position. Resolves when the strip has arrived, or when the child takes hold of it. */
  glideTo(position: number): Promise<void> {
    this.rest()
    return new Promise(done => {
      this.target = { position: this.within(position), done }
      this.run()
    })
  }

  /** Takes hold of the strip. True where that has stopped a quick movement. */
  grab(): boolean {
    const flew = !this.target && Math.abs(this.speed) > flying
    this.rest()
    this.held = true
    return flew
  }

  /**
   * Moves the strip by a distance of the finger, which took `milliseconds`. The further it is past its end, the less it
   * follows.
   */
  drag(distance: number, milliseconds: number): void {
    const past = this.past()
    const outwards = past !== 0 && Math.sign(past) === Math.sign(distance)
    const give = outwards ? 0.52 * (1 - Math.min(1, Math.abs(past) / this.view)) ** 2 : 1
    const before = this.position
    this.moveTo(before + distance * give)
    const speed = (this.position - before) / Math.max(1, milliseconds)
    this.speed += (speed - this.speed) * 0.6
  }

  letGo(idleMs = 0): void {
    this.held = false
    // A finger that rested before it left doesn't throw the strip.
    if (idleMs > 80) this.speed = 0
    this.run()
  }

  dispose(): void {
    this.stopFrames?.()
    this.stopFrames = undefined
  }

  private run(): void {
    this.stopFrames ??= everyFrame(elapsed => this.step(elapsed))
  }

  private step(elapsed: number): void {
    somethingMoves()
    const past = this.past()
    const goal = this.target?.position ?? (past ? this.within(this.position) : undefined)
    if (goal === undefined) {
      this.moveTo(this.position + this.speed * elapsed)
      this.speed *= 0.5 ** (elapsed / slowingHalfMs)
    } else {
      const way = goal - this.position
      // The rest of a swipe still carries the strip out before it returns.
      this.speed *= 0.5 ** (elapsed / 25)
      this.moveTo(this.position + this.speed * elapsed + way * (1 - 0.5 ** (elapsed / returnHalfMs)))
    }
    const arrived = goal === undefined ? !this.past() : Math.abs(goal - this.position) < 0.5
    if (arrived && Math.abs(this.speed) < slowest) {
      if (goal !== undefined) this.moveTo(goal)
      this.rest()
      this.listener.stopped?.()
    }
  }

  private rest(): void {
    this.dispose()
    this.speed = 0
    const { target } = this
    this.target = undefined
    target?.done()
  }

  private moveTo(position: number): void {
    this.position = position
    this.movedTo = position
    this.listener.moved(position)
  }

  private past(): number {
    return this.position - this.within(this.position)
  }

  private within(position: number): number {
    return Math.min(Math.max(position, 0), this.end)
  }
}

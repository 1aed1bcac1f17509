import { reportUncaught } from '@/platform/errors'

/**
 * A curve for a movement: gives the share of the way that is done, from the share of the time that has passed, both
 * from 0 to 1.
 */
export type Ease = (passed: number) => number

export const evenly: Ease = passed => passed
/** An ease that is fast at first, and then soft. */
export const easeOut: Ease = passed => 1 - (1 - passed) ** 3

type Step = (milliseconds: number) => void

/**
 * The clock of a stage. All that moves, waits or sounds there runs on it, so that a pause stops everything and nothing
 * is lost. What still waits when the stage closes is never called.
 */
export class StageClock {
  /** The milliseconds for which the clock has run. */
  now = 0
  private stopped = false
  private ended = false
  private readonly steps = new Set<Step>()
  private readonly listeners = new Set<(paused: boolean) => void>()
  private readonly endings = new Set<() => void>()
  private heldCallbacks: (() => void)[] = []

  get paused(): boolean {
    return this.stopped
  }

  pause(): void {
    this.stop(true)
  }

  resume(): void {
    this.stop(false)
  }

  /**
   * Calls the listener at the beginning and at the end of each pause, for sounds, which have a time of their own. Gives
   * the function that ends that.
   */
  onPause(listener: (paused: boolean) => void): () => void {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  /** Runs the action when the stage closes, or at once where it has closed. Gives the function that cancels it. */
  atEnd(action: () => void): () => void {
    if (this.ended) action()
    else this.endings.add(action)
    return () => this.endings.delete(action)
  }

  /** Called by the stage for each frame. */
  advance(milliseconds: number): void {
    if (this.stopped || this.ended) return
    this.now += milliseconds
    for (const step of [...this.steps]) {
      // A step before this one may have paused the stage, or removed this step.
      if (this.stopped || this.ended) return
      if (!this.steps.has(step)) continue
      try {
        step(milliseconds)
      } catch (error) {
        this.steps.delete(step)
        reportUncaught(error)
      }
    }
  }

  /** Calls the step for each frame, with the milliseconds since the last one. Gives the function that ends that. */
  everyFrame(step: Step): () => void {
    if (!this.ended) this.steps.add(step)
    return () => this.steps.delete(step)
  }

  /** Runs the action after some milliseconds of the stage's time. Gives the function that cancels it. */
  after(milliseconds: number, action: () => void): () => void {
    const due = this.now + milliseconds
    const end = this.everyFrame(() => {
      if (this.now < due) return
      end()
      action()
    })
    return end
  }

  wait(milliseconds: number): Promise<void> {
    return new Promise(resolve => this.after(milliseconds, resolve))
  }

  /** Calls `draw` in each frame with the share of the way that is done, from 0 to 1. */
  tween(milliseconds: number, draw: (done: number) => void, ease: Ease = easeOut): Promise<void> {
    const began = this.now
    return new Promise(resolve => {
      const step = () => {
        const passed = milliseconds > 0 ? Math.min((this.now - began) / milliseconds, 1) : 1
        draw(passed < 1 ? ease(passed) : 1)
        if (passed < 1) return
        end()
        resolve()
      }
      const end = this.everyFrame(step)
      step()
    })
  }

  /**
   * The result of something that has a time of its own (a file, a voice, a server), as soon as the stage runs: what
   * follows it never begins in a pause, nor after the stage has closed.
   */
  async during<T>(result: Promise<T>): Promise<T> {
    try {
      return await result
    } finally {
      await this.running()
    }
  }

  /** Resolves at once, unless the stage is paused; never once it has closed. */
  running(): Promise<void> {
    if (this.ended) return new Promise(() => {})
    return this.stopped ? new Promise(resolve => this.heldCallbacks.push(resolve)) : Promise.resolve()
  }

  dispose(): void {
    this.ended = true
    this.steps.clear()
    this.listeners.clear()
    this.heldCallbacks = []
    for (const end of this.endings) end()
    this.endings.clear()
  }

  private stop(stopped: boolean): void {
    if (this.stopped === stopped || this.ended) return
    this.stopped = stopped
    for (const listener of [...this.listeners]) listener(stopped)
    if (!stopped) for (const go of this.heldCallbacks.splice(0)) go()
  }
}

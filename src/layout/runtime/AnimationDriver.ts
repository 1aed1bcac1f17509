import { everyFrame } from '@/platform/frames'

/** Runs movements from 0 to 1 in a given time, one after the other. */
export class AnimationDriver {
  private end?: (finished: boolean) => void

  /** Calls `step` with every frame. Gives true when the movement has come to its end, false when it was stopped. */
  run(milliseconds: number, step: (moment: number) => void): Promise<boolean> {
    this.stop()
    return new Promise((resolve, reject) => {
      let passed = 0
      const endFrames = everyFrame(elapsed => {
        passed += elapsed
        const moment = milliseconds > 0 ? Math.min(1, passed / milliseconds) : 1
        try {
          step(moment)
        } catch (error) {
          this.end = undefined
          endFrames()
          reject(error)
          return
        }
        if (moment === 1) this.end?.(true)
      })
      this.end = finished => {
        this.end = undefined
        endFrames()
        resolve(finished)
      }
    })
  }

  stop(): void {
    this.end?.(false)
  }
}

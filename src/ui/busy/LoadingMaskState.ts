import { makeAutoObservable } from 'mobx'
import { Waits } from './Waits'

/** The small busy sign, for requests. */
class LoadingMaskState {
  private readonly waits = new Waits()

  constructor() {
    makeAutoObservable<this, 'waits'>(this, { waits: false }, { autoBind: true })
  }

  /** True where the child is offered a way out. */
  get canLeave(): boolean {
    return this.waits.isLong
  }

  get visible(): boolean {
    return this.waits.count > 0
  }

  /** Gives the function that ends the wait. `onLeave` is called where the child doesn't wait for that. */
  show(onLeave?: () => void): () => void {
    return this.waits.begin(onLeave)
  }

  leave(): void {
    this.waits.leave()
  }

  /** The device's back: true where it has led out of a long wait. */
  back(): boolean {
    const { canLeave } = this
    if (canLeave) this.leave()
    return canLeave
  }
}

/** The only one: it lies over every page. */
export const loadingMask = new LoadingMaskState()

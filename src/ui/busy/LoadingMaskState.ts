import { makeAutoObservable } from 'mobx'
import { Waits } from './Waits'

/** The small busy sign, for requests. */
class LoadingMaskState {
  private readonly waits = new Waits()

  constructor() {
    makeAutoObservable<this, 'waits'>(this, { waits: false }, { autoBind: true })
  }

  /** True where a button lets the child leave the wait. */
  get canLeave(): boolean {
    return this.waits.isLong
  }

  get visible(): boolean {
    return this.waits.count > 0
  }

  /** Shows the sign, and gives the function that ends the wait. `onLeave` is called where the child leaves it. */
  show(onLeave?: () => void): () => void {
    return this.waits.begin(onLeave)
  }

  leave(): void {
    this.waits.leave()
  }

  /** The device's back button. True where it has ended a long wait. */
  back(): boolean {
    const { canLeave } = this
    if (canLeave) this.leave()
    return canLeave
  }
}

/** The only busy sign for requests, which is over every page. */
export const loadingMask = new LoadingMaskState()

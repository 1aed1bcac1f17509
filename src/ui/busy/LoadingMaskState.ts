import { makeAutoObservable, reaction } from 'mobx'
import { Waits } from './Waits'

/** A server that gives no answer must not hold the child for longer. */
const longestMs = 4000

/** The small busy sign, for requests. */
class LoadingMaskState {
  private readonly waits = new Waits()
  /** There is a way out. */
  canLeave = false

  constructor() {
    makeAutoObservable<this, 'waits'>(this, { waits: false }, { autoBind: true })
    let timer: ReturnType<typeof setTimeout>
    reaction(
      () => this.visible,
      visible => {
        clearTimeout(timer)
        this.canLeave = false
        if (visible) timer = setTimeout(this.offerLeaving, longestMs)
      },
    )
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

  private offerLeaving(): void {
    this.canLeave = true
  }
}

/** The only one: it lies over every page. */
export const loadingMask = new LoadingMaskState()

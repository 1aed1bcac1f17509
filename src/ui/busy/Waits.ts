import { makeAutoObservable, observable } from 'mobx'

interface Wait {
  onLeave?: () => void
}

/** All who wait behind one busy sign. It is there for as long as anybody does. */
export class Waits {
  private readonly open = observable.set<Wait>([], { deep: false })

  constructor() {
    makeAutoObservable<this, 'open'>(this, { open: false })
  }

  get count(): number {
    return this.open.size
  }

  /** Gives the function that ends this wait, and never another one. */
  begin(onLeave?: () => void): () => void {
    const wait = { onLeave }
    this.open.add(wait)
    return () => void this.open.delete(wait)
  }

  /** The child goes on without them. */
  leave(): void {
    const left = [...this.open]
    this.open.clear()
    for (const { onLeave } of left) onLeave?.()
  }
}

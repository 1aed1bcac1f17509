import { makeAutoObservable, observable, reaction } from 'mobx'

/** Neither a server that gives no answer nor a slow line may hold the child for longer. */
const longestMs = 4000

interface Wait {
  onLeave?: () => void
}

/** All who wait behind one busy sign. It is there for as long as anybody does. */
export class Waits {
  private readonly open = observable.set<Wait>([], { deep: false })

  /** The wait has become too long: the child needs a way out. */
  isLong = false

  constructor() {
    makeAutoObservable<this, 'open'>(this, { open: false }, { autoBind: true })
    let timer: ReturnType<typeof setTimeout>
    reaction(
      () => this.count > 0,
      isOpen => {
        clearTimeout(timer)
        this.isLong = false
        if (isOpen) timer = setTimeout(this.growLong, longestMs)
      },
    )
  }

  private growLong(): void {
    this.isLong = true
  }

  get count(): number {
    return this.open.size
  }

  /** True where somebody who waits can go on without the result. */
  get canBeLeft(): boolean {
    return [...this.open].some(({ onLeave }) => onLeave)
  }

  /** Gives the function that ends this wait, and never another one. */
  begin(onLeave?: () => void): () => void {
    const wait = { onLeave }
    this.open.add(wait)
    return () => void this.open.delete(wait)
  }

  /** Ends all waits: the child goes on without their results. */
  leave(): void {
    const left = [...this.open]
    this.open.clear()
    for (const { onLeave } of left) onLeave?.()
  }
}

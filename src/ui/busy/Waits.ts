import { makeAutoObservable, observable, reaction } from 'mobx'

/** The longest time that the child waits for a server or a slow line, before it can leave the wait. */
const longestMs = 4000

interface Wait {
  onLeave?: () => void
}

/** Everything that waits behind one busy sign, which is shown for as long as anything does. */
export class Waits {
  private readonly open = observable.set<Wait>([], { deep: false })

  /** True where the wait has become too long, so that the child needs a way out. */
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

  /** True where the child can go on without the result. */
  get canBeLeft(): boolean {
    return [...this.open].some(({ onLeave }) => onLeave)
  }

  /** Begins a wait, and gives the function that ends this one only. */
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

/** How long a home page must lie untouched and uncovered until it counts as resting, in milliseconds. */
export const restMs = 4000

/** Tells when a home page rests, so that nothing that appears by itself lands under the child's finger. */
export class Rest {
  private isFree = false
  private isTouched = false
  private isNow = false
  private timer?: ReturnType<typeof setTimeout>
  private waiting: (() => void)[] = []
  private isLeft = false
  private isBack = false
  private returned = () => {}
  private readonly ending = new AbortController()

  constructor() {
    const options = { capture: true, signal: this.ending.signal }
    document.addEventListener('pointerdown', this.touched, options)
    document.addEventListener('pointerup', this.letGo, options)
    document.addEventListener('pointercancel', this.letGo, options)
    document.addEventListener('wheel', this.letGo, options)
  }

  /** Called with true while the page is in front and no dialog on it waits for an answer. */
  setFree(isFree: boolean): void {
    if (isFree === this.isFree) return
    this.isFree = isFree
    this.beginAnew()
  }

  /** Resolves when the page rests; at once where it rests already. */
  async come(): Promise<void> {
    if (!this.isNow) await new Promise<void>(resolve => this.waiting.push(resolve))
  }

  /** Called with true while another page lies over this one. */
  setLeft(isLeft: boolean): void {
    if (this.isLeft && !isLeft) {
      this.isBack = true
      this.returned()
    }
    this.isLeft = isLeft
  }

  /** Resolves once the child has been on another page since the last call, and this one rests again. */
  async comeBack(): Promise<void> {
    if (!this.isBack) {
      await new Promise<void>(resolve => {
        this.returned = resolve
      })
    }
    await this.come()
    this.isBack = false
  }

  /** Ends the listening. Promises that are still open then never resolve. */
  dispose(): void {
    this.ending.abort()
    clearTimeout(this.timer)
    this.waiting = []
    this.returned = () => {}
  }

  private readonly touched = () => {
    this.isTouched = true
    this.beginAnew()
  }

  private readonly letGo = () => {
    this.isTouched = false
    this.beginAnew()
  }

  private beginAnew(): void {
    clearTimeout(this.timer)
    this.isNow = false
    if (this.isFree && !this.isTouched) this.timer = setTimeout(this.begin, restMs)
  }

  private readonly begin = () => {
    this.isNow = true
    for (const go of this.waiting.splice(0)) go()
  }
}

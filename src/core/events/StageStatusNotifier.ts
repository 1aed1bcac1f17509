import { EventBus } from './EventBus'

/** The states of a stage in the older lessons. */
export type StageStatus = 'init' | 'playing' | 'pausing' | 'ending' | 'FAIL' | 'TRUE' | 'FALSE' | 'FINAL'

/** How a stage of the older lessons is getting on. Its cards, its video and its lesson share it. */
export class StageStatusNotifier {
  status: StageStatus = 'init'
  /** What the status is about: a result, an answer. */
  data: unknown
  private readonly bus = new EventBus()

  /** Tells the listeners even where the status is the same as before: two right answers are two. */
  setStatus(status: StageStatus, data?: unknown): void {
    this.status = status
    this.data = data
    this.bus.fire(status)
  }

  /** Sets the status, unless it is the current one already. */
  enter(status: StageStatus): void {
    if (this.status !== status) this.setStatus(status)
  }

  listen(listener: () => void): () => void {
    return this.bus.on().listen(listener)
  }
}

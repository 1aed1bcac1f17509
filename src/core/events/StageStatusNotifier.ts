import { EventBus } from './EventBus'

/** Of a stage of the older lessons. */
export type StageStatus = 'init' | 'playing' | 'pausing' | 'ending' | 'FAIL' | 'TRUE' | 'FALSE' | 'FINAL'

/** How a stage of the older lessons is getting on. Its cards, its video and its lesson share it. */
export class StageStatusNotifier {
  status: StageStatus = 'init'
  /** What the status is about: a result, an answer. */
  data: unknown
  private readonly bus = new EventBus()

  /** Tells it again when nothing has changed: two right answers are two. */
  setStatus(status: StageStatus, data?: unknown): void {
    this.status = status
    this.data = data
    this.bus.fire(status)
  }

  /** Only where it is news. */
  enter(status: StageStatus): void {
    if (this.status !== status) this.setStatus(status)
  }

  listen(listener: () => void): () => void {
    return this.bus.on().listen(listener)
  }
}

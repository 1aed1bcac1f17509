import { debugLog } from '@/platform/log'
import type { StripMotion } from './StripMotion'

/** The number of the last page, as there are four at most. */
const lastPage = 3
/** How far a finger may move without turning a page. */
const slack = 5

/** Brings a strip to rest at a page: a short drag is enough to turn to the next one. */
export class PagedSwipeSnapper {
  private page = 0
  private lastPixels = 0
  private snapping = false

  constructor(
    private readonly strip: Pick<StripMotion, 'position' | 'end' | 'glideTo'>,
    private readonly pageWidth: number,
    private readonly onPage?: (page: number) => void,
  ) {}

  async dragEnded(): Promise<void> {
    if (this.snapping) return
    const { position } = this.strip
    debugLog(`${position}`)
    if (this.lastPixels < position - slack) {
      debugLog('向右或向下滑动')
      await this.turnBy(1)
    } else if (this.lastPixels > position + slack) {
      debugLog('向左或向上滑动')
      await this.turnBy(-1)
    }
  }

  turnBy(step: 1 | -1): Promise<void> {
    const last = Math.min(lastPage, Math.round(this.strip.end / this.pageWidth))
    return this.turnTo(Math.min(Math.max(this.page + step, 0), last))
  }

  async turnTo(page: number): Promise<void> {
    if (this.snapping) return
    this.page = page
    this.snapping = true
    debugLog(`dest is ${page * this.pageWidth} dest is`)
    await this.strip.glideTo(page * this.pageWidth)
    this.onPage?.(page)
    this.snapping = false
    this.lastPixels = this.strip.position
    debugLog(`lastPixels ${page} lastPixels`)
  }
}

import { api } from '@/core/net/api'
import { ScreenState } from '@/core/screens/ScreenState'
import { dateInBeijing } from '@/core/study/dayInBeijing'
import { showParentSyncQr } from '@/social'
import { showToast } from '@/ui/toasts/toasts'
import { emptyDay, hasNotes, isOn, linesOf, type NoteLine } from './noteLines'
import { type DayNotes, fetchLastDaysLogs } from './notesApi'

/** How many pages are loaded before the child turns to them. */
const ahead = 6

/**
 * The study notes as a book: today is on the right, and older days lie left of it. Pages are counted from the book's
 * end, since older ones are loaded later: 0 is the last page.
 */
export class StudyNotes extends ScreenState {
  /** The lines of each day, the newest first. */
  days: NoteLine[][] = []
  /** The pages of each measured day, its last page first. */
  pages: NoteLine[][] = []
  /** The number of days whose lines have been laid out. */
  measured = 0
  /** The two open pages: 0 are the last two, -1 those before them. */
  open = 0
  private nextLogPage = 1
  private isAll = false
  private loading = false

  override async load(): Promise<void> {
    const first = await this.need(fetchLastDaysLogs(1))
    this.take(first.content, first.pageNum >= first.pages)
    const today = dateInBeijing(api.serverTime)
    const newest = first.content.find(hasNotes)
    if (!newest || !isOn(today, newest)) this.days = [emptyDay(today), ...this.days]
  }

  private take(content: DayNotes[], isAll: boolean): void {
    this.days = [...this.days, ...content.filter(hasNotes).map(linesOf)]
    this.isAll = isAll
    this.nextLogPage++
  }

  /** Adds the pages of a day, once its lines have been laid out. */
  dayIsMeasured(pages: NoteLine[][]): void {
    this.pages = [...this.pages, ...pages.toReversed()]
    this.measured++
    void this.lookAhead()
  }

  /** The page with this number in the book: 1 is the last one. */
  pageAt(number: number): NoteLine[] | undefined {
    return this.pages[1 - number]
  }

  turn(step: 1 | -1): void {
    const open = this.open + step
    if (open <= 0 && -2 * open < this.pages.length) this.open = open
    else if (open > 0 || this.isAll) showToast('我也是有底线的哟！')
    void this.lookAhead()
  }

  toToday(): void {
    this.open = 0
  }

  private async lookAhead(): Promise<void> {
    const left = this.pages.length + 2 * this.open
    if (left > ahead || this.isAll || this.loading || this.measured < this.days.length) return
    this.loading = true
    // While there are pages to turn, no busy sign holds the child up.
    const reply = await this.ask(fetchLastDaysLogs(this.nextLogPage, { loading: left <= 2 }))
    this.loading = false
    // After a failure, the next turn asks again.
    if (reply?.result) this.take(reply.result.content, reply.result.pageNum >= reply.result.pages)
  }

  showParents(): void {
    void showParentSyncQr()
  }
}

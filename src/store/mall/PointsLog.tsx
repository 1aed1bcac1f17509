/*
 * Shows the coin totals above a log that grows page by page. Loading fetches the first page
 * together with the user's info; the totals come from the shared `ScoreNotifier`, the rows from
 * the state. Scrolling on adds the next page, and pulling down starts again from the first.
 */
import { useWayBack } from '@/core/routes/useWayBack'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { fetchPointsLog } from '@/core/user/points'
import { refreshUserInfo } from '@/core/user/refreshUserInfo'
import { ScoreNotifier } from '@/core/user/ScoreNotifier'
import { LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { PullDown } from '@/ui/scroll/PullDown'
import { holdUpright } from '@/ui/upright/holdUpright'
import { UprightPage } from '@/ui/upright/UprightPage'

type Entry = NonNullable<NonNullable<Awaited<ReturnType<typeof fetchPointsLog>>>['result']>['content'][number]

/** Every change of the child's coins, the latest first. */
class PointsLog extends ScreenState {
  entries: readonly Entry[] = []
  /**
   * Counts the pages that are loaded. As the server counts from 0, it is also the number of the
   * next page: after page 0 it is 1, and page 1 is asked for next.
   */
  private pages = 0
  private totalPages = 0

  override async load(): Promise<void> {
    const [{ content, totalPages }] = await Promise.all([this.need(fetchPointsLog(0)), refreshUserInfo(false)])
    // Runs after both requests have succeeded, so a failed reload leaves the old rows and counts
    // together as they were.
    Object.assign(this, { entries: content, pages: 1, totalPages })
  }

  async renew(): Promise<void> {
    await this.ask(this.load())
  }

  override start(): void {
    holdUpright(this)
  }

  get hasMore(): boolean {
    // With 3 pages in all, this holds after the first and second page and ends when `pages`
    // reaches 3. An empty log with 0 pages has no more either.
    return this.pages < this.totalPages
  }

  /** A page that doesn't come is asked for again. */
  async loadMore(): Promise<void> {
    const next = (await this.ask(fetchPointsLog(this.pages)))?.result
    if (!next) return
    this.entries = [...this.entries, ...next.content]
    // The total is taken from each new page, as the log may have grown since the first one.
    this.totalPages = next.totalPages
    this.pages++
  }
}

export default screen(PointsLog, ({ state }) => {
  const leave = useWayBack()
  const { restScore, totalScore, usedScore } = ScoreNotifier.instance
  return (
    <UprightPage place="shop">
      <div style={{ height: 430 }}>
        <LayoutScreen
          layout="logTop"
          texts={{ rest: restScore, total: totalScore, used: usedScore }}
          taps={{ comp_btn_back: leave }}
        />
      </div>
      <div className="rest">
        <PullDown renew={state.renew}>
          <DrawnList
            part="logItem"
            items={state.entries}
            row={({ description, recordDate, score }) => (
              <LayoutScreen
                layout="logItem"
                texts={{ about: description, date: recordDate, earned: score, spent: score }}
                shown={{ earned: score >= 1, spent: score < 1 }}
              />
            )}
            gap={28}
            empty="学完一节课，就有团獭币啦"
            loadMore={state.hasMore ? state.loadMore : undefined}
          />
        </PullDown>
      </div>
    </UprightPage>
  )
})

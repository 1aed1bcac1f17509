/*
 * Shows the coin totals above a paged log, with the paging left to `PagedScreen`. This class tells
 * the base how to fetch a page and where the page lies in the reply; the base supplies the items,
 * `hasMore` and `loadMore` that the list uses. Loading also brings the user's info up to date,
 * because the totals are read from the shared `ScoreNotifier`.
 */
import { useWayBack } from '@/core/routes/useWayBack'
import { PagedScreen } from '@/core/screens/PagedScreen'
import { screen } from '@/core/screens/screen'
import { fetchPointsLog, type PointsLogEntry, type PointsLogPage } from '@/core/user/points'
import { latestUserInfo } from '@/core/user/refreshUserInfo'
import { ScoreNotifier } from '@/core/user/ScoreNotifier'
import { LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { PullDown } from '@/ui/scroll/PullDown'
import { holdUpright } from '@/ui/upright/holdUpright'
import { UprightPage } from '@/ui/upright/UprightPage'

/** The page with all changes of the child's coins, the latest first. */
class PointsLogList extends PagedScreen<PointsLogEntry, PointsLogPage> {
  override async load(): Promise<void> {
    // The rows and the totals are fetched side by side, and loading ends when both are there.
    // Leaving out `super.load()` would leave the list without its first page.
    await Promise.all([super.load(), latestUserInfo()])
  }

  override start(): void {
    holdUpright(this)
  }

  async renew(): Promise<void> {
    // Goes through the overridden `load`, so pulling down renews the totals as well as the rows.
    await this.ask(this.load())
  }

  protected fetch(page: number) {
    return fetchPointsLog(page)
  }

  protected pageIn(page: PointsLogPage) {
    // The reply is itself the page, so there is nothing to unpack.
    return page
  }
}

/**
 * A row gives the same score to both texts and shows one of them: a score of 5 appears as earned,
 * while 0 or -5 appears as spent.
 */
export default screen(PointsLogList, ({ state }) => {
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
            items={state.items}
            row={({ description, recordDate, score }) => (
              <LayoutScreen
                layout="logItem"
                texts={{ about: description, date: recordDate, earned: score, spent: score }}
                shown={{ earned: score >= 1, spent: score < 1 }}
              />
            )}
            gap={28}
            empty="学完一节课，就有团獭币啦"
            end="没有更多记录了"
            loadMore={state.hasMore ? state.loadMore : undefined}
          />
        </PullDown>
      </div>
    </UprightPage>
  )
})

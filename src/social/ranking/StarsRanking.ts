import { untilPagesAreThere } from '@/core/screens/arrivals'
import { ScreenState } from '@/core/screens/ScreenState'
import { settings } from '@/platform/settings'
import { loadWeekScoreRank, type WeekScoreEntry } from './rankApi'
import { knowsRulesKey, showRankNotice, showRankRules } from './rankRules'

/** So long is the list at most; whoever stands behind it isn't told how far. */
const mostPlaces = 500

/** The beginners by what they have learnt this week. */
export class StarsRanking extends ScreenState {
  myRank!: WeekScoreEntry
  rows: WeekScoreEntry[] = []
  private pages = 0
  private isLast = false

  override async load(): Promise<void> {
    this.take(await this.need(loadWeekScoreRank(0)))
  }

  override start(): void {
    void this.greet()
  }

  private async greet(): Promise<void> {
    // A notice lies over its own page, not over the one that the child comes from.
    await this.own(untilPagesAreThere())
    const { status, remark } = this.myRank
    const goOn = () => status > 0 && showRankNotice(remark)
    if (settings.getFlag(knowsRulesKey) === undefined) showRankRules(goOn)
    else goOn()
  }

  get hasMore(): boolean {
    return !this.isLast && this.rows.length < mostPlaces
  }

  /** The first three see themselves at the head of the list. */
  get isPinned(): boolean {
    return this.myRank.rank > 3 && this.myRank.rank <= mostPlaces
  }

  async loadMore(): Promise<void> {
    const reply = await this.ask(loadWeekScoreRank(this.pages))
    if (reply?.result) this.take(reply.result)
  }

  private take({
    myRank,
    rankPage,
  }: {
    myRank: WeekScoreEntry
    rankPage: { last: boolean; content: WeekScoreEntry[] }
  }) {
    this.myRank = myRank
    this.rows.push(...rankPage.content)
    this.isLast = rankPage.last
    this.pages++
  }
}

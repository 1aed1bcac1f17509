import { ScreenState } from '@/core/screens/ScreenState'
import { loadWeeklyRankingQuiet, type WeeklyRankEntry, type WeeklyRankingReply } from './rankApi'

/** Who has learnt most this week, the child among them. */
export class WeekRanking extends ScreenState {
  latest!: WeeklyRankingReply
  rows: WeeklyRankEntry[] = []
  private pages = 0

  override async load(): Promise<void> {
    this.take(await this.need(loadWeeklyRankingQuiet(0)))
  }

  get hasMore(): boolean {
    return this.pages < this.latest.rankingPage.totalPages
  }

  async loadMore(): Promise<void> {
    const reply = await this.ask(loadWeeklyRankingQuiet(this.pages))
    if (reply?.result) this.take(reply.result)
  }

  private take(page: WeeklyRankingReply): void {
    this.latest = page
    this.rows.push(...page.rankingPage.content)
    this.pages++
  }
}

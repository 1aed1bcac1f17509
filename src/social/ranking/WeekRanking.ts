import { ScreenState } from '@/core/screens/ScreenState'
import { fetchWeekRanking, type RankEntry, type RankingPage } from './rankApi'

/** Who has learnt most this week, the child among them. */
export class WeekRanking extends ScreenState {
  latest!: RankingPage
  rows: RankEntry[] = []
  private pages = 0

  override async load(): Promise<void> {
    this.take(await this.need(fetchWeekRanking(0)))
  }

  get hasMore(): boolean {
    return this.pages < this.latest.rankingPage.totalPages
  }

  async loadMore(): Promise<void> {
    const reply = await this.ask(fetchWeekRanking(this.pages))
    if (reply?.result) this.take(reply.result)
  }

  private take(page: RankingPage): void {
    this.latest = page
    this.rows.push(...page.rankingPage.content)
    this.pages++
  }
}

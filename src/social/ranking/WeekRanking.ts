import { PagedScreen } from '@/core/screens/PagedScreen'
import { loadWeeklyRankingQuiet, type WeeklyRankEntry, type WeeklyRankingReply } from './rankApi'

/** Who has learnt most this week, the child among them. */
export class WeekRanking extends PagedScreen<WeeklyRankEntry, WeeklyRankingReply> {
  protected fetch(page: number) {
    return loadWeeklyRankingQuiet(page)
  }

  protected pageIn({ rankingPage }: WeeklyRankingReply) {
    return rankingPage
  }
}

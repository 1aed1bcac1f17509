import { PagedScreen } from '@/core/screens/PagedScreen'
import { loadWeeklyRankingQuiet, type WeeklyRankEntry, type WeeklyRankingReply } from './rankApi'

/** The page that ranks all children by what they have learnt this week. */
export class WeeklyRank extends PagedScreen<WeeklyRankEntry, WeeklyRankingReply> {
  protected fetch(page: number) {
    return loadWeeklyRankingQuiet(page)
  }

  protected pageIn({ rankingPage }: WeeklyRankingReply) {
    return rankingPage
  }
}

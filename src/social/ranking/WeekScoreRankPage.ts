import { untilPagesAreThere } from '@/core/screens/arrivals'
import { PagedScreen } from '@/core/screens/PagedScreen'
import { settings } from '@/platform/settings'
import { loadWeekScoreRank, type WeekScoreEntry, type WeekScoreReply } from './rankApi'
import { knowsRulesKey, showRankNotice, showRankRules } from './rankRules'

/** So long is the list at most; whoever stands behind it isn't told how far. */
const mostPlaces = 500

/** The beginners by what they have learnt this week. */
export class WeekScoreRankPage extends PagedScreen<WeekScoreEntry, WeekScoreReply> {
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

  get myRank(): WeekScoreEntry {
    return this.latest.myRank
  }

  isOwn({ studentId }: WeekScoreEntry): boolean {
    return studentId != null && studentId === this.myRank.studentId
  }

  /** The first three see themselves at the head of the list. */
  get isPinned(): boolean {
    return this.myRank.rank > 3 && this.myRank.rank <= mostPlaces
  }

  protected fetch(page: number) {
    return loadWeekScoreRank(page)
  }

  protected pageIn({ rankPage }: WeekScoreReply) {
    return { ...rankPage, totalElements: mostPlaces }
  }
}

import { untilPagesAreThere } from '@/core/screens/arrivals'
import { PagedScreen } from '@/core/screens/PagedScreen'
import { appSettings } from '@/platform/settings'
import { loadWeekScoreRank, type WeekScoreEntry, type WeekScoreReply } from './rankApi'
import { knowsRulesKey, showRankNotice, showRankRules } from './showRankRules'

/** The length of the list: a child behind its end has no place. */
const mostPlaces = 500

/** The page that ranks the beginners by what they have learnt this week. */
export class WeekScoreRankPage extends PagedScreen<WeekScoreEntry, WeekScoreReply> {
  override start(): void {
    void this.greet()
  }

  private async greet(): Promise<void> {
    // The notice waits for its own page, so that it doesn't lie over the one that the child comes from.
    await this.own(untilPagesAreThere())
    const { status, remark } = this.myRank
    const goOn = () => {
      if (status > 0) showRankNotice(remark)
    }
    if (appSettings.getFlag(knowsRulesKey) === undefined) showRankRules(goOn)
    else goOn()
  }

  get myRank(): WeekScoreEntry {
    return this.latest.myRank
  }

  isOwn({ studentId }: WeekScoreEntry): boolean {
    return studentId != null && studentId === this.myRank.studentId
  }

  /** Whether the child's own row is shown below the list: the first three are at the list's head. */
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

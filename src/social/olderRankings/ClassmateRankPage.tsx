/*
 * Ranks the classmates in a list that grows page by page, with the child's own entry at the top.
 * The first load, loading more and pulling down to renew each fetch a page and pass it to take,
 * which is the one place that appends rows and advances the page count.
 */
import { useWayBack } from '@/core/routes/useWayBack'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { PullDown } from '@/ui/scroll/PullDown'
import { placed } from '../ranking/rankRows'
import { loadStudyTimeRank, type StudyRankEntry } from './studyRankApi'

/** How far the classmates have come in their adventures. */
class ClassmateRanking extends ScreenState {
  mine?: StudyRankEntry = undefined
  rows: StudyRankEntry[] = []
  private total = 0
  /**
   * The number of pages taken since the last renewal. As pages count from 0, it is also the next
   * page to ask for: after page 0 it is 1.
   */
  private pages = 0

  override async load(): Promise<void> {
    this.take(await this.need(loadStudyTimeRank(0)))
  }

  /**
   * With a total of 45 and 20 rows there is more to load; at 45 rows, or with a total of 0, there
   * isn't.
   */
  get hasMore(): boolean {
    return this.rows.length < this.total
  }

  /**
   * A failed request leaves the rows and the page count alone, so the next try asks for the same
   * page.
   */
  async loadMore(): Promise<void> {
    const reply = await this.ask(loadStudyTimeRank(this.pages))
    if (reply?.result) this.take(reply.result)
  }

  /**
   * The old rows go only once the new first page is there, so a failed renewal keeps the list.
   * Both resets must come before take, which appends the rows and raises the count to 1.
   */
  async renew(): Promise<void> {
    const reply = await this.ask(loadStudyTimeRank(0))
    if (!reply?.result) return
    this.rows = []
    this.pages = 0
    this.take(reply.result)
  }

  private take({ userRank, classRank }: { userRank?: StudyRankEntry | null; classRank: ClassRank }): void {
    this.mine = userRank ?? undefined
    this.total = classRank.totalElements
    this.rows.push(...classRank.content)
    this.pages++
  }
}

interface ClassRank {
  totalElements: number
  content: StudyRankEntry[]
}

/**
 * An entry without a unit or lesson counts as standing at Unit 1, Episode 1.
 */
const wayOf = ({ unitId, unitLessonId }: StudyRankEntry) => ({
  unit: `Unit ${unitId ?? 1}`,
  episode: `Episode ${unitLessonId ?? 1}`,
})

export default screen(ClassmateRanking, ({ state }) => {
  const leave = useWayBack()
  const { mine, rows, hasMore, loadMore, renew } = state
  return (
    <LayoutScreen
      layout="classmatesRank"
      fit="fitHeight"
      texts={{
        no: `NO.${mine?.rank || '-'}`,
        name: mine?.nickname ?? '',
        count: `X ${mine?.badgeNum ?? 0}`,
        ...(mine && wayOf(mine)),
      }}
      pictures={{ img_avatar_mr: mine?.headImgUrl || 'img_avatar_mr' }}
      nodes={{
        list: () => (
          <PullDown renew={renew}>
            <DrawnList
              part="classmateRankItem"
              items={rows}
              row={classmateRow}
              loadMore={hasMore ? loadMore : undefined}
            />
          </PullDown>
        ),
      }}
      taps={{ btn_back: leave }}
    />
  )
})

function classmateRow(entry: StudyRankEntry, index: number) {
  const { nickname, headImgUrl, studentId, badgeNum } = entry
  const { texts, ...look } = placed({
    place: index + 1,
    name: nickname || '同学的名称',
    face: headImgUrl,
    isOwn: studentId != null,
  })
  return (
    <LayoutScreen layout="classmateRankItem" texts={{ ...texts, ...wayOf(entry), count: `X ${badgeNum}` }} {...look} />
  )
}

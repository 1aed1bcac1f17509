/*
 * Ranks the classmates on top of PagedScreen, which supplies the items and the loading of further
 * pages. The subclass only says how a page is fetched and where in the reply its entries lie. The
 * child's own entry comes from the same reply and fills the head of the page, while the items fill
 * the list.
 */
import { useWayBack } from '@/core/routes/useWayBack'
import { PagedScreen } from '@/core/screens/PagedScreen'
import { screen } from '@/core/screens/screen'
import { AppState } from '@/core/startup/AppState'
import { LayoutScreen } from '@/layout'
import { childFace } from '@/ui/pictures/childFace'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { PullDown } from '@/ui/scroll/PullDown'
import { placed } from '../ranking/rankRows'
import { loadStudyTimeRank, type StudyRankEntry, type StudyTimeRank } from './studyRankApi'

/** The page that ranks the classmates by their adventures. */
class ClassmateRankPage extends PagedScreen<StudyRankEntry, StudyTimeRank> {
  /**
   * The server may send null or leave the entry out; both become undefined, so the page has one
   * case to handle.
   */
  get mine(): StudyRankEntry | undefined {
    return this.latest.userRank ?? undefined
  }

  protected fetch(page: number) {
    return loadStudyTimeRank(page)
  }

  protected pageIn({ classRank }: StudyTimeRank) {
    return classRank
  }
}

const wayOf = ({ unitId, unitLessonId }: StudyRankEntry) => ({
  unit: `Unit ${unitId ?? 1}`,
  episode: `Episode ${unitLessonId ?? 1}`,
})

/**
 * Without an own entry the head shows "NO.-", no name and "X 0", and gets no unit or episode text.
 * A rank of 0 also shows as "-", because of the `||`.
 */
export default screen(ClassmateRankPage, ({ state }) => {
  const leave = useWayBack()
  const { mine, items, hasMore, loadMore, refresh } = state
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
      pictures={{ img_avatar_mr: mine?.headImgUrl || childFace() }}
      nodes={{
        // Once nothing is left to load, loadMore is undefined, so the list has nothing more to
        // call.
        list: () => (
          <PullDown renew={refresh}>
            <DrawnList
              part="classmateRankItem"
              items={items}
              row={classmateRow}
              end="No more Data"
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
  // The rank is the position in the whole list, not in its page: the entry at index 20 gets 21.
  // The texts are taken out of the look so that they can be merged with those of the row below.
  const { texts, ...look } = placed({
    rank: index + 1,
    name: nickname || '同学的名称',
    face: headImgUrl,
    isOwn: studentId === AppState.instance.userId,
  })
  return (
    <LayoutScreen layout="classmateRankItem" texts={{ ...texts, ...wayOf(entry), count: `X ${badgeNum}` }} {...look} />
  )
}

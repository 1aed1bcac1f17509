/*
 * Draws the weekly score ranking with the child's own figures, in one of two arrangements.
 * `isPinned` holds for places 4 to 500 and moves the list from `list` to `list_above`; places 0 to
 * 3 and those beyond 500 use `list`. A tap on `rules` opens the rules popup again.
 */
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { UserAccount } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { childFace } from '@/ui/pictures/childFace'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { starsRankRow } from './rankRows'
import { showRankRules } from './showRankRules'
import { WeekScoreRankPage } from './WeekScoreRankPage'

const WeekScoreRankScreen = ({ state }: { state: WeekScoreRankPage }) => {
  // `isOwn` reads `this.myRank`, so it isn't taken out here but called as `state.isOwn(entry)`; on
  // its own it would lose its `this`.
  const { myRank, items, isPinned, hasMore, loadMore } = state
  const { name } = UserAccount.instance.student
  const list = () => (
    <DrawnList
      part="starsRankItem"
      items={items}
      row={entry => starsRankRow(entry, state.isOwn(entry))}
      loadMore={hasMore ? loadMore : undefined}
    />
  )
  return (
    <LayoutScreen
      layout="StarsRank"
      fit="fitHeight"
      texts={{
        place: myRank.rank || '-',
        name: name || '-',
        phone: myRank.mobile && `*${myRank.mobile}`,
        score: myRank.score,
        sum: myRank.sumScore,
      }}
      pictures={{ img_avatar_mr: childFace() }}
      shown={{ pinned: isPinned, list: !isPinned, list_above: isPinned, start_line: !items.length }}
      nodes={{
        list: isPinned || !items.length ? undefined : list,
        list_above: isPinned ? list : undefined,
        own: () => starsRankRow(myRank, true),
      }}
      taps={{ btn_back: () => popCurrentPage(), rules: () => showRankRules() }}
    />
  )
}

export default screen(WeekScoreRankPage, WeekScoreRankScreen)

/*
 * Draws the medals around the child's level, with the week's ranking and the child's own row. The
 * `WeeklyRank` state supplies the paged rows, while `state.latest` gives the level name and the
 * child's entry. The slot bindings go through `rankIn`, so title, picture and marker of a slot
 * agree on one rank.
 */
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen } from '@/layout'
import { medalName, paleMedalName, ranksAround } from '@/ui/results/medals'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { ownWeekRow, weekRankRow } from './rankRows'
import { WeeklyRank } from './WeeklyRank'

const slots = [1, 2, 3, 4, 5] as const

const RankInfoScreen = ({ state }: { state: WeeklyRank }) => {
  const { items, hasMore, loadMore } = state
  const { levelName, currentUserInfo } = state.latest
  const ownRank = levelName.toLowerCase()
  const ranks = ranksAround(levelName)
  // Slots count from 1 and `ranks` from 0, so slot 1 reads `ranks[0]`. An empty `ranks` makes
  // every slot fall back to `ownRank`, and the `ranks.length > 0` checks then keep all five
  // hidden.
  const rankIn = (slot: number) => ranks[slot - 1] ?? ownRank
  return (
    <LayoutScreen
      layout="RankInfo"
      fit="fitHeight"
      texts={byName(slots, slot => [`title_${slot}`, rankIn(slot).replace(/^\w/, letter => letter.toUpperCase())])}
      pictures={byName(slots, slot => [
        `img_rank_${slot}`,
        rankIn(slot) === ownRank ? medalName(ownRank) : paleMedalName(rankIn(slot)),
      ])}
      fills={byName(slots, slot => [`title_${slot}`, rankIn(slot) === ownRank ? undefined : 'textSoft'])}
      shown={{
        start_line: !items.length,
        ...byName(slots, slot => [`here_${slot}`, ranks.length > 0 && rankIn(slot) === ownRank]),
        ...byName(slots, slot => [`title_${slot}`, ranks.length > 0]),
        ...byName(slots, slot => [`img_rank_${slot}`, ranks.length > 0]),
      }}
      nodes={{
        comp_info: () =>
          items.length > 0 && (
            <DrawnList part="compRankItem" items={items} row={weekRankRow} loadMore={hasMore ? loadMore : undefined} />
          ),
        comp_user: () => ownWeekRow(currentUserInfo),
      }}
      taps={{ btn_back: () => popCurrentPage() }}
    />
  )
}

export default screen(WeeklyRank, RankInfoScreen)

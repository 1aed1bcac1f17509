/*
 * Draws the child's level, medal and place with the week's ranking, from a `WeeklyRank` state. The
 * reply in `state.latest` feeds the texts and medals, and the state's items feed the list. A tap
 * on `to_ladder` leads to `/rank_info`, whose screen is built on the same state class.
 */
import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { medalName, paleMedalName, rankAt } from '@/ui/results/medals'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { weekRankRow } from './rankRows'
import { WeeklyRank } from './WeeklyRank'

const WeeklyRankScreen = ({ state }: { state: WeeklyRank }) => {
  const { items, hasMore, loadMore } = state
  // `nextLevelExp` is missing on the highest level, and `des` is hidden then. At level 3 with 40
  // still to go, it reads 40 and names level 4.
  const { level, levelName, nextLevelExp, currentUserInfo } = state.latest
  const { ranking } = currentUserInfo
  // Where `rankAt` gives undefined for a neighbouring level, the medal on that side is hidden.
  const before = rankAt(level - 1)
  const next = rankAt(level + 1)
  return (
    <LayoutScreen
      layout="RankStage"
      fit="fitHeight"
      texts={{
        rankName: levelName,
        '7级': `${level}级`,
        des: `你还差${nextLevelExp}经验值，即可升级至${level + 1}级，加油哦！`,
        ranks: ranking || '-',
      }}
      pictures={{
        comp_image_3: medalName(levelName),
        img_medal_before: before && paleMedalName(before),
        img_medal_next: next && paleMedalName(next),
      }}
      shown={{
        img_medal_before: before !== undefined,
        img_medal_next: next !== undefined,
        des: nextLevelExp != null,
        frame_1171278694: ranking > 0,
        frame_1171279674: !ranking,
        'Frame 2090052864': !items.length,
      }}
      nodes={{
        'Frame 1171279195': () =>
          items.length > 0 && (
            <DrawnList part="compRankItem" items={items} row={weekRankRow} loadMore={hasMore ? loadMore : undefined} />
          ),
      }}
      taps={{ btn_back: () => popCurrentPage(), to_ladder: () => pushRouteByName('/rank_info') }}
    />
  )
}

export default screen(WeeklyRank, WeeklyRankScreen)

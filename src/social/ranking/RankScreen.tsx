/*
 * Draws the child's level and place with the week's ranking, from a `WeekRanking` state. The level
 * texts and the child's entry come from `state.latest`, and each row is drawn by `rankRow`. The
 * list gets `loadMore` only while `hasMore` holds, so it asks for nothing after the last page.
 */
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import type { RankEntry } from './rankApi'
import { WeekRanking } from './WeekRanking'

const RankScreen = ({ state }: { state: WeekRanking }) => {
  const { rows, hasMore, loadMore } = state
  const { level, levelName, nextLevelExp, currentUserInfo } = state.latest
  // A place of 0 means none yet: the text turns to "-", and `frame_1171279674` is shown instead of
  // `frame_1171278694`.
  const place = currentUserInfo.ranking
  return (
    <LayoutScreen
      layout="RankStage"
      fit="fitHeight"
      texts={{
        rankName: levelName,
        '7级': `${level}级`,
        des: `你还差${nextLevelExp}经验值，即可升级至${level + 1}级，加油哦！`,
        ranks: place || '-',
      }}
      pictures={{ comp_image_3: `image_${levelName.toLowerCase()}` }}
      shown={{
        des: nextLevelExp != null,
        frame_1171278694: place > 0,
        frame_1171279674: !place,
        'Frame 2090052864': !rows.length,
      }}
      nodes={{
        'Frame 1171279195': () =>
          rows.length > 0 && (
            <DrawnList part="compRankItem" items={rows} row={rankRow} loadMore={hasMore ? loadMore : undefined} />
          ),
      }}
      taps={{ btn_back: () => popCurrentPage() }}
    />
  )
}

/**
 * The sign of `rankingChange` picks the arrow, and the text holds only its size: -2 shows
 * `img_jiantou2` with 2, while 0 shows `img_jiantou1` with 0.
 */
const rankRow = ({ nickname, headImg, exp, ranking, rankingChange, isCurrentUser }: RankEntry) => (
  <LayoutScreen
    layout="compRankItem"
    fills={{ compRankItem: isCurrentUser ? undefined : 'transparent' }}
    texts={{ Mia: nickname, '5': ranking, '123': Math.abs(rankingChange), '45': exp }}
    pictures={{ img_no1: `img_no${ranking}`, comp_image_girl2: headImg || 'img_avatar_mr' }}
    shown={{
      img_no1: ranking <= 3,
      frame_1171279193: ranking > 3,
      img_jiantou1: rankingChange >= 0,
      img_jiantou2: rankingChange < 0,
    }}
  />
)

export default screen(WeekRanking, RankScreen)

import { LayoutScreen } from '@/layout'
import { childFace, unknownFace } from '@/ui/pictures/childFace'
import type { WeeklyRankEntry, WeekScoreEntry } from './rankApi'

interface RankRow {
  /** The place in the ranking, from 1; 0 for none yet. */
  rank: number
  name: string
  face?: string | null
  isOwn: boolean
}

/** The bindings that the rows of all rankings share: place or crown, face and name. The child's own row is tan. */
export const placed = ({ rank, name, face, isOwn }: RankRow) => {
  const hasCrown = rank >= 1 && rank <= 3
  return {
    texts: { Mia: name, '5': rank || '-' },
    pictures: {
      img_no1: hasCrown ? `img_no${rank}` : undefined,
      comp_image_girl2: face || (isOwn ? childFace() : unknownFace),
    },
    shown: { own_lip: isOwn, paper: !isOwn, img_no1: hasCrown, frame_1171279193: !hasCrown },
  }
}

function weekPlace({ nickname, headImg, exp, ranking, rankingChange, isCurrentUser }: WeeklyRankEntry) {
  const { texts, pictures, shown } = placed({ rank: ranking, name: nickname, face: headImg, isOwn: isCurrentUser })
  return {
    texts: { ...texts, '123': Math.abs(rankingChange), '45': exp },
    pictures,
    shown: { ...shown, img_jiantou1: rankingChange >= 0, img_jiantou2: rankingChange < 0 },
  }
}

export const weekRankRow = (entry: WeeklyRankEntry) => <LayoutScreen layout="compRankItem" {...weekPlace(entry)} />

/** The child's own row below the list, with both of its names. */
export function ownWeekRow(entry: WeeklyRankEntry) {
  const own = { ...entry, isCurrentUser: true }
  if (!entry.realName) return weekRankRow(own)
  const { texts, ...look } = weekPlace(own)
  return <LayoutScreen layout="userCompenent" texts={{ ...texts, realname: entry.realName }} {...look} />
}

export function starsRankRow({ name, headImg, rank, score }: WeekScoreEntry, isOwn: boolean) {
  const { texts, ...look } = placed({ rank, name, face: headImg, isOwn })
  return <LayoutScreen layout="starsRankItem" texts={{ ...texts, '45': score }} {...look} />
}

import {
  loadClassBronzeRank,
  loadClassGoldRank,
  loadClassSilverRank,
  loadClassStarRank,
  mostWithStars,
  type StudyRankEntry,
} from './studyRankApi'

/** The kinds of medals, in the order in which the arrows lead through them. */
export const medalKinds = [
  {
    kind: 'star',
    title: '星星榜',
    praise: '能获得这么多星星，好厉害哟！',
    nothing: '你目前没有星星哦，加油在大冒险里拿到星星吧！',
    load: loadClassStarRank,
  },
  {
    kind: 'gold',
    title: '金牌榜',
    praise: '能获得这么多金牌，好厉害哟！',
    nothing: '你目前没有金牌哦，加油在大冒险里拿到金牌吧！',
    load: loadClassGoldRank,
  },
  {
    kind: 'sliver',
    title: '银牌榜',
    praise: '能获得这么多银牌，好厉害哟！',
    nothing: '你还没有银牌哦，加油在大冒险里拿到银牌吧！',
    load: loadClassSilverRank,
  },
  {
    kind: 'bronze',
    title: '铜牌榜',
    praise: '能获得这么多铜牌，好厉害哟！',
    nothing: '你还没有铜牌哦，你已经很棒了继续加油！',
    load: loadClassBronzeRank,
  },
] as const
export type MedalRankKind = (typeof medalKinds)[number]

/** True where the child has won nothing. Where the list is cut off, that isn't sure, and this is false. */
export const hasNothing = (entries: readonly StudyRankEntry[], ownId: number): boolean =>
  entries.length !== mostWithStars && !entries.some(({ studentId }) => studentId === ownId)

/** Puts the child first among those who have won the same number. */
export function ownFirst(entries: readonly StudyRankEntry[], ownId: number): StudyRankEntry[] {
  const own = entries.find(({ studentId }) => studentId === ownId)
  if (!own) return [...entries]
  const others = entries.filter(entry => entry !== own)
  const index = others.findIndex(({ badgeNum }) => badgeNum === own.badgeNum)
  return index < 0 ? [...entries] : others.toSpliced(index, 0, own)
}

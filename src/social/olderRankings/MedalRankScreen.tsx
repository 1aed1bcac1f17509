import { notices } from '@/core/notices'
import { useWayBack } from '@/core/routes/useWayBack'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { AppState } from '@/core/startup/AppState'
import { LayoutScreen } from '@/layout'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { placed } from '../ranking/rankRows'
import { hasNothing, type MedalRankKind, medalKinds, ownFirst } from './medalKinds'
import type { StudyRankEntry } from './studyRankApi'

/** The page that ranks children by their medals and stars, with a list for each kind. */
class MedalRankPage extends ScreenState {
  place = 0
  /** The loaded lists, by kind. A list that failed is loaded again when the child comes back to it. */
  lists: Partial<Record<MedalRankKind['kind'], StudyRankEntry[]>> = {}

  override async load(): Promise<void> {
    this.take(this.shown, await this.need(this.shown.load()))
  }

  get shown(): MedalRankKind {
    return this.at(0)
  }

  at(steps: number): MedalRankKind {
    return medalKinds[(this.place + steps + medalKinds.length) % medalKinds.length] ?? medalKinds[0]
  }

  async turn(steps: 1 | -1): Promise<void> {
    SoundEffectPlayer.instance.playEffect('music/button.mp3')
    this.place = (this.place + steps + medalKinds.length) % medalKinds.length
    const { shown } = this
    if (this.lists[shown.kind]) return
    const reply = await this.ask(shown.load())
    if (reply?.result) this.take(shown, reply.result)
  }

  private take({ kind, nothing }: MedalRankKind, entries: StudyRankEntry[]): void {
    const { userId } = AppState.instance
    if (hasNothing(entries, userId)) notices.toast(nothing)
    this.lists = { ...this.lists, [kind]: ownFirst(entries, userId) }
  }
}

export default screen(MedalRankPage, ({ state }) => {
  const leave = useWayBack()
  const { shown, lists } = state
  const rows = lists[shown.kind]
  const own = rows?.findIndex(({ studentId }) => studentId === AppState.instance.userId) ?? 0
  return (
    <LayoutScreen
      layout="medalRank"
      fit="fitHeight"
      texts={{ title: shown.title }}
      pictures={{
        img_prize_gold: `img_prize_${shown.kind}`,
        img_prize_star: `img_prize_${state.at(-1).kind}`,
        img_prize_sliver: `img_prize_${state.at(1).kind}`,
      }}
      nodes={{
        list: () =>
          rows && <DrawnList part="medalRankItem" items={rows} row={rowOf(shown)} shownFirst={Math.max(0, own)} />,
      }}
      taps={{ btn_back: leave, previous: () => state.turn(-1), next: () => state.turn(1) }}
    />
  )
})

const rowOf =
  ({ kind, praise }: MedalRankKind) =>
  ({ nickname, headImgUrl, rank, badgeNum, stars, halfStars, studentId }: StudyRankEntry) => {
    const isOwn = studentId === AppState.instance.userId
    const name = nickname || 'test'
    const { texts, pictures, shown } = placed({ place: rank, name, face: headImgUrl, isOwn })
    const isStar = kind === 'star'
    const hasNumber = shown.frame_1171279193
    return (
      <LayoutScreen
        layout="medalRankItem"
        texts={{
          ...texts,
          own_rank: rank,
          own_name: name,
          praise,
          count: `x${isStar ? stars : badgeNum}`,
          half_count: `x${halfStars}`,
        }}
        pictures={{ ...pictures, img_prize_gold: `img_prize_${kind}` }}
        shown={{
          ...shown,
          frame_1171279193: hasNumber && !isOwn,
          own_place: hasNumber && isOwn,
          mine: isOwn,
          other: !isOwn,
          halves: isStar,
        }}
      />
    )
  }

/*
 * Shows one ranking at a time out of a ring of medal kinds. Turning moves the index, from which
 * the title, the pictures of both neighbours and the list follow. Each list is fetched when its
 * kind is first shown and then kept in lists, after the child's own entry has been put in its
 * place there.
 */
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
  index = 0
  /** The loaded lists, by kind. A list that failed is loaded again when the child comes back to it. */
  lists: Partial<Record<MedalRankKind['kind'], StudyRankEntry[]>> = {}

  override async load(): Promise<void> {
    this.take(this.shownKind, await this.need(this.shownKind.load()))
  }

  get shownKind(): MedalRankKind {
    return this.at(0)
  }

  /**
   * Adding the length keeps the sum from going below zero: one step back from index 0 gives the
   * last kind, and one step on from the last gives index 0.
   */
  at(steps: number): MedalRankKind {
    return medalKinds[(this.index + steps + medalKinds.length) % medalKinds.length] ?? medalKinds[0]
  }

  /**
   * The index moves before the request, so the title and pictures change at once, while the list
   * stays away until its entries are there.
   */
  async turn(steps: 1 | -1): Promise<void> {
    SoundEffectPlayer.instance.playEffect('music/button.mp3')
    this.index = (this.index + steps + medalKinds.length) % medalKinds.length
    // The kind is held on to across the wait. If the child turns again meanwhile, the reply is
    // still stored under the kind it was asked for.
    const { shownKind } = this
    // An empty array is truthy, so a list that was loaded but has no entries isn't requested
    // again.
    if (this.lists[shownKind.kind]) return
    const reply = await this.ask(shownKind.load())
    if (reply?.result) this.take(shownKind, reply.result)
  }

  /**
   * The toast comes with the loading of a list, so going back to a kept one doesn't repeat it.
   */
  private take({ kind, nothing }: MedalRankKind, entries: StudyRankEntry[]): void {
    const { userId } = AppState.instance
    if (hasNothing(entries, userId)) notices.toast(nothing)
    this.lists = { ...this.lists, [kind]: ownFirst(entries, userId) }
  }
}

export default screen(MedalRankPage, ({ state }) => {
  const leave = useWayBack()
  const { shownKind, lists } = state
  const rows = lists[shownKind.kind]
  // Gives -1 when the child isn't in the list; Math.max below turns that into 0, the top of the
  // list.
  const ownIndex = rows?.findIndex(({ studentId }) => studentId === AppState.instance.userId) ?? 0
  return (
    <LayoutScreen
      layout="medalRank"
      fit="fitHeight"
      texts={{ title: shownKind.title }}
      pictures={{
        img_prize_gold: `img_prize_${shownKind.kind}`,
        img_prize_star: `img_prize_${state.at(-1).kind}`,
        img_prize_sliver: `img_prize_${state.at(1).kind}`,
      }}
      nodes={{
        list: () =>
          rows && (
            <DrawnList
              part="medalRankItem"
              items={rows}
              row={entry => medalRow(shownKind, entry)}
              shownFirst={Math.max(0, ownIndex)}
            />
          ),
      }}
      taps={{ btn_back: leave, previous: () => state.turn(-1), next: () => state.turn(1) }}
    />
  )
})

function medalRow({ kind, praise }: MedalRankKind, entry: StudyRankEntry) {
  const { nickname, headImgUrl, rank, badgeNum, stars, halfStars, studentId } = entry
  const isOwn = studentId === AppState.instance.userId
  const name = nickname || 'test'
  const { texts, pictures, shown } = placed({ rank, name, face: headImgUrl, isOwn })
  const isStar = kind === 'star'
  // Whether a place number is shown at all is decided by placed. The row then splits that answer,
  // so that the number appears either in the frame of the others or in own_place, never in both.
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

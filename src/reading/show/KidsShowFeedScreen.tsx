/*
 * Draws the feed: a top part, the list of film cards in two columns, and over them the open film
 * or the invitation to parents. KidsShowFeedPage holds all the state. A tap on a card calls its
 * watch, which creates the player, and it is the player's existence that puts ShowVideoPage over
 * the list. Its back removes the player and closes the invitation, so both overlays go away
 * without a change of route.
 */
import './show.css'
import { observer } from 'mobx-react-lite'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { addressOnHost } from '@/core/startup/serverConfig'
import { LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { PullDown } from '@/ui/scroll/PullDown'
import { useIsLandscape } from '@/ui/upright/holdUpright'
import { UprightPage } from '@/ui/upright/UprightPage'
import { coverOnHost } from '../coverOnHost'
import { KidsShowFeedPage } from './KidsShowFeedPage'
import { ShowVideoPage } from './ShowVideoPage'
import type { ShowVideoItem } from './showApi'

export default screen(KidsShowFeedPage, ({ state }) => {
  const isLandscape = useIsLandscape()
  const back = useWayBack()
  // The teacher is undefined until start has its answer, and the way to the invitation stays
  // hidden until there is a QR code to show.
  const { items, teacher, current } = state
  return (
    <UprightPage place="stage">
      <div style={{ height: isLandscape ? 200 : 686 }}>
        <LayoutScreen
          layout={isLandscape ? 'showTopLying' : 'showTop'}
          shown={{ introduce: Boolean(teacher?.qrCodeUri) }}
          taps={{ btn_back: back, introduce: state.invite }}
        />
      </div>
      <div className="rest show-panel">
        <PullDown renew={state.refresh}>
          <DrawnList
            part="showCard"
            columns={2}
            gap={36}
            items={items}
            row={(show, index) => (
              <ShowVideoCard show={show} index={index} isCurrent={index === current} watch={() => state.watch(index)} />
            )}
            empty="暂时还没有数据哟~"
            renew={state.refresh}
            end="没有更多视频了哦，你也来拍一个吧！"
            loadMore={state.hasMore ? state.loadMore : undefined}
          />
        </PullDown>
      </div>
      {state.player && <ShowVideoPage state={state} />}
      {state.isInviting && <Invitation state={state} />}
    </UprightPage>
  )
})

interface ShowCardProps {
  show: ShowVideoItem
  /**
   * Counts from 0, while the card counts from 1: index 0 is shown as NO.1.
   */
  index: number
  /**
   * Marks the film that is watched or was watched last. As current starts at 0, the first card is
   * marked before any film has been opened.
   */
  isCurrent: boolean
  watch: () => void
}

/**
 * The spread of work matters here: the card reads the counts itself, and toggleShowLike and
 * reportShowPlay change them on the same item. A number of thanks below zero is shown as 0.
 */
const ShowVideoCard = observer(({ show, index, isCurrent, watch }: ShowCardProps) => (
  <LayoutScreen
    layout="showCard"
    texts={{
      number: `NO.${index + 1}`,
      title: show.title,
      name: show.name,
      seen: show.playNums,
      thanks: Math.max(0, show.enjoys),
    }}
    pictures={{ img_boy: coverOnHost(show.coverImageUri) }}
    shown={{ current: isCurrent, play: isCurrent }}
    taps={{ showCard: watch }}
  />
))

/** The invitation to parents to send a film of their child. */
const Invitation = observer(({ state: { teacher, back } }: { state: KidsShowFeedPage }) => (
  <div className="over-the-page show-invitation" role="dialog" aria-modal>
    <div className="show-phone" data-landscape={useIsLandscape()}>
      <LayoutScreen
        layout="showInvitation"
        texts={{ account: `微信号：${teacher?.wxAccount}` }}
        shown={{ account: Boolean(teacher?.wxAccount) }}
        nodes={{
          code: () => teacher?.qrCodeUri && <img src={addressOnHost(teacher.qrCodeUri)} alt="二维码" width="100%" />,
        }}
        taps={{ close: () => void back() }}
      />
    </div>
  </div>
))

/*
 * Shows the watched film over the feed, with its neighbours stacked above and below it. The
 * component keeps only where a finger came down; which film is current, whether it plays and
 * whether it failed are read from KidsShowFeedPage. A swipe or a turn of the wheel ends in its
 * watch, a tap in toggleShowPlayback. When watch changes current, the stack shifts by whole
 * heights and the neighbours are chosen anew.
 */
import { observer } from 'mobx-react-lite'
import { type PointerEvent, useRef, useState } from 'react'
import { addressOnHost } from '@/core/startup/serverConfig'
import { LayoutScreen } from '@/layout'
import { VideoPlayerView } from '@/media/video/VideoPlayerView'
import { pageAfterDrag } from '@/ui/scroll/pageAfterDrag'
import { turnsByWheel } from '@/ui/scroll/turnsByWheel'
import { useIsLandscape } from '@/ui/upright/holdUpright'
import { coverOnHost } from '../coverOnHost'
import { ProgressSlider } from '../ProgressSlider'
import type { KidsShowFeedPage } from './KidsShowFeedPage'

/** The film of one child. A swipe up shows the next one, which is loaded already. */
export const ShowVideoPage = observer(({ state }: { state: KidsShowFeedPage }) => {
  const { player, shownVideo, current, items, hasFailed } = state
  const isLandscape = useIsLandscape()
  // A ref, because a finger coming down must be remembered without drawing the page again.
  const from = useRef({ id: 0, y: 0 })
  const letGo = ({ pointerId, clientY, currentTarget }: PointerEvent) => {
    // Only the finger that came down last counts, not the thumb that holds the tablet.
    if (pointerId !== from.current.id) return
    const { height } = currentTarget.getBoundingClientRect()
    // The distance is positive for a swipe up: from y 600 to y 400 it is 200. The last value grows
    // with the page, 80 for a height of 1000.
    const next = pageAfterDrag(current, from.current.y - clientY, height * 0.08)
    // A drag that leads to no other page counts as a tap. A page outside the list does no harm,
    // since watch returns early where there is no item.
    if (next === current) state.toggleShowPlayback()
    else state.watch(next)
  }
  // Created once and kept for the life of the component. It reads state.current when the wheel
  // turns, not when it was created, so a step of 1 from film 3 leads to 4 even after many changes.
  const [turn] = useState(() => turnsByWheel(step => state.watch(state.current + step)))
  // This return has to stay below the hooks, which React needs in the same order at each render.
  // The player is gone as soon as back has run.
  if (!player || !shownVideo) return null
  const { duration, position, loaded, playing, ready } = player
  return (
    <div className="over-the-page show-film" role="dialog" aria-modal>
      <div className="show-phone" data-landscape={isLandscape}>
        <div
          className="show-pages"
          onPointerDown={({ pointerId: id, clientY: y }) => {
            from.current = { id, y }
          }}
          onPointerUp={letGo}
          onWheel={turn}
        >
          {items.map((show, index) => {
            // With film 3 current, film 4 waits one height below as a muted video that loads
            // ahead, film 2 is just a cover one height above, and the others are empty boxes.
            const cover = coverOnHost(show.coverImageUri)
            return (
              <div key={show.id} style={{ translate: `0 ${(index - current) * 100}%` }}>
                {index === current && <VideoPlayerView player={player} radius={0} cover={cover} coming="加载中..." />}
                {index === current - 1 && <img src={cover} alt="" />}
                {index === current + 1 && (
                  <video src={addressOnHost(show.videoUri)} poster={cover} preload="auto" muted />
                )}
              </div>
            )
          })}
        </div>
        <div className="show-over">
          <LayoutScreen
            layout="showOver"
            texts={{ title: shownVideo.title, content: shownVideo.content }}
            shown={{ paused: ready && !playing && !hasFailed, failed: hasFailed, liked: shownVideo.isEnjoy === 1 }}
            taps={{ thank: state.toggleShowLike }}
          />
        </div>
        <div className="show-foot">
          <LayoutScreen
            layout="showFoot"
            texts={{ seen: shownVideo.playNums, thanks: Math.max(0, shownVideo.enjoys) }}
            nodes={{
              // The values of the slider are read from the player above, in the observer's own
              // render, because MobX doesn't track for it what a callback reads later.
              slider: () => (
                <ProgressSlider
                  position={position}
                  duration={duration}
                  loaded={loaded}
                  onDraw={player.hold}
                  onSeek={player.letGo}
                />
              ),
            }}
          />
        </div>
        <div className="show-back">
          <LayoutScreen layout="showBack" taps={{ btn_back: () => void state.back() }} />
        </div>
      </div>
    </div>
  )
})

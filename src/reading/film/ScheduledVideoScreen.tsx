/*
 * Shows a scheduled film over the full page, with few controls. The buttons appear while the
 * player is ready, isn't playing and the state doesn't wait; pause, slider and times stay hidden,
 * so nothing here moves within the film.
 */
import './film.css'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { VideoPlayerView } from '@/media/video/VideoPlayerView'
import { ScheduledVideoPlayer } from './ScheduledVideoPlayer'

export default screen(ScheduledVideoPlayer, ({ state }) => (
  <main className="film-page">
    <VideoPlayerView player={state.player} radius={0} cover={state.cover} />
    <LayoutScreen
      layout="filmPage"
      fit="fitHeight"
      shown={{
        buttons: !state.player.playing && state.player.ready && !state.waits,
        pause: false,
        slider: false,
        position: false,
        duration: false,
      }}
      taps={{ btn_back: useWayBack(), play: state.startAtServerTime }}
    />
  </main>
))

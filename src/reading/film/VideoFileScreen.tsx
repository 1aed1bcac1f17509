/*
 * Draws the page that plays one film: the video, and over it the buttons, times and slider.
 * Touches anywhere go to the state, which shows the buttons and hides them again later; play and
 * pause share one handler that looks at the player.
 */
import './film.css'
import { screen } from '@/core/screens/screen'
import { formatMinutesSeconds } from '@/core/texts'
import { LayoutScreen } from '@/layout'
import type { FilmPlayer } from '@/media/video/FilmPlayer'
import { VideoPlayerView } from '@/media/video/VideoPlayerView'
import { ProgressSlider } from '../ProgressSlider'
import { VideoFilePage } from './VideoFilePage'

/**
 * Picks the three fields that the slider gets, so that the rest of the player isn't spread into
 * its props.
 */
const progressOf = ({ position, duration, loaded }: FilmPlayer) => ({ position, duration, loaded })

export default screen(VideoFilePage, ({ state }) => {
  const { player, showsButtons } = state
  return (
    // The touch that shows the buttons mustn't press one of them.
    <main className="film-page" onClick={state.touch} onPointerDown={showsButtons ? state.touch : undefined}>
      <VideoPlayerView player={player} radius={0} cover={state.cover} />
      <LayoutScreen
        layout="filmPage"
        fit="fitHeight"
        texts={{ position: formatMinutesSeconds(player.position), duration: formatMinutesSeconds(player.duration) }}
        shown={{ buttons: showsButtons, btn_back: showsButtons, play: !player.playing, pause: player.playing }}
        taps={{ btn_back: state.leave, play: state.turn, pause: state.turn }}
        nodes={{
          // Drawing goes straight to the player's hold; the end of it goes through the state,
          // which lets the player go and restarts the time of the buttons.
          slider: () => <ProgressSlider {...progressOf(player)} onDraw={player.hold} onSeek={state.seek} />,
        }}
      />
    </main>
  )
})

/*
 * Draws a film with its controls laid over it. The Film state owns the player and decides when the
 * buttons show; touches, taps and the slider go to it. Play and pause share one action, as only
 * one of them is shown at a time.
 */
import './film.css'
import { screen } from '@/core/screens/screen'
import { minutesOf } from '@/core/texts'
import { LayoutScreen } from '@/layout'
import { FilmView } from '@/media/video/FilmView'
import { ImageThumbSlider } from '@/ui/sliders/Slider'
import { Film } from './Film'

export default screen(Film, ({ state }) => {
  const { player, showsButtons } = state
  return (
    <main className="film-page" onPointerDown={state.touch}>
      <FilmView player={player} radius={0} />
      <LayoutScreen
        layout="filmPage"
        fit="fitHeight"
        texts={{ position: minutesOf(player.position), duration: minutesOf(player.duration) }}
        shown={{ buttons: showsButtons, btn_back: showsButtons, play: !player.playing, pause: player.playing }}
        taps={{ btn_back: state.leave, play: state.turn, pause: state.turn }}
        nodes={{
          // The slider works in fractions: 30 of 120 seconds gives 0.25. While the duration is
          // still 0, it starts at 0 instead of dividing by it.
          slider: () => (
            <ImageThumbSlider
              size={84}
              image="img_track_knob"
              label="进度"
              initialValue={player.duration ? player.position / player.duration : 0}
              onChangeEnd={state.seek}
            />
          ),
        }}
      />
    </main>
  )
})

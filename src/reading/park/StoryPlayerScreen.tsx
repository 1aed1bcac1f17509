import './park.css'
import { observer } from 'mobx-react-lite'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { formatMinutesSeconds } from '@/core/texts'
import { LayoutScreen } from '@/layout'
import { openLessonStoryMiniProgram } from '@/social'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { ImageThumbSlider } from '@/ui/sliders/Slider'
import { coverOnHost } from '../coverOnHost'
import { ProgressSlider } from '../ProgressSlider'
import type { LessonVideo } from '../readingApi'
import { isOpen } from '../readingState'
import { StoryPlayer } from './StoryPlayer'
import { SubtitlePanel } from './SubtitlePanel'

const wagons = 4
/** The volume below which the button shows a lower sign. */
const loud = 0.5

const StoryPlayerScreen = ({ state }: { state: StoryPlayer }) => {
  const { channel, handler, playing, isReading } = state
  const leave = useWayBack()
  const isThere = playing !== undefined
  const cover = playing && coverOnHost(playing.coverImageUri)
  const lesson = playing?.lessonId
  return (
    <LayoutScreen
      layout="listeningPark"
      fit="fitHeight"
      texts={{ title: playing?.title, volume_text: `Volume: ${Math.trunc(handler.volume * 100)}%` }}
      pictures={{ img_boy: cover, img_story: cover }}
      nodes={{
        train: () => (isReading ? <div className="park-evening" /> : <Train state={state} />),
        lines: () => isReading && <SubtitlePanel state={state} />,
        progress: () => isThere && <ProgressRow state={state} />,
        volume_slider: () => (
          <ImageThumbSlider
            size={84}
            image="img_track_knob"
            label="音量"
            initialValue={handler.volume}
            onChanged={state.setVolume}
            onChangeEnd={state.setVolume}
          />
        ),
      }}
      shown={{
        top: !isReading,
        story: isReading,
        lines_panel: isReading,
        share: isReading && Boolean(lesson),
        player: isThere,
        what: isThere,
        buttons: isThere,
        volume: isThere,
        loud: handler.volume > loud,
        low: handler.volume <= loud,
        volume_panel: isThere && state.showsVolume,
        play: !handler.playing,
        pause: handler.playing,
        loop_one: handler.loopMode === 'Single_loop',
        loop_all: handler.loopMode === 'list_loop',
        in_stories: channel === 'stories',
        in_songs: channel === 'songs',
      }}
      taps={{
        btn_back: () => {
          if (!state.back()) leave?.()
        },
        share: () => lesson && openLessonStoryMiniProgram(lesson),
        to_stories: () => state.show('stories'),
        to_songs: () => state.show('songs'),
        play: handler.play,
        pause: handler.pause,
        before: () => handler.playItem(handler.index - 1),
        next: () => handler.playItem(handler.index + 1),
        volume: state.showVolumePopup,
        loop_one: () => handler.setLoopMode('list_loop'),
        loop_all: () => handler.setLoopMode('Single_loop'),
      }}
    />
  )
}

const Train = observer(({ state }: { state: StoryPlayer }) => (
  <div className="park-train" data-playing={state.playing !== undefined}>
    <div className="park-rails" />
    <div className="park-wagons">
      <DrawnList
        key={state.channel}
        across
        part="trainWagon"
        gap={0}
        items={state.items}
        shownFirst={state.current}
        shownBefore={0}
        row={(track, index) => <Wagon state={state} track={track} index={index} />}
      />
    </div>
    <div className="park-engine">
      <LayoutScreen layout="trainEngine" shown={{ steam: !state.handler.playing, notes: state.handler.playing }} />
    </div>
  </div>
))

const Wagon = observer(({ state, track, index }: { state: StoryPlayer; track: LessonVideo; index: number }) => {
  const isNext = !state.playing && state.current === index
  return (
    <LayoutScreen
      layout="trainWagon"
      texts={{ title: track.title }}
      pictures={{
        img_boy: coverOnHost(track.coverImageUri),
        img_wagon: `img_wagon_${index % wagons}`,
      }}
      shown={{ current: isNext, play: isNext, playing: state.playing === track, locked: !isOpen(track) }}
      taps={{ trainWagon: () => state.open(track), img_boy: () => state.read(track) }}
    />
  )
})

const ProgressRow = observer(({ state: { handler } }: { state: StoryPlayer }) => (
  <div className="park-progress">
    <span>{formatMinutesSeconds(handler.position)}</span>
    <div>
      <ProgressSlider
        position={handler.position}
        duration={handler.duration}
        loaded={handler.loaded}
        onSeek={part => handler.seek(part * handler.duration)}
      />
    </div>
    <span>{formatMinutesSeconds(handler.duration)}</span>
  </div>
))

export default screen(StoryPlayer, StoryPlayerScreen)

import { ImageThumbSlider } from '@/ui/sliders/Slider'

interface ProgressSliderProps {
  position: number
  /** The length in seconds; 0 until it is known. */
  duration: number
  /** The share of the film or song that is loaded, from 0 to 1. */
  loaded: number
  /** Called while the child drags the thumb. */
  onDraw?: () => void
  /** Called with the place to go to, from 0 to 1. */
  onSeek: (part: number) => void
}

/** A slider with the place in a film or song, which the child can drag to another place. */
export const ProgressSlider = ({ position, duration, loaded, onDraw, onSeek }: ProgressSliderProps) => (
  <ImageThumbSlider
    size={84}
    image="img_track_knob"
    label="进度"
    initialValue={duration ? position / duration : 0}
    loaded={loaded}
    onChanged={onDraw}
    onChangeEnd={onSeek}
  />
)

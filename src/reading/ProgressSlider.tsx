import { ImageThumbSlider } from '@/ui/sliders/Slider'

interface ProgressSliderProps {
  position: number
  /** The length in seconds; 0 until it is known. */
  duration: number
  /** How much of the film or song is on the device, from 0 to 1. */
  loaded: number
  /** Called while the child drags the thumb. */
  onDraw?: () => void
  /** Called with the part to go to, from 0 to 1. */
  onSeek: (part: number) => void
}

/** Shows how far a film or a song is, and lets the child go to another place in it. */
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

import { ImageThumbSlider } from '@/ui/sliders/Slider'

interface ProgressSliderProps {
  position: number
  /** 0 until it is known. */
  duration: number
  /** How much of it is on the device, from 0 to 1. */
  loaded: number
  /** While the child draws it. */
  onDraw?: () => void
  /** To a part of it, from 0 to 1. */
  onSeek: (part: number) => void
}

/** How far a film or a song is, and how it comes elsewhere. */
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

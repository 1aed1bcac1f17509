import { ImageThumbSlider } from '@/ui/sliders/Slider'

interface ProgressSliderProps {
  position: number
  /** 0 until it is known. */
  duration: number
  /** To a part of it, from 0 to 1. */
  onSeek: (part: number) => void
}

/** How far a film or a song is, to be pulled elsewhere. */
export const ProgressSlider = ({ position, duration, onSeek }: ProgressSliderProps) => (
  <ImageThumbSlider
    size={84}
    image="img_track_knob"
    label="进度"
    initialValue={duration ? position / duration : 0}
    onChangeEnd={onSeek}
  />
)

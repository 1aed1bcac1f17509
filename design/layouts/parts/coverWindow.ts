import { covers, picture } from '../../art'
import { art, drawn, frame, type PictureNodeName } from '../../kit'

interface Place {
  x: number
  y: number
  width: number
  height: number
  radius: number
}

/**
 * The cover of a course, cut to a window lower than itself. Where the cover can't be loaded, there is an empty picture
 * frame.
 */
export function coverWindow<const Name extends PictureNodeName>(name: Name, place: Place) {
  const { width, height } = place
  const whole = Math.round((width * 344) / 432)
  const size = 110
  return frame({ ...place, clip: true, fill: '#FBEFD4' }, [
    frame({ x: (width - size) / 2, y: (height - size) / 2, width: size, height: size }, [
      drawn('img_no_cover', { x: 0, y: 0, width: size, height: size }, picture('framed-picture', 55, 55, 100)),
    ]),
    art(name, { x: 0, y: (height - whole) * 0.3, width, height: whole }, covers.kite(width, whole)),
  ])
}

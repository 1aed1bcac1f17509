import { colors, disc, type PictureName, picture } from '../../art'
import { type DrawnNode, drawn, frame } from '../../kit'

/** A round honey button with a thing on it, its middle at x, y. */
export function thingButton<const Name extends string>(
  thing: PictureName,
  x: number,
  y: number,
  { name, size = 120 }: { name: Name; size?: number },
): DrawnNode<Name> {
  const room = size + 12
  const middle = room / 2
  const r = size / 2
  return frame({ name, x: x - middle, y: y - middle, width: room, height: room }, [
    drawn(
      `img_thing_${thing}_${size}`,
      { x: 0, y: 0, width: room, height: room },
      disc(middle, middle + 6, r, colors.tanLip) +
        disc(middle, middle - 4, r, '#FCE5B8') +
        picture(thing, middle, middle - 4, size * 0.66),
    ),
  ])
}

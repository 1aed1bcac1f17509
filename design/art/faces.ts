import { type Actor, actor } from './actors'
import { block, cropped, disc, place, type Svg } from './svg'

const grounds: Partial<Record<Actor, string>> = {
  jim: '#FBE0A8',
  fox: '#CFE8C2',
  rabbit: '#F9D2CB',
  monkey: '#CDE6EE',
  teacher: '#E4DCC0',
}

/** A child's round picture in lists, 2r across; the ring lifts it off paper and wood. */
export function face(name: Actor, x: number, y: number, r: number, ring = '#FFF9EC'): Svg {
  const inner = r * 0.87
  return (
    disc(x, y + r * 0.1, r, '#C79A5E') +
    disc(x, y, r, ring) +
    place(
      x - inner,
      y - inner,
      cropped({ x: 0, y: 0, width: 2 * inner, height: 2 * inner }, inner, portrait(name, 2 * inner)),
    )
  )
}

/** A child's picture without ring and corners, for lists in which the code sets the pictures. */
export function portrait(name: Actor, size: number): Svg {
  const figure = actor(name, size * 0.48, size * 1.68, size * 1.5)
  return block({ x: 0, y: 0, width: size, height: size }, grounds[name] ?? '#BFE3EA') + figure
}

/** An empty place in a list of faces, with a plus, for somebody who can still be invited. */
export function freePlace(x: number, y: number, r: number): Svg {
  return (
    disc(x, y, r, '#CDB48C') +
    disc(x, y, r * 0.87, '#F1E4CB') +
    block({ x: x - r * 0.4, y: y - r * 0.09, width: r * 0.8, height: r * 0.18 }, '#C79A5E', r * 0.09) +
    block({ x: x - r * 0.09, y: y - r * 0.4, width: r * 0.18, height: r * 0.8 }, '#C79A5E', r * 0.09)
  )
}

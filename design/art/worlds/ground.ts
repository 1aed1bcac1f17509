import { ridge } from '../scenery'
import type { Svg } from '../svg'
import type { Color } from '../tokens'

/**
 * Worlds are wider than any screen, since they move by 950 while thirty lessons pass; the path and what lies before it are
 * one even strip, for the lessons move faster than the ground does. Cards stand at 930, Moq at 1016, and behind the cards
 * the middle stays calm.
 */
export const worldWidth = 3700

interface Strip {
  near: Color
  path: Color
  front: Color
}

export const walk = ({ near, path, front }: Strip): Svg =>
  ridge(worldWidth, 868, { rise: 14, length: 1500, shift: 400, fill: near }).svg +
  ridge(worldWidth, 960, { rise: 12, length: 1100, shift: 100, fill: path }).svg +
  ridge(worldWidth, 1066, { rise: 10, length: 1300, shift: 700, fill: front }).svg

/** Things along the whole world, each time a little different. */
export const along = (places: readonly number[], draw: (x: number, index: number) => Svg): Svg =>
  places.map(draw).join('')

import { star } from '../../art'
import { drawn } from '../../kit'

const places = [
  [672, 336, 130, -10],
  [1536, 336, 130, 10],
  [514, 564, 92, 12],
  [1694, 564, 92, -12],
] as const

/** Stars around whoever is celebrated in the middle of the page. */
export const starsAround = () =>
  drawn(
    'img_stars_around',
    { x: 444, y: 220, width: 1320, height: 440 },
    places.map(([x, y, size, turn]) => star(x, y, size, 'full', turn)).join(''),
  )

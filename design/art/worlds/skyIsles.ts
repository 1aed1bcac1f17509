import { picture } from '../pictures'
import { cloud, ridge, roundTree, sky, sun } from '../scenery'
import { block, place, type Svg, shape, stroke } from '../svg'
import type { Color } from '../tokens'
import { along, worldWidth } from './ground'

/** A balloon to ride in. */
const airBalloon = (x: number, y: number, size: number, color: Color): Svg =>
  place(
    x,
    y,
    stroke('M-46 -78 L-26 6 M46 -78 L26 6', '#8A5226', 7) +
      shape('M0 -330 Q132 -330 132 -206 Q128 -124 42 -66 H-42 Q-128 -124 -132 -206 Q-132 -330 0 -330 Z', color) +
      shape('M0 -330 Q52 -320 56 -206 Q52 -124 18 -66 H-18 Q-52 -124 -56 -206 Q-52 -320 0 -330 Z', '#FFF4E0') +
      block({ x: -38, y: 0, width: 76, height: 56 }, '#B9743A', 14) +
      block({ x: -42, y: -6, width: 84, height: 18 }, '#D89B5C', 9),
    { scale: size / 380 },
  )

const cloudBank = (y: number, fill: Color, size: number, shift: number): Svg =>
  Array.from({ length: Math.ceil(worldWidth / (size * 0.6)) + 2 }, (_, index) =>
    cloud(index * size * 0.6 - shift, y + (index % 2) * 16, size, fill, 1),
  ).join('') + block({ x: 0, y: y - 6, width: worldWidth, height: 420 }, fill)

/** A piece of land that swims on a cloud; houses and trees stand at 0, 0. */
const skyIsle = (x: number, y: number, size: number, things: Svg): Svg =>
  place(
    x,
    y,
    shape('M-170 0 Q-120 120 -20 150 Q90 130 170 0 Z', '#C99A68') +
      shape('M-186 -4 Q-180 -36 0 -40 Q180 -36 186 -4 Q170 28 0 30 Q-170 28 -186 -4 Z', '#8FCB60') +
      things,
    { scale: size / 370 },
  )

export function skyIsles(): Svg {
  const bow = (x: number) =>
    ['#F3A08A', '#F8CF85', '#B7DB9A', '#9CD0E4']
      .map(
        (color, index) =>
          `<circle cx="${x}" cy="900" r="${700 - index * 40}" fill="none" stroke="${color}" stroke-width="42" opacity="0.6"/>`,
      )
      .join('')
  return (
    sky(worldWidth, '#83C3EA', '#FFE9DC', 'clouds') +
    sun(260, 230, 84) +
    bow(1240) +
    bow(3040) +
    along([620, 1900, 2500], (x, index) => cloud(x, 300 + index * 46, 260, '#FFFFFF', 0.75)) +
    cloudBank(690, '#E3DDF1', 400, 80) +
    along([300, 1640, 2900], (x, index) =>
      skyIsle(
        x,
        500 + (index % 2) * 40,
        340,
        index === 1 ? picture('castle', 0, -140, 250) : roundTree(-80, -14, 170) + picture('hut', 56, -78, 160),
      ),
    ) +
    airBalloon(540, 620, 330, '#E2694A') +
    airBalloon(2440, 600, 300, '#5FA99C') +
    airBalloon(3480, 620, 320, '#E9A13B') +
    along([700, 1390, 2010, 2760], (x, index) => picture(index % 2 ? 'bird' : 'kite', x, 420 - (index % 2) * 90, 96)) +
    cloudBank(800, '#EEE8F6', 460, 210) +
    cloudBank(892, '#FAF7FC', 520, 40) +
    along(
      Array.from({ length: 17 }, (_, index) => 90 + index * 224),
      (x, index) => cloud(x, 956 - (index % 2) * 14, 120, '#EAE4F4', 1),
    ) +
    ridge(worldWidth, 968, { rise: 12, length: 1100, shift: 100, fill: '#FBDDB6' }).svg +
    cloudBank(1106, '#FAF7FC', 170, 30) +
    cloudBank(1226, '#E3DDF1', 230, 110)
  )
}

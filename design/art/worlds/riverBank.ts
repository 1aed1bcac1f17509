import { picture } from '../pictures'
import {
  cloud,
  flower,
  grass,
  lilyPad,
  pineTree,
  reeds,
  ridge,
  ripples,
  roundTree,
  scatter,
  sky,
  sun,
} from '../scenery'
import { block, disc, place, type Svg, shape, stroke } from '../svg'
import type { Color } from '../tokens'
import { along, walk, worldWidth } from './ground'

/** An otter's den: a mound with a round door, light in its window and smoke above. Its foot at 0, 0. */
const den = (x: number, y: number, size: number, door: Color): Svg =>
  place(
    x,
    y,
    disc(72, -214, 13, '#FFFFFF', 0.75) +
      disc(88, -246, 18, '#FFFFFF', 0.6) +
      block({ x: 54, y: -196, width: 32, height: 70 }, '#B9673F', 6) +
      shape('M-150 6 Q-156 -150 0 -160 Q156 -150 150 6 Z', '#7DBB4C') +
      shape('M-130 -30 Q-120 -140 0 -146 Q40 -146 66 -134 Q-60 -130 -96 -20 Z', '#9BD068') +
      disc(-28, -52, 56, '#94562A') +
      disc(-28, -52, 45, door) +
      stroke('M-28 -96 V-8', '#3B1F12', 5, 0.3) +
      disc(-8, -50, 6, '#FFE9A8') +
      disc(78, -66, 30, '#94562A') +
      disc(78, -66, 21, '#FFE9A8') +
      stroke('M78 -86 V-46 M58 -66 H98', '#94562A', 6) +
      block({ x: -92, y: -8, width: 130, height: 16 }, '#D9B27A', 8),
    { scale: size / 300 },
  )

/** A water mill at the far bank. */
const mill = (x: number, y: number, size: number): Svg =>
  place(
    x,
    y,
    block({ x: -90, y: -190, width: 180, height: 196 }, '#FBE9CD', 10) +
      shape('M-116 -180 L0 -282 L116 -180 Z', '#C9694A') +
      block({ x: -62, y: -150, width: 46, height: 56 }, '#BFE0E6', 12) +
      block({ x: -70, y: -66, width: 58, height: 72 }, '#94562A', 16) +
      [0, 30, 60, 90, 120, 150].map(turn => place(86, -44, stroke('M0 -86 V86', '#94562A', 11), { turn })).join('') +
      `<circle cx="86" cy="-44" r="78" fill="none" stroke="#B9743A" stroke-width="15"/>` +
      disc(86, -44, 17, '#7E4A25'),
    { scale: size / 300 },
  )

export function riverBank(): Svg {
  const far = ridge(worldWidth, 470, { rise: 60, length: 1500, shift: 200, fill: '#C3E3D2' })
  const middle = ridge(worldWidth, 590, { rise: 40, length: 1200, shift: 700, fill: '#ABD89A' })
  const bank = ridge(worldWidth, 690, { rise: 12, length: 900, shift: 80, fill: '#94CB67' })
  const next = scatter(17)
  return (
    sky(worldWidth, '#A4DBEF', '#FFF4DC', 'river-bank') +
    sun(2060, 210, 84) +
    along([420, 1180, 1780, 2640, 3300], (x, index) =>
      cloud(x, 220 + (index % 3) * 70, 260 + (index % 2) * 80, '#FFFFFF', 0.85),
    ) +
    far.svg +
    middle.svg +
    Array.from({ length: 34 }, () => {
      const x = next() * worldWidth
      return (next() > 0.4 ? roundTree : pineTree)(x, middle.ground(x) + 14, 90 + next() * 70, {
        leaf: '#85C08A',
        light: '#A3D09E',
        trunk: '#8FA886',
      })
    }).join('') +
    bank.svg +
    along([140, 1010, 1440, 2560, 3420], (x, index) => roundTree(x, bank.ground(x) + 14, 250 + (index % 2) * 50)) +
    den(700, bank.ground(700) + 12, 270, '#E2694A') +
    den(2190, bank.ground(2190) + 12, 250, '#5FA99C') +
    mill(1790, bank.ground(1790) + 14, 300) +
    den(3060, bank.ground(3060) + 12, 270, '#E9A13B') +
    block({ x: 0, y: 706, width: worldWidth, height: 220 }, '#62BDD1') +
    block({ x: 0, y: 706, width: worldWidth, height: 26 }, '#50AAC1') +
    ripples(worldWidth, 744, 850, '#93D8E2', 23) +
    along([470, 1120, 1760, 2440, 3130], (x, index) =>
      index % 2
        ? lilyPad(x, 800, 150) + picture('frog', x, 764, 84)
        : picture('duck', x, 778, 110) + picture('duck', x + 96, 800, 64),
    ) +
    picture('canoe', 2720, 790, 190) +
    walk({ near: '#8CC65A', path: '#F3DCA4', front: '#82BD50' }) +
    along([40, 720, 1400, 2080, 2760, 3440], (x, index) => reeds(x, 890, 170 + (index % 2) * 30)) +
    along(
      [250, 900, 1620, 2290, 2960, 3600],
      (x, index) => flower(x, 908, 62, index % 2 ? '#FBD0B5' : '#FFFDF2') + grass(x + 60, 912, 44, '#6FAE3D'),
    )
  )
}

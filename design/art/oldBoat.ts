import { actor } from './actors'
import { riverside } from './backgrounds'
import { boat } from './boats'
import { bubble } from './bubbles'
import { picture } from './pictures'
import { reeds } from './scenery'
import { block, disc, oval, place, type Svg, shape, stroke } from './svg'

const water = '#5FB9CE'

/**
 * The tablet is too old for the app: Moq's boat leaks, and a new one waits. All that counts lies within the middle 1656, so it
 * fits every tablet.
 */
export function oldBoat(width: number): Svg {
  const left = width / 2 - 828
  return (
    riverside(width, 'summer', 560) +
    oval(left + 400, 990, 377, 70, '#3E93AD', 0.35) +
    place(left + 400, 970, boat(0, 0, 0.82, leaking, water, patch), { turn: 5 }) +
    boat(left + 1256, 880, 0.8, sails, water, place(0, -46, bow)) +
    bubble({ x: left + 110, y: 196, width: 790, height: 220 }, { x: left + 390, y: 590 }) +
    reeds(left + 30, 1250, 280) +
    reeds(left + 1626, 1250, 240)
  )
}

const spout = (x: number, tall: number): Svg =>
  stroke(
    `M${x} -40 Q${x - 6} ${-tall} ${x - 46} ${6 - tall} M${x} -40 Q${x + 6} ${-tall - 10} ${x + 44} ${14 - tall}`,
    '#D9F1F5',
    20,
  ) + [-62, 60, -20].map((dx, drop) => disc(x + dx, 30 + drop * 16 - tall, 9, '#D9F1F5')).join('')

const leaking =
  actor('moq', -60, 10, 520, { motion: 'sad', moment: 0.4 }) +
  spout(150, 230) +
  spout(240, 170) +
  picture('bucket', -250, -96, 130)

const patch = place(
  -150,
  -14,
  block({ x: -52, y: -36, width: 104, height: 72 }, '#E0B27C', 12) + stroke('M-36 -20 v40 M36 -20 v40', '#8A5226', 8),
  { turn: -8 },
)

const sails =
  stroke('M-40 -60 V-560', '#8A5226', 26) +
  shape('M-14 -552 Q250 -440 236 -170 Q110 -130 -14 -150 Z', '#FFF6E2') +
  shape('M-14 -430 Q170 -400 214 -300 L232 -228 Q110 -260 -14 -262 Z', '#5FA99C') +
  shape('M-66 -540 Q-220 -400 -232 -190 Q-150 -160 -66 -170 Z', '#FBEBCB') +
  picture('star', -40, -584, 110)

const bow =
  shape('M0 0 Q-60 -64 -104 -34 Q-120 10 0 8 Z M0 0 Q60 -64 104 -34 Q120 10 0 8 Z', '#EB5A40') +
  shape('M-6 4 L-56 74 L-24 70 L-12 92 L8 10 Z M6 4 L56 74 L24 70 L12 92 L-8 10 Z', '#D2432B') +
  disc(0, 0, 22, '#F27A5E')

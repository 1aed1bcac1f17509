import { picture } from '../pictures'
import { cloud, ridge, ripples, sky, sun } from '../scenery'
import { block, disc, oval, place, type Svg, shape, stroke } from '../svg'
import type { Color } from '../tokens'
import { along, worldWidth } from './ground'

/** A friendly pirate's ship: the fish on its flag is the one on Moq's hat. */
const pirateShip = (x: number, y: number, size: number, stripe: Color, mirrored = false): Svg =>
  place(
    x,
    y,
    stroke('M-60 -70 V-400 M92 -70 V-330', '#7E4A25', 15) +
      shape('M-170 -350 Q-60 -320 50 -350 Q70 -250 50 -170 Q-60 -200 -170 -170 Q-140 -250 -170 -350 Z', '#FFF4E0') +
      shape(
        'M-162 -312 Q-60 -284 58 -312 L62 -272 Q-60 -244 -154 -272 Z M-154 -232 Q-60 -204 62 -232 L54 -196 Q-60 -170 -162 -196 Z',
        stripe,
      ) +
      shape('M40 -290 Q100 -268 166 -290 Q180 -216 166 -150 Q100 -172 40 -150 Q60 -216 40 -290 Z', '#FFF4E0') +
      shape('M-56 -448 H34 L16 -418 L34 -388 H-56 Z', '#3C4A74') +
      oval(-20, -418, 17, 9, '#FFF4E0') +
      shape('M-6 -418 L10 -430 V-406 Z', '#FFF4E0') +
      shape(
        'M-240 -110 Q-200 -64 -150 -80 H150 Q210 -84 250 -140 Q250 -10 150 12 H-140 Q-220 -10 -240 -110 Z',
        '#94562A',
      ) +
      shape(
        'M-236 -96 Q-200 -64 -150 -80 H150 Q210 -84 250 -140 Q248 -90 236 -60 Q200 -44 150 -42 H-150 Q-206 -44 -236 -96 Z',
        '#B9743A',
      ) +
      [-120, -40, 40, 120].map(dx => disc(dx, -14, 15, '#FFE39A')).join('') +
      shape('M-260 18 Q-190 -8 -120 8 Q0 28 120 8 Q190 -8 262 18 L262 40 H-260 Z', '#4FB0C8') +
      stroke('M-220 10 Q-170 -4 -120 8 Q0 28 120 8 Q170 -4 216 10', '#E4F6F7', 9),
    { scale: size / 500, mirrored },
  )

const lighthouse = (x: number, y: number, size: number): Svg =>
  place(
    x,
    y,
    shape('M-210 10 Q-190 -60 -100 -52 Q0 -100 110 -52 Q190 -50 210 10 Z', '#B99C7C') +
      shape('M-58 -50 L-40 -330 H40 L58 -50 Z', '#FFF8EC') +
      shape('M-54 -120 L-50 -180 H50 L54 -120 Z M-46 -240 L-42 -300 H42 L46 -240 Z', '#E2694A') +
      block({ x: -56, y: -346, width: 112, height: 20 }, '#7E4A25', 8) +
      block({ x: -34, y: -400, width: 68, height: 56 }, '#FFE39A', 8) +
      shape('M-50 -396 Q0 -460 50 -396 Z', '#C9563A'),
    { scale: size / 460 },
  )

const barrel = (x: number, y: number, size: number): Svg =>
  place(
    x,
    y,
    shape('M-44 0 Q-62 -60 -44 -120 H44 Q62 -60 44 0 Z', '#B9743A') +
      shape('M-20 0 Q-28 -60 -20 -120 H-6 Q-12 -60 -6 0 Z', '#D29A60') +
      stroke('M-50 -30 H50 M-50 -90 H50', '#6F4A32', 11) +
      oval(0, -120, 44, 12, '#8A5226'),
    { scale: size / 130 },
  )

const chest = (x: number, y: number, size: number): Svg =>
  place(
    x,
    y,
    shape('M-92 -62 Q-88 -132 -40 -134 H40 Q88 -132 92 -62 Z', '#94562A') +
      [-52, -18, 16, 50]
        .map((dx, index) => disc(dx, -74 - (index % 2) * 10, 24, index % 2 ? '#FFD64D' : '#FFC62B'))
        .join('') +
      block({ x: -92, y: -66, width: 184, height: 70 }, '#B9743A', 12) +
      block({ x: -62, y: -66, width: 18, height: 70 }, '#F0B43C') +
      block({ x: 44, y: -66, width: 18, height: 70 }, '#F0B43C') +
      block({ x: -18, y: -72, width: 36, height: 40 }, '#FFD64D', 10) +
      disc(0, -52, 7, '#7E4A25'),
    { scale: size / 190 },
  )

export function harbour(): Svg {
  const seams = [900, 936, 1000, 1036]
    .map(y => block({ x: 0, y, width: worldWidth, height: 6 }, '#A9693A', 0, 0.55))
    .join('')
  return (
    sky(worldWidth, '#8FD2EC', '#FFEBC6', 'harbour') +
    sun(2420, 220, 84) +
    along([380, 1160, 1840, 2920, 3480], (x, index) => cloud(x, 230 + (index % 3) * 60, 300)) +
    ridge(worldWidth, 556, { rise: 60, length: 1150, shift: 300, fill: '#B4D9C4', bottom: 620 }).svg +
    block({ x: 0, y: 590, width: worldWidth, height: 300 }, '#4FB0C8') +
    block({ x: 0, y: 590, width: worldWidth, height: 56 }, '#449EB7') +
    ripples(worldWidth, 660, 830, '#8FD6E1', 13) +
    lighthouse(1180, 640, 330) +
    lighthouse(2770, 640, 330) +
    pirateShip(410, 770, 520, '#E2694A') +
    pirateShip(1730, 740, 440, '#5FA99C', true) +
    pirateShip(3330, 770, 520, '#E9A13B') +
    along([1030, 2240], (x, index) => picture(index ? 'octopus' : 'dolphin', x, 740, 120)) +
    block({ x: 0, y: 862, width: worldWidth, height: 212 }, '#D29C62') +
    block({ x: 0, y: 862, width: worldWidth, height: 12 }, '#E6B983') +
    seams +
    block({ x: 0, y: 966, width: worldWidth, height: 80 }, '#E9BE86', 0, 0.6) +
    block({ x: 0, y: 1066, width: worldWidth, height: 34 }, '#94562A') +
    block({ x: 0, y: 1100, width: worldWidth, height: 142 }, '#4BA5BE') +
    block({ x: 0, y: 1100, width: worldWidth, height: 20 }, '#2F7F9B', 0, 0.4) +
    ripples(worldWidth, 1130, 1230, '#8FD6E1', 3) +
    along([30, 1690, 3050], x => barrel(x, 892, 150) + barrel(x + 96, 900, 116) + picture('parrot', x, 710, 100)) +
    along([790, 2170, 3500], x => chest(x, 896, 170))
  )
}

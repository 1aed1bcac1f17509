import {
  actor,
  coin,
  floatingLog,
  flower,
  grass,
  jetty,
  oval,
  picture,
  place,
  reeds,
  riverside,
  roundButton,
  type Svg,
  shape,
  star,
} from '../../art'
import type { Drawing } from '../build'

/** The size of the whole drawing. It is stored half as large, which is enough for things that move, and loads quickly. */
const size = 2208

const rider = (motion: string, moment: number): Drawing => ({
  width: 620,
  height: 640,
  svg: place(310, 500, floatingLog + actor('moq', -10, 14, 430, { motion, moment })),
})

const stone: Svg =
  oval(118, 118, 116, 24, '#EAF7F4', 0.7) +
  shape('M26 112 Q28 50 88 38 Q168 24 210 112 Q118 142 26 112 Z', '#A9967F') +
  shape('M48 90 Q62 50 108 48 Q136 46 148 62 Q88 62 48 90 Z', '#C9B79E')

const bank = (width: number): Svg =>
  shape(`M0 40 q150 -40 300 0 t300 0 t300 0 t300 0 V120 H0 Z`, '#6FB145') +
  shape(`M0 58 q150 -40 300 0 t300 0 t300 0 t300 0 V120 H0 Z`, '#83BF57') +
  [140, 420, 760, 1040].map((x, index) => (index % 2 ? flower : grass)(x, 80, 62)).join('') +
  reeds(width - 60, 110, 200)

/** The drawings by the names that the style sheet uses. */
export const art: Record<string, Drawing> = {
  river: { width: size, height: 1242, svg: riverside(size, 'summer', 480) },
  bank: { width: 1200, height: 240, svg: place(0, 120, bank(1200)) },
  ready: rider('speakHappy', 0.4),
  riding: rider('cheer', 0.1),
  glad: rider('cheer', 0.5),
  stone: { width: 236, height: 150, svg: stone },
  basket: { width: 180, height: 180, svg: picture('basket', 90, 90, 176) },
  coin: { width: 100, height: 100, svg: coin(50, 50, 92) },
  flag: { width: 110, height: 110, svg: picture('chequered-flag', 55, 55, 108) },
  star: { width: 200, height: 200, svg: star(100, 96, 180, 'full') },
  pale: { width: 200, height: 200, svg: star(100, 96, 180, 'empty') },
  shore: { width: size, height: 1242, svg: riverside(size, 'summer', 920) + jetty(size, 900) },
  moq: { width: 640, height: 700, svg: actor('moq', 320, 680, 640, { motion: 'cheer', moment: 0.5 }) },
  fox: { width: 560, height: 656, svg: actor('fox', 280, 638, 560, { motion: 'cheer', moment: 0.5, mirrored: true }) },
  play: { width: 320, height: 332, svg: roundButton('play', 160, 167, { size: 300, kind: 'main' }) },
  pause: { width: 132, height: 140, svg: roundButton('pause', 66, 66) },
  back: { width: 132, height: 140, svg: roundButton('back', 66, 66) },
  home: { width: 180, height: 190, svg: roundButton('home', 90, 90, { size: 160 }) },
  speaker: { width: 150, height: 160, svg: roundButton('speaker', 75, 75, { size: 136, kind: 'main' }) },
}

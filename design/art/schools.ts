import { block, disc, oval, place, type Svg, shape, stroke } from './svg'
import { colors } from './tokens'

/** A school, 760 wide, its door at x, y. */
export function schoolHouse(x: number, y: number, scale: number): Svg {
  const window = (px: number, py: number) =>
    block({ x: px - 34, y: py - 40, width: 68, height: 80 }, '#FFFDF7', 14) +
    block({ x: px - 25, y: py - 31, width: 50, height: 62 }, '#9CD0E4', 8) +
    stroke(`M${px} ${py - 28} V${py + 28}`, '#FFFDF7', 7)
  const wing = (side: number) =>
    block({ x: side < 0 ? -380 : 120, y: -270, width: 260, height: 270 }, '#FBE3BE') +
    block({ x: side < 0 ? -380 : 120, y: -34, width: 260, height: 34 }, '#E9C795') +
    shape(`M${side * 400} -262 L${side * 372} -350 H${side * 110} V-262 Z`, '#4F9A94') +
    [0, 1].map(index => window(side * (186 + index * 124), -192) + window(side * (186 + index * 124), -92)).join('')
  return place(
    x,
    y,
    oval(0, 4, 440, 26, '#3B1F12', 0.16) +
      wing(-1) +
      wing(1) +
      stroke('M0 -560 V-440', '#94562A', 12) +
      shape('M6 -556 Q44 -576 78 -552 Q110 -532 136 -548 V-486 Q108 -470 78 -490 Q44 -512 6 -494 Z', '#FFCF33') +
      block({ x: -130, y: -370, width: 260, height: 370 }, '#FFF3DC') +
      shape('M-160 -356 L0 -476 L160 -356 Z', '#5FA99C') +
      disc(0, -308, 50, '#B9743A') +
      disc(0, -308, 39, '#FFFDF7') +
      stroke('M0 -308 V-332 M0 -308 L17 -300', colors.text, 8) +
      block({ x: -62, y: -190, width: 124, height: 190 }, '#94562A', 60) +
      block({ x: -62, y: -90, width: 124, height: 90 }, '#94562A') +
      block({ x: -48, y: -174, width: 44, height: 174 }, '#D89B5C', 22) +
      block({ x: 4, y: -174, width: 44, height: 174 }, '#D89B5C', 22) +
      block({ x: -100, y: -10, width: 200, height: 20 }, '#E0BD88', 8),
    { scale },
  )
}

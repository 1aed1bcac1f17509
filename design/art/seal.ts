import { disc, oval, place, type Svg } from './svg'

/** Moq's paw in red wax, which closes a letter. */
export function seal(x: number, y: number, size: number): Svg {
  const toe = (px: number, py: number, turn: number) => place(px, py, oval(0, 0, 8, 11, '#A82A16'), { turn })
  const drip = [0, 50, 96, 150, 205, 262, 310].map(turn => place(0, 0, disc(0, -44, 22, '#C9412A'), { turn })).join('')
  return place(
    x,
    y,
    place(0, 7, drip.replaceAll('#C9412A', '#8C1F0E') + disc(0, 0, 52, '#8C1F0E')) +
      drip +
      disc(0, 0, 52, '#C9412A') +
      disc(0, 0, 38, '#DE5A40') +
      oval(0, 12, 16, 13, '#A82A16') +
      toe(-20, -2, -30) +
      toe(-8, -14, -8) +
      toe(8, -14, 8) +
      toe(20, -2, 30),
    { scale: size / 130 },
  )
}

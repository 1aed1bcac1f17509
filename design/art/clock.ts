import { disc, place, type Svg, stroke } from './svg'
import { colors } from './tokens'

/** A clock's face; `below` lies under its hands. */
export function clock(x: number, y: number, r: number, hour: number, minute = 0, below: Svg = ''): Svg {
  const hand = (turn: number, long: number, width: number) =>
    place(x, y, stroke(`M0 0V${-r * long}`, colors.text, r * width), { turn })
  const hours = Array.from({ length: 12 }, (_, index) =>
    place(x, y, stroke(`M0 ${-r * 0.74}v${r * 0.06}`, '#B59C80', r * 0.06), { turn: index * 30 }),
  )
  return (
    disc(x, y, r, colors.caramel) +
    disc(x, y, r * 0.86, '#FFFDF7') +
    below +
    hours.join('') +
    hand(hour * 30 + minute / 2, 0.42, 0.12) +
    hand(minute * 6, 0.62, 0.08) +
    disc(x, y, r * 0.08, colors.text)
  )
}

import { block, colors, type Svg, stroke } from '../../art'

/** A telephone that scans a code, which shows without words what to do. Its middle is at 0, 0. */
export function telephone(): Svg {
  return (
    block({ x: -78, y: -140, width: 156, height: 300 }, '#3B1F12', 34, 0.25) +
    block({ x: -84, y: -152, width: 164, height: 304 }, colors.text, 36) +
    block({ x: -68, y: -132, width: 132, height: 262 }, '#CDE8EE', 22) +
    stroke('M-44 -70 V-96 H-18 M14 -96 H40 V-70 M40 34 V60 H14 M-18 60 H-44 V34', colors.brown, 12) +
    stroke('M-42 -18 H38', colors.lime, 12)
  )
}

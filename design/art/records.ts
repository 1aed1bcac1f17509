import { type PictureName, picture } from './pictures'
import { disc, place, type Svg, stroke } from './svg'
import type { Color } from './tokens'

/** A record with its middle at x, y, and a drawing on its label. */
export function record(x: number, y: number, size: number, label: Color, drawing: PictureName): Svg {
  return place(
    x,
    y,
    disc(0, 4, 100, '#3B1F12', 0.3) +
      disc(0, 0, 100, '#4A2A24') +
      [84, 70, 56].map(r => `<circle r="${r}" fill="none" stroke="#6B4436" stroke-width="4"/>`).join('') +
      stroke('M-76 -38 A85 85 0 0 1 -38 -76 M76 38 A85 85 0 0 1 38 76', '#8A5E4C', 8) +
      disc(0, 0, 46, label) +
      picture(drawing, 0, 0, 62),
    { scale: size / 200 },
  )
}

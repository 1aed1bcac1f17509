import { disc, type Svg, stroke } from './svg'
import { type Color, colors } from './tokens'

/** Steps of a lesson: done ones filled, the present one bigger. `here` is lime on pages with an orange button. */
export function stepDots(
  x: number,
  y: number,
  count: number,
  current: number,
  gap = 52,
  here: Color = colors.orange,
): Svg {
  return Array.from({ length: count }, (_, index) => {
    const dx = x + (index - (count - 1) / 2) * gap
    if (index === current) return disc(dx, y, 21, colors.label) + disc(dx, y, 14, here)
    return disc(dx, y, 14, index < current ? colors.yellow : colors.label, index < current ? 1 : 0.55)
  }).join('')
}

/** Part of a ring, from the top clockwise; `to` is 0 to 1. */
export function ring(x: number, y: number, r: number, width: number, to: number, color: Color): Svg {
  if (to >= 1) return `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="${color}" stroke-width="${width}"/>`
  const angle = to * 2 * Math.PI
  const end = `${(x + r * Math.sin(angle)).toFixed(1)} ${(y - r * Math.cos(angle)).toFixed(1)}`
  return stroke(`M${x} ${y - r} A${r} ${r} 0 ${to > 0.5 ? 1 : 0} 1 ${end}`, color, width)
}

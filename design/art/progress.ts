import { roundButton } from './buttons'
import { type Box, block, disc, type Svg, stroke } from './svg'
import { type Color, colors } from './tokens'

/** A bar from 0 to 1, at least 28 high. Green is for learning, amber for experience. */
export function progressBar({ x, y, width, height }: Box, done: number, fill: Color = colors.lime): Svg {
  const r = height / 2
  const length = done > 0 ? Math.max(height, width * Math.min(1, done)) : 0
  const inner = 5
  const shine =
    length > height * 1.5
      ? block(
          { x: x + r, y: y + inner + 4, width: length - height, height: height * 0.17 },
          '#FFFFFF',
          height * 0.09,
          0.45,
        )
      : ''
  return (
    block({ x, y, width, height }, '#DDBF90', r) +
    block(
      { x: x + inner, y: y + inner + 2, width: width - 2 * inner, height: height - 2 * inner - 2 },
      '#EBD7B4',
      r - inner,
    ) +
    (length
      ? block({ x: x + inner, y: y + inner, width: length - 2 * inner, height: height - 2 * inner }, fill, r - inner) +
        shine
      : '')
  )
}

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

/**
 * The microphone while the child speaks: petals around it grow with the voice (`volume`, 0 to 1),
 * the ring between shows the time that is left.
 */
export function microphoneTurn(x: number, y: number, volume: number, timeLeft: number): Svg {
  const petals = Array.from({ length: 28 }, (_, index) => {
    const angle = (index / 28) * 2 * Math.PI
    const wave = 0.55 + 0.45 * Math.sin(index * 2.4) * Math.cos(index * 1.1)
    const from = 146
    const to = from + 8 + volume * 54 * wave
    const at = (reach: number) =>
      `${(x + reach * Math.sin(angle)).toFixed(1)} ${(y - reach * Math.cos(angle)).toFixed(1)}`
    return stroke(`M${at(from)} L${at(to)}`, colors.yellow, 15)
  }).join('')
  return (
    petals +
    disc(x, y, 126, colors.label) +
    ring(x, y, 112, 16, 1, '#EBD7B4') +
    ring(x, y, 112, 16, timeLeft, colors.lime) +
    roundButton('microphone', x, y, { size: 180, kind: 'main' })
  )
}

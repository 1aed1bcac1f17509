import { cloud } from './scenery'
import { block, place, type Svg, shape, stroke } from './svg'
import { type Color, canvasHeight, colors } from './tokens'

const envelope =
  'M0 0 C118 0 200 84 200 190 C200 300 96 372 56 440 H-56 C-96 372 -200 300 -200 190 C-200 84 -118 0 0 0 Z'

/** The envelope of a balloon, its top at x, y; at scale 1 it is 400 wide and 470 high. */
export function balloon(x: number, y: number, scale: number, color: Color): Svg {
  const stripe = (wide: number, fill: Color) => `<g transform="scale(${wide} 1)">${shape(envelope, fill)}</g>`
  return place(
    x,
    y,
    stripe(1, color) +
      stripe(0.72, '#FFF4E0') +
      stripe(0.42, color) +
      stripe(0.14, '#FFF4E0') +
      shape('M-150 120 Q-132 52 -72 30 Q-112 74 -120 142 Z', '#FFFFFF', 0.4) +
      block({ x: -62, y: 434, width: 124, height: 30 }, colors.woodDark, 12),
    { scale },
  )
}

/** A balloon far away, with a basket too small to see who rides in it. */
export function farBalloon(x: number, y: number, scale: number, color: Color): Svg {
  const ropes = `M-40 450 L-34 540 M40 450 L34 540`
  const basket = block({ x: -44, y: 530, width: 88, height: 70 }, colors.wood, 16)
  return place(x, y, stroke(ropes, '#A9773F', 14) + basket, { scale }) + balloon(x, y, scale, color)
}

/** Clouds as the ground under a sky. */
export function cloudBank(width: number, y: number, size: number, shift: number, fill: Color): Svg {
  const clouds = Array.from({ length: Math.ceil(width / (size * 0.6)) + 2 }, (_, index) =>
    cloud(index * size * 0.6 - shift, y + (index % 2) * 22, size, fill, 1),
  )
  return clouds.join('') + block({ x: 0, y: y - 6, width, height: canvasHeight - y + 6 }, fill)
}

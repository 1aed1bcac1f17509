import { oval, place, type Svg, shape, stroke } from './svg'
import type { Color } from './tokens'

/** A wooden boat, 720 long, on the water at x, y. Who sits in it is drawn around 0, 0, the boards they stand on. */
export function boat(x: number, y: number, scale: number, crew: Svg, water: Color = '#62BED2', onHull: Svg = ''): Svg {
  const name = `crew-${Math.round(x)}-${Math.round(y)}`
  return place(
    x,
    y,
    oval(0, 40, 430, 48, '#FFFFFF', 0.3) +
      shape('M-320 -70 Q0 -112 320 -70 Z', '#7E4A25') +
      `<clipPath id="${name}"><path d="M-900 -1200 H900 V-100 H372 Q0 -40 -372 -100 H-900 Z"/></clipPath>` +
      `<g clip-path="url(#${name})">${crew}</g>` +
      shape('M-372 -104 Q0 -44 372 -104 Q352 26 206 40 H-206 Q-352 26 -372 -104 Z', '#94562A') +
      shape('M-372 -104 Q0 -44 372 -104 Q366 -66 342 -46 Q0 12 -342 -46 Q-366 -66 -372 -104 Z', '#B9743A') +
      stroke('M-366 -102 Q0 -42 366 -102', '#D89B5C', 18) +
      onHull +
      shape('M-396 58 Q-290 6 -190 24 Q0 48 190 24 Q290 6 396 58 Z', water) +
      stroke('M-330 26 Q-250 10 -190 24 Q0 48 190 24 Q250 10 330 26', '#E4F6F7', 11),
    { scale },
  )
}

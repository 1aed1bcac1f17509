import { disc, place, type Svg, shape } from './svg'
import type { Color } from './tokens'

export type Metal = 'gold' | 'silver' | 'bronze'

const metals: Record<Metal, { face: Color; light: Color; under: Color; ribbon: Color }> = {
  gold: { face: '#FFC62B', light: '#FFE07A', under: '#D9820B', ribbon: '#D3552A' },
  silver: { face: '#D9D2C4', light: '#F3EEE2', under: '#A89880', ribbon: '#3F8FA6' },
  bronze: { face: '#E6A56B', light: '#F6CBA0', under: '#B36A34', ribbon: '#5A9E2B' },
}

const starShape = 'M0 -19 L5.6 -6.5 L19 -5.5 L9 3.5 L12 17 L0 10 L-12 17 L-9 3.5 L-19 -5.5 L-5.6 -6.5 Z'

/** The medal for an adventure, `size` high with its middle at x, y. */
export function prize(x: number, y: number, size: number, metal: Metal): Svg {
  const { face, light, under, ribbon } = metals[metal]
  return place(
    x,
    y,
    shape('M-34 -56 H-8 L18 4 H-8 Z', ribbon) +
      shape('M34 -56 H8 L-18 4 H8 Z', ribbon) +
      disc(0, 24, 38, under) +
      disc(0, 18, 38, face) +
      disc(0, 18, 28, light) +
      place(0, 18, shape(starShape, under)),
    { scale: size / 120 },
  )
}

/** One of the small stars that come with a medal. */
export function prizeStar(x: number, y: number, size: number, metal: Metal): Svg {
  const { face, light, under } = metals[metal]
  const round = (fill: Color) => `fill="${fill}" stroke="${fill}" stroke-width="9" stroke-linejoin="round"`
  return place(
    x,
    y,
    `<path d="${starShape}" ${round(under)} transform="translate(0 4)"/><path d="${starShape}" ${round(face)}/>` +
      place(0, 0, shape(starShape, light), { scale: 0.6 }),
    { scale: size / 48 },
  )
}

import { picture } from './pictures'
import { block, type Svg } from './svg'
import { type Color, colors } from './tokens'

/** A desk seen from above, with things at its sides where there is room. */
export function desk(width: number): Svg {
  const middle = width / 2
  const boards = Array.from(
    { length: 7 },
    (_, index) =>
      block({ x: 0, y: index * 180, width, height: 180 }, index % 2 ? '#D6A069' : '#DBA872') +
      block({ x: 0, y: index * 180, width, height: 8 }, '#B67C46', 0, 0.55),
  )
  return (
    boards.join('') +
    picture('pencil', middle - 954, 620, 230, 20) +
    picture('crayon', middle - 964, 980, 200, -30) +
    picture('straight-ruler', middle + 964, 660, 220, 8) +
    picture('cookie', middle + 964, 1000, 170)
  )
}

/** The covers of an open book, and the leaves below those that can be read; `x` and `y` are its middle. */
export function bookCovers(x: number, y: number, width: number, height: number, color: Color = '#C9673F'): Svg {
  const left = x - width / 2
  const top = y - height / 2
  return (
    block({ x: left - 34, y: top - 16, width: width + 68, height: height + 56 }, '#3B1F12', 44, 0.25) +
    block({ x: left - 34, y: top - 26, width: width + 68, height: height + 54 }, colors.brown, 44) +
    block({ x: left - 34, y: top - 28, width: width + 68, height: height + 46 }, color, 44) +
    block({ x: left - 8, y: top + 6, width: width + 16, height }, '#E6D2AE', 22) +
    block({ x: left - 4, y: top + 2, width: width + 8, height: height + 4 }, '#F3E4C4', 20)
  )
}

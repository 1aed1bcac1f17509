import { bookShelf, windowView } from './interiors'
import { picture } from './pictures'
import { block, disc, oval, place, type Svg, stroke } from './svg'
import { canvasHeight, colors } from './tokens'

/** Where Jim rings up: a table at home, the telephone on it, and what he shows beside it. */

/** The far edge of the table. */
const edge = 872

/** The room is drawn higher than a screen: where the page gets smaller, more of the wall and of the table is seen. */
export const callRoomHeight = Math.round(canvasHeight / 0.75)
const above = (callRoomHeight - canvasHeight) / 2

export function callRoom(width: number): Svg {
  const top = edge + above
  const low = callRoomHeight - top
  const count = Math.ceil(width / 368)
  const stripes = Array.from({ length: 2 * count + 1 }, (_, index) =>
    block({ x: width / 2 - 46 + (index - count) * 184, y: 0, width: 92, height: top }, '#D3EAE3'),
  ).join('')
  return (
    block({ x: 0, y: 0, width, height: callRoomHeight }, '#C8E4DC') +
    stripes +
    block({ x: 0, y: top - 14, width, height: 14 }, '#5B2B19', 0, 0.12) +
    block({ x: 0, y: top, width, height: low }, '#E2B27A') +
    [0.17, 0.42, 0.74].map(part => block({ x: 0, y: top + low * part, width, height: 7 }, '#CB965B')).join('') +
    block({ x: 0, y: top, width, height: 16 }, '#F0CB98')
  )
}

/** What hangs on the wall over a row of cards, 1290 x 370. */
export const callWall: Svg =
  windowView(880, 20, 380, 270) + bookShelf(10, 274, 380, 170, 12) + picture('teddy-bear', 320, 198, 150)

/** The telephone, a toy with an otter's ears. Below its ears it is 600 x 1102, with a glass of 518 x 990 at 41, 31. */
export function telephone(): Svg {
  const ear = (x: number) => disc(x, 34, 66, '#2F7F7A') + disc(x, 28, 64, '#45A098') + disc(x, 34, 36, '#8FD0C4')
  return place(
    0,
    40,
    oval(300, 1080, 296, 20, '#5B2B19', 0.26) +
      block({ x: 70, y: 1020, width: 460, height: 78 }, colors.brown, 30) +
      block({ x: 70, y: 1020, width: 460, height: 64 }, colors.wood, 30) +
      ear(112) +
      ear(488) +
      block({ x: 5, y: 18, width: 590, height: 1042 }, '#2F7F7A', 104) +
      block({ x: 5, y: 4, width: 590, height: 1042 }, '#45A098', 104) +
      stroke('M110 22 H300', '#8FD0C4', 12) +
      block({ x: 27, y: 26, width: 546, height: 1000 }, '#4A2A24', 84),
  )
}

/** Moq's flag, its foot at x, y. */
export const flag = (x: number, y: number): Svg =>
  stroke(`M${x} ${y} v-108`, colors.woodDark, 13) +
  place(x, y, `<path d="M2 -112 q40 -20 98 10 q-36 20 -4 50 q-54 12 -94 -4 Z" fill="#45A098"/>`) +
  picture('paw-prints', x + 42, y - 82, 42)

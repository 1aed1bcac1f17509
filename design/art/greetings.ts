import { actor } from './actors'
import { sunbeams } from './backgrounds'
import { leaves, woodenBoard } from './boards'
import { bunting } from './interiors'
import { block, type Svg } from './svg'
import { colors } from './tokens'

/** A board for a greeting among flags: its paper side is 1100 wide and begins at 624, 254 on a canvas of 2208. */
export function welcome(width: number): Svg {
  const middle = width / 2
  const board = { x: middle - 780, y: 190, width: 1560, height: 730 }
  const post = (x: number) =>
    block({ x, y: board.y + board.height - 40, width: 76, height: 190 }, colors.woodDark, 12) +
    block({ x: x + 10, y: board.y + board.height - 40, width: 20, height: 176 }, '#A9662F', 8)
  return (
    sunbeams(width) +
    [0, 1].map(part => bunting(middle * part - 20, 24, middle + 20, 60)).join('') +
    post(board.x + 330) +
    post(board.x + board.width - 406) +
    woodenBoard(board) +
    leaves(board.x + 26, board.y + 26, 110, -34) +
    actor('moq', middle - 620, 1130, 520, { motion: 'cheer', moment: 0.5 }) +
    actor('girl', middle + 670, 1130, 470, { motion: 'speakHappy', moment: 0.4, mirrored: true })
  )
}

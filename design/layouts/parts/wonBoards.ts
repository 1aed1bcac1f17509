import { plank, star } from '../../art'
import { drawn, frame, right, row, text } from '../../kit'

const board = { width: 330, height: 124 }

/** The results of a game so far: the points, and how many answers were right in a row. */
export const wonBoards = right(
  frame({ name: 'points_board', x: 1814, y: 36, ...board }, [
    drawn('img_points_plank', { x: 0, y: 0, ...board }, plank({ x: 0, y: 0, ...board })),
    drawn('img_points_star', { x: 36, y: 12, width: 90, height: 90 }, star(81, 54, 74)),
    text('积分', { x: 136, y: 32, style: '超小号文字_粗', color: 'label' }),
    text('120', { name: 'points', x: 136, y: 74, width: 170, style: '中标题_粗', color: 'label', shadow: 'brown' }),
  ]),
  row({ name: 'combo_row', x: 1814, y: 170, width: 330, height: 80, gap: 16, along: 'middle' }, [
    text('连击', { name: 'combo_label', width: 180, style: '小号文字_粗', color: 'label', rim: '#8A3F16', hug: true }),
    text('×12', { name: 'combo', width: 180, hug: true, style: '大标题_粗', color: 'yellow', rim: '#8A3F16' }),
  ]),
)

import { actor, block, bunting, colors, leaves, sunbeams, woodenBoard } from '../art'
import { alone, backButton, backdrop, drawn, frame, left, living, middle, screen, text, titleBoard } from '../kit'

const flags = backdrop(
  'welcome',
  width => sunbeams(width) + [0, 1].map(half => bunting((width / 2) * half - 20, 24, width / 2 + 20, 60)).join(''),
)

const feet = 1130
const board = { x: 324, y: 190, width: 1560, height: 730 } as const

const post = (x: number) =>
  block({ x, y: board.y + board.height - 40, width: 76, height: 190 }, colors.woodDark, 12) +
  block({ x: x + 10, y: board.y + board.height - 40, width: 20, height: 176 }, '#A9662F', 8)

/** A greeting: the code writes it on the board, and puts the button below. */
export const commonNormalButtons = screen('commonNormalButtons', { name: 'commonnormalbuttons', background: flags }, [
  left(backButton('btn_return')),
  middle(
    text('欢迎', { name: 'title', x: 1104, y: 120, width: 800, align: 'middle', style: '大标题_粗', color: 'label' }),
  ),
  alone(
    feet,
    drawn(
      'img_greeting_board',
      { ...board, x: board.x - 60, y: board.y - 60, width: board.width + 60, height: board.height + 220 },
      post(board.x + 330) +
        post(board.x + board.width - 406) +
        woodenBoard(board) +
        leaves(board.x + 26, board.y + 26, 110, -34),
    ),
    living(
      'breathes',
      drawn(
        'img_greeting_moq',
        { x: 184, y: 560, width: 560, height: 600 },
        actor('moq', 484, feet, 520, { motion: 'cheer', moment: 0.5 }),
      ),
    ),
    living(
      'breathes',
      drawn(
        'img_greeting_girl',
        { x: 1534, y: 560, width: 480, height: 600 },
        actor('girl', 1774, feet, 470, { motion: 'speakHappy', moment: 0.4, mirrored: true }),
      ),
    ),
    // What is said, and the button that leads on.
    frame({ name: 'frame_427320899', ...board }),
    frame({ name: 'frame_427320994', x: 775, y: 690, width: 658, height: 120 }),
  ),
])

/** A question with answers that the code puts in: publishers, books, grades. */
export const commonNormal = screen('commonNormal', { background: 'jetty' }, [
  middle(
    titleBoard('选择教材出版社', { name: 'title', width: 840 }),
    // The answers.
    frame({ name: 'frame_427320899', x: 304, y: 220, width: 1600, height: 860 }),
    frame({ name: 'comp_button_contain', x: 775, y: 1090, width: 658, height: 120 }),
  ),
  left(backButton('btn_return')),
])

import { welcome } from '../art'
import { backButton, backdrop, frame, left, middle, screen, text, titleBoard } from '../kit'

/**
 * The greeting after signing in or up, written on the board of its background. The code puts words and button into their
 * places, and leaves only the background where the device itself asks for the number.
 */
export const commonNormalButtons = screen(
  'commonNormalButtons',
  { name: 'commonnormalbuttons', background: backdrop('welcome', welcome) },
  [
    left(backButton('btn_return')),
    middle(
      text('欢迎', { name: 'title', x: 1104, y: 120, width: 800, align: 'middle', style: '大标题_粗', color: 'label' }),
      frame({ name: 'frame_427320899', x: 324, y: 190, width: 1560, height: 730 }),
      frame({ name: 'frame_427320994', x: 775, y: 690, width: 658, height: 120 }),
    ),
  ],
)

/** One question with answers that the code brings: publishers, books, grades. */
export const commonNormal = screen('commonNormal', { background: 'jetty' }, [
  middle(
    titleBoard('选择教材出版社', { name: 'title', width: 840 }),
    frame({ name: 'frame_427320899', x: 304, y: 220, width: 1600, height: 860 }),
    frame({ name: 'comp_button_contain', x: 775, y: 1090, width: 658, height: 120 }),
  ),
  left(backButton('btn_return')),
])

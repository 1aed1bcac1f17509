import { block, bookCovers, desk, plank } from '../art'
import {
  backButton,
  backdrop,
  box,
  button,
  checkMark,
  component,
  drawn,
  frame,
  left,
  middle,
  row,
  screen,
  text,
  titleBoard,
  toggleFace,
} from '../kit'

/** The open textbook: its units on the left page, and the contents of the chosen one on the right. */
const book = { x: 324, y: 206, width: 1560, height: 810 }
const fold = book.x + 600
const leftPage = { x: book.x + 30, width: 540 }
const rightPage = { x: fold + 36, width: 888 }

const onWood = { style: '小标题_粗', color: 'label', shadow: 'brown' } as const

export const bookMoudles = screen('bookMoudles', { background: backdrop('desk', desk) }, [
  middle(
    drawn(
      'img_open_textbook',
      { x: book.x - 44, y: book.y - 40, width: book.width + 88, height: book.height + 90 },
      bookCovers(1104, book.y + book.height / 2, book.width, book.height) +
        block(book, '#FFFBF0', 22) +
        [40, 24, 10]
          .map(wide => block({ x: fold - wide, y: book.y, width: wide * 2, height: book.height }, '#8A5226', 0, 0.06))
          .join(''),
    ),
    // The units.
    frame({ name: 'frame_1171277513', ...leftPage, y: book.y + 10, height: book.height - 20 }),
    // The name of the module.
    text('单词学习', {
      name: '课文熏陶',
      x: rightPage.x + 12,
      y: book.y + 72,
      width: 440,
      style: '大标题_粗',
      scale: 0.9,
    }),
    frame(
      // This chooses everything.
      { name: 'frame_1171278647', x: rightPage.x + rightPage.width - 200, y: book.y + 12, width: 200, height: 120 },
      [
        text('全选', { x: 100, y: 60, align: 'end', style: '小标题_粗' }),
        frame({ x: 124, y: 28, width: 64, height: 64 }, [checkMark('all', 64)]),
      ],
    ),
    box({ x: rightPage.x, y: book.y + 136, width: rightPage.width, height: 6, radius: 3, fill: '#EFDDBD' }),
    // The contents of the chosen unit for this module.
    frame({ name: 'frame_1171278649', ...rightPage, y: book.y + 146, height: book.height - 156 }),
    drawn(
      'img_content_plank',
      { x: 324, y: 1060, width: 800, height: 140 },
      plank({ x: 324, y: 1060, width: 800, height: 140 }),
    ),
    row({ x: 344, y: 1064, width: 760, height: 116, gap: 12, along: 'middle' }, [
      text('已选课文', { name: '已选课文', width: 180, hug: true, ...onWood }),
      text('5', { name: '3', width: 80, hug: true, ...onWood }),
      text('个　预计', { hug: true, ...onWood }),
      text('1', { name: '4', width: 80, hug: true, ...onWood }),
      text('分钟', { hug: true, ...onWood }),
    ]),
    button('开始学习', { name: 'frame_1171278700', x: 1226, y: 1068, width: 658 }),
    button('开始学习', { name: 'frame_1171278757', x: 1226, y: 1068, width: 658, kind: 'disabled' }),
  ),
  middle(titleBoard('选择学习内容')),
  left(backButton('btn_back')),
])

/** The size of a unit, a text, or anything that is too long for a tile. */
const line = { width: 500, height: 116 } as const
export const compText = component('compText', line, [
  ...toggleFace('', { ...line, chosen: 'chosen' }),
  text('Unit 4 In the Kitchen', {
    name: 'text',
    x: 30,
    y: 51,
    width: 440,
    lines: 2,
    style: '小号文字_粗',
    scale: 0.92,
  }),
])

const tile = { width: 216, height: 104 } as const
export const compTextScaled = component(
  'compTextScaled',
  tile,
  toggleFace('kitchen', { ...tile, chosen: 'chosen', labelName: 'text', style: '小号文字_粗', margin: 26 }),
)

/** The number of a page in the textbook, and a box that chooses everything on it. */
export const compCheck = component('compCheck', { width: 176, height: 104 }, [
  text('P26', { name: 'P2', x: 92, y: 46, width: 92, align: 'end', style: '小号文字_粗', color: 'caramelDark' }),
  frame({ x: 106, y: 14, width: 64, height: 64 }, [checkMark('checked', 64)]),
])

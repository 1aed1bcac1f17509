import { woodenBoard } from '../art'
import {
  backButton,
  button,
  checkMark,
  drawn,
  frame,
  left,
  middle,
  overEdge,
  row,
  screen,
  text,
  titlePlank,
} from '../kit'

const board = { x: 364, y: 290, width: 1480, height: 800 }
const atOrigin = { ...board, x: 0, y: 0 }
const moq = overEdge('moq', board.x + 240, board.y, 430)

/** The words that the child has picked in a lesson, before it learns them. */
export const selectBubbleText = screen('selectBubbleText', { fill: 'mask' }, [
  middle(
    moq.behind,
    frame(board, [
      drawn('img_picked_words', atOrigin, woodenBoard(atOrigin, 4)),
      frame({ name: 'comp_content', x: 80, y: 100, width: 1320, height: 460 }),
      row({ name: 'keep', x: 110, y: 590, height: 132, gap: 24, padding: [0, 24] }, [
        checkMark('kept', 90),
        text('加入我的单词', { style: '小标题_粗', color: 'label' }),
      ]),
      button('开始学习', { name: 'study_btn', x: 870, y: 590, width: 480 }),
    ]),
    titlePlank('已选择单词5个', { name: 'title', middle: 1144, y: board.y, width: 660 }),
    moq.paws,
  ),
  left(backButton('btn_back')),
])

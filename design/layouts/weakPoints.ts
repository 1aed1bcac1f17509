/*
 * Lays out a sheet with wrong words and sentences in two parts: the fixed page, and its content as
 * a component of its own. Both take their size from `list`, so the empty `comp_content` frame and
 * what is made for it stay equally large.
 */
import { classroom, picture } from '../art'
import {
  backButton,
  backdrop,
  box,
  button,
  column,
  component,
  drawn,
  frame,
  left,
  middle,
  overEdge,
  panel,
  row,
  screen,
  text,
  titlePlank,
} from '../kit'

const paper = { x: 344, y: 230, width: 1520, height: 774 }
const list = { x: 22, y: 74, width: 1476, height: 640 } as const
/**
 * Moq comes in two layers: `behind` is placed before the panel and `paws` after it, so that the
 * sheet's top edge runs between them.
 */
const moq = overEdge('moq', 604, paper.y, 400)

/** The words and sentences that went wrong, before they are reviewed. */
export const commonReview = screen('commonReview', { background: backdrop('classroom', classroom) }, [
  middle(
    moq.behind,
    panel(paper, [frame({ name: 'comp_content', ...list })]),
    titlePlank('本课薄弱知识点', { name: 'title', middle: 1104, y: paper.y, width: 660 }),
    moq.paws,
    button('开始复习', { name: 'frame_11712787100', x: 775, y: 1054, width: 658 }),
  ),
  left(backButton('btn_back')),
])

const words = { width: 1190, style: '大标题_粗', grows: true } as const

/** The list of words and sentences, as high as it needs: it is in a view that scrolls. */
export const commonReviewInner = component('commonReview_inner', { width: list.width, height: list.height }, [
  column({ x: 88, y: 26, width: 1300, gap: 24, across: 'start' }, [
    column({ name: 'words', across: 'start' }, [
      heading('puzzle-piece', '单词'),
      column({ padding: [0, 110] }, [
        text('lemon,   peach,   basket', { ...words, name: 'word', lines: 20, scale: 1.1 }),
      ]),
    ]),
    box({ name: 'line', width: 1300, height: 8, radius: 4, fill: '#EBD7B4' }),
    column({ name: 'sentences', across: 'start' }, [
      heading('speaking-head', '句子'),
      column({ padding: [0, 110] }, [text('Can I have three apples?', { ...words, name: 'sentence', lines: 60 })]),
    ]),
  ]),
])

function heading(drawing: string, label: string) {
  // The drawing's 84 and the gap of 26 make 110, the same as the padding of the text columns, so
  // the words start right under the label.
  return row({ height: 92, gap: 26 }, [
    drawn(`img_heading_${drawing}`, { x: 0, y: 0, width: 84, height: 84 }, picture(drawing, 42, 42, 84)),
    text(label, { style: '小标题_粗', color: 'caramel' }),
  ])
}

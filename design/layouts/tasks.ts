import { actor, covers, disc, place, star } from '../art'
import {
  art,
  box,
  button,
  column,
  component,
  cornerMark,
  drawn,
  frame,
  living,
  middle,
  panel,
  paperCard,
  right,
  screen,
  showLetters,
  standing,
  text,
  titlePlank,
} from '../kit'

const told = { x: 514, y: 190, width: 1180, height: 880 }
const window = { width: 1088, height: 500 }

/** The first page of a story, with the child's task in it. */
export const taskView = screen('taskView', {}, [
  middle(
    drawn(
      'img_task_light',
      { x: 344, y: -200, width: 1520, height: 1520 },
      disc(1104, 560, 760, '#FFE39A', 0.1) + disc(1104, 560, 640, '#FFE39A', 0.12),
    ),
    ...[-1, 1].flatMap(side => [spark(side, 690, 300, 110), spark(side, 760, 520, 70)]),
    panel(told, [
      art('comp_image_task', { x: 46, y: 46, ...window }, place(46, 46, covers.kite(window.width, window.height)), {
        radius: 40,
      }),
      text('Paint a rainbow!', {
        name: 'text_title',
        x: told.width / 2,
        y: 664,
        width: 1090,
        align: 'middle',
        lines: 2,
        ...showLetters,
        scale: 1.5,
      }),
    ]),
    living('beats', button('开始学习', { name: 'comp_btn_开始学习', x: 775, y: 986, width: 658 })),
  ),
])

function spark(side: number, away: number, y: number, size: number) {
  const name = `img_spark_${away}${side < 0 ? '_left' : ''}` as const
  const x = 1104 + side * away
  const part = { x: x - size, y: y - size, width: 2 * size, height: 2 * size }
  return living('floats', drawn(name, part, star(x, y, size, 'full', side * 14)))
}

/** The sheet with the task. It is below the teacher's speech bubble, which may cover a part of it. */
const card = { x: 930, y: 344, width: 1190, height: 834 }
const picture = { x: 46, y: 70, width: 1098, height: 576, radius: 32 }

/**
 * The teacher before a lesson: she stands on the left, and shows the task, the words, the sentence and the list, one
 * after the other.
 */
export const taskPosting = screen('taskPosting', {}, [
  standing(
    'end',
    1130,
    frame({ name: 'task_dialog', ...card }, [
      panel({ width: card.width, height: card.height }, [
        art('img_task', picture, place(picture.x, picture.y, story()), { radius: picture.radius }),
        text('At the Fruit Shop', {
          name: 'task_title',
          x: card.width / 2,
          y: 728,
          width: 1090,
          align: 'middle',
          ...showLetters,
          scale: 1.5,
        }),
      ]),
      titlePlank('你的任务', { middle: card.width / 2, y: 0, width: 520 }),
    ]),
    frame({ name: 'vocab_dialog', x: 930, y: 420, width: 1230, height: 420 }),
    frame({ name: 'sentence_dialog', x: 930, y: 470, width: 1190, height: 250 }, [
      box({ width: 1190, height: 250, radius: 42, fill: '#000000', opacity: 0.45 }),
      text('Can I have three apples?', {
        name: 'sentence',
        x: 595,
        y: 120,
        width: 1090,
        lines: 2,
        align: 'middle',
        style: '大标题_粗',
        scale: 1.4,
        color: 'label',
      }),
    ]),
  ),
  right(
    // The buttons between the teacher and her list.
    column({ x: 1034, y: 882, width: 330, height: 298, gap: 30, along: 'end' }, [
      button('继续', { name: 'next_task', labelName: 'next_text', width: 330 }),
      button('退出', { name: 'exit_task', labelName: 'exit_text', width: 330, kind: 'second' }),
    ]),
    frame({ name: 'tasklist_dialog', x: 1398, y: 60, width: 740, height: 1110 }, [
      panel({ y: 40, width: 740, height: 1070 }),
      box({ x: 220, width: 300, height: 90, radius: 30, fill: 'woodLight', lip: { height: 14, color: 'woodDark' } }),
      box({ x: 324, y: 26, width: 92, height: 34, radius: 17, fill: 'woodDark' }),
      text('你需要完成的任务', { x: 370, y: 160, align: 'middle', style: '中号文字' }),
      frame({ name: 'tasks', x: 60, y: 206, width: 620, height: 860 }),
    ]),
  ),
])

/** The card of a new word. */
export const taskWord = component('taskWord', { width: 290, height: 420 }, [
  paperCard({ width: 290, height: 420 }, [
    art('img_task_word', { x: 18, y: 18, width: 254, height: 254 }, covers.kite(254, 254), { radius: 32 }),
    text('apple', { name: 'word', x: 145, y: 336, width: 270, lines: 2, align: 'middle', style: '中标题_粗' }),
  ]),
])

/** The row of a word or sentence on the teacher's list, with how well it went. */
export const taskRow = component('taskRow', { width: 620, height: 170 }, [
  art('img_row_word', { x: 4, y: 18, width: 124, height: 124 }, covers.kite(124, 124), { radius: 24 }),
  text('apple', { name: 'word', x: 152, y: 80, width: 356, style: '中标题_粗' }),
  text('Can I have three apples?', { name: 'sentence', x: 10, y: 80, width: 500, lines: 3, style: '小标题_粗' }),
  box({ x: 530, y: 40, width: 80, height: 80, radius: 24, border: { width: 6, color: '#E6D2AE' } }),
  frame({ name: 'learnt', x: 522, y: 32, width: 96, height: 96 }, [cornerMark('check', 48, 48)]),
  frame({ name: 'weak', x: 522, y: 32, width: 96, height: 96 }, [cornerMark('close', 48, 48)]),
  box({ name: 'line', x: 0, y: 164, width: 620, height: 6, radius: 3, fill: '#E6D2AE' }),
])

/** This picture is shown until the course's own cover is loaded. */
function story() {
  return covers.kite(picture.width, picture.height) + actor('moq', 330, 560, 420)
}

import { picture, roundButton as roundButtonDrawing } from '../art'
import {
  art,
  backButton,
  button,
  column,
  frame,
  left,
  living,
  middle,
  overEdge,
  panel,
  progressBar,
  right,
  roundButton,
  row,
  screen,
  text,
  titlePlank,
} from '../kit'
import { question } from './parts/question'

const pill = { fill: 'brown', radius: 50, height: 96 } as const
const counted = { style: '小标题_粗', color: 'label', width: 200, align: 'middle' } as const

/** The controls over the stage of a lesson, with its progress and hints for the child. */
export const teachPlayUi = screen('teachPlayUi', {}, [
  left(
    backButton('btn_back'),
    frame({ name: 'pause_btn', x: 180, y: 26, width: 132, height: 132 }, [
      roundButton('pause', 66, 66),
      art('btn_bfan', { x: 0, y: 0, width: 132, height: 132 }, roundButtonDrawing('play', 66, 66)),
    ]),
  ),
  middle(
    frame({ name: 'title_box', x: 784, y: 32, width: 640, height: 96, fill: 'brown', radius: 48 }, [
      text('At the Fruit Shop', { ...counted, name: 'title_text', x: 320, y: 46, width: 560 }),
    ]),
    row({ x: 604, y: 32, width: 1000, height: 96, along: 'middle' }, [
      row({ ...pill, name: 'tips_text_box', padding: [0, 48] }, [
        text('请选出正确的图片', { name: 'tips_text', width: 900, hug: true, style: '中号文字', color: 'label' }),
      ]),
    ]),
    // Both lines together end above the speech bubbles.
    column({ x: 604, y: 6, width: 1000, height: 120, gap: 6, along: 'middle' }, [
      frame({ name: 'line_progress', width: 800, height: 48 }, [
        progressBar('line_progress_bar', { x: 0, y: 2, width: 800, height: 44 }),
        text('3/10', { ...counted, name: 'line_progress_text', x: 400, y: 24, color: 'text' }),
      ]),
      row({ ...pill, name: 'test_tips', height: 66, padding: [0, 40] }, [
        text('请选出正确的图片', { name: 'test_tips_text', width: 900, hug: true, style: '中号文字', color: 'label' }),
      ]),
    ]),
    row({ x: 304, y: 1114, width: 1600, height: 100, along: 'middle' }, [
      row({ ...pill, name: 'bottom_tips', padding: [0, 48] }, [
        text('请靠近麦克风，试着大声一点说', {
          name: 'bottom_tips_text',
          width: 1300,
          hug: true,
          style: '中号文字',
          color: 'label',
        }),
      ]),
    ]),
    row({ x: 404, y: 1034, width: 1400, height: 134, gap: 48, along: 'middle' }, [
      button('再来一次', { name: 'exit_btn', labelName: 'left_text', width: 420, kind: 'second' }),
      living('beats', button('继续', { name: 'continue_btn', labelName: 'right_text', width: 420 })),
    ]),
  ),
  right(
    frame({ name: 'circular_progress', x: 2036, y: 32, width: 124, height: 124 }),
    frame({ name: 'comp_gu', x: 1984, y: 20, width: 150, height: 150 }),
    frame({ name: 'text_progress_box', x: 1940, y: 44, width: 220, height: 96, fill: 'brown', radius: 48 }, [
      text('3/10', { ...counted, name: 'text_progress', x: 110, y: 46 }),
    ]),
    frame({ name: 'wrong_text_box', x: 1800, y: 42, width: 360, height: 100, fill: 'brown', radius: 50 }, [
      text('错误率：0%', { ...counted, name: 'wrong_text', x: 180, y: 48, width: 320 }),
    ]),
  ),
])

const paper = { x: 544, y: 270, width: 1120, height: 800 }
const moq = overEdge('moq', 708, paper.y, 430, 'nod')

/** The question after a break: go on from there, or begin again. */
export const continueView = screen('continueView', { fill: 'mask' }, [
  middle(
    moq.behind,
    panel(paper, [
      progressBar('done', { x: 230, y: 300, width: 660, height: 56 }, 0.45),
      text('你已经学到这里了', { x: 560, y: 470, align: 'middle', style: '大号文字' }),
      button('重新开始', { name: 'left_btn', x: 116, y: 608, width: 420, kind: 'second' }),
      button('继续学习', { name: 'right_btn', x: 584, y: 608, width: 420 }),
      // A sign that points at the child's place on the bar; the code moves it.
      frame({ name: 'here', x: 230, y: 150, width: 660, height: 130 }),
    ]),
    titlePlank('要继续吗？', { middle: 1104, y: paper.y }),
    moq.paws,
  ),
])

/**
 * The question before a lesson is left. The orange button stays in it, so that a child who taps without reading loses
 * nothing.
 */
export const lessonLeave = question({
  file: 'lessonLeave',
  title: '退出当前课程',
  line: '你确定要退出当前课程吗?',
  drawing: picture('door', -70, 0, 250) + picture('waving-hand', 110, 20, 150),
  refuse: '确定退出',
  accept: '继续学习',
})

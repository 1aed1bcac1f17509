import { woodenBoard } from '../art'
import {
  type AnyNode,
  box,
  component,
  type DrawnNode,
  drawn,
  frame,
  image,
  middle,
  overEdge,
  roundButton,
  row,
  screen,
  text,
} from '../kit'
import { giverFace } from './parts/wordBoard'

const card = { width: 780, height: 1090 } as const
const board = { x: 1542, y: 190, width: 312, height: 864 }

/** The page for sharing words: only the poster is sent as a picture, and the buttons beside it send it. */
export const posterShare = screen('posterShare', { fill: 'darkMask' }, [
  middle(
    // The poster, which is sent.
    frame({ name: 'frame_1171275673', x: 714, y: 72, ...card }),
    frame({ name: 'ways', ...board }, [
      drawn('img_ways_to_share', { ...board, x: 0, y: 0 }, woodenBoard({ ...board, x: 0, y: 0 }, 3)),
      way('frame_1171275659', 30, '微信好友', roundButton('chat', 130, 90, { size: 132 })),
      way('frame_1171275658', 306, '朋友圈', roundButton('people', 130, 90, { size: 132 })),
      way('frame_1171275652', 580, '保存', roundButton('save', 130, 90, { size: 168, kind: 'main' })),
    ]),
  ),
])

function way<const Name extends string>(name: Name, y: number, label: string, button: DrawnNode<never>) {
  return frame({ name, x: 26, y, width: 260, height: 250 }, [
    button,
    text(label, { x: 130, y: 208, align: 'middle', style: '小标题_粗', color: 'label', shadow: 'brown' }),
  ])
}

const window = { x: 32, y: 32, width: 716, height: 578 }
const moq = overEdge('moq', 622, window.y + window.height, 300)

export const wordPackShare = poster('wordPackShare', image('img_boy', { ...window, radius: 32 }))

const half = { width: 350, height: 281, radius: 26 }
export const albumShare = poster(
  'albumShare',
  image('img_cover_1', { x: 32, y: 32, ...half }),
  image('img_cover_2', { x: 398, y: 32, ...half }),
  image('img_cover_3', { x: 32, y: 329, ...half }),
  image('img_cover_4', { x: 398, y: 329, ...half }),
)

/** A poster: whoever gets it on another phone reads what it is, and scans the code. */
function poster<const File extends string, const Covers extends readonly AnyNode[]>(file: File, ...covers: Covers) {
  return component(file, { ...card, radius: 48, fill: 'paper' }, [
    ...covers,
    moq.behind,
    box({ x: 480, y: window.y + window.height, width: 284, height: 40, fill: 'paper' }),
    moq.paws,
    text('动物朋友', { name: 'title', x: 52, y: 682, width: 676, style: '大标题_粗' }),
    text('认识身边的小动物', { name: 'des', x: 52, y: 748, width: 676, style: '小号文字', color: 'textSoft' }),
    box({ x: 32, y: 792, width: 716, height: 266, radius: 32, fill: '#FBEFD4' }),
    row({ x: 68, y: 818, height: 68, gap: 16 }, [
      giverFace(),
      text('林老师', { name: 'teacher_name', width: 300, hug: true, style: '小标题_粗' }),
    ]),
    text('30词', { name: '500词', x: 68, y: 1000, width: 380, style: '大标题_粗', color: 'caramel' }),
    frame({ name: 'code', x: 32, y: 792, width: 716, height: 266 }, [
      text('扫一扫，一起学', { x: 36, y: 138, style: '小标题_粗' }),
      box({ x: 466, y: 16, width: 234, height: 234, radius: 24, fill: '#FFFFFF' }),
      frame({ name: 'comp_qrcode', x: 473, y: 23, width: 220, height: 220 }),
    ]),
  ])
}

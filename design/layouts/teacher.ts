import {
  actor,
  block,
  bubble,
  cropped,
  livingRoom,
  picture,
  place,
  plantPot,
  room,
  rug,
  view,
  windowView,
  woodenBoard,
} from '../art'
import {
  backButton,
  backdrop,
  box,
  button,
  component,
  drawn,
  frame,
  image,
  left,
  leftOf,
  middle,
  panel,
  right,
  screen,
  text,
  titleBoard,
  titlePlank,
} from '../kit'
import { telephone } from './parts/telephone'

const banner = { x: 439, y: 120, width: 1330, height: 900 }
const scene = { x: 36, y: 36, width: banner.width - 72, height: banner.height - 86 }
const board = { x: 632, y: 312, width: 448, height: 480 }

/** The family's teacher at home; beside her is her QR code for a parent's phone. */
export const firstBanner = screen('firstBanner', { fill: 'mask' }, [
  middle(
    panel(banner, [
      drawn(
        'img_teacher_at_home',
        scene,
        place(
          scene.x,
          scene.y,
          cropped(
            { x: 0, y: 0, width: scene.width, height: scene.height },
            48,
            view(livingRoom, scene.height, 1.1, 0.1, 0.7) +
              block({ x: 0, y: 0, width: scene.width, height: scene.height }, '#FFF4E0', 0, 0.28) +
              actor('teacher', 290, scene.height + 130, 760, { motion: 'speakHappy', moment: 0.4 }) +
              bubble({ x: 500, y: 50, width: 690, height: 190 }, { x: 474, y: 276 }) +
              woodenBoard({ ...board, x: board.x - scene.x, y: board.y - scene.y }, 3) +
              place(1130, 560, telephone(), { turn: 9 }),
          ),
        ),
      ),
      text('我是林老师', { x: 881, y: 146, width: 600, align: 'middle', style: '大标题_粗' }),
      text('学英语有问题，随时问我', {
        x: 881,
        y: 216,
        width: 620,
        align: 'middle',
        style: '中号文字',
        color: 'textSoft',
      }),
      box({ x: 670, y: 344, width: 372, height: 372, radius: 36, fill: 'label' }),
      frame({ name: 'code', x: 686, y: 360, width: 340, height: 340 }),
      text('扫码添加', {
        x: 856,
        y: 748,
        width: 400,
        align: 'middle',
        style: '小标题_粗',
        color: 'label',
        shadow: 'brown',
      }),
    ]),
    button('好的', { name: 'accept', x: 864, y: 984, width: 480 }),
    image('btn_tcgb', { x: banner.x + banner.width - 65, y: 69, width: 150, height: 150 }),
  ),
])

const inPoster = { width: 788, height: 924 } as const

/** The teacher's QR code in place of a campaign's poster. The text is for parents. */
export const offerCode = component('offerCode', inPoster, [
  drawn(
    'img_offer_code',
    { x: 0, y: 0, ...inPoster },
    cropped(
      { x: 0, y: 0, ...inPoster },
      48,
      woodenBoard({ x: -60, y: -40, width: 908, height: 1020 }, 5) +
        actor('teacher', 130, 916, 270, { motion: 'point', moment: 0.5 }) +
        place(694, 764, telephone(), { turn: 9, scale: 0.72 }),
    ),
  ),
  box({ x: 124, y: 66, width: 540, height: 540, radius: 48, fill: 'label' }),
  frame({ name: 'code', x: 144, y: 86, width: 500, height: 500 }),
  text('手机扫码添加老师\n参与活动', {
    x: 450,
    y: 770,
    width: 400,
    lines: 2,
    align: 'middle',
    style: '小标题_粗',
    color: 'label',
    shadow: 'brown',
  }),
])

const helps = [
  { drawing: 'calendar', title: '怎么学', line: '按孩子的程度，定一周的计划' },
  { drawing: 'bar-chart', title: '学得怎样', line: '一起看学习报告，找到薄弱点' },
  { drawing: 'light-bulb', title: '有问题', line: '发音、作业、设备，都可以问' },
] as const
const sheet = { x: 1008, y: 214, width: 1040, height: 800 }

/** The page for parents about the teacher: who she is, what she helps with, and how to reach her. */
export const parentsHelper = screen(
  'parentsHelper',
  {
    background: backdrop(
      'teachersRoom',
      width =>
        room(width, 950, { wall: '#CDE5DA', panel: '#B3D6C6', boards: '#DCA970' }) +
        windowView(width / 2 - 960, 250, 330, 380) +
        rug(width / 2 - 560, 1100, 900, '#E39A72', '#FBE0C0') +
        plantPot(width - 90, 1010, 290),
    ),
  },
  [
    leftOf(
      1200,
      1190,
      drawn(
        'img_teacher',
        { x: -364, y: 104, width: 728, height: 1012 },
        actor('teacher', 0, 1086, 790, { motion: 'speakHappy', moment: 0.4 }),
      ),
      titlePlank('林老师', { middle: 0, y: 1128, width: 340 }),
    ),
    right(
      panel(
        sheet,
        helps.map(({ drawing, title, line }, index) =>
          frame({ x: 56, y: 56 + index * 204, width: sheet.width - 112, height: 180 }, [
            box({ width: sheet.width - 112, height: 180, radius: 44, fill: '#FBEFD4' }),
            drawn(`img_help_${drawing}`, { x: 36, y: 32, width: 116, height: 116 }, picture(drawing, 94, 90, 116)),
            text(title, { x: 190, y: 60, width: 600, style: '中标题_粗' }),
            text(line, { x: 190, y: 126, width: 700, style: '小号文字', color: 'textSoft' }),
          ]),
        ),
      ),
      button('这里学什么', { name: 'learnt_here', x: sheet.x + 70, y: 952, width: 430, kind: 'second' }),
      button('加老师', { name: 'Frame 2090052742', x: sheet.x + 540, y: 952, width: 430 }),
    ),
    middle(titleBoard('家长助手')),
    left(backButton('btn_back')),
  ],
)

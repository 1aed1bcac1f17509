import { classroom, cropped, disc, type PictureName, picture, portrait, woodenBoard } from '../art'
import {
  art,
  backButton,
  backdrop,
  box,
  button,
  checkMark,
  circle,
  component,
  drawn,
  frame,
  left,
  middle,
  overEdge,
  panel,
  paperCard,
  roundButton,
  row,
  screen,
  signPicture,
  spare,
  text,
  titleBoard,
  titlePlank,
} from '../kit'
import { schoolBook } from './parts/schoolBooks'

const room = backdrop('classroom', classroom)
const board = { x: 324, y: 206, width: 1090, height: 836 }
const side = { x: 1474, width: 410, height: 404 }

/** The page for learning after class, with modules that the child has put together from a unit. */
export const openUnits = screen('openUnits', { background: room }, [
  middle(
    drawn('img_set_board', board, woodenBoard(board, 5)),
    // The modules of the set, and a card that adds one.
    frame({ name: 'frame_427320900', x: board.x + 30, y: board.y + 36, width: board.width - 60, height: 756 }),
    // This leads to another textbook.
    paperCard({ name: 'frame_1171275192', y: 206, ...side }, [
      box({ x: 22, y: 22, width: 366, height: 260, radius: 32, fill: '#FBEFD4' }),
      schoolBook(117, 36, 232),
      text('三年级上册', { name: 'grade', x: 205, y: 334, width: 370, align: 'middle', style: '小标题_粗' }),
    ]),
    // This leads to the child's class.
    paperCard({ name: 'frame_427320306', y: 638, ...side }, [
      box({ x: 22, y: 22, width: 366, height: 260, radius: 32, fill: '#DDEFC8' }),
      drawn('img_class_friends', { x: 22, y: 22, width: 366, height: 260 }, classmates()),
      text('我的班级', { x: 205, y: 334, align: 'middle', style: '小标题_粗' }),
    ]),
    button('开始学习', { name: 'start', x: 775, y: 1076, width: 658 }),
    titleBoard('Unit 4 In the Kitchen', { name: 'texttitle', width: 1000, style: '中标题_粗' }),
  ),
  left(backButton('btn_back')),
])

function classmates() {
  const face = (who: 'girl' | 'fox' | 'jim', x: number) =>
    disc(x, 152, 66, '#FFFDF7') +
    `<g transform="translate(${x - 58} 94)">${cropped({ x: 0, y: 0, width: 116, height: 116 }, 58, portrait(who, 116))}</g>`
  return face('girl', 96) + face('jim', 205) + face('fox', 314)
}

const item = { width: 1030, height: 128 } as const
const status = (name: string, drawing: string) => spare(name, 84, 84, drawing)
const states = [
  status('image_time', picture('hourglass-not-done', 42, 42, 76)),
  status(
    'image_done',
    disc(42, 42, 40, '#74AD09') +
      '<path d="M22 43 L37 58 L63 28" fill="none" stroke="#FFFDF7" stroke-width="11" stroke-linecap="round" stroke-linejoin="round"/>',
  ),
]

/** The card of a module in the set: what is learnt, how long it takes, and the progress. */
function studyItem<const File extends string>(file: File, thing: PictureName) {
  return component(file, { ...item, pictures: states }, [
    paperCard(item, [
      drawn(
        `img_item_${thing.replaceAll('-', '_')}`,
        { x: 28, y: 15, width: 84, height: 84 },
        picture(thing, 70, 57, 84),
      ),
      text('kitchen', { name: 'textbook', x: 136, y: 57, width: 460, style: '小标题_粗' }),
      text('2分钟', { name: '55分钟', x: 730, y: 57, width: 130, align: 'end', style: '小号文字', color: 'textSoft' }),
      frame({ name: 'change', x: 752, width: 128, height: 114 }, [
        art(
          'comp_image_edit',
          { x: 22, y: 15, width: 84, height: 84 },
          `<g transform="translate(22 15)">${disc(42, 42, 40, '#FCE5B8')}${picture('pencil', 42, 42, 56)}</g>`,
        ),
      ]),
      box({ x: 888, y: 28, width: 6, height: 58, radius: 3, fill: '#EFDDBD' }),
      frame({ name: 'remove', x: 902, width: 124, height: 114 }, [signPicture('close', 62, 57, 50, 'textSoft')]),
    ]),
  ])
}
export const componentLesson = studyItem('ComponentLesson', 'open-book')
export const componentWords = studyItem('ComponentWords', 'input-latin-letters')
export const componentWrite = studyItem('ComponentWrite', 'pencil')
export const componentGame = studyItem('ComponentGame', 'drum')
export const componentTalk = studyItem('ComponentTalk', 'clapper-board')

/** The card that adds a module. */
export const componentAdd = component('ComponentAdd', item, [
  box({ width: item.width, height: 114, radius: 48, fill: '#FCE5B8', lip: { height: 14, color: 'tanLip' } }),
  circle({ x: item.width / 2, y: 57, r: 42, fill: 'label' }),
  drawn(
    'img_plus',
    { x: item.width / 2 - 30, y: 27, width: 60, height: 60 },
    `<path d="M${item.width / 2} 36 V78 M${item.width / 2 - 21} 57 H${item.width / 2 + 21}" stroke="#774019" stroke-width="13" stroke-linecap="round"/>`,
  ),
])

const choice = { width: 290, height: 430 } as const

function moduleCard<const Name extends string>(name: Name, thing: PictureName, label: string, ground: `#${string}`) {
  return paperCard({ name, ...choice }, [
    box({ x: 22, y: 22, width: 246, height: 278, radius: 32, fill: ground }),
    drawn(`img_add_${name}`, { x: 60, y: 76, width: 170, height: 170 }, picture(thing, 145, 161, 170)),
    text(label, { x: 145, y: 356, align: 'middle', style: '小标题_粗' }),
  ])
}

/** The modules that can still be added to the set. */
export const openMoudles = screen('openMoudles', { fill: 'darkMask' }, [
  middle(
    titlePlank('添加学习内容', { middle: 1104, y: 290, width: 600 }),
    row({ x: 304, y: 420, width: 1600, height: 430, gap: 26, along: 'middle' }, [
      moduleCard('frame_lesson', 'open-book', '课文跟读', '#FBE0A8'),
      moduleCard('frame_words', 'input-latin-letters', '单词学习', '#DDEFC8'),
      moduleCard('frame_write', 'pencil', '单词听写', '#CDE6EE'),
      moduleCard('frame_game', 'drum', '单词练习', '#DCD3EA'),
      moduleCard('frame_talk', 'clapper-board', '动画配音', '#F9D2CB'),
    ]),
    roundButton('close', 1104, 980, { name: 'close', size: 140 }),
  ),
])

const paper = { x: 324, y: 206, width: 1560, height: 836 }
const moq = overEdge('moq', paper.x + paper.width - 116, paper.y, 250)

/** The parts of a module that go into the set. Everything is chosen at first, and a tap leaves something out. */
export const multiSelect = screen('multiSelect', { background: room }, [
  middle(
    moq.behind,
    panel(paper, [
      text('单词听写', { name: 'module', x: 60, y: 92, width: 340, style: '大标题_粗' }),
      text('预计学习时长：3分钟', {
        name: 'frame_1171275188',
        x: 420,
        y: 94,
        width: 700,
        style: '小标题_粗',
        color: 'caramel',
      }),
      // This chooses everything.
      frame({ name: 'frame_1171275187', x: 1290, y: 32, width: 210, height: 120 }, [
        text('全选', { x: 110, y: 60, align: 'end', style: '小标题_粗' }),
        frame({ x: 134, y: 28, width: 64, height: 64 }, [checkMark('all', 64)]),
      ]),
      box({ x: 50, y: 152, width: 1460, height: 6, radius: 3, fill: '#EFDDBD' }),
      // The parts that can be chosen.
      frame({ name: 'frame_427320899', x: 50, y: 162, width: 1460, height: 630 }),
    ]),
    moq.paws,
    button('确定', { name: 'confirm', x: 775, y: 1076, width: 658 }),
    titleBoard('选择学习内容', { name: '选择学习内容', width: 1160, style: '中标题_粗' }),
  ),
  left(backButton('btn_back')),
])

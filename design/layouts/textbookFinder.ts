import { woodenBoard } from '../art'
import {
  backButton,
  button,
  chosenFace,
  component,
  drawn,
  frame,
  left,
  leftOf,
  middle,
  panel,
  paperCard,
  right,
  screen,
  text,
  titleBoard,
  toggle,
  toggleFace,
} from '../kit'
import { shadedLibrary } from './parts/bookWalls'
import { publisherPlank, schoolBooks, shownBook } from './parts/schoolBooks'

/** The sheet with the choices, which has the same size on every display; the book beside it takes the rest. */
const sheet = { x: 1048, y: 206, width: 1100, height: 976 }
const taken = 2208 - sheet.x + 24
const inner = 980

/** The page for choosing the textbook: grade, half-year, publisher, edition. Each tap changes the book on the left. */
export const bookGoal = screen('bookGoal', { background: shadedLibrary, pictures: schoolBooks }, [
  leftOf(
    taken,
    1190,
    ...shownBook(),
    button('确定', { name: 'frame_1171278700', x: -210, y: 1056, width: 420 }),
    button('确定', { name: 'frame_1171278757', x: -210, y: 1056, width: 420, kind: 'disabled' }),
  ),
  // The choices: publisher, grade, half-year.
  right(panel(sheet, [frame({ name: 'frame_1171278513', x: 60, y: 44, width: inner, height: 874 })])),
  middle(titleBoard('选择教材')),
  left(backButton('btn_back')),
])

const gap = 16
const height = 124

const grades = [
  { grade: 1, name: 'frame_1171277503', label: '一年级' },
  { grade: 2, name: 'frame_1171277504', label: '二年级' },
  { grade: 3, name: 'frame_1171277505', label: '三年级' },
  { grade: 4, name: 'frame_1171277506', label: '四年级' },
  { grade: 5, name: 'frame_1171277507', label: '五年级' },
  { grade: 6, name: 'frame_1171277508', label: '六年级' },
] as const
export const compGrade = component(
  'compGrade',
  { width: inner, height },
  grades.map(({ grade, name, label }) =>
    toggle(label, {
      name,
      chosen: `grade_${grade}`,
      style: '小标题_粗',
      x: (grade - 1) * 166,
      width: 150,
      height,
    }),
  ),
)

const half = { width: 482, height } as const
export const compVersion = component('compVersion', { width: inner, height }, [
  toggle('上册', { name: 'frame_1171277509', chosen: 'volume_1', thing: 'maple-leaf', ...half }),
  toggle('下册', {
    name: 'frame_1171277510',
    chosen: 'volume_2',
    thing: 'cherry-blossom',
    x: half.width + gap,
    ...half,
  }),
])

/** The size of short names, of which four fit in a row; of long ones, two do. */
const short = { width: 233, height } as const
export const compPublisherItem1 = component(
  'compPublisherItem1',
  short,
  toggleFace('重庆小学', { ...short, labelName: '重庆小学', chosen: 'chosen', style: '小标题_粗' }),
)
export const compPublisherItem2 = component(
  'compPublisherItem2',
  half,
  toggleFace('牛津上海（五四学制）', {
    ...half,
    labelName: '牛津上海（五四学制）',
    chosen: 'chosen',
    style: '小标题_粗',
  }),
)
export const compBooksItem = component(
  'compBooksItem',
  half,
  toggleFace('彩虹桥英语', { ...half, labelName: 'des', chosen: 'chosen', style: '小标题_粗' }),
)

/** The sheet with the units of a textbook. The chosen one is lime, and the orange button leads to it. */
const board = { x: sheet.x, y: 206, width: sheet.width, height: 844 }
export const studyUnits = screen('studyUnits', { background: shadedLibrary }, [
  leftOf(taken, 1190, ...shownBook(), publisherPlank()),
  right(
    drawn('img_units_board', board, woodenBoard(board, 4)),
    // The units of the book.
    frame({ name: 'frame_1171278521', x: board.x + 36, y: board.y + 20, width: board.width - 72, height: 790 }),
    button('开始学习', { name: 'frame_1171278700', x: board.x + 221, y: 1074, width: 658 }),
    button('开始学习', { name: 'frame_1171278701', x: board.x + 221, y: 1074, width: 658, kind: 'disabled' }),
  ),
  middle(titleBoard('三年级上册', { name: '三年级上册', width: 560 })),
  left(backButton('btn_back')),
])

/** The page with the units where a tap on one chooses it at once, without the orange button. */
export const unitAtHand = screen('unitAtHand', { background: shadedLibrary }, [
  leftOf(taken, 1190, ...shownBook()),
  right(
    drawn('img_units_board', board, woodenBoard(board, 4)),
    frame({ name: 'choices', x: board.x + 36, y: board.y + 20, width: board.width - 72, height: 790 }),
  ),
  middle(titleBoard('选择当前学习进度')),
  left(backButton('btn_back')),
])

const unit = { width: inner, height: 116 } as const
export const compUnitItem = component('compUnitItem', unit, [
  paperCard(unit),
  frame({ name: 'chosen', ...unit }, chosenFace(unit)),
  text('Unit 4 In the Kitchen', { name: 'title', x: 44, y: 51, width: 780, style: '小标题_粗' }),
  text('P26', { name: 'page', x: inner - 44, y: 51, width: 110, align: 'end', style: '小号文字' }),
])

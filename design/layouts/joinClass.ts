/*
 * Lays out the pages for joining a class: the school, the grade, the number of the class and the
 * child's name, plus a page that changes the name later. SVG strings from the art module are
 * wrapped into named nodes by the kit, and each page is a constant put together while the module
 * loads. No choice travels from page to page here: the school and class on the later pages are
 * fixed texts in named nodes. The two name pages share their figure, ribbon, clasp and input
 * field, so a change to one of these shows on both.
 */
import { actor, block, classroom, disc, oval, picture, schoolHouse, shape, shelf } from '../art'
import {
  backButton,
  backdrop,
  box,
  button,
  circle,
  component,
  drawn,
  field,
  frame,
  image,
  left,
  leftOf,
  middle,
  panel,
  paperCard,
  right,
  screen,
  signPicture,
  text,
  titleBoard,
} from '../kit'

/**
 * One backdrop for classesSelect, userInfo and fixName, so the child stays in the same room from
 * the class number on.
 */
const room = backdrop('classroom', classroom)

/**
 * The panel covers x 1008 to 2148 and y 206 to 1182. What is inside counts from its own corner, so
 * 570 is its middle. The frames comp_content, tips, searching and missing all take up the same 700
 * from y 222 on, so they lie on top of one another whenever more than one is visible.
 */
const sheet = { x: 1008, y: 206, width: 1140, height: 976 }
/**
 * Leaves 66 free on both sides of the panel (66 + 1008 + 66 = 1140). schoolRow has the same width,
 * and comp_content reaches 24 further on either side, from 42 to 1098.
 */
const inner = { x: 66, width: 1008 }

/** The first step of joining a class: its school. A tap on a name goes on. */
export const schoolName = screen('SchoolName', { background: 'meadow' }, [
  leftOf(
    1200,
    1200,
    drawn(
      'img_school_gate',
      { x: -460, y: 260, width: 920, height: 960 },
      schoolHouse(20, 900, 1.1) +
        shape('M-70 905 H110 L320 1242 H-300 Z', '#EBD09C') +
        picture('backpack', 210, 1130, 150, 6),
    ),
    drawn(
      'img_moq_at_school',
      { x: -420, y: 600, width: 560, height: 610 },
      actor('moq', -150, 1196, 560, { motion: 'point', moment: 0.5 }),
    ),
  ),
  right(
    panel(sheet, [
      field({ ...inner, y: 66, height: 136, sign: 'search' }, [
        frame({ name: 'name', x: 122, width: 860, height: 136 }),
      ]),
      frame({ name: 'comp_content', x: 42, y: 222, width: 1056, height: 700 }),
      frame({ name: 'tips', y: 222, width: 1140, height: 700 }, [
        ...schoolWithGlass('tips'),
        text('写上学校的名字，再点一下就好', { x: 570, y: 500, align: 'middle', style: '中号文字' }),
        text('比如：西湖区实验小学', { x: 570, y: 572, align: 'middle', style: '小号文字', color: 'textSoft' }),
      ]),
      frame({ name: 'searching', y: 222, width: 1140, height: 700 }, [
        ...schoolWithGlass('searching'),
        text('正在找学校…', { x: 570, y: 500, align: 'middle', style: '中号文字' }),
      ]),
      frame({ name: 'missing', y: 222, width: 1140, height: 700 }, [
        ...schoolWithGlass('missing'),
        text('暂未找到该学校，请检查名称是否正确', { x: 570, y: 450, align: 'middle', style: '中号文字' }),
        text('如果无法找到学校，', { x: 570, y: 530, align: 'middle', style: '小号文字', color: 'textSoft' }),
        frame({ name: 'service', x: 270, y: 576, width: 600, height: 120 }, [
          button('请联系客服添加', { width: 600, kind: 'second' }),
          signPicture('chat', 84, 52, 60, 'caramel'),
        ]),
      ]),
    ]),
  ),
  middle(titleBoard('加入班级')),
  left(backButton('btn_back')),
])

/**
 * Returns a tuple with one node, to be spread into a frame. The state becomes part of the node's
 * name, as three copies are on one page and would otherwise share a name. It has to stay a
 * function declaration: schoolName calls it further up while the module loads, when a const would
 * not be set yet.
 */
function schoolWithGlass<const Of extends string>(of: Of) {
  // Drawn in the coordinates of the surrounding frame, not of the 350 by 320 box: the disc around
  // 570 spans 420 to 720, within the box's 410 to 760. To move the drawing, shift the box and
  // these numbers together. The glass comes last so that it lies over the school.
  const drawing =
    disc(570, 230, 150, '#FBF0D8') +
    picture('school', 570, 224, 184) +
    picture('magnifying-glass-tilted-left', 666, 290, 150)
  return [drawn(`img_school_${of}`, { x: 410, y: 70, width: 350, height: 320 }, drawing)] as const
}

/** The row of a school. Names are long, and every part of them matters. */
export const schoolRow = component('schoolRow', { width: 1008, height: 146 }, [
  box({ width: 1008, height: 134, radius: 48, fill: '#FCEBC6', lip: { height: 12, color: 'tanLip' } }),
  drawn('img_school', { x: 36, y: 16, width: 100, height: 100 }, picture('school', 86, 66, 100)),
  text('杭州市西湖区实验小学', { name: 'schoolName', x: 166, y: 67, width: 740, lines: 2, style: '小标题_粗' }),
  signPicture('forward', 948, 68, 56, 'caramel'),
])

/**
 * The order counts: the place in the list gives the big digit, the image name and the spot on the
 * shelves, while the label comes from `name`. Swapping two entries would put a 2 on the card of
 * 三年级. The ground colours repeat only diagonally (first and fifth, second and sixth), so cards
 * beside or below each other differ.
 */
const grades = [
  { name: '一年级', drawing: 'seedling', ground: '#DDEFC8' },
  { name: '二年级', drawing: 'herb', ground: '#CDE6EE' },
  { name: '三年级', drawing: 'potted-plant', ground: '#FBE0A8' },
  { name: '四年级', drawing: 'tulip', ground: '#F9D2CB' },
  { name: '五年级', drawing: 'sunflower', ground: '#DDEFC8' },
  { name: '六年级', drawing: 'deciduous-tree', ground: '#CDE6EE' },
] as const

/**
 * The shelves fit the cards of gradeSelect: its rows end at 226 + 396 = 622 and 736 + 396 = 1132,
 * both 14 below the y of their shelf, 608 and 1118. Another card height or row step needs new
 * numbers here too.
 */
const shelves = backdrop('gradeShelves', width => {
  // Rounded up so that the stripes reach the right edge at every width: 2500 / 240 gives 11 of
  // them, the last from 2400 to 2520. Rounded down, the wall would be plain from 2280 on.
  const stripes = Array.from({ length: Math.ceil(width / 240) }, (_, index) =>
    block({ x: index * 240, y: 0, width: 120, height: 1242 }, '#D9EADF'),
  )
  // Later parts paint over earlier ones: the wall, its stripes, then the shelves. The stripes are
  // joined with nothing between them, as adding the array itself would put commas into the SVG.
  return (
    block({ x: 0, y: 0, width, height: 1242 }, '#CFE4D8') + stripes.join('') + shelf(width, 608) + shelf(width, 1118)
  )
})

/** The second step: the grade. A plant grows from a seed in the first one to a tree in the sixth. */
export const gradeSelect = screen('gradeSelect', { background: shelves }, [
  middle(
    ...grades.map(({ name, drawing, ground }, index) => {
      const width = 480
      // The columns start at 336, 864 and 1392. The fifth grade has index 4, which gives column 1
      // and row 1, so its card is at x 864 and y 736.
      const x = 336 + (index % 3) * (width + 48)
      const y = 226 + Math.floor(index / 3) * 510
      // The label of the grade is also the name of its card, so rewording it renames the node.
      return paperCard({ name, x, y, width, height: 396 }, [
        box({ x: 22, y: 22, width: width - 44, height: 250, radius: 32, fill: ground }),
        drawn(
          `img_grade_${index + 1}`,
          { x: 210, y: 50, width: 220, height: 230 },
          oval(320, 252, 90, 12, '#3B1F12', 0.14) + picture(drawing, 320, 156, 200),
        ),
        text(`${index + 1}`, { x: 136, y: 148, align: 'middle', style: '大标题_粗', scale: 3 }),
        text(name, { x: width / 2, y: 324, align: 'middle', style: '中标题_粗' }),
      ])
    }),
  ),
  middle(titleBoard('选择年级')),
  left(backButton('btn_back')),
])

/** An earlier choice, with a button to change it. */
const chosen = <const Name extends string, const LabelName extends string>(
  name: Name,
  label: string,
  { labelName, x, width }: { labelName: LabelName; x: number; width: number },
) =>
  frame({ name, x, y: 84, width, height: 120 }, [
    button(label, { labelName, width, kind: 'second', style: '小标题_粗' }),
    signPicture('pencil', width - 64, 52, 52, 'caramel'),
  ])

/** The third step: the number of the class. */
export const classesSelect = screen('classesSelect', { background: room }, [
  leftOf(
    1160,
    1160,
    drawn(
      'img_teacher_asks',
      { x: -330, y: 60, width: 660, height: 1120 },
      // The picture is wide, as one of her arms reaches out.
      actor('teacher', 68, 1150, 860, { motion: 'speak', moment: 0.4 }),
    ),
  ),
  right(
    panel({ x: 1048, y: 260, width: 1060, height: 700 }, [
      chosen('title', '杭州市西湖区实验小学', { labelName: 'school', x: 90, width: 880 }),
      text('三年级', { name: 'classes', x: 130, y: 336, width: 190, style: '大标题_粗' }),
      field({ x: 354, y: 262, width: 440, height: 148 }, [frame({ name: 'input', x: 20, width: 400, height: 148 })]),
      text('班', { x: 830, y: 336, style: '大标题_粗' }),
      button('确定', { name: 'confirm', x: 201, y: 500, width: 658 }),
    ]),
  ),
  middle(titleBoard('加入班级')),
  left(backButton('btn_back')),
])

/**
 * The figure is drawn around x 0, in a box from -330 to 330, like the teacher on the page before;
 * leftOf decides where that lands.
 */
const pupil = leftOf(
  1160,
  1170,
  drawn(
    'img_pupil_waves',
    { x: -330, y: 150, width: 660, height: 1040 },
    actor('girl', 0, 1160, 860, { motion: 'speakHappy', moment: 0.3 }),
  ),
)

/**
 * The height is left out because the pages differ: 700 with the class and two buttons, 580 with
 * one button. The middle, 1048 + 530 = 1578, is a plain number in the ribbon and is built into the
 * clasp (1462 + 116), so both have to move when x does.
 */
const tag = { x: 1048, y: 300, width: 1060 }

/** A name tag hangs on its ribbon. */
const ribbon = drawn(
  'img_name_ribbon',
  { x: 1450, y: -20, width: 260, height: 370 },
  [-1, 1]
    .map(side => {
      const x = 1578
      // `side` mirrors the band around 1578: for 1 it goes from 1586 and 1660 at the top to 1612
      // and 1678 at the bottom, for -1 from 1496 and 1570 to 1478 and 1544. It starts above the
      // page at -20 and ends at 330, which is 30 below the panel's upper edge; the panel comes
      // later and hides that end.
      const band = `M${x + side * 34} 330 L${x + side * 8} -20 H${x + side * 82} L${x + side * 100} 330 Z`
      return shape(band, side < 0 ? '#3C8F88' : '#45A098')
    })
    .join(''),
)
/**
 * Comes after the panel on both pages, so it lies over the panel's upper edge at 300. The first
 * dark block ends 12 below the light one and shows as its lower rim; the small dark one is the
 * slot in its middle.
 */
const clasp = drawn(
  'img_name_clasp',
  { x: 1462, y: 268, width: 232, height: 70 },
  block({ x: 1462, y: 274, width: 232, height: 64 }, '#8A7B6A', 24) +
    block({ x: 1462, y: 268, width: 232, height: 58 }, '#C9BBA6', 24) +
    block({ x: 1512, y: 286, width: 132, height: 22 }, '#8A7B6A', 11),
)

/** The child's own picture, and a field for its name. */
const written = (y: number) =>
  [
    circle({ x: 198, y: y + 74, r: 108, fill: '#FFF1D2', lip: { height: 10, color: 'tanLip' } }),
    image('img_avatar_mr', { x: 100, y: y - 24, width: 196, height: 196, radius: 98 }),
    field({ x: 346, y, width: 624, height: 148 }, [frame({ name: 'input', x: 20, width: 584, height: 148 })]),
  ] as const

/** The last step: the name for classmates. It can also be filled in later. */
export const userInfo = screen('userInfo', { background: room }, [
  pupil,
  right(
    ribbon,
    panel({ ...tag, height: 700 }, [
      chosen('classes', '三年级2班', { labelName: 'class', x: 290, width: 480 }),
      ...written(268),
      button('稍后填写', { name: '稍后填写', x: 90, y: 496, width: 420, kind: 'second' }),
      button('确定', { name: 'confirm', x: 550, y: 496, width: 420 }),
    ]),
    clasp,
  ),
  middle(titleBoard('你叫什么名字')),
  left(backButton('btn_back')),
])

/** The page for changing the name for classmates. */
export const fixName = screen('fixName', { background: room }, [
  pupil,
  right(
    ribbon,
    panel({ ...tag, height: 580 }, [...written(138), button('确定', { name: 'confirm', x: 201, y: 372, width: 658 })]),
    clasp,
  ),
  middle(titleBoard('修改名字')),
  left(backButton('btn_back')),
])

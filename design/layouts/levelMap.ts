import { covers, picture, place } from '../art'
import {
  art,
  backButton,
  between,
  box,
  button,
  chosenFace,
  column,
  component,
  cornerMark,
  type DrawnNode,
  drawn,
  frame,
  left,
  locked,
  middle,
  paperCard,
  ring,
  roundButton,
  row,
  screen,
  stiff,
  stretching,
  text,
  widePanel,
} from '../kit'
import { bandTabs } from './parts/bandTabs'
import { coverWindow } from './parts/coverWindow'
import { bank, farSide, names, sky } from './parts/river'

const tabs = [
  { name: 'frame_1171278454', label: 'level1' },
  { name: 'frame_1171278455', label: 'level2' },
  { name: 'frame_1171278456', label: 'level3' },
  { name: 'frame_1171278457', label: 'level4' },
  { name: 'frame_1171278458', label: 'level5' },
  { name: 'frame_1171278459', label: 'level6' },
  { name: 'frame_1171278460', label: 'level7' },
] as const

const before = 348
const wall = { width: 2208 - before - 40, height: 1300 }

const tab = { width: 172, height: 120 }
const tray = (count: number) => count * tab.width + 24
const trayOf = (count: number) =>
  box({ width: tray(count), height: 136, fill: '#F0DDB8', radius: 42, lip: { height: 8, color: 'woodDark' } })

const boards = Array.from({ length: 9 }, (_, index) =>
  stretching(
    box({
      width: wall.width - 44,
      height: 138,
      fill: index % 2 ? '#DDAE74' : '#E2B57E',
      border: { width: 3, color: '#CE9C65' },
    }),
  ),
)

/** The map with all courses of a level, pinned on a wall; above it are the levels, and beside it the bands. */
export default screen(
  'LevelStage',
  { background: farSide('jqqm'), pictures: [...names.map(name => farSide(name).picture), ...bank.pictures] },
  [
    middle(...sky(), bank.node),
    between(
      { y: 108, before, after: 40 },
      widePanel(wall, column({ width: wall.width - 44, height: wall.height - 44, radius: 52, clip: true }, boards)),
    ),
    between(
      { y: 182, before: before + 22, after: 62 },
      // The courses of the chosen level.
      frame({ name: 'frame_1171279151', width: wall.width - 44, height: 1060 }),
    ),
    between(
      { y: 36, before, after: 40 },
      row({ width: wall.width, height: 144, along: 'middle' }, [
        stiff(
          frame({ width: tray(7), height: 144 }, [
            frame({ name: 'five', x: tab.width, width: tray(5), height: 144 }, [trayOf(5)]),
            frame({ name: 'seven', width: tray(7), height: 144, hidden: true }, [trayOf(7)]),
            row({ y: 8, width: tray(7), height: tab.height, along: 'middle' }, tabs.map(levelTab)),
          ]),
        ),
      ]),
    ),
    left(
      // The tabs of the bands, from the beginners' to the last one.
      ...bandTabs(['frame_1171278703', 'frame_1171278704', 'frame_1171278708', 'frame_1171278709']),
      backButton('btn_back'),
      // This shows the same courses on a board; only levels from Starters on have one.
      roundButton('grid', 252, 92, { name: 'to_board' }),
    ),
  ],
)

function levelTab({ name, label }: (typeof tabs)[number]) {
  return frame({ name, ...tab }, [
    frame({ name: `${name}_chosen` as const, ...tab, hidden: true }, chosenFace(tab)),
    text('Level17', { name: label, x: 86, y: 52, width: 168, align: 'middle', style: '小号文字_粗' }),
  ])
}

const size = { width: 500, height: 404 } as const
const window = { x: 24, y: 24, width: 452, height: 252, radius: 32 }

/** The cards for a course, a review and a test on the map. */
export const complevelItem1 = mapCard(
  'complevelItem1',
  'Unit1-L1',
  [coverWindow('comp_image_boy', window)],
  [
    text('At the Fruit Shop', { name: 'title', x: 40, y: 333, width: 332, lines: 2, style: '大标题_粗', scale: 0.58 }),
    // How much of the course is done.
    frame({ name: 'Frame 2090052871', x: 370, y: 30, width: 104, height: 104 }),
  ],
)
export const complevelItem2 = mapCard(
  'complevelItem2',
  'Unit1',
  [
    art('img_map_review', window, place(window.x, window.y - 60, covers.review(480, 372)), {
      radius: 32,
    }),
  ],
  [text('单元复习', { x: 40, y: 332, style: '小标题_粗' })],
)
export const complevelItem3 = mapCard(
  'complevelItem3',
  'Unit1',
  [art('img_map_test', window, place(window.x, window.y - 60, covers.test(480, 372)), { radius: 32 })],
  [text('单元测试', { x: 40, y: 332, style: '小标题_粗' })],
)

/** The unit's name on the card's edge, where it hides no face. */
function label<const Name extends string>(name: Name) {
  return row({ x: 36, y: -12, height: 56, padding: [0, 22], fill: 'brown', radius: 20 }, [
    text(name, { name, width: 240, hug: true, style: '超小号文字_粗', color: 'label' }),
  ])
}

function mapCard<Name extends string, Unit extends string, Picture extends string, Inner extends string>(
  file: Name,
  unit: Unit,
  shown: readonly DrawnNode<Picture>[],
  words: readonly DrawnNode<Inner>[],
) {
  return component(file, size, [
    paperCard(size, [...shown, locked('locked', size, { x: 452, y: 36 }), ...words]),
    frame({ name: 'current', ...size }, [
      ring(size, 'orange', 'orangeLip'),
      roundButton('play', 446, 354, { size: 132, kind: 'main' }),
    ]),
    label(unit),
    frame({ name: 'done', x: 404, y: -12, width: 96, height: 96 }, [cornerMark('check', 48, 48)]),
  ])
}

/** What is shown where the courses of a level couldn't be loaded. */
export const levelMissing = component('levelMissing', { width: 640, height: 480 }, [
  drawn('img_no_courses', { x: 190, y: 0, width: 260, height: 240 }, picture('basket', 320, 116, 220)),
  text('课程没有加载出来', { x: 320, y: 290, align: 'middle', style: '中号文字', color: 'text' }),
  button('重试', { name: 'again', x: 165, y: 348, width: 310 }),
])

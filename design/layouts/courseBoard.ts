import {
  block,
  classroom,
  colors,
  covers,
  disc,
  room as drawnRoom,
  oval,
  picture,
  place,
  plank,
  scatter,
  shape,
} from '../art'
import {
  backButton,
  backdrop,
  between,
  box,
  component,
  cornerMark,
  drawn,
  frame,
  left,
  locked,
  middle,
  overEdge,
  paperCard,
  progressBar,
  right,
  ring,
  roundButton,
  row,
  screen,
  showLetters,
  spare,
  spread,
  standing,
  text,
  titleBoard,
  widePanel,
} from '../kit'
import { coverWindow } from './parts/coverWindow'

const room = backdrop('classroom', classroom)
const cork = backdrop('cork', width => {
  const next = scatter(8)
  const specks = Array.from({ length: 300 }, () =>
    oval(next() * width, next() * 1242, 6 + next() * 12, 4 + next() * 5, next() > 0.5 ? '#D6A76B' : '#EDCB9B'),
  )
  return block({ x: 0, y: 0, width, height: 1242 }, '#E4BC85') + specks.join('')
})

const board = { width: 2088, height: 936 }
const badge = { width: 470, height: 124 }
const dots = [0, 1, 2, 3, 4] as const

function firstCard<const Name extends string>(name: Name) {
  return frame({ name, x: -158, y: 238, width: 316, height: 408 })
}

/** The courses of a level, pinned on a board that moves sideways sheet by sheet. */
export const levelsSelect = screen('levelsSelect', { background: room }, [
  between(
    { y: 190, before: 60, after: 60 },
    widePanel(board, frame({ width: 2044, height: 892, radius: 52, clip: true, background: cork })),
  ),
  // The place of the first card, for a hint that points at it.
  spread([[firstCard('item0')], [], [], []], 125),
  spread([[firstCard('item0_of_three')], [], []], 269),
  // The board itself, which moves sideways.
  between({ y: 212, before: 82, after: 82 }, frame({ name: 'frame_427320232', width: 2044, height: 892 })),
  middle(
    // The level's number; a tap lets the child choose another one.
    frame({ name: 'frame_427320225', x: 1104 - badge.width / 2, y: 32, ...badge }, [
      box({ width: badge.width, height: 110, radius: 55, fill: '#FCE5B8', lip: { height: 14, color: 'tanLip' } }),
      text('Level 3', {
        name: 'level',
        x: 190,
        y: 56,
        width: 330,
        align: 'middle',
        ...showLetters,
        scale: 1.3,
      }),
      drawn(
        'img_unfold',
        { x: 366, y: 34, width: 76, height: 52 },
        shape('M376 40 h52 q14 0 6 12 l-26 28 q-8 8 -16 0 l-24 -28 q-8 -12 8 -12 Z', colors.brown),
      ),
    ]),
    row(
      // The dots, which say which sheet of the board is in sight.
      { name: 'frame_427320997', x: 904, y: 1172, width: 400, height: 20, gap: 32, along: 'middle' },
      dots.map(dot =>
        frame({ name: `dot_${dot}`, width: 50, height: 14 }, [
          box({ width: 50, height: 14, radius: 7, fill: 'label', opacity: 0.4 }),
          box({ name: `dot_${dot}_here`, width: 50, height: 14, radius: 7, fill: 'label' }),
        ]),
      ),
    ),
  ),
  left(backButton('comp_btn_back')),
  right(
    drawn(
      'img_sheet_plank',
      { x: 1800, y: 36, width: 200, height: 112 },
      plank({ x: 1800, y: 36, width: 200, height: 112 }),
    ),
    text('1/5', {
      name: 'sheet_number',
      x: 1900,
      y: 86,
      width: 140,
      align: 'middle',
      style: '小标题_粗',
      color: 'label',
      shadow: 'brown',
    }),
    // Back to the course that the child is in.
    roundButton('here', 2098, 92, { name: 'frame_427320648' }),
  ),
])

const hung = <const Name extends string>(name: Name, row: 0 | 1) => [
  frame({ name, x: -220, y: 36 + row * 600, width: 440, height: 568 }),
]

/** A sheet of the board, with room for eight courses; up to five hang further apart. */
export const boardSheet = screen('boardSheet', {}, [
  spread([hung('card0', 0), hung('card1', 0), hung('card2', 0), hung('card3', 0)], 60),
  spread([hung('card4', 1), hung('card5', 1), hung('card6', 1), hung('card7', 1)], 60),
])
export const boardSheetOfFive = screen('boardSheetOfFive', {}, [
  spread([hung('card0', 0), hung('card1', 0), hung('card2', 0)], 260),
  spread([hung('card3', 1), hung('card4', 1)], 260),
])

const size = { width: 310, height: 400 } as const
const window = { x: 20, y: 20, width: 270, height: 197, radius: 24 }

const reviewCover = spare('img_board_review', 270, 215, covers.review(270, 215))
const testCover = spare('img_board_test', 270, 215, covers.test(270, 215))

/** The card of a course, a review or a test, held by a pin. */
export const boardCard = component('boardCard', { ...size, pictures: [reviewCover, testCover] }, [
  box({ x: 6, y: 16, ...size, radius: 40, fill: '#5B2B19', opacity: 0.22 }),
  paperCard(size, [
    coverWindow('img_board_cover', window),
    locked('locked', size, { x: 276, y: 30 }),
    row({ name: 'number', x: 20, y: 20, height: 56, padding: [0, 20], fill: 'brown', radius: 20 }, [
      text('12', { name: 'courseNo', width: 100, hug: true, style: '超小号文字_粗', color: 'label' }),
    ]),
    text('At the Fruit Shop', {
      name: 'title',
      x: 155,
      y: 272,
      width: 270,
      lines: 2,
      align: 'middle',
      style: '大标题_粗',
      scale: 0.58,
    }),
    frame({ name: 'progress', width: 310, height: 400 }, [
      progressBar('bar', { x: 30, y: 330, width: 250, height: 36 }),
    ]),
  ]),
  frame({ name: 'current', ...size }, [ring(size, 'orange', 'orangeLip')]),
  frame({ name: 'done', x: 107, y: 304, width: 96, height: 96 }, [cornerMark('check', 48, 48)]),
  drawn(
    'img_pin',
    { x: 133, y: -22, width: 44, height: 48 },
    place(0, 0, disc(155, 5, 18, '#A82A16') + disc(155, 0, 18, colors.red) + disc(150, -5, 5, '#FFFFFF', 0.6)),
  ),
])

// The choice of a level

const shelves = [
  { name: 'Starters(一级）', thing: 'sunflower', levels: [1, 2, 3, 4, 5] },
  { name: 'Movers(二级）', thing: 'maple-leaf', levels: [6, 7, 8, 9, 10] },
  { name: 'Flyers(三级）', thing: 'snowflake', levels: [11, 12, 13, 14, 15] },
  { name: '', thing: 'trophy', levels: [16, 17] },
] as const
const card = { width: 316, height: 172, gap: 32 }
const shelfAt = (index: number) => 400 + index * 240
const wood = { x: 60, width: 2088 }
const moq = overEdge('moq', 1640, shelfAt(3), 330)

/**
 * The page for choosing a level, with the levels on shelves. Each band begins with something that grows or falls in its
 * season.
 */
export const levelChoose = screen('levelChoose', { background: backdrop('shelfRoom', shelfRoom) }, [
  // The shelves hang on the wall: on a narrow screen they stay in its middle.
  standing(
    'middle',
    700,
    moq.behind,
    ...shelves.flatMap(({ name, thing, levels }, index) => [
      box({
        ...wood,
        y: shelfAt(index),
        height: 62,
        radius: 20,
        fill: 'wood',
        lip: { height: 10, color: 'woodDark' },
      }),
      box({ x: wood.x + 20, width: wood.width - 40, y: shelfAt(index) + 4, height: 9, radius: 5, fill: 'woodLight' }),
      drawn(
        `img_shelf_${thing.replace('-', '_')}`,
        { x: index === 3 ? 1940 : 158, y: shelfAt(index) - 146, width: 146, height: 146 },
        picture(thing, index === 3 ? 2013 : 231, shelfAt(index) - 72, 146),
      ),
      text(name, {
        x: 231,
        y: shelfAt(index) + 32,
        align: 'middle',
        style: '小号文字_粗',
        color: 'label',
        shadow: 'brown',
      }),
      ...levels.map((level, column) => levelCard(level, 424 + column * (card.width + card.gap), shelfAt(index))),
    ]),
    moq.paws,
  ),
  middle(titleBoard('选择你要学习的级别')),
  left(backButton('btn_return')),
])

function shelfRoom(width: number) {
  return drawnRoom(width, 1186, { wall: '#CFE4D8', panel: '#B5D5C4', boards: '#DCA970' })
}

/** The card of a level, with the numbers of its courses. The child's own level has the ring and the pin. */
function levelCard<const Level extends number>(level: Level, x: number, foot: number) {
  const { width, height } = card
  return paperCard({ name: `level_${level}`, x, y: foot - height + 12, width, height }, [
    frame({ name: `level_${level}_here`, width, height }, [
      ring({ width, height }, 'orange', 'orangeLip'),
      frame({ x: width - 56, y: -42, width: 96, height: 96 }, [
        roundButton('here', 48, 48, { size: 84, kind: 'main' }),
      ]),
    ]),
    frame({ name: `level_${level}_chosen`, width, height }, [ring({ width, height }, 'lime', 'greenLip')]),
    text(`Level ${level}`, { x: width / 2, y: 56, align: 'middle', style: '大标题_粗' }),
    text(`${30 * level - 29}-${30 * level}`, {
      x: width / 2,
      y: 118,
      align: 'middle',
      style: '小号文字',
      color: 'textSoft',
    }),
  ])
}

import {
  actor,
  block,
  type Color,
  colors,
  cropped,
  disc,
  floatingLog,
  library,
  type PictureName,
  picture,
  place,
  record,
  room,
  rug,
  type Svg,
  stroke,
  sunbeams,
  view,
} from '../art'
import {
  type AnyNode,
  backButton,
  backdrop,
  before,
  box,
  drawn,
  frame,
  left,
  leftOf,
  living,
  middle,
  paperCard,
  right,
  ring,
  roundButton,
  screen,
  text,
  titleBoard,
  titlePlank,
} from '../kit'

const window = { x: 0, y: 0, width: 324, height: 262 }
const ground = (fill: string, floor: string): Svg =>
  block(window, fill) + block({ x: 0, y: 186, width: window.width, height: 76 }, floor)

const letter = place(
  162,
  134,
  block({ x: -118, y: -84, width: 236, height: 168 }, colors.tanLip, 22) +
    block({ x: -118, y: -90, width: 236, height: 166 }, '#FFF6E2', 22) +
    stroke('M-104 -74 L0 14 L104 -74', colors.tan, 11) +
    disc(0, 20, 40, colors.red) +
    picture('paw-prints', 0, 18, 44),
  { turn: -4 },
)
const podium = [
  { x: 42, y: 196, width: 84, height: 80 },
  { x: 122, y: 160, width: 84, height: 110 },
  { x: 202, y: 214, width: 84, height: 60 },
]
const fanned: [PictureName, number, number][] = [
  ['pear', 68, -13],
  ['red-apple', 126, -4],
  ['kite', 190, 5],
  ['fish', 252, 13],
]
const wooden = (fill: Color, top: number) =>
  block({ x: 26, y: top + 8, width: 272, height: 236 - top }, colors.brown, 18) +
  block({ x: 26, y: top, width: 272, height: 236 - top }, fill, 18)

/** The things that show that a child owns something. They move a little. */
const owned = {
  trophy: picture('trophy', 164, 84, 150),
  cards: fanned
    .map(([name, x, turn]) =>
      place(
        x,
        116,
        block({ x: -44, y: -60, width: 88, height: 130 }, colors.tanLip, 18) +
          block({ x: -44, y: -66, width: 88, height: 130 }, colors.paper, 18) +
          picture(name, 0, -22, 66),
        { turn },
      ),
    )
    .join(''),
  library: picture('open-book', 162, 150, 200),
  music: picture('musical-notes', 236, 74, 96),
}

const scenes = {
  report: ground('#F9DCCB', '#EFC3A8') + letter,
  rank:
    place(-390, -46, sunbeams(2208), { scale: 0.5 }) +
    podium.map((step, index) => block(step, index === 1 ? '#E6B57C' : '#D9A066', 10)).join(''),
  cards: ground('#D5E9C4', '#BBD8A2') + wooden(colors.brown, 126),
  library: view(library, 262, 1.3, 0.3, 0.5) + block(window, '#4A2412', 0, 0.25),
  music:
    ground('#CDE6EE', '#A9D2DF') +
    record(130, 138, 184, '#F7CF5E', 'musical-notes') +
    picture('headphone', 236, 156, 140, 8),
  game:
    ground('#C3E6EF', '#5FB9CE') +
    block({ x: 0, y: 100, width: 324, height: 162 }, '#5FB9CE') +
    place(138, 196, floatingLog, { scale: 0.4 }) +
    actor('moq', 134, 200, 178, { motion: 'cheer', moment: 0.5 }) +
    picture('pear', 268, 150, 74),
}

const size = { width: 372, height: 410 }
const apart = 396
const shelf = { x: 2148 - 3 * apart - 40, width: 3 * apart + 40 }
/** How much of the screen's width the shelves take, with their frame. */
const taken = shelf.width + 130

const inWindow = { x: 24, y: 24, width: window.width, height: window.height }
const seen = (name: `img_${string}`, drawing: Svg) => drawn(name, inWindow, place(24, 24, cropped(window, 34, drawing)))

const stirring = (what: keyof typeof owned) => living('floats', seen(`img_my_own_${what}`, owned[what]))
/** A thing in a card's window, which is only shown where the child has some of it. */
const some = <const Name extends string>(name: Name, what: keyof typeof owned) =>
  frame({ name, ...size }, [stirring(what)])

/** A card on the shelf, which leads to something that belongs to the child. */
function thing<const Name extends string, const Inner extends readonly AnyNode[] = []>(
  name: Name,
  scene: keyof typeof scenes,
  label: string,
  at: number,
  inside?: Inner,
) {
  const isNext = scene === 'game'
  const x = shelf.x + 32 + (at % 3) * apart
  return frame({ name, x, y: at < 3 ? 218 : 676, ...size }, [
    ...(isNext ? [ring({ ...size, height: 398 }, 'orange', 'orangeLip')] : []),
    paperCard({ ...size, height: 398 }, [
      seen(`img_my_${scene}`, scenes[scene]),
      ...(inside ?? []),
      text(label, { x: isNext ? 150 : 186, y: 334, align: 'middle', style: '中标题_粗' }),
    ]),
    ...(isNext ? [roundButton('play', 330, 350, { size: 140, kind: 'main' })] : []),
  ])
}

const board = (y: number) => [
  box({ ...shelf, y, height: 56, radius: 10, fill: '#94562A' }),
  box({ ...shelf, y, height: 38, radius: 10, fill: '#C98B52' }),
]

/** The child's own page: two shelves with everything that belongs to it. */
export const myPage = screen(
  'myPage',
  {
    background: backdrop(
      'my_corner',
      width =>
        room(width, 990, { wall: '#CDE5DA', panel: '#B3D6C6', boards: '#DCA970' }) +
        rug(360, 1140, 900, '#E39A72', '#FBE0C0'),
    ),
  },
  [
    leftOf(
      taken,
      1116,
      drawn(
        'img_my_child',
        { x: -320, y: 400, width: 640, height: 740 },
        actor('girl', 0, 1116, 630, { motion: 'speakHappy', moment: 0.4 }),
      ),
    ),
    before(taken, titlePlank('Lily', { name: 'name', middle: 0, y: 1140, width: 290, style: '中标题_粗' })),
    right(
      box({ x: shelf.x - 22, y: 176, width: shelf.width + 44, height: 952, radius: 34, fill: '#7E4A25' }),
      box({ ...shelf, y: 200, height: 910, radius: 20, fill: '#9C6233' }),
      ...board(618),
      ...board(1072),
      thing('reports', 'report', '学习报告', 0),
      thing('ranking', 'rank', '排行榜', 1, [stirring('trophy')]),
      thing('card_box', 'cards', '卡片盒', 2, [
        some('has_cards', 'cards'),
        seen('img_my_box', wooden(colors.wood, 144) + stroke('M50 156 H274', colors.woodLight, 8)),
      ]),
      thing('library', 'library', '绘本', 3, [some('has_books', 'library')]),
      thing('music', 'music', '儿歌', 4, [some('has_music', 'music')]),
      thing('game', 'game', '小游戏', 5),
    ),
    middle(titleBoard('我的')),
    left(backButton('btn_back')),
  ],
)

import {
  type Actor,
  actor,
  block,
  type Color,
  colors,
  cropped,
  crown,
  meadow,
  picture,
  place,
  portrait,
  shape,
  stroke,
  sunbeams,
} from '../art'
import {
  art,
  backButton,
  backdrop,
  box,
  circle,
  component,
  drawn,
  frame,
  image,
  left,
  leftOf,
  middle,
  overEdge,
  panel,
  right,
  row,
  screen,
  spare,
  text,
  titleBoard,
} from '../kit'
import { medalOf, paleMedals, type Rank, rankMedals } from './parts/ranks'

const listPanel = { x: 1088, y: 230, width: 1060, height: 922 }
const list = { x: 22, y: 30, width: 1016, height: 844 }
const fox = overEdge('fox', 1880, listPanel.y, 360)

/** This week's ranking, beside the child's own rank. */
export const rankStage = screen(
  'RankStage',
  {
    background: backdrop('sunbeams', sunbeams),
    pictures: [...rankMedals, ...paleMedals],
  },
  [
    leftOf(1120, 1160, ownRank()),
    right(
      fox.behind,
      panel(listPanel, [
        frame({ name: 'Frame 1171279195', ...list }),
        frame({ name: 'Frame 2090052864', ...list }, startLine()),
      ]),
      fox.paws,
    ),
    middle(titleBoard('本周排行榜')),
    left(backButton('btn_back')),
  ],
)

function ownRank() {
  const card = { x: 48, y: 190, width: 600, height: 770 }
  const centre = card.x + card.width / 2
  return frame({ x: -centre, y: 200, width: 2 * centre, height: card.y + card.height }, [
    panel(card),
    // The animal that lies behind the child, and the one that comes next.
    neighbour('img_medal_before', centre - 202, 'rabbit'),
    neighbour('img_medal_next', centre + 202, 'wolf'),
    art(
      'comp_image_3',
      { x: centre - 190, y: -14, width: 380, height: 380 },
      place(centre - 190, -14, medalOf('otter'), { scale: 380 / 300 }),
    ),
    text('Otter', { name: 'rankName', x: centre, y: 436, width: 500, align: 'middle', style: '大标题_粗' }),
    text('7级', {
      name: '7级',
      x: centre,
      y: 522,
      width: 300,
      align: 'middle',
      style: '中标题_粗',
      color: 'caramel',
    }),
    text('你还差120经验值，即可升级至8级，加油哦！', {
      name: 'des',
      x: centre,
      y: 646,
      width: 530,
      lines: 2,
      align: 'middle',
      style: '中号文字',
    }),
    row({ x: centre - 250, y: 770, width: 500, height: 110, gap: 24, along: 'middle' }, [
      // With a place this week, or without one.
      frame({ name: 'frame_1171278694', width: 84, height: 84 }, [
        drawn('img_ranked', { x: 0, y: 0, width: 84, height: 84 }, picture('trophy', 42, 42, 84)),
      ]),
      frame({ name: 'frame_1171279674', width: 84, height: 84 }, [
        drawn('img_not_ranked', { x: 0, y: 0, width: 84, height: 84 }, picture('running-shoe', 42, 42, 84)),
      ]),
      text('本周排名', { width: 170, style: '中号文字', color: 'textSoft' }),
      text('3', { name: 'ranks', width: 150, hug: true, style: '大标题_粗', scale: 1.2, color: 'caramel' }),
    ]),
  ])
}

function neighbour<const Name extends 'img_medal_before' | 'img_medal_next'>(name: Name, x: number, rank: Rank) {
  const spot = { x: x - 95, y: 128, width: 190, height: 190 }
  return art(name, spot, place(spot.x, spot.y, medalOf(rank, false), { scale: 190 / 300 }))
}

/** Monday morning: nobody has a place yet, and everybody stands at the start. */
function startLine() {
  const window = { x: 24, y: 24, width: list.width - 48, height: 560 }
  const runner = (who: Actor, index: number) =>
    actor(who, 190 + index * 228, 490 + index * 14, 330, { motion: 'run', moment: 0.05 })
  const track =
    place(window.width / 2 - 1104 * 0.62, 560 - 1160 * 0.62, meadow(2208), { scale: 0.62 }) +
    block({ x: 0, y: 380, width: window.width, height: 180 }, '#DDA268') +
    block({ x: 0, y: 380, width: window.width, height: 14 }, '#FFF6E2') +
    stroke(`M0 470 H${window.width}`, '#FFF6E2', 8, 0.7) +
    stroke(`M${window.width - 150} 560 L${window.width - 118} 386`, '#FFFDF7', 22) +
    runner('jim', 0) +
    runner('rabbit', 1) +
    runner('girl', 2) +
    picture('chequered-flag', window.width - 84, 260, 170)
  const centre = { x: list.width / 2, align: 'middle' } as const
  return [
    drawn('img_start_line', window, place(window.x, window.y, cropped({ ...window, x: 0, y: 0 }, 48, track))),
    text('新的一周开始啦！', { ...centre, y: 670, style: '大标题_粗' }),
    text('学完一节课，就能上榜', { ...centre, y: 752, style: '中号文字', color: 'textSoft' }),
  ]
}

const middleLine = 62
const faces: readonly Actor[] = ['girl', 'jim', 'fox', 'rabbit', 'monkey', 'moq']

/** One child of a ranking: place, face, name, places won or lost, and experience. Only the child's own row is tan. */
export const compRankItem = component(
  'compRankItem',
  {
    width: 968,
    height: 134,
    radius: 40,
    fill: 'tan',
    pictures: [
      ...faces.map(name => spare(`img_face_${name}`, 94, 94, portrait(name, 94))),
      ...([1, 2, 3] as const).map(rank => spare(`img_no${rank}`, 110, 110, crown(55, 58, 84, rank))),
    ],
  },
  [
    box({ name: 'own_lip', width: 968, height: 124, radius: 40, fill: 'tan', lip: { height: 10, color: 'tanLip' } }),
    box({ name: 'paper', width: 968, height: 124, radius: 40, fill: '#FBF0D8', lip: { height: 10, color: '#EAD9B6' } }),
    image('img_no1', { x: 25, y: 7, width: 110, height: 110 }),
    frame({ name: 'frame_1171279193', x: 20, width: 120, height: 124 }, [
      text('5', {
        name: '5',
        x: 60,
        y: middleLine,
        width: 120,
        align: 'middle',
        style: '中标题_粗',
        color: 'textSoft',
      }),
    ]),
    circle({ x: 204, y: middleLine + 4, r: 53, fill: 'tanLip' }),
    circle({ x: 204, y: middleLine, r: 53, fill: '#FFFDF7' }),
    art(
      'comp_image_girl2',
      { x: 157, y: middleLine - 47, width: 94, height: 94 },
      place(157, middleLine - 47, portrait('girl', 94)),
      { radius: 47 },
    ),
    text('Mia', { name: 'Mia', x: 288, y: middleLine, width: 280, style: '小标题_粗' }),
    arrow('img_jiantou1', 'M0 -16 L17 11 H-17 Z', colors.lime),
    arrow('img_jiantou2', 'M0 16 L17 -11 H-17 Z', colors.caramel),
    text('2', { name: '123', x: 642, y: middleLine, width: 80, style: '小号文字_粗', color: 'textSoft' }),
    drawn(
      'img_exp',
      { x: 742, y: middleLine - 26, width: 52, height: 52 },
      picture('glowing-star', 768, middleLine, 50),
    ),
    text('1065', { name: '45', x: 928, y: middleLine, width: 130, align: 'end', style: '小标题_粗' }),
  ],
)

function arrow<const Name extends 'img_jiantou1' | 'img_jiantou2'>(name: Name, outline: string, color: Color) {
  const solid = shape(outline, color) + stroke(outline, color, 8)
  return art(name, { x: 584, y: middleLine - 24, width: 48, height: 48 }, place(608, middleLine, solid))
}

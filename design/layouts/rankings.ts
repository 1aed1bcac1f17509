/*
 * Builds the week's ranking, the ladder of animals, and the two kinds of row for a ranking list.
 * The screens hold empty named frames for the rows, and the rows are components of their own, so
 * their widths must agree. Medals are drawn at 300 and scaled to their box. The ladder is one
 * fixed picture, while the medals and titles on it are separate nodes; both take their heights
 * from the same function, which keeps them together.
 */
import { block, type Color, colors, oval, picture, place, shape, stroke, sunbeams } from '../art'
import {
  art,
  backButton,
  backdrop,
  box,
  component,
  drawn,
  frame,
  left,
  leftOf,
  middle,
  overEdge,
  panel,
  right,
  row,
  screen,
  signPicture,
  text,
  titleBoard,
} from '../kit'
import { rankRow, rankRowHeight, rankRowPictures, rowMiddle } from './parts/rankRow'
import { medalOf, paleMedals, type Rank, rankMedals } from './parts/ranks'
import { startLine } from './parts/startLine'

const listPanel = { x: 1088, y: 230, width: 1060, height: 922 }
/**
 * Used for two frames in the same place: one for the rows and one for what stands there without
 * them. Only one of them should be seen at a time.
 */
const list = { x: 22, y: 22, width: 1016, height: 864, radius: 52, clip: true }
/**
 * An animal in two parts, hung on the panel's upper edge. The part behind must come before the
 * panel in the list and the paws after it, or the animal no longer seems to hold the edge.
 */
const fox = overEdge('fox', 1880, listPanel.y, 360)

/** This week's ranking, with the child's own rank beside it. */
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
        // The rows of this week, and what is shown while there are none.
        frame({ name: 'Frame 1171279195', ...list }),
        frame({ name: 'Frame 2090052864', ...list }, startLine(560)),
      ]),
      fox.paws,
    ),
    middle(titleBoard('本周排行榜')),
    left(backButton('btn_back')),
  ],
)

/**
 * Everything is placed around the card's middle, 48 + 600 / 2 = 348. The frame starts at -348 and
 * is 696 wide, so that middle falls on zero, the middle of the space on the left. The height, 190
 * + 770 = 960, reaches from above the card, where the medals rise over it, to its lower edge.
 */
function ownRank() {
  const card = { x: 48, y: 190, width: 600, height: 770 }
  const centre = card.x + card.width / 2
  return frame({ x: -centre, y: 200, width: 2 * centre, height: card.y + card.height }, [
    panel(card),
    // The animals of the rank before the child's own, and of the next one.
    neighbour('img_medal_before', centre - 202, 'rabbit'),
    neighbour('img_medal_next', centre + 202, 'wolf'),
    art(
      'comp_image_3',
      { x: centre - 190, y: -14, width: 380, height: 380 },
      place(centre - 190, -14, medalOf('otter'), { scale: 380 / 300 }),
    ),
    // The medal and its name lead to the ladder of animals.
    frame({ name: 'to_ladder', x: centre - 190, y: -14, width: 380, height: 490 }, [
      box({ x: 10, y: 384, width: 360, height: 92, radius: 46, fill: '#FCE5B8', lip: { height: 12, color: 'tanLip' } }),
      text('Otter', { name: 'rankName', x: 168, y: 428, width: 270, align: 'middle', style: '中标题_粗' }),
      signPicture('forward', 322, 430, 44, 'caramel'),
    ]),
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
      // The pictures for a child with a place this week, and for one without.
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

/**
 * Here x is the medal's middle, not its left edge. The one before lies at 146 and spans 51 to 241,
 * while the large medal begins at 158; so the neighbours come first in the list and the child's
 * medal covers their inner edges.
 */
function neighbour<const Name extends 'img_medal_before' | 'img_medal_next'>(name: Name, x: number, rank: Rank) {
  const spot = { x: x - 95, y: 128, width: 190, height: 190 }
  return art(name, spot, place(spot.x, spot.y, medalOf(rank, false), { scale: 190 / 300 }))
}

/**
 * Shared by both rows, so that the child's own row matches the others. The width of 968 is written
 * again in the calls of rankRow and in the frame for the child's row on the ladder; change them
 * together.
 */
const weekRow = { width: 968, height: rankRowHeight, radius: 40, fill: 'tan', pictures: rankRowPictures } as const

/** How many places were won or lost this week, and the experience. */
const weekFigures = () =>
  [
    arrow('img_jiantou1', 'M0 -16 L17 11 H-17 Z', colors.lime),
    arrow('img_jiantou2', 'M0 16 L17 -11 H-17 Z', colors.caramel),
    text('2', { name: '123', x: 642, y: rowMiddle, width: 80, style: '小号文字_粗', color: 'textSoft' }),
    drawn('img_exp', { x: 742, y: rowMiddle - 26, width: 52, height: 52 }, picture('glowing-star', 768, rowMiddle, 50)),
    text('1065', { name: '45', x: 928, y: rowMiddle, width: 130, align: 'end', style: '小标题_粗' }),
  ] as const

/**
 * The name's node is called 'Mia' here and in the child's own row, so code can fill either one by
 * the same name. The name ends at 288 + 280 = 568, before the arrows at 584.
 */
export const compRankItem = component(
  'compRankItem',
  weekRow,
  rankRow(968, [text('Mia', { name: 'Mia', x: 288, y: rowMiddle, width: 280, style: '小标题_粗' }), ...weekFigures()]),
)

/** The child's own row, with the name that its class knows. */
export const userCompenent = component(
  'userCompenent',
  weekRow,
  rankRow(968, [
    text('Lily', { name: 'Mia', x: 288, y: rowMiddle - 22, width: 280, style: '小标题_粗' }),
    text('李小雨', {
      name: 'realname',
      x: 288,
      y: rowMiddle + 28,
      width: 280,
      style: '超小号文字_细',
      color: 'textSoft',
    }),
    ...weekFigures(),
  ]),
)

/**
 * The outline is drawn around zero and then moved to the middle of the box, 584 + 24 = 608. A
 * stroke of 8 in the same colour adds 4 on each side, so the arrow is about 42 wide in its box of
 * 48. Both arrows get the same place and would cover each other if shown together.
 */
function arrow<const Name extends 'img_jiantou1' | 'img_jiantou2'>(name: Name, outline: string, color: Color) {
  const solid = shape(outline, color) + stroke(outline, color, 8)
  return art(name, { x: 584, y: rowMiddle - 24, width: 48, height: 48 }, place(608, rowMiddle, solid))
}

const ladderSlots = [1, 2, 3, 4, 5] as const
const ladderList = { x: 1088, y: 216, width: 1060, height: 974 }
const moqOnList = overEdge('moq', 1880, ladderList.y, 360)

/** The ladder of animals, with the child's own rank, the one before and the next one. */
export const rankInfo = screen('RankInfo', { background: 'meadow', pictures: [...rankMedals, ...paleMedals] }, [
  leftOf(
    1120,
    1180,
    drawn('img_ladder', { x: -300, y: 150, width: 600, height: 1040 }, ladder()),
    ...ladderSlots.flatMap(slot => {
      // The height that one rung's nodes are measured from. The light behind the child's rank is
      // 152 + 14 = 166 high and ends at y - 90 + 166 = y + 76, exactly where the ladder's step
      // begins; the medal reaches 2 further and so stands on the step.
      const y = rung(slot)
      return [
        frame({ name: `here_${slot}` as const, x: -274, y: y - 90, width: 548, height: 166 }, [
          box({ width: 548, height: 152, radius: 76, fill: '#FFF1C9', lip: { height: 14, color: '#F3C15C' } }),
        ]),
        art(
          `img_rank_${slot}` as const,
          { x: -190, y: y - 92, width: 170, height: 170 },
          place(-190, y - 92, medalOf('otter', false), { scale: 170 / 300 }),
        ),
        text('Crocodile', {
          name: `title_${slot}` as const,
          x: 100,
          y: y - 12,
          width: 230,
          align: 'middle',
          style: '小标题_粗',
          rim: '#FFF6E2',
        }),
      ] as const
    }),
  ),
  right(
    moqOnList.behind,
    panel(ladderList, [
      frame({ name: 'comp_info', x: 22, y: 30, width: 1016, height: 720 }),
      frame({ name: 'start_line', x: 22, y: 30, width: 1016, height: 720 }, startLine(450)),
      box({ x: 60, y: 762, width: 940, height: 8, radius: 4, fill: '#E6D2AE' }),
      frame({ name: 'comp_user', x: 46, y: 794, width: 968, height: rankRowHeight }),
    ]),
    moqOnList.paws,
  ),
  middle(titleBoard('段位徽章')),
  left(backButton('btn_back')),
])

/**
 * Counts from the bottom: slot 1 is the lowest at 300 + 4 * 196 = 1084, and slot 5 the highest at
 * 300.
 */
function rung(slot: number): number {
  return 300 + (5 - slot) * 196
}

/**
 * The shadow comes first, then the rails, then the steps, so that the steps cross in front of the
 * rails. Each rail and step is a dark block with a lighter one over it, which gives it an edge.
 */
function ladder() {
  const rail = (x: number) =>
    block({ x: x - 20, y: 170, width: 40, height: 1010 }, colors.woodDark, 20) +
    block({ x: x - 20, y: 170, width: 15, height: 1000 }, colors.wood, 8)
  const step = (y: number) =>
    block({ x: -264, y: y + 10, width: 528, height: 34 }, colors.woodDark, 17) +
    block({ x: -264, y, width: 528, height: 34 }, colors.woodLight, 17)
  return (
    oval(0, 1176, 290, 12, '#3B1F12', 0.18) +
    rail(-230) +
    rail(230) +
    ladderSlots.map(slot => step(rung(slot) + 76)).join('')
  )
}

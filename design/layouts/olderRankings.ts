import { actor, beach, plank, prize, riverside, star } from '../art'
import {
  backButton,
  backdrop,
  box,
  circle,
  component,
  drawn,
  frame,
  image,
  left,
  middle,
  overEdge,
  panel,
  right,
  roundButton,
  screen,
  spare,
  text,
  titleBoard,
} from '../kit'
import { rankRow, rankRowHeight, rankRowPictures, rowMiddle } from './parts/rankRow'

const width = 1440
const list = { x: 24, y: 30, width: width + 48 }

const chip = <const Name extends string>(name: Name, words: string, x: number, y: number) =>
  [
    box({ x, y: y - 30, width: 190, height: 60, radius: 20, fill: '#FFFDF7' }),
    text(words, { name, x: x + 95, y, width: 180, align: 'middle', style: '超小号文字_粗', color: 'caramelDark' }),
  ] as const

/** The row of a classmate: its progress, and its medals. */
export const classmateRankItem = component(
  'classmateRankItem',
  { width, height: rankRowHeight, pictures: rankRowPictures },
  rankRow(width, [
    text('Mia', { name: 'Mia', x: 288, y: rowMiddle, width: 330, style: '小标题_粗' }),
    ...chip('unit', 'Unit 5', 640, rowMiddle),
    ...chip('episode', 'Episode 2', 846, rowMiddle),
    drawn('img_row_prize', { x: 1186, y: rowMiddle - 46, width: 92, height: 92 }, prize(1232, rowMiddle, 84, 'gold')),
    text('18', { name: 'count', x: 1396, y: rowMiddle, width: 110, align: 'end', style: '小标题_粗' }),
  ]),
)

const own = { x: 366, y: 238, width: 1476, height: 200 }
const fox = overEdge('fox', 626, own.y, 340, 'speak')
const moq = overEdge('moq', 1582, own.y, 350)

/** The ranking by progress: the child's own card above, the classmates below it. */
export const classmatesRank = screen(
  'classmatesRank',
  { background: backdrop('springBank', bank => riverside(bank, 'spring', 980)) },
  [
    middle(
      panel({ x: 336, y: 470, width: 1536, height: 732 }, [frame({ name: 'list', ...list, height: 650 })]),
      fox.behind,
      moq.behind,
      frame(own, [
        drawn(
          'img_own_board',
          { x: 0, y: 0, width: 1476, height: 200 },
          plank({ x: 0, y: 0, width: 1476, height: 200 }),
        ),
        box({ x: 48, y: 20, width: 1380, height: 150, radius: 46, fill: 'tan' }),
        text('NO.8', { name: 'no', x: 90, y: 95, width: 190, style: '中标题_粗' }),
        circle({ x: 356, y: 95, r: 66, fill: '#FFFDF7' }),
        image('img_avatar_mr', { x: 298, y: 37, width: 116, height: 116, radius: 58 }),
        text('Lily', { name: 'name', x: 446, y: 95, width: 230, style: '中标题_粗' }),
        ...chip('unit', 'Unit 3', 690, 95),
        ...chip('episode', 'Episode 2', 896, 95),
        drawn('img_own_prize', { x: 1156, y: 35, width: 120, height: 120 }, prize(1216, 95, 110, 'gold')),
        text('X 9', { name: 'count', x: 1396, y: 95, width: 130, align: 'end', style: '中标题_粗' }),
      ]),
      fox.paws,
      moq.paws,
      titleBoard('同学排行'),
    ),
    left(backButton('btn_back')),
  ],
)

const kinds = {
  star: star(60, 60, 104),
  gold: prize(60, 60, 110, 'gold'),
  sliver: prize(60, 60, 110, 'silver'),
  bronze: prize(60, 60, 110, 'bronze'),
}
const signs = Object.entries(kinds).map(([kind, drawing]) => spare(`img_prize_${kind}`, 120, 120, drawing))

/**
 * The class's ranking by stars or medals. The two small signs beside the large one show where the arrows lead; all
 * three change.
 */
export const medalRank = screen('medalRank', { background: backdrop('beach', beach), pictures: signs }, [
  // The list hides both friends where there is no room beside it.
  left(
    drawn(
      'img_moq_on_beach',
      { x: 62, y: 745, width: 350, height: 445 },
      actor('moq', 243, 1170, 400, { motion: 'cheer', moment: 0.5 }),
    ),
  ),
  right(
    drawn(
      'img_monkey_on_beach',
      { x: 1782, y: 745, width: 364, height: 445 },
      actor('monkey', 1954, 1170, 400, { motion: 'dance', moment: 0.3, mirrored: true }),
    ),
  ),
  middle(
    panel({ x: 336, y: 322, width: 1536, height: 868 }, [
      frame({ name: 'list', ...list, y: 126, height: 706, radius: 52, clip: true }),
    ]),
    circle({ x: 932, y: 326, r: 70, fill: '#F3E7CF', border: { width: 12, color: '#DCC49A' } }),
    image('img_prize_star', { x: 888, y: 282, width: 88, height: 88 }),
    circle({ x: 1276, y: 326, r: 70, fill: '#F3E7CF', border: { width: 12, color: '#DCC49A' } }),
    image('img_prize_sliver', { x: 1232, y: 282, width: 88, height: 88 }),
    circle({
      x: 1104,
      y: 326,
      r: 106,
      fill: '#FFF6DC',
      border: { width: 18, color: 'lime' },
      lip: { height: 8, color: 'greenLip' },
    }),
    image('img_prize_gold', { x: 1032, y: 254, width: 144, height: 144 }),
    roundButton('back', 764, 326, { name: 'previous' }),
    roundButton('forward', 1444, 326, { name: 'next' }),
    titleBoard('金牌榜', { name: 'title' }),
  ),
  left(backButton('btn_back')),
])

/** A row of this ranking: stars are whole and half ones, medals have one number. The child's own row says how well it did. */
export const medalRankItem = component(
  'medalRankItem',
  { width, height: rankRowHeight, pictures: [...rankRowPictures, ...signs] },
  rankRow(width, [
    // The child's own place, from the fourth on.
    frame({ name: 'own_place', x: 10, width: 136, height: 124 }, [
      text('No.', { x: 68, y: 28, align: 'middle', style: '超小号文字_粗' }),
      text('57', { name: 'own_rank', x: 68, y: 78, width: 130, align: 'middle', style: '大标题_粗', scale: 1.1 }),
    ]),
    frame({ name: 'other', x: 288, width: 620, height: 124 }, [
      text('Mia', { name: 'Mia', y: rowMiddle, width: 600, style: '小标题_粗' }),
    ]),
    frame({ name: 'mine', x: 288, width: 620, height: 124 }, [
      text('Lily', { name: 'own_name', y: 40, width: 600, style: '小标题_粗' }),
      text('能获得这么多金牌，好厉害哟！', { name: 'praise', y: 90, width: 620, style: '超小号文字_细' }),
    ]),
    frame({ name: 'halves', x: 920, width: 200, height: 124 }, [
      drawn('img_half_star', { x: 10, y: 26, width: 72, height: 72 }, star(46, rowMiddle, 64, 'half')),
      text('x3', { name: 'half_count', x: 92, y: rowMiddle, width: 100, style: '小标题_粗' }),
    ]),
    image('img_prize_gold', { x: 1180, y: 18, width: 88, height: 88 }),
    text('x12', { name: 'count', x: 1396, y: rowMiddle, width: 120, align: 'end', style: '小标题_粗' }),
  ]),
)

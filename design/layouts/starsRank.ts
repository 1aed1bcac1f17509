import {
  balloon,
  block,
  cloud,
  cloudBank,
  colors,
  cropped,
  farBalloon,
  peeking,
  picture,
  place,
  sky,
  star,
  stroke,
  sun,
} from '../art'
import {
  backButton,
  backdrop,
  box,
  button,
  circle,
  component,
  drawn,
  frame,
  image,
  left,
  leftOf,
  living,
  middle,
  overEdge,
  panel,
  right,
  roundButton,
  screen,
  text,
  titleBoard,
  titlePlank,
} from '../kit'
import { rankRow, rankRowHeight, rankRowPictures, rowMiddle } from './parts/rankRow'
import { startLine } from './parts/startLine'

const list = { x: 1088, y: 216, width: 1060, height: 966 }

const balloons = backdrop(
  'balloons',
  width =>
    sky(width, '#8FCBEA', '#FDEBD2', 'balloons') +
    sun(width * 0.5, 300, 74) +
    cloud(width * 0.18, 330, 300) +
    cloud(width * 0.44, 470, 240, '#FFFFFF', 0.75) +
    cloud(width * 0.86, 200, 260, '#FFFFFF', 0.8) +
    farBalloon(width * 0.44, 250, 0.3, '#E9A13B') +
    farBalloon(width * 0.13, 560, 0.22, '#E58A7B') +
    farBalloon(width * 0.04, 300, 0.42, '#8D6BA0') +
    cloudBank(width, 1180, 330, 60, '#FBE9DF') +
    cloudBank(width, 1226, 250, 190, '#FFFDF8'),
)

const rim = 790
const wide = 520
const moq = peeking('moq', 410, rim, 310, { motion: 'speakHappy', moment: 0.3, mirrored: true })

/** This week's ranking of the beginners; the child's own row stays below the list. */
export const starsRank = screen('StarsRank', { background: balloons }, [
  leftOf(1120, 1190, living('floats', frame({ x: -290, y: 0, width: 580, height: 1190 }, ownBalloon()))),
  right(
    panel(list, [
      frame({ name: 'list', x: 22, y: 30, width: 1016, height: 880 }),
      frame({ name: 'start_line', x: 22, y: 30, width: 1016, height: 880 }, startLine(560)),
      frame({ name: 'list_above', x: 22, y: 30, width: 1016, height: 712 }),
      frame({ name: 'pinned', y: 754, width: 1060, height: 190 }, [
        box({ x: 60, width: 940, height: 8, radius: 4, fill: '#E6D2AE' }),
        frame({ name: 'own', x: 46, y: 32, width: 968, height: rankRowHeight }),
      ]),
    ]),
  ),
  middle(titleBoard('星星榜')),
  left(backButton('btn_back')),
  right(roundButton('question', 2098, 92, { name: 'rules' })),
])

/** The child's balloon, with its place on the envelope, and its scores on the basket. */
function ownBalloon() {
  const x = 290
  const rope = (side: number) => stroke(`M${x + side * 64} 552 L${x + side * (wide / 2 - 24)} ${rim}`, '#A9773F', 12)
  return [
    drawn(
      'img_own_balloon',
      { x: 0, y: 40, width: 580, height: 790 },
      rope(-1) + rope(1) + balloon(x, 56, 1.14, '#45A098') + star(x, 270, 330) + moq.behind,
    ),
    text('当前排名', { x, y: 350, width: 200, align: 'middle', style: '超小号文字_粗' }),
    text('14', { name: 'place', x, y: 262, width: 260, align: 'middle', style: '大标题_粗', scale: 1.8 }),
    circle({ x: x - 116, y: rim - 66, r: 112, fill: '#FFFDF7', lip: { height: 8, color: 'tanLip' } }),
    image('img_avatar_mr', { x: x - 214, y: rim - 164, width: 196, height: 196, radius: 98 }),
    drawn(
      'img_basket',
      { x: x - wide / 2 - 14, y: rim - 6, width: wide + 28, height: 330 },
      block({ x: x - wide / 2, y: rim + 14, width: wide, height: 306 }, colors.brown, 60) +
        block({ x: x - wide / 2, y: rim, width: wide, height: 306 }, colors.wood, 60) +
        block({ x: x - wide / 2 - 14, y: rim - 6, width: wide + 28, height: 40 }, colors.woodLight, 20) +
        moq.paws,
    ),
    text('Lily', {
      name: 'name',
      x: x - 220,
      y: rim + 74,
      width: 310,
      style: '小标题_粗',
      color: 'label',
      shadow: 'brown',
    }),
    text('*2222', {
      name: 'phone',
      x: x + 220,
      y: rim + 74,
      width: 120,
      align: 'end',
      style: '超小号文字_粗',
      color: 'label',
    }),
    ...plaque('score', x - 236, '本周课程', star(0, 0, 56)),
    ...plaque('sum', x + 8, '已学课程', picture('books', 0, 0, 60)),
  ] as const
}

function plaque<const Name extends 'score' | 'sum'>(name: Name, x: number, label: string, sign: string) {
  const y = rim + 116
  const words = { x: x + 114, width: 220, align: 'middle', style: '超小号文字_粗', color: 'textSoft' } as const
  return [
    box({ x, y, width: 228, height: 168, radius: 32, fill: '#FBF0D8' }),
    drawn(`img_${name}_sign`, { x: x + 16, y: y + 14, width: 64, height: 64 }, place(x + 48, y + 46, sign)),
    text('2140', { name, x: x + 90, y: y + 46, width: 130, style: '小标题_粗' }),
    text(label, { ...words, y: y + 98 }),
    text('综合得分', { ...words, y: y + 136 }),
  ] as const
}

/** The row of a child in the beginners' ranking. */
export const starsRankItem = component(
  'starsRankItem',
  { width: 968, height: rankRowHeight, pictures: rankRowPictures },
  rankRow(968, [
    text('Mia', { name: 'Mia', x: 288, y: rowMiddle, width: 420, style: '小标题_粗' }),
    drawn('img_row_star', { x: 738, y: rowMiddle - 30, width: 60, height: 60 }, star(768, rowMiddle, 56)),
    text('1065', { name: '45', x: 928, y: rowMiddle, width: 130, align: 'end', style: '小标题_粗' }),
  ]),
)

const rules = [
  { name: 'img_rule_lesson', drawing: 'open-book', line: '学完一节课，气球就上升' },
  { name: 'img_rule_voice', drawing: 'microphone', line: '自己听，自己说，才算数' },
  { name: 'img_rule_week', drawing: 'spiral-calendar', line: '每到周一，大家重新出发' },
] as const
const rulesPaper = { x: 484, y: 252, width: 1240, height: 930 }
const moqOnRules = overEdge('moq', 704, rulesPaper.y, 390)

/**
 * The rules of the ranking. The first time they come by themselves, with a button to close them; later the question
 * mark opens them, and the arrow closes them.
 */
export const rankRules = screen('rankRules', { fill: 'mask' }, [
  middle(
    moqOnRules.behind,
    panel(rulesPaper, [
      ...rules.flatMap(({ name, drawing, line }, index) => {
        const y = 194 + index * 190
        return [
          box({ x: 70, y: y - 84, width: 1100, height: 168, radius: 48, fill: '#FBF0D8' }),
          circle({ x: 190, y, r: 70, fill: '#FFFDF7' }),
          drawn(name, { x: 138, y: y - 52, width: 104, height: 104 }, picture(drawing, 190, y, 104)),
          text(line, { x: 306, y, style: '中标题_粗' }),
        ]
      }),
      button('我知道了', { name: 'known', x: 291, y: 746, width: 658 }),
      frame({ name: 'balloons', x: 70, y: 690, width: 1100, height: 176 }, [
        drawn('img_rule_balloons', { x: 0, y: 0, width: 1100, height: 176 }, race()),
      ]),
    ]),
    titlePlank('怎样上榜', { middle: 1104, y: rulesPaper.y, width: 500 }),
    moqOnRules.paws,
  ),
  left(backButton('btn_back')),
])

/** The picture of the rules: who has learnt more is higher up. */
function race() {
  const colours = ['#E58A7B', '#45A098', '#E9A13B', '#8D6BA0', '#5FA99C']
  return cropped(
    { x: 0, y: 0, width: 1100, height: 176 },
    48,
    block({ x: 0, y: 0, width: 1100, height: 176 }, '#BFE3EE') +
      cloud(250, 150, 170) +
      cloud(820, 60, 190) +
      colours.map((color, index) => farBalloon(130 + index * 210, 64 - index * 14, 0.17, color)).join(''),
  )
}

const noticePaper = { x: 544, y: 340, width: 1120, height: 690 }
const moqOnNotice = overEdge('moq', 742, noticePaper.y, 410)

/** The notice about lessons that went by too fast, in which a slow turtle wins. */
export const rankNotice = screen('rankNotice', { fill: 'mask' }, [
  middle(
    moqOnNotice.behind,
    panel(noticePaper, [
      drawn(
        'img_slow_and_steady',
        { x: 260, y: 84, width: 600, height: 250 },
        place(
          560,
          200,
          block({ x: -300, y: 84, width: 600, height: 46 }, '#A5CF63', 23) +
            stroke('M-262 107 H-150 M-90 107 H20 M80 107 H190', '#FFFDF7', 10) +
            star(66, -62, 92) +
            place(54, 24, picture('turtle', 0, 0, 190), { mirrored: true }) +
            picture('chequered-flag', 236, 22, 150) +
            picture('rabbit', -190, 30, 130),
        ),
      ),
      text('这周有几节课学得太快啦，分数先不算，再学一遍就好！', {
        name: 'remark',
        x: 560,
        y: 420,
        width: 940,
        lines: 2,
        align: 'middle',
        style: '中号文字',
      }),
      button('我知道了', { name: 'known', x: 320, y: 510, width: 480 }),
    ]),
    titlePlank('刷分', { middle: 1180, y: noticePaper.y }),
    moqOnNotice.paws,
  ),
])

import {
  actor,
  block,
  bookFace,
  type Color,
  canvasHeight,
  colors,
  disc,
  type Metal,
  picture,
  prize,
  riverside,
  type Svg,
  shape,
  shelf,
  stroke,
} from '../art'
import {
  art,
  backButton,
  backdrop,
  box,
  button,
  component,
  drawn,
  frame,
  image,
  left,
  middle,
  right,
  roundButton,
  screen,
  spare,
  text,
  titlePlank,
  wide,
  widest,
} from '../kit'
import { giftStone } from './parts/giftStone'

const roofEdge = 126

/** The bookcase at the end of the island's path, from close by: a shelf for each unit, and a book for each lesson. */
export const lessonShelf = screen('lessonShelf', { background: backdrop('book_house', insideTheHouse) }, [
  wide(frame({ name: 'shelves', y: 232, width: 2208, height: canvasHeight - 232 })),
  middle(
    drawn('img_book_roof', { x: (2208 - widest) / 2, y: roofEdge, width: widest, height: 110 }, roof()),
    titlePlank('Level 1', { name: 'level', middle: 1104, y: 94, width: 420 }),
    roundButton('back', 888, 90, { name: 'previous' }),
    roundButton('forward', 1320, 90, { name: 'following' }),
  ),
  left(backButton('btn_back')),
  right(
    frame({ name: 'trial', x: 1850, y: 34, width: 310, height: 118 }, [
      button('　体验课', { width: 310, kind: 'second' }),
      drawn('img_trial_ticket', { x: 30, y: 8, width: 80, height: 80 }, picture('admission-tickets', 70, 46, 76)),
    ]),
  ),
])

/** The room inside the bookcase: planks behind the books, and the sky above the roof. */
function insideTheHouse(width: number): Svg {
  return (
    riverside(width, 'summer', 900) +
    block({ x: 0, y: 190, width, height: canvasHeight - 190 }, '#8C5632') +
    Array.from({ length: Math.ceil(width / 184) }, (_, index) =>
      block({ x: index * 184 + 90, y: 190, width: 8, height: canvasHeight }, '#7A4827'),
    ).join('')
  )
}

function roof(): Svg {
  const wide = 92
  const tile = (x: number, y: number, fill: Color) =>
    shape(`M${x} ${y} h${wide} v44 a${wide / 2} 34 0 0 1 ${-wide} 0 Z`, fill)
  const row = (y: number, shift: number, tones: [Color, Color]) =>
    Array.from({ length: Math.ceil(widest / wide) + 2 }, (_, index) =>
      tile(index * wide - shift, y, tones[index % 2] ?? tones[0]),
    ).join('')
  const from = (2208 - widest) / 2
  return `<g transform="translate(${from} 0)">${
    block({ x: 0, y: roofEdge, width: widest, height: 60 }, '#CB563B') +
    row(roofEdge + 32, 46, ['#C9563A', '#BF4E34']) +
    row(roofEdge, 92, ['#DB6245', '#D15A3E'])
  }</g>`
}

const unit = { width: 1592, height: 502 } as const
const boardAt = 436
const board = { x: (unit.width - widest) / 2, y: boardAt, width: widest, height: 88 }
const slot = { y: 0, width: 440, height: 480 }

/** The shelf of a unit, with a plate that opens the unit's page. */
export const shelfUnit = component('shelfUnit', unit, [
  drawn('img_unit_board', board, `<g transform="translate(${board.x} 0)">${shelf(widest, boardAt)}</g>`),
  frame({ name: 'plate', x: 0, y: 180, width: 240, height: 170 }, [
    drawn(
      'img_unit_plate',
      { x: 0, y: 0, width: 240, height: 170 },
      stroke('M50 4 V50 M190 4 V50', '#A9773F', 11) +
        block({ x: 4, y: 50, width: 232, height: 112 }, colors.tanLip, 40) +
        block({ x: 4, y: 38, width: 232, height: 110 }, '#FCE5B8', 40) +
        stroke('M200 76 L216 94 L200 112', colors.caramel, 10),
    ),
    text('Unit 1', { name: 'unit', x: 100, y: 93, width: 160, align: 'middle', style: '小标题_粗' }),
  ]),
  frame({ name: 'book_1', x: 256, ...slot }),
  frame({ name: 'book_2', x: 704, ...slot }),
  frame({ name: 'book_3', x: 1152, ...slot }),
])

const book = { x: 16, y: 22, width: 396, height: 428 } as const
const scene = { x: 48, y: 20, width: 326, height: 240, radius: 20 }
const covers: Color[] = ['#4188A5', '#CB573A', '#5F9141', '#3B8781', '#C97C1F', '#80599A']
const medalPart = { width: 120, height: 120 }
const medalOf = (metal: Metal) =>
  disc(60, 64, 58, colors.tanLip) + disc(60, 58, 58, '#FFF9EC') + prize(60, 52, 98, metal)

/** A lesson as a book: with its medal, or with a lock that falls off when the lesson opens. */
export const shelfBook = component(
  'shelfBook',
  {
    width: 440,
    height: 480,
    pictures: [
      ...covers.map((color, index) => spare(`img_episode_${index}`, 406, 428, bookFace(396, 428, color))),
      ...(['silver', 'bronze'] as const).map(metal => spare(`img_medal_${metal}`, 120, 120, medalOf(metal))),
    ],
  },
  [
    frame(book, [
      frame({ name: 'current', x: -16, y: -18, width: 438, height: 456 }, [
        box({ width: 438, height: 450, radius: 34, fill: 'orange', lip: { height: 8, color: 'orangeLip' } }),
      ]),
      image('img_episode_0', { width: 406, height: 428 }),
      image('img_boy', scene),
      text('Episode 1', { name: 'episode', x: 52, y: 304, width: 300, style: '超小号文字_粗', color: '#FFF3D6' }),
      giftStone(226, 272),
      text('Hello, Moq!', {
        name: 'title',
        x: 52,
        y: 356,
        width: 336,
        style: '小标题_粗',
        scale: 0.84,
        color: 'label',
        shadow: 'text',
      }),
      frame({ name: 'closed', width: 406, height: 428 }, [
        box({ ...scene, fill: '#F1E4CB', opacity: 0.66 }),
        frame({ name: 'lock', x: 134, y: 70, width: 140, height: 140 }, [
          image('img_lock', { width: 140, height: 140 }),
        ]),
      ]),
      frame({ name: 'medal', x: 312, y: -18, ...medalPart }, [
        art('img_medal_gold', { x: 0, y: 0, ...medalPart }, medalOf('gold')),
      ]),
      frame({ name: 'play', x: 290, y: 270, width: 162, height: 162 }, [
        roundButton('play', 81, 76, { size: 150, kind: 'main' }),
      ]),
    ]),
  ],
)

const sheet = { x: 449, y: 214, width: 1310, height: 900 }
const stage = { width: 560, height: 768 }

/** The dialog after the first medal: on the left the child celebrates, the right side is for parents. */
export const followAccount = screen('followAccount', { fill: 'mask' }, [
  middle(
    frame({ name: 'sheet', ...sheet }, [
      box({ width: 1310, height: 886, radius: 72, fill: 'wood', lip: { height: 14, color: 'brown' } }),
      box({ x: 22, y: 22, width: 1266, height: 842, radius: 52, fill: 'paper' }),
      drawn('img_first_medal', { x: 56, y: 66, ...stage }, winner()),
      text('爸爸妈妈扫一扫', { x: 960, y: 142, align: 'middle', style: '中标题_粗' }),
      box({ x: 776, y: 198, width: 368, height: 368, radius: 48, fill: '#F0DDB8' }),
      box({ x: 796, y: 218, width: 328, height: 328, radius: 32, fill: '#FFFDF7' }),
      frame({ name: 'code', x: 816, y: 238, width: 288, height: 288 }),
      text('扫码关注TovRin公众号', { x: 960, y: 628, align: 'middle', style: '小号文字', color: 'textSoft' }),
      frame({ name: 'gift', x: 720, y: 690, width: 480, height: 130 }, [
        button('　　领取礼物', { width: 480, kind: 'second' }),
        drawn('img_follow_gift', { x: 74, y: 14, width: 76, height: 76 }, picture('wrapped-gift', 112, 52, 72)),
      ]),
    ]),
    titlePlank('第一枚奖牌！', { middle: 1104, y: sheet.y, width: 660 }),
    roundButton('check', sheet.x + sheet.width - 14, sheet.y + 12, { name: 'close', size: 156, kind: 'main' }),
  ),
])

/** Moq in front of rays, with the medal around his neck. */
function winner(): Svg {
  const x = 56 + stage.width / 2
  const y = 66 + stage.height / 2
  const clip = 'first-medal'
  const foot = 66 + stage.height
  return (
    `<clipPath id="${clip}"><rect x="56" y="66" width="${stage.width}" height="${stage.height}" rx="48"/></clipPath><g clip-path="url(#${clip})">` +
    block({ x: 56, y: 66, ...stage }, '#FFDD94') +
    Array.from(
      { length: 12 },
      (_, index) =>
        `<path d="M0 0 L-80 -700 H80 Z" fill="#FFF3CF" opacity="0.75" transform="translate(${x} ${y}) rotate(${index * 30})"/>`,
    ).join('') +
    block({ x: 56, y: foot - 76, width: stage.width, height: 90 }, '#93C656') +
    '</g>' +
    picture('party-popper', 148, 196, 88, -14) +
    picture('glowing-star', 524, 216, 88, 12) +
    actor('moq', x, foot - 34, 560, { motion: 'cheer', moment: 0.5 }) +
    prize(x + 8, foot - 200, 160, 'gold')
  )
}

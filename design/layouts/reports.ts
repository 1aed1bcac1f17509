/*
 * Builds the screens for one letter and for all letters, the envelope that stands for a lesson,
 * and a tall poster for sharing. The screens keep empty frames that are filled elsewhere. On the
 * poster, what stays the same is painted into one large picture, and the words, stars and code
 * that can change lie over it as nodes. Both layers measure from the same ticket, so moving it
 * moves the two together.
 */
import {
  actor,
  block,
  bubble,
  colors,
  cropped,
  desk,
  disc,
  flower,
  oval,
  type PictureName,
  picture,
  place,
  seal,
  shape,
  star,
  stroke,
} from '../art'
import {
  art,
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
  middle,
  right,
  ring,
  roundButton,
  screen,
  spare,
  text,
  titleBoard,
  wide,
} from '../kit'

/** The letter about a lesson on a desk; the code takes it out of its envelope. */
export const studyReport = screen('studyReport', { background: backdrop('letter_desk', desk) }, [
  middle(
    frame({ name: 'letter', x: 469, y: 0, width: 1270, height: 1242 }),
    button('更多报告', { name: 'more', x: 949, y: 1110, width: 310, kind: 'second' }),
  ),
  left(backButton('btn_back')),
  right(roundButton('share', 2098, 92, { name: 'share' })),
])

/**
 * Stripes of 160 across a wall of any width. The count is rounded up, so a width of 2208 gets 14
 * stripes, 2240 in all, and no gap is left at the right.
 */
const wallAndShelves = (width: number) =>
  Array.from({ length: Math.ceil(width / 160) }, (_, index) =>
    block({ x: index * 160, y: 0, width: 160, height: 1242 }, index % 2 ? '#CFE4D8' : '#D8EADF'),
  ).join('')

/** The page with all letters, in the order of their lessons. */
export const reportList = screen('reportList', { background: backdrop('letters_wall', wallAndShelves) }, [
  wide(frame({ name: 'letters', y: 170, width: 2208, height: 1072 })),
  middle(titleBoard('我的报告')),
  left(backButton('btn_back')),
])

/**
 * The lesson's picture ends at 60 + 270 = 330, a little below the lowest point of the envelope's
 * edge, so its lower edge stays hidden.
 */
const window = { x: 64, y: 60, width: 452, height: 270 }
/**
 * The front of the envelope, in the coordinates of the letter's frame and not of its own box. Its
 * upper edge falls from 226 near the sides to about 325 in the middle. It has to be drawn after
 * the sheet and the picture, which then look out above that edge.
 */
const front =
  'M10 246 Q10 212 40 226 L256 318 Q290 332 324 318 L540 226 Q570 212 570 246 V426 Q570 456 540 456 H40 Q10 456 10 426 Z'

/** A letter on its shelf. A picture of the lesson looks out, so that a child who can't read finds it. */
export const standingLetter = component('standingLetter', { width: 600, height: 536 }, [
  frame({ x: 10, width: 580, height: 470 }, [
    frame({ name: 'newest', x: 8, y: 22, width: 564, height: 434 }, [
      box({ x: 18, width: 528, height: 300, radius: 44, fill: 'orange' }),
      frame({ y: 190, width: 564, height: 244 }, [ring({ width: 564, height: 244 }, 'orange', 'orangeLip')]),
    ]),
    box({ x: 40, y: 36, width: 500, height: 380, radius: 32, fill: '#FFFBF0' }),
    image('img_boy', { ...window, radius: 20 }),
    drawn(
      'img_envelope_front',
      { x: 0, y: 200, width: 580, height: 262 },
      shape(front, '#E6BD85') +
        shape('M20 448 L250 340 Q290 320 330 340 L560 448 Q552 456 540 456 H40 Q28 456 20 448 Z', '#F3D5A6') +
        seal(502, 364, 108),
    ),
    circle({ x: 78, y: 362, r: 50, fill: '#FFFBF0' }),
    text('U1', { name: 'unit', x: 78, y: 362, width: 96, align: 'middle', style: '小标题_粗', color: '#A7112E' }),
    text('Lesson1', { name: 'lesson', x: 290, y: 412, width: 300, align: 'middle', style: '小标题_粗' }),
  ]),
])

const poster = { width: 1440, height: 2560 } as const
const half = poster.width / 2
const ticket = { x: 80, y: 1030, width: poster.width - 160, height: 1450 }
/**
 * The line where the ticket seems to tear, at 1030 + 872 = 1902. The title and figures stay above
 * it; the fox, its words and the code are placed below, from 1966 on.
 */
const tear = ticket.y + 872
const low = tear + 64
/**
 * The left edge of the code's square: 80 + 1280 - 552 = 808. The square is 492 wide and so ends 60
 * before the ticket's right edge. The frame for the code itself lies 50 further in, on the white.
 */
const code = ticket.x + ticket.width - 552

/**
 * Painted from back to front: sky and rays, hill, animal, sign, ticket, and then what lies on the
 * ticket. The 14 rays start behind the animal at (720, 760), about 25.7 degrees apart. The 25 dots
 * of the tear run from 168 to 168 + 24 * 46 = 1272, 88 from either edge, so another ticket width
 * needs another count. The notches are discs in the ground's yellow and only look cut out. The fox
 * is placed 200 below the ticket's end, and the crop cuts off what hangs over.
 */
const ground =
  block({ x: 0, y: 0, ...poster }, '#FFD74D') +
  Array.from({ length: 14 }, (_, index) =>
    place(half, 760, shape('M0 0 L-190 -2000 H190 Z', '#FFDD98', 0.8), { turn: (index / 14) * 360 }),
  ).join('') +
  star(150, 470, 120, 'full', -14) +
  star(1290, 430, 140, 'full', 12) +
  star(250, 800, 84, 'full', -14) +
  star(1210, 770, 90, 'full', 12) +
  oval(half, 1130, 640, 220, '#5FA53A') +
  oval(half, 1146, 640, 220, '#86BF55') +
  [-470, -330, 350, 490].map((dx, index) => flower(half + dx, 1004 + (index % 3 ? 0 : 40), 92)).join('') +
  actor('moq', half, 982, 616, { motion: 'cheer', moment: 0.5 }) +
  stroke(`M${half - 330} -10 V90 M${half + 330} -10 V90`, '#A9773F', 18) +
  block({ x: half - 430, y: 62, width: 860, height: 156 }, colors.brown, 44) +
  block({ x: half - 430, y: 46, width: 860, height: 156 }, colors.wood, 44) +
  stroke(`M${half - 370} 66 H${half + 370}`, colors.woodLight, 12) +
  block({ x: half - 300, y: 234, width: 600, height: 104 }, '#FF841A', 52) +
  block({ ...ticket, y: ticket.y + 22 }, '#A84300', 80, 0.32) +
  block(ticket, '#FFFBF0', 80) +
  Array.from({ length: 25 }, (_, index) => disc(ticket.x + 88 + index * 46, tear, 9, '#F6B37F')).join('') +
  disc(ticket.x, tear, 40, '#FFD74D') +
  disc(ticket.x + ticket.width, tear, 40, '#FFD74D') +
  bubble({ x: ticket.x + 60, y: low, width: 600, height: 170 }, { x: ticket.x + 300, y: low + 230 }) +
  cropped(
    ticket,
    80,
    actor('fox', ticket.x + 290, ticket.y + ticket.height + 200, 480, { motion: 'speakHappy', moment: 0.3 }),
  ) +
  block({ x: code, y: low - 4, width: 492, height: 492 }, '#F6B37F', 64) +
  block({ x: code + 30, y: low + 26, width: 432, height: 432 }, '#FFFFFF', 40)

/**
 * Two of these fit side by side: 140 to 700 and 740 to 1300, with 60 left at either edge of the
 * ticket. They end at 1030 + 500 + 290 = 1820, above the tear. Only the figure has a name, so the
 * label and the unit stay as they are written here.
 */
function fact<const Name extends string>(name: Name, x: number, thing: PictureName, label: string, unit: string) {
  return frame({ x, y: ticket.y + 500, width: 560, height: 290, radius: 56, fill: '#FFF0C8' }, [
    drawn(`img_fact_${thing}`, { x: 38, y: 69, width: 152, height: 152 }, picture(thing, 114, 145, 152)),
    text(label, { x: 214, y: 84, style: '中标题_粗' }),
    text('286', { name, x: 214, y: 192, width: 240, style: '大标题_粗', color: '#E0610A', scale: 1.7 }),
    text(unit, { x: 530, y: 206, align: 'end', style: '中标题_粗' }),
  ])
}

/**
 * The full stars and the spare half star share this size, so one can replace the other in place. A
 * star of 220 sits in the middle, at 115. The four middles are 232 apart around 720, at 372, 604,
 * 836 and 1068, and the inner two stand 26 higher.
 */
const starSize = { width: 230, height: 230 }

/** The report for friends and family, shaped like a ticket, which is sent as one picture. */
export const reportPoster = component(
  'reportPoster',
  { ...poster, pictures: [spare('img_poster_star_half', 230, 230, star(115, 115, 220, 'half'))] },
  [
    drawn('img_report_poster', { x: 0, y: 0, ...poster }, ground),
    text('Lily宝贝', {
      name: 'name',
      x: half,
      y: 118,
      width: 780,
      align: 'middle',
      style: '大标题_粗',
      scale: 1.4,
      color: 'label',
      shadow: 'brown',
    }),
    text('今日大冒险测评', { x: half, y: 286, align: 'middle', style: '大标题_粗', color: '#FFFBF0' }),
    ...([0, 1, 2, 3] as const).map(index =>
      art(
        `img_poster_star_${index}`,
        { x: half + (index - 1.5) * 232 - 115, y: ticket.y - (index % 3 ? 59 : 33), ...starSize },
        star(half + (index - 1.5) * 232, ticket.y + (index % 3 ? 56 : 82), 220, 'full'),
      ),
    ),
    text('已完成第 7 天的英语冒险', {
      name: 'day',
      x: half,
      y: ticket.y + 268,
      width: 1160,
      align: 'middle',
      style: '大标题_粗',
    }),
    text('《 At the Fruit Shop 》', {
      name: 'title',
      x: half,
      y: ticket.y + 396,
      width: 1200,
      align: 'middle',
      style: '大标题_粗',
      color: '#E0610A',
      scale: 1.4,
    }),
    fact('spoken', ticket.x + 60, 'studio-microphone', '累计开口', '次'),
    fact('words', half + 20, 'open-book', '累积浸泡单词', '个'),
    frame({ name: 'slogan', x: ticket.x + 100, y: low + 40, width: 520, height: 90 }, [
      text('一起来冒险吧！', { x: 260, y: 45, align: 'middle', style: '大标题_粗' }),
    ]),
    frame({ name: 'code', x: code + 50, y: low + 46, width: 392, height: 392 }),
    text('N1270080', {
      name: 'serial',
      x: code + 492,
      y: ticket.y + ticket.height + 50,
      width: 400,
      align: 'end',
      style: '小标题_粗',
      color: '#94562A',
    }),
  ],
)

import {
  actor,
  block,
  bubble,
  bunting,
  classroom,
  colors,
  cropped,
  disc,
  market,
  meadow,
  mole,
  picture,
  place,
  room,
  type Svg,
  star,
  stepDots,
  stroke,
  view,
} from '../art'
import {
  art,
  backButton,
  backdrop,
  canvas,
  component,
  drawn,
  frame,
  left,
  middle,
  panel,
  roundButton,
  screen,
  spare,
  text,
  titleBoard,
  wide,
} from '../kit'

const dots = { x: 0, y: 0, width: 320, height: 60 }
const dotsAt = (page: number) => stepDots(160, 30, 4, page, 64, colors.lime)

/** Four pictures for parents, which tell what a child learns here. Each swipe goes on by one picture. */
export const showAds = screen(
  'showAds',
  {
    background: backdrop(
      'learning_room',
      width =>
        room(width, 1090, { wall: '#CDE5DA', panel: '#B3D6C6', boards: '#DCA970' }) +
        bunting(-30, 10, width / 2 + 30, 60) +
        bunting(width / 2, 10, width / 2 + 30, 60),
    ),
    pictures: [1, 2, 3].map(page => spare(`img_learning_dots_${page}`, dots.width, dots.height, dotsAt(page))),
  },
  [
    wide(frame({ name: 'strip', ...canvas })),
    middle(frame({ ...dots, x: 944, y: 1122 }, [art('img_learning_dots', dots, dotsAt(0))]), titleBoard('这里学什么')),
    left(backButton('btn_back')),
  ],
)

const part = { width: 1300, height: 838 } as const
const window = { x: 46, y: 50, width: part.width - 92, height: 590 }
const w = window.width
const h = window.height

const petals = (x: number, y: number): Svg =>
  Array.from({ length: 20 }, (_, index) => {
    const long = 18 + 30 * Math.abs(Math.sin(index * 1.7))
    return place(x, y, stroke(`M0 -96 V${-96 - long}`, colors.yellow, 13), { turn: index * 18 })
  }).join('') +
  disc(x, y, 82, '#FCE5B8') +
  picture('studio-microphone', x, y, 118)

const card = (x: number, y: number, turn: number, thing: Svg) =>
  place(
    x,
    y,
    block({ x: -80, y: 0, width: 160, height: 178 }, colors.tanLip, 26) +
      block({ x: -80, y: -8, width: 160, height: 176 }, colors.paper, 26) +
      place(0, 80, thing) +
      block({ x: -10, y: -34, width: 20, height: 52 }, colors.woodLight, 8),
    { turn },
  )

const scenes: Svg[] = [
  view(market, h, 1.3, 0.08, 0.74) +
    actor('teacher', w * 0.24, h + 20, h * 0.86, { motion: 'speak', moment: 0.5 }) +
    bubble({ x: w * 0.38, y: 44, width: 330, height: 190 }, { x: w * 0.32, y: 200 }) +
    picture('red-apple', w * 0.38 + 165, 134, 124) +
    actor('girl', w * 0.78, h + 20, h * 0.74, { motion: 'listen', moment: 0.45, mirrored: true }),
  view(classroom, h, 1.24, 0.02, 0.82) +
    actor('girl', w * 0.25, h + 20, h * 0.8, { motion: 'speakHappy', moment: 0.4 }) +
    bubble({ x: w * 0.41, y: 46, width: 470, height: 170 }, { x: w * 0.37, y: 232 }) +
    [0, 1, 2].map(index => picture('red-apple', w * 0.41 + 105 + index * 130, 128, 108)).join('') +
    petals(w * 0.53, h * 0.68) +
    actor('moq', w * 0.8, h + 20, h * 0.74, { motion: 'cheer', moment: 0.5, mirrored: true }),
  view(market, h, 1.2, 0.02, 0.84) +
    actor('fox', w * 0.74, h + 16, h * 0.8, { motion: 'speakHappy', moment: 0.4, mirrored: true }) +
    [0, 1, 2].map(index => picture('red-apple', w * 0.5 - 52 + index * 50, h * 0.74 - (index % 2) * 24, 92)).join('') +
    picture('basket', w * 0.5, h * 0.86, 200) +
    actor('jim', w * 0.27, h + 16, h * 0.78, { motion: 'speak', moment: 0.5 }) +
    [-1, 0, 1].map(at => star(w * 0.5 + at * 120, at ? 92 : 72, at ? 100 : 124, 'full', at * 10)).join(''),
  view(meadow, h, 1.24, 0.02, 0.86) +
    place(w * 0.72, h + 40, mole(0, 0, 1.25, { drawing: picture('lemon', 0, 0, 120) })) +
    stroke(`M-10 26 Q${w / 2} 86 ${w + 10} 26`, '#A9773F', 11) +
    card(w * 0.1, 70, -4, picture('pear', 0, 0, 104)) +
    card(w * 0.52, 90, 0, picture('kite', 0, 0, 104)) +
    card(w * 0.9, 70, 4, picture('umbrella', 0, 0, 104)) +
    actor('moq', w * 0.32, h + 20, h * 0.8, { motion: 'run', moment: 0.2 }),
]
const framed = scenes.map(scene => cropped({ x: 0, y: 0, width: w, height: h }, 48, scene))

const rope = (x: number): Svg => stroke(`M${x} -10 V230`, '#A9773F', 14) + stroke(`M${x - 3} -10 V230`, colors.tan, 6)

/** One of the four pictures, as high as the room's title. */
export const learningPanel = component(
  'learningPanel',
  {
    width: part.width,
    height: 1090,
    pictures: framed.slice(1).map((scene, index) => spare(`img_learning_${index + 1}`, w, h, scene)),
  },
  [
    drawn(
      'img_learning_ropes',
      { x: 180, y: 0, width: part.width - 360, height: 230 },
      rope(200) + rope(part.width - 200),
    ),
    panel({ y: 212, ...part }, [
      art('img_learning', window, place(window.x, window.y, framed[0] ?? '')),
      text('听懂', { name: 'title', x: 74, y: 718, width: 180, style: '大标题_粗', scale: 1.2, color: 'green' }),
      text('在故事里，听懂新单词', { name: 'line', x: 262, y: 720, width: 760, style: '中标题_粗' }),
      frame({ name: 'forward', x: part.width - 210, y: 680, width: 190, height: 190 }, [
        roundButton('forward', 95, 90, { size: 176, kind: 'main' }),
      ]),
      frame({ name: 'done', x: part.width - 210, y: 680, width: 190, height: 190 }, [
        roundButton('check', 95, 90, { size: 176, kind: 'main' }),
      ]),
    ]),
  ],
)

import {
  block,
  bubble,
  canvasHeight,
  colors,
  disc,
  jetty,
  type PictureName,
  picture,
  place,
  ripples,
  type Svg,
  worlds,
} from '../art'
import {
  art,
  backButton,
  backdrop,
  box,
  component,
  drawn,
  frame,
  image,
  left,
  locked,
  overEdge,
  paperCard,
  right,
  ring,
  roundButton,
  screen,
  text,
  wide,
} from '../kit'
import { childPicture } from './parts/childPicture'

const deck = 1100

const shore = backdrop(
  'unit_river',
  width =>
    place(-930, -110, worlds[0]?.draw() ?? '') +
    block({ x: 0, y: 742, width, height: 500 }, '#62BDD1') +
    ripples(width, 770, 1080, '#93D8E2', 11) +
    jetty(width, deck),
)

const menu = { x: 44, y: 226, width: 224, height: 860 }

/** A unit of the island, with its lessons, the words before each, and three buttons on the left. */
export const unitIndex = screen('unitIndex', { background: shore }, [
  wide(frame({ name: 'entries', width: 2208, height: canvasHeight })),
  left(
    box({ ...menu, radius: 56, fill: 'wood', lip: { height: 14, color: 'brown' } }),
    frame({ name: 'menu', ...menu }),
    backButton('btn_back'),
  ),
  right(
    childPicture('me', 2002),
    text('我的', { x: 2078, y: 214, align: 'middle', style: '小标题_粗', color: 'label', rim: '#2B7F98' }),
  ),
])

const entry = { width: 372, height: 500 } as const
const moq = overEdge('moq', 152, 0, 470)
const says = { x: 436, y: 54, width: 790, height: 272 }

/** Moq, who asks what to do, and looks over the first card, whose upper edge is at 434. */
export const unitFriend = component('unitFriend', { width: 1240, height: 434 }, [
  frame({ y: 434, width: 304, height: 1 }, [moq.behind]),
  drawn('img_unit_question', { x: 250, y: 0, width: 990, height: 350 }, bubble(says, { x: 298, y: 250 })),
  text('What’s your name?', {
    x: says.x + says.width / 2,
    y: says.y + 106,
    align: 'middle',
    style: '大标题_粗',
    scale: 1.28,
  }),
  text('你叫什么名字?', {
    x: says.x + says.width / 2,
    y: says.y + 204,
    align: 'middle',
    style: '大号文字',
    color: 'textSoft',
  }),
])

const window = { x: 22, y: 22, width: 328, height: 322, radius: 32 }

/** A card for the words before a lesson, or for the lesson itself. */
export const unitEntry = component('unitEntry', entry, [
  box({ x: 4, y: 492, width: 364, height: 28, radius: 14, fill: 'brown', opacity: 0.28 }),
  paperCard(entry, [
    box({ ...window, fill: '#FBEFD4' }),
    art('img_unit_words', window, wordCards(), { radius: 32 }),
    image('img_boy', window),
    locked('closed', entry, { x: 330, y: 30 }),
    text('Words to know', { name: 'title', x: 34, y: 392, width: 324, style: '小标题_粗', scale: 0.96 }),
    text('单词预习', { name: 'about', x: 34, y: 442, width: 220, style: '超小号文字_细', color: 'textSoft' }),
  ]),
  frame({ name: 'current', ...entry }, [
    ring(entry, 'orange', 'orangeLip'),
    roundButton('play', 332, 504, { size: 150, kind: 'main' }),
  ]),
  frame({ name: 'medal', x: 288, y: -36, width: 120, height: 120 }, [
    image('img_medal_gold', { width: 120, height: 120 }),
  ]),
  frame({ name: 'paws', width: 304, height: 60 }, [moq.paws]),
])

function wordCards(): Svg {
  const card = (thing: PictureName, x: number, y: number, turn: number) =>
    place(
      x,
      y,
      block({ x: -62, y: -66, width: 124, height: 146 }, colors.tanLip, 22) +
        block({ x: -62, y: -74, width: 124, height: 144 }, colors.paper, 22) +
        picture(thing, 0, -4, 88),
      { turn },
    )
  return (
    block({ ...window }, '#CDE6EE', 32) +
    disc(186, 200, 138, '#FFFDF7', 0.6) +
    card('red-apple', 112, 118, -8) +
    card('cat', 258, 126, 7) +
    card('sun', 118, 264, 6) +
    card('balloon', 262, 270, -7)
  )
}

import { undersea } from '../backgrounds'
import { bunting } from '../interiors'
import { picture } from '../pictures'
import { block, disc, oval, place, type Svg, shape, stroke } from '../svg'
import { colors } from '../tokens'
import { steam } from '../words/parts'
import { far, loose, on, type Piece, type Scene, type Story, who } from './page'
import { olive } from './props'

const counter = { x: 520, width: 700, top: 430, feet: 600 }

const seabed = (): Svg => far(width => undersea(width, false))

/** The café behind its counter: the wall with shelves, and the striped roof. */
const cafe = (): Svg =>
  shape('M420 600V110Q420 70 470 70H1270Q1320 70 1320 110V600Z', '#F3D9B4') +
  shape('M420 330H1320V600H420Z', '#E7BD85') +
  block({ x: 480, y: 186, width: 190, height: 14 }, '#B9743A', 6) +
  [510, 570, 630].map((x, index) => picture(['honey-pot', 'teapot', 'jar'][index] ?? '', x, 158, 56)).join('') +
  block({ x: 1070, y: 186, width: 190, height: 14 }, '#B9743A', 6) +
  [1100, 1165, 1230].map(x => picture('teacup-without-handle', x, 162, 50)).join('') +
  Array.from({ length: 10 }, (_, index) => {
    const x = 390 + index * 96
    const fill = index % 2 ? '#FFF4E0' : '#E9766A'
    return shape(`M${x} 40H${x + 96}V112Q${x + 48} 160 ${x} 112Z`, fill)
  }).join('') +
  block({ x: 380, y: 30, width: 980, height: 22 }, '#B9743A', 10)

const bar = (): Svg =>
  block({ x: counter.x - 60, y: counter.top, width: counter.width + 120, height: 176 }, '#4FA79B', 14) +
  [0, 1, 2, 3, 4]
    .map(index =>
      block({ x: counter.x - 40 + index * 160, y: counter.top + 40, width: 140, height: 112 }, '#3A877D', 12),
    )
    .join('') +
  block({ x: counter.x - 80, y: counter.top - 14, width: counter.width + 160, height: 30 }, '#FFF3DC', 14)

/** The café's sign, which has a cup in place of letters. */
const sign = (): Svg =>
  disc(870, 66, 62, '#B9743A') + disc(870, 66, 52, '#FFF6E2') + picture('hot-beverage', 870, 66, 72)

const onTheBar = (name: string, x: number, size: number, is = name): Piece =>
  loose(name, x, counter.top - size * 0.42, size, { is })

/** Olive behind her counter, which hides the arms that she stands on. */
const atWork = (hands: Parameters<typeof olive>[3], look: Record<string, string> = {}): Scene => [
  seabed(),
  cafe(),
  olive(870, 590, 430, hands, look),
  bar(),
  sign(),
]

const crab = (x: number, feet: number, size: number): Piece => on('crab', x, feet, size)
const whale = (x: number, y: number, size: number, right = false): Piece =>
  loose('spouting-whale', x, y, size, { right, is: 'whale' })

const table = (x: number, feet: number): Svg =>
  oval(x, feet, 120, 12, '#3E2217', 0.2) +
  block({ x: x - 12, y: feet - 110, width: 24, height: 108 }, '#B9743A', 8) +
  block({ x: x - 56, y: feet - 14, width: 112, height: 16 }, '#B9743A', 8) +
  oval(x, feet - 112, 136, 22, '#D39A5C') +
  oval(x, feet - 118, 136, 22, '#FFF3DC')

/** The café, seen from afar. */
const outside = (): Svg => seabed() + place(516, 308, cafe() + bar() + sign(), { scale: 0.4 })

export const theOctopusCafe: Story = {
  cover: () => [
    ...atWork(
      [
        [640, 240],
        [1100, 240],
        [700, 400],
        [1040, 400],
      ],
      { mouth: 'smile' },
    ),
    onTheBar('shortcake', 620, 110, 'cake'),
    onTheBar('hot-beverage', 1120, 96, 'cup'),
  ],
  pages: [
    () => [
      ...atWork(
        [
          [660, 250],
          [1080, 250],
        ],
        { mouth: 'wide' },
      ),
      bunting(450, 452, 840, 14),
      onTheBar('shortcake', 600, 110, 'cake'),
      onTheBar('pot-of-food', 1130, 110, 'soup'),
      who('snail', 240, 600, 160, { motion: 'speakHappy', moment: 0.5 }),
      loose('tropical-fish', 1510, 300, 120, { is: 'fish' }),
    ],
    () => [
      ...atWork([
        [640, 340],
        [1080, 330],
        [690, 410],
        [1170, 350],
      ]),
      loose('cooking', 610, 330, 150, { is: 'pan' }),
      steam(600, 270, 80),
      onTheBar('hot-beverage', 1080, 100, 'cup'),
      onTheBar('hot-beverage', 1180, 100, 'cup'),
      loose('bubbles', 1130, 270, 90),
    ],
    () => [
      ...atWork(
        [
          [650, 230],
          [1090, 230],
          [600, 340],
        ],
        { mouth: 'wide', eyes: 'happy' },
      ),
      who('grandmaTurtle', 1500, 610, 280, { mirrored: true }),
      crab(280, 610, 170),
      loose('tropical-fish', 1450, 200, 110, { is: 'fish' }),
    ],
    () => [
      outside(),
      table(420, 600),
      loose('bowl-with-spoon', 420, 452, 110, { is: 'soup' }),
      crab(200, 610, 190),
      whale(1300, 290, 420),
      ...[0, 1, 2, 3, 4, 5, 6, 7, 8].map(index => {
        const row = index < 4 ? 0 : index < 7 ? 1 : 2
        const first = [0, 4, 7][row] ?? 0
        return loose('sandwich', 1010 + (index - first + row / 2) * 92, 580 - row * 66, 96)
      }),
    ],
    () => [
      ...atWork(
        [
          [640, 330],
          [1100, 330],
          [590, 400],
          [1150, 400],
        ],
        { mouth: 'open', brows: 'worried' },
      ),
      ...[0, 1, 2, 3].flatMap(index => [
        onTheBar('sandwich', 500 + index * 62, 84),
        onTheBar('sandwich', 1070 + index * 56, 84),
      ]),
      ...[0, 1, 2].flatMap(index => [
        loose('sandwich', 532 + index * 62, 340, 84),
        loose('sandwich', 1098 + index * 56, 340, 84),
      ]),
      loose('droplet', 760, 200, 40, { is: 'water' }),
      loose('droplet', 984, 200, 40, { is: 'water' }),
    ],
    () => [
      ...atWork(
        [
          [690, 270],
          [1060, 290],
        ],
        { mouth: 'small', brows: 'raised' },
      ),
      onTheBar('pot-of-food', 620, 130, 'soup'),
      loose('salt', 640, 262, 96, { turn: -150, is: 'sugar' }),
      stroke('M624 312V350M640 316V356M610 318V346', '#FFFFFF', 6),
      onTheBar('shortcake', 1130, 150, 'cake'),
      who('snail', 1130, 324, 100, { shadow: false }),
    ],
    () => [
      outside(),
      table(420, 600),
      table(1300, 600),
      crab(210, 610, 190),
      loose('bowl-with-spoon', 440, 446, 120, { is: 'soup' }),
      loose('red-exclamation-mark', 210, 380, 80),
      who('grandmaTurtle', 1520, 610, 320, { mirrored: true, pose: { parts: { mouth: 'open', brows: 'raised' } } }),
      loose('shortcake', 1290, 430, 140, { is: 'cake' }),
      who('snail', 1290, 386, 90, { shadow: false }),
      stroke('M1200 400Q1180 430 1200 460M1380 400Q1400 430 1380 460', colors.orange, 9),
    ],
    () => [
      outside(),
      olive(
        560,
        610,
        420,
        [
          [360, 590],
          [760, 590],
          [300, 606],
          [820, 606],
        ],
        { eyes: 'half', mouth: 'sad', brows: 'worried' },
      ),
      ...[1080, 1180, 1280].map(x => on('hot-beverage', x, 610, 100, { is: 'cup' })),
      on('bowl-with-spoon', 1400, 610, 120, { is: 'bowl' }),
      loose('droplet', 700, 260, 36, { is: 'water' }),
    ],
    () => [
      outside(),
      who('grandmaTurtle', 480, 610, 340, { motion: 'speak', moment: 0.42 }),
      olive(
        1180,
        610,
        400,
        [
          [1000, 480],
          [1370, 480],
          [980, 580],
          [1390, 580],
        ],
        { eyes: 'sad' },
      ),
      loose('two-hearts', 800, 190, 110, { is: 'heart' }),
      crab(740, 620, 120),
      loose('tropical-fish', 1480, 260, 100, { is: 'fish' }),
    ],
    () => [
      outside(),
      table(390, 600),
      crab(190, 610, 180),
      loose('carrot', 370, 456, 90),
      loose('kitchen-knife', 450, 430, 100, { is: 'knife' }),
      who('grandmaTurtle', 700, 610, 320, { pose: { reach: {} } }),
      loose('hot-beverage', 806, 400, 90, { is: 'cup' }),
      whale(1310, 330, 420),
      ...[0, 1, 2, 3].map(index => oval(1060, 590 - index * 16, 70, 13, index % 2 ? '#E4F0F3' : '#FFFFFF')),
      loose('bubbles', 1080, 470, 110),
    ],
    () => [
      outside(),
      crab(250, 610, 170),
      crab(1480, 610, 150),
      who('grandmaTurtle', 1260, 610, 280, { mirrored: true, pose: { parts: { eyes: 'happy' } } }),
      olive(
        740,
        610,
        440,
        [
          [560, 330],
          [1170, 470],
          [330, 560],
          [1400, 560],
        ],
        { eyes: 'happy', mouth: 'smile' },
      ),
      loose('hot-beverage', 548, 296, 96, { is: 'tea' }),
      loose('tropical-fish', 1060, 200, 110, { is: 'fish' }),
    ],
  ],
}

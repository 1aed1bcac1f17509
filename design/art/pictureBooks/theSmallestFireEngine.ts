import { room } from '../interiors'
import { picture } from '../pictures'
import { places } from '../places'
import { scatter, sky } from '../scenery'
import { block, disc, place, type Svg, shape, stroke } from '../svg'
import { speech, steam } from '../words/parts'
import { far, loose, on, type Piece, pageSize, type Story, who } from './page'
import { engine, ladder, noise, sleepingCat, wind } from './props'

const drives = (x: number, feet: number, width: number, look: Parameters<typeof engine>[3] = {}): Piece => ({
  is: 'fire-engine',
  svg: engine(x, feet, width, look),
  box: { x: x - width / 2, y: feet - width * 0.5, width, height: width * 0.5 },
})

const street = (): Svg => far(places.street)

/** The fire station; its gate is open. */
const station = (): Svg =>
  far(width => room(width, 900, { wall: '#F0D3B4', panel: '#E0B48C', boards: '#B9B0A0' })) +
  block({ x: 1010, y: 60, width: 620, height: 416 }, '#B9743A', 20) +
  place(0, 0, block({ x: 1034, y: 84, width: 572, height: 388 }, '#BFE3EA')) +
  [1060, 1200, 1340, 1480]
    .map((x, index) =>
      block(
        { x, y: 250 - (index % 2) * 40, width: 120, height: 222 },
        ['#FBE3BE', '#F7D0B2', '#E9DDBE', '#F3C9A6'][index] ?? '',
      ),
    )
    .join('') +
  block({ x: 1034, y: 440, width: 572, height: 34 }, '#9FA39B') +
  block({ x: 120, y: 150, width: 330, height: 14 }, '#94562A', 6) +
  [170, 285, 400].map(x => picture('rescue-workers-helmet', x, 116, 80)).join('')

const bell = (): Svg => picture('bell', 760, 120, 120) + noise(760, 120, 130)

const bricks = ['#7A6A8C', '#6C6590', '#856C84', '#62618A']

/** An old house by night, from its left lower corner; some of its windows are lit. */
function oldHouse(x: number, width: number, tall: number, seed: number): Svg {
  const next = scatter(seed)
  const columns = Math.max(1, Math.round(width / 110))
  const windows = Array.from({ length: columns * Math.floor(tall / 120) }, (_, index) => {
    const column = index % columns
    const row = Math.floor(index / columns)
    const wx = x + (width / columns) * (column + 0.5) - 24
    return block(
      { x: wx, y: 560 - tall + 36 + row * 112, width: 48, height: 62 },
      next() > 0.45 ? '#FFD27A' : '#3A4570',
      8,
    )
  })
  return (
    block({ x, y: 560 - tall, width, height: tall }, bricks[seed % 4] ?? '') +
    shape(
      `M${x - 18} ${562 - tall}L${x + width * 0.2} ${490 - tall}H${x + width * 0.8}L${x + width + 18} ${562 - tall}Z`,
      '#4A3B5E',
    ) +
    windows.join('')
  )
}

const nightAbove = (): Svg => {
  const next = scatter(31)
  return (
    far(width => sky(width, '#1F2F5E', '#6E6A9A', 'catStreet')) +
    Array.from({ length: 40 }, () =>
      disc(next() * pageSize.width, next() * 260, 2 + next() * 2.4, '#FFF1C4', 0.8),
    ).join('') +
    block({ x: 0, y: 550, width: pageSize.width, height: 100 }, '#5C5F78') +
    block({ x: 0, y: 550, width: pageSize.width, height: 12 }, '#8D8AA6')
  )
}

/** Cat Street between its houses, `narrow` wide around its middle; it burns at the far end. */
const catStreet = (middle: number, narrow: number, burning = true): Svg => {
  const left = middle - narrow / 2
  const right = middle + narrow / 2
  return (
    nightAbove() +
    oldHouse(middle - 70, 140, 250, 2) +
    (burning
      ? disc(middle, 300, 150, '#FF9A4A', 0.25) + picture('fire', middle, 262, 150) + steam(middle, 180, 150)
      : '') +
    oldHouse(left - 330, 330, 420, 5) +
    oldHouse(left - 700, 340, 330, 8) +
    oldHouse(right, 330, 440, 11) +
    oldHouse(right + 350, 400, 340, 6)
  )
}

const washing = (from: number, to: number, y: number): Svg =>
  stroke(`M${from} ${y}Q${(from + to) / 2} ${y + 44} ${to} ${y}`, '#E4D3BC', 6) +
  [0.2, 0.4, 0.6, 0.8]
    .map(part => {
      const x = from + part * (to - from)
      const top = y + 88 * part * (1 - part)
      return picture('socks', x, top + 38, 74) + picture('droplet', x, top + 92, 20)
    })
    .join('')

export const theSmallestFireEngine: Story = {
  cover: () => [catStreet(1040, 300), drives(640, 600, 560), drives(1130, 632, 250, { mood: 'proud' })],
  pages: [
    () => [street(), drives(240, 560, 410), drives(670, 560, 410), drives(1190, 560, 410), drives(1540, 634, 200)],
    () => [
      street(),
      drives(470, 610, 620, { mood: 'proud' }),
      noise(470, 380, 400),
      drives(1290, 620, 220, { mood: 'worried', left: true }),
    ],
    () => [
      station(),
      bell(),
      drives(1300, 474, 330),
      stroke('M1090 380H1010M1080 420H980M1096 456H1020', '#FFFFFF', 10, 0.8),
      drives(420, 610, 280, { mood: 'worried' }),
      on('bucket', 640, 620, 110),
      on('broom', 220, 620, 170),
      loose('bubbles', 660, 530, 70),
    ],
    () => [catStreet(1200, 560), wind(330, 90, 340), on('black-cat', 1130, 626, 100, { is: 'cat' })],
    () => [catStreet(1210, 220), drives(820, 632, 560, { mood: 'worried' })],
    () => [
      catStreet(860, 200),
      drives(400, 632, 470, { mood: 'worried' }),
      drives(1330, 632, 470, { mood: 'worried', left: true }),
      speech(560, 130, 170, 130, 540, 380, picture('cross-mark', 0, 0, 80)),
      speech(1160, 130, 170, 130, 1180, 380, picture('cross-mark', 0, 0, 80)),
    ],
    () => [
      station(),
      drives(560, 612, 360, { mood: 'happy' }),
      on('radio', 240, 610, 150),
      noise(240, 540, 150),
      loose('light-bulb', 640, 330, 110, { is: 'idea' }),
    ],
    () => [
      catStreet(860, 460, false),
      washing(640, 1080, 170),
      drives(850, 590, 300, { mood: 'proud' }),
      sleepingCat(560, 630, 190),
      loose('zzz', 480, 480, 70),
    ],
    () => {
      const window = { x: 1080, y: 70, width: 190, height: 150 }
      return [
        nightAbove(),
        oldHouse(940, 470, 540, 5),
        oldHouse(1450, 280, 320, 8),
        block({ x: 940, y: 0, width: 470, height: 260 }, '#6C6590'),
        picture('fire', 1350, 440, 130) + steam(1360, 370, 120),
        block(
          { x: window.x - 14, y: window.y - 14, width: window.width + 28, height: window.height + 28 },
          '#4A3B5E',
          14,
        ),
        block(window, '#FFD27A', 8),
        who('oldWoman', 1140, 350, 270, { shadow: false, motion: 'speak', moment: 0.42 }),
        who('parrot', 1236, 280, 150, { shadow: false, motion: 'speak', moment: 0.42 }),
        block({ x: 1050, y: 220, width: 250, height: 240 }, '#6C6590'),
        block({ x: 1054, y: 214, width: 242, height: 20 }, '#A9744A', 8),
        ladder(760, 222, 520, 66, 330),
        drives(640, 620, 330, { mood: 'proud' }),
      ]
    },
    () => [
      catStreet(860, 420, false),
      drives(640, 600, 330, { mood: 'proud' }),
      who('oldWoman', 1040, 610, 330, { motion: 'cheer', moment: 0.5 }),
      who('parrot', 1230, 600, 220, { motion: 'cheer', moment: 0.5 }),
      noise(1230, 480, 210),
      who('firefighter', 370, 610, 340, { motion: 'cheer', moment: 0.5 }),
      who('jim', 190, 620, 270, { motion: 'cheer', moment: 0.5 }),
      loose('party-popper', 1440, 560, 130, { is: 'party' }),
    ],
    () => [
      street(),
      drives(1330, 620, 250, { mood: 'proud' }),
      drives(280, 600, 400),
      drives(690, 600, 400),
      speech(930, 150, 170, 120, 800, 380, place(0, 0, stroke('M-44 0H40M12 -28L42 0L12 28', '#F08A4B', 15))),
      picture('bell', 1500, 130, 110) + noise(1500, 130, 120),
    ],
  ],
}

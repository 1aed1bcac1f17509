import { block, disc, oval, place, type Svg, shape } from '../../art'
import { effect, type Move } from '../kit/effect'
import { slowing, speeding, springy, through } from '../kit/tween'

// The letter about a lesson, which comes out of its envelope.
const width = 1270
const height = 1242
const middle = width / 2
const edge = 820
const sheet = { x: 75, y: 54, width: 1120, height: 1000 }

const back =
  block({ x: 30, y: edge, width: 1210, height: 500 }, '#B77B45', 30) +
  shape(`M30 ${edge + 20} H1240 V${edge + 60} H30 Z`, '#B77B45')
const front =
  shape(
    `M30 ${edge + 30} Q30 ${edge} 60 ${edge + 14} L${middle - 50} ${edge + 196} Q${middle} ${edge + 224} ${middle + 50} ${edge + 196} L1210 ${edge + 14} Q1240 ${edge} 1240 ${edge + 30} V1200 Q1240 1230 1210 1230 H60 Q30 1230 30 1200 Z`,
    '#E6BD85',
  ) +
  shape(
    `M44 1222 L${middle - 60} ${edge + 226} Q${middle} ${edge + 190} ${middle + 60} ${edge + 226} L1226 1222 Q1220 1230 1210 1230 H60 Q50 1230 44 1222 Z`,
    '#F3D5A6',
  ) +
  Array.from({ length: 17 }, (_, index) =>
    shape(`M${70 + index * 68} 1230 l22 -26 h30 l-22 26 Z`, index % 2 ? '#5FA99C' : '#E2694A'),
  ).join('')
const flap = (tip: number, fill: string): Svg =>
  shape(
    `M34 ${edge + 18} L${middle - 60} ${tip} Q${middle} ${tip + (tip > edge ? 40 : -40)} ${middle + 60} ${tip} L1236 ${edge + 18} Z`,
    fill,
  )

function envelope(opened: number, drawn: number): Record<string, Move> {
  return {
    'flap closed': { scaleY: Math.max(1 - opened * 2, 0.001), alpha: opened < 0.5 ? 1 : 0 },
    'flap open': { scaleY: Math.max(opened * 2 - 1, 0.001), alpha: opened > 0.5 ? 1 : 0 },
    letter: { y: (1 - drawn) * 50, scaleY: 0.42 + 0.58 * drawn },
    Rectangle: { alpha: opened < 1 ? 0 : 1 },
  }
}

export const letterEnvelope = effect({
  path: 'assets/kiv/flr/envelope',
  width,
  height,
  detail: 0.6,
  parts: {
    whole: { at: [middle, height] },
    back: { at: [middle, edge], parent: 'whole', drawn: back },
    'flap open': { at: [middle, edge + 18], parent: 'whole', drawn: flap(edge - 230, '#C98F57') },
    letter: { at: [middle, sheet.y + sheet.height], parent: 'whole' },
    Rectangle: {
      at: [middle, 600],
      parent: 'letter',
      drawn:
        block(sheet, '#FFFBF0', 30) +
        `<rect x="${sheet.x + 34}" y="${sheet.y + 34}" width="${sheet.width - 68}" height="${sheet.height - 68}" rx="12" fill="none" stroke="#F0DDB8" stroke-width="8"/>`,
    },
    front: { at: [middle, edge], parent: 'whole', drawn: front },
    'flap closed': { at: [middle, edge + 18], parent: 'whole', drawn: flap(edge + 250, '#EFCB97') },
  },
  animations: {
    envelope_in: {
      seconds: 0.9,
      moves: t => ({
        ...envelope(0, 0),
        whole: { y: through(t, [0, 700], [0.7, 0, springy]), angle: through(t, [0, -7], [0.7, 0]) },
      }),
    },
    letter_in: {
      seconds: 1.5,
      moves: t => envelope(through(t, [0, 0], [0.35, 1]), through(t, [0.35, 0], [1, 1, slowing])),
    },
  },
})

const toe = (x: number, y: number, turn: number) => place(x, y, oval(0, 0, 8, 11, '#A82A16'), { turn })
const drips = (fill: string) =>
  [0, 50, 96, 150, 205, 262, 310].map(turn => place(0, 0, disc(0, -44, 22, fill), { turn })).join('')
const wax =
  place(0, 7, drips('#8C1F0E') + disc(0, 0, 52, '#8C1F0E')) +
  drips('#C9412A') +
  disc(0, 0, 52, '#C9412A') +
  disc(0, 0, 38, '#DE5A40') +
  oval(0, 12, 16, 13, '#A82A16') +
  toe(-20, -2, -30) +
  toe(-8, -14, -8) +
  toe(8, -14, 8) +
  toe(20, -2, 30)

/** Moq's paw in wax, which is pressed on at the end. */
export const letterSeal = effect({
  path: 'assets/kiv/flr/letter_seal',
  width: 600,
  height: 600,
  detail: 0.6,
  parts: { seal: { at: [300, 300], drawn: place(300, 300, wax, { scale: 2.1 }) } },
  animations: {
    letter_seal: {
      seconds: 0.7,
      moves: t => ({
        seal: {
          scale: through(t, [0, 2.4], [0.45, 0.92, speeding], [0.6, 1.04], [0.8, 1]),
          alpha: through(t, [0, 0], [0.2, 1]),
          angle: through(t, [0, -24], [0.45, -8]),
        },
      }),
    },
  },
})

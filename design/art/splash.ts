import { peeking } from './actors'
import { woodenBoard } from './boards'
import { cloud, type Foliage, pineTree, reeds, ridge, ripples, roundTree, scatter, sky } from './scenery'
import { block, disc, faded, oval, place, type Svg, stroke } from './svg'
import { type Color, canvasHeight, colors } from './tokens'

interface Morning {
  sky: [Color, Color]
  sun: Color
  hills: [Color, Color, Color]
  woods: Foliage
  water: [Color, Color, Color]
}

const mornings = {
  brown: {
    sky: ['#F7CE93', '#FFF1D3'],
    sun: '#FFF8E4',
    hills: ['#F6D3A0', '#EBB97C', '#D99C5B'],
    woods: { leaf: '#DCA063', light: '#E8B57C', trunk: '#B97C45' },
    water: ['#EFBE84', '#E2A867', '#FBE0B4'],
  },
  blue: {
    sky: ['#8FD0E6', '#F4F6E4'],
    sun: '#FFF9E0',
    hills: ['#BFE0DC', '#97CBC4', '#6FB0AE'],
    woods: { leaf: '#7FBDB8', light: '#9DD0C8', trunk: '#6A9C9B' },
    water: ['#6FC0D4', '#56ABC3', '#B0E2E8'],
  },
} satisfies Record<string, Morning>

/** The river before the app opens, in one colour: the name must be the strongest thing on it. */
export function sunrise(width: number, tone: keyof typeof mornings): Svg {
  const { sky: heaven, sun, hills, woods, water } = mornings[tone]
  const shore = 800
  const middle = width / 2
  const far = ridge(width, shore - 210, { rise: 80, length: 1500, shift: 300, fill: hills[0] })
  const near = ridge(width, shore - 70, { rise: 54, length: 1250, shift: 820, fill: hills[1] })
  const next = scatter(29)
  const trees = Array.from({ length: Math.round(width / 120) }, () => {
    const x = next() * width
    const tall = 120 + next() * 110
    return Math.abs(x - middle) < 420 ? '' : (next() > 0.5 ? pineTree : roundTree)(x, near.ground(x) + 14, tall, woods)
  })
  return (
    sky(width, heaven[0], heaven[1], `sunrise-${tone}`) +
    disc(middle, 560, 640, sun, 0.28) +
    disc(middle, 560, 500, sun, 0.42) +
    disc(middle, 560, 370, sun, 0.9) +
    cloud(middle - 720, 300, 330, sun, 0.8) +
    cloud(middle + 700, 210, 260, sun, 0.7) +
    far.svg +
    near.svg +
    trees.join('') +
    block({ x: 0, y: shore, width, height: canvasHeight - shore }, water[0]) +
    block({ x: 0, y: shore, width, height: 26 }, hills[2], 0, 0.55) +
    ripples(width, shore + 60, 1230, water[2], 13) +
    oval(middle, 1040, 720, 118, water[1], 0.7) +
    oval(middle, 1040, 610, 90, water[2], 0.7) +
    oval(middle, 1040, 540, 70, water[1]) +
    place(middle - 780, 1250, reeds(0, 0, 420)) +
    place(middle + 780, 1250, reeds(0, 0, 360))
  )
}

/** Moq comes out of the river and holds up his name, 1040 wide. At `moment` 1 he is there. */
export function logo(moment: number): Svg {
  const board = { x: 50, y: 676, width: 940, height: 372 }
  const moq = peeking('moq', 510, board.y, 1020, {
    motion: 'nod',
    moment: moment < 0.6 ? 0 : ((moment - 0.6) / 0.4) % 1,
  })
  const risen = Math.min(1, moment / 0.5)
  const below = 1100 * (1 - risen) ** 2 * Math.cos(risen * 4)
  return (
    `<clipPath id="water"><path d="M0 0 H1040 V1040 Q520 1090 0 1040 Z"/></clipPath><g clip-path="url(#water)">` +
    place(
      0,
      below,
      moq.behind +
        woodenBoard(board, 1) +
        place(520, 882, name(colors.brown)) +
        place(520, 872, name(colors.label)) +
        moq.paws,
    ) +
    '</g>'
  )
}

/** "Moq" in round letters, 506 wide. */
const name = (color: Color): Svg =>
  stroke('M-232 66 V-78 L-160 14 L-88 -78 V66', color, 42) +
  stroke('M72 16 A50 50 0 1 1 -28 16 A50 50 0 1 1 72 16 Z', color, 42) +
  stroke('M232 16 A50 50 0 1 1 132 16 A50 50 0 1 1 232 16 V112', color, 42)

/**
 * How to turn the tablet, 1000 x 1000: Moq holds it as it is played with, and an arrow leads there from how it stands
 * now.
 */
export function turnTablet(): Svg {
  const tablet = (width: number, height: number, screen: Svg) =>
    block({ x: -width / 2, y: -height / 2 + 14, width, height }, '#3E2A20', 56) +
    block({ x: -width / 2, y: -height / 2, width, height }, '#5B2B19', 56) +
    block({ x: -width / 2 + 34, y: -height / 2 + 34, width: width - 68, height: height - 68 }, screen, 28)
  const lying = { width: 800, height: 470, y: 720 }
  const moq = peeking('moq', 620, lying.y - lying.height / 2, 520, { motion: 'nod', moment: 0 })
  return (
    faded(0.35, place(250, 400, tablet(330, 560, '#FBF6ED'))) +
    moq.behind +
    place(500, lying.y, tablet(lying.width, lying.height, '#FBF6ED')) +
    moq.paws +
    stroke('M330 600 A190 190 0 0 0 560 790', colors.orange, 44) +
    stroke('M486 716 L566 790 L490 866', colors.orange, 44)
  )
}

import { drawPose } from '../../characters/pose'
import { type Character, characters } from '../../characters/rig'
import { type Joint, tube } from '../../characters/shapes'
import { room, rug, windowView } from '../interiors'
import { picture } from '../pictures'
import { cloud, scatter, sky } from '../scenery'
import { block, cropped, disc, oval, place, type Svg, shape, stroke } from '../svg'
import { type Color, colors } from '../tokens'
import { far, type Piece, pageSize, shade } from './page'

const { width: wide, height: high } = pageSize

/** Wind that blows from the left to the right. */
export const wind = (x: number, y: number, size: number): Svg =>
  place(
    x,
    y,
    stroke('M0 0H150Q196 0 196 -34Q196 -62 170 -62Q148 -62 148 -42', '#FFFFFF', 12, 0.85) +
      stroke('M-50 34H226Q268 34 268 68Q268 96 240 96Q220 96 220 78', '#FFFFFF', 12, 0.85) +
      stroke('M10 68H130', '#FFFFFF', 12, 0.85),
    { scale: size / 300 },
  )

/** Lines for noise, on both sides of what makes it. */
export const noise = (x: number, y: number, size: number, color: Color = colors.amber): Svg =>
  [-1, 1]
    .map(side =>
      stroke(
        [0, 1]
          .map(ring => {
            const dx = side * size * (0.6 + ring * 0.16)
            const dy = size * (0.22 + ring * 0.12)
            return `M${x + dx} ${y - dy}Q${x + dx + side * size * 0.14} ${y} ${x + dx} ${y + dy}`
          })
          .join(''),
        color,
        10,
      ),
    )
    .join('')

/** A cat that sleeps rolled up, with its tail around it. */
export function sleepingCat(x: number, feet: number, width: number): Piece {
  const fur = '#F3AD61'
  const stripe = '#D3883E'
  const belly = '#FFDEA7'
  const drawing =
    shade(0, 0, 300) +
    shape('M-150 -56Q-146 -150 -20 -156Q120 -160 146 -66Q160 0 90 0H-100Q-152 0 -150 -56Z', fur) +
    stroke('M-6 -152Q-14 -128 -6 -108M40 -152Q36 -126 46 -106M84 -138Q84 -116 94 -98', stripe, 13) +
    stroke('M120 -26Q40 10 -60 -16', stripe, 34) +
    stroke('M120 -26Q40 10 -30 -12', fur, 30) +
    shape('M-166 -92L-172 -156L-124 -128ZM-66 -128L-24 -158L-26 -94Z', fur) +
    oval(-98, -74, 84, 64, fur) +
    oval(-98, -46, 46, 30, belly) +
    stroke('M-112 -132V-112M-92 -134V-112', stripe, 11) +
    stroke('M-146 -76Q-132 -62 -118 -76M-78 -76Q-64 -62 -50 -76', colors.text, 7) +
    shape('M-106 -58H-90L-98 -48Z', colors.text)
  return {
    is: 'cat',
    svg: place(x, feet, drawing, { scale: width / 340 }),
    box: { x: x - width / 2, y: feet - width / 2, width, height: width / 2 },
  }
}

/** A bathtub, from the middle of its foot on the floor; `inside` is drawn around the middle of the water. */
export function tub(x: number, feet: number, width: number, inside: Svg = ''): Svg {
  const foam = (y: number, r: number, count: number) =>
    Array.from({ length: count }, (_, index) =>
      disc(-250 + (index * 500) / (count - 1), y - (index % 3) * 10, r + (index % 2) * 9, '#FFFFFF'),
    ).join('')
  return place(
    x,
    feet,
    shade(0, 0, 620) +
      stroke('M286 -150V-390Q286 -430 246 -430Q206 -430 206 -396', '#A9B8B4', 20) +
      block({ x: 178, y: -400, width: 56, height: 22 }, '#8FA09C', 11) +
      oval(0, -240, 300, 34, '#E4DCCB') +
      oval(0, -232, 280, 26, '#A9DDEC') +
      foam(-240, 24, 9) +
      place(0, -232, inside) +
      [-190, 190].map(px => oval(px, -14, 34, 20, '#DDB04A')).join('') +
      shape('M-306 -226H306Q300 -24 176 -20H-176Q-300 -24 -306 -226Z', '#FFFDF7') +
      shape('M306 -226Q300 -24 176 -20H60Q220 -60 236 -226Z', '#E9DFCE') +
      foam(-222, 22, 10) +
      block({ x: -326, y: -216, width: 652, height: 30 }, '#FFFFFF', 15) +
      block({ x: -326, y: -200, width: 652, height: 14 }, '#E4D8C4', 7),
    { scale: width / 652 },
  )
}

/** A bathroom with tiles, a window, a towel, and a mat before the bath. */
export const bathroom = (): Svg =>
  far(width => {
    const tiles = Array.from({ length: Math.ceil(width / 130) }, (_, index) => `M${index * 130} 0V900`).join('')
    return (
      room(width, 900, { wall: '#D6EEF0', panel: '#BFE0E4', boards: '#E7CDA4' }) +
      stroke(`${tiles}M0 130H${width}M0 260H${width}M0 390H${width}M0 520H${width}M0 650H${width}`, '#FFFFFF', 7, 0.6) +
      windowView(width * 0.1, 150, 380, 320) +
      block({ x: width * 0.84, y: 240, width: 380, height: 24 }, '#B9743A', 12) +
      block({ x: width * 0.85, y: 250, width: 150, height: 320 }, '#F08A7B', 14) +
      block({ x: width * 0.85, y: 500, width: 150, height: 24 }, '#FFFDF7') +
      block({ x: width * 0.91, y: 250, width: 130, height: 260 }, '#F7CF5E', 14) +
      rug(width * 0.36, 1130, 900, '#6CB6CC', '#CDE9EE')
    )
  })

const dark = { wall: '#48588A', panel: '#3F4C7A', boards: '#6D5A78' }
const pane = (moon: boolean): Svg =>
  sky(260, '#223463', '#56719C', 'pane') +
  [
    [50, 60, 5],
    [120, 34, 4],
    [96, 130, 4],
    [40, 190, 5],
    [220, 200, 4],
  ]
    .map(([x = 0, y = 0, r = 0]) => disc(x, y, r, '#FFF1C4'))
    .join('') +
  (moon ? disc(184, 84, 40, '#FFEFC2') + disc(166, 74, 34, '#2C4072') : '')

/** A window with the night behind it, its middle at x, y; `outside` lies around that middle. */
export const nightWindow = (x: number, y: number, size: number, outside: Svg = '', moon = true): Svg =>
  place(
    x,
    y,
    block({ x: -146, y: -146, width: 292, height: 292 }, '#8E5F3C', 26) +
      place(-130, -130, cropped({ x: 0, y: 0, width: 260, height: 260 }, 14, pane(moon) + place(130, 130, outside))) +
      (outside ? '' : block({ x: -5, y: -130, width: 10, height: 260 }, '#8E5F3C')) +
      (outside ? '' : block({ x: -130, y: -5, width: 260, height: 10 }, '#8E5F3C')) +
      block({ x: -164, y: 132, width: 328, height: 24 }, '#A9744A', 10),
    { scale: size / 292 },
  )

const lamp = (x: number, feet: number, lit: boolean): Svg =>
  (lit ? disc(x, feet - 190, 190, '#FFD98A', 0.14) + disc(x, feet - 190, 120, '#FFD98A', 0.18) : '') +
  block({ x: x - 62, y: feet - 96, width: 124, height: 96 }, '#8E5F3C', 10) +
  block({ x: x - 70, y: feet - 104, width: 140, height: 18 }, '#A9744A', 8) +
  disc(x, feet - 48, 8, '#DDB04A') +
  block({ x: x - 6, y: feet - 160, width: 12, height: 58 }, '#DDB04A', 5) +
  shape(`M${x - 32} ${feet - 222}H${x + 32}L${x + 56} ${feet - 152}H${x - 56}Z`, lit ? '#FFD27A' : '#9C8AA0')

/** A child's room at night: a window, a shelf, a rug, and a lamp at the bed. */
export const nursery = (lit: boolean, outside = ''): Svg =>
  far(width => room(width, 900, dark) + rug(width * 0.62, 1130, 1100, '#8D6BA0', '#B39AC2')) +
  nightWindow(1130, 190, 250, outside) +
  block({ x: 1480, y: 190, width: 220, height: 16 }, '#8E5F3C', 6) +
  picture('teddy-bear', 1536, 142, 100) +
  picture('orange-book', 1638, 154, 74) +
  lamp(590, 505, lit)

/** The night sky, made of cloth, from so near that it can be touched. */
export function nightSky(seed = 4): Svg {
  const next = scatter(seed)
  return (
    far(width => sky(width, '#1F2F5E', '#41598F', 'nearNight')) +
    Array.from({ length: 46 }, () =>
      disc(next() * wide, next() * 540, 2 + next() * 3, '#FFF1C4', 0.5 + next() * 0.5),
    ).join('') +
    [0.04, 0.24, 0.46, 0.68, 0.9]
      .map((part, index) => cloud(wide * part, 640 - (index % 2) * 26, 430, '#8FA6CC', 0.95))
      .join('') +
    [0.14, 0.36, 0.58, 0.8, 1]
      .map((part, index) => cloud(wide * part, 672 - (index % 2) * 20, 460, '#B9CBE4', 1))
      .join('')
  )
}

export const star = (x: number, y: number, size: number, turn = 0): Svg =>
  disc(x, y, size * 0.62, '#FFE98A', 0.22) + picture('star', x, y, size, turn)

/** A hole in the cloth of the sky. `sewn` is the part that is mended already, from 0 to 1, from the left. */
export function hole(x: number, y: number, width: number, sewn = 0): Svg {
  const rags = Array.from({ length: 22 }, (_, index) => {
    const turn = (index / 22) * 2 * Math.PI
    const r = index % 2 ? 1 : 0.82
    return `${(Math.cos(turn) * 100 * r).toFixed(0)} ${(Math.sin(turn) * 52 * r).toFixed(0)}`
  })
  const hem = `M${rags.join('L')}Z`
  const closed = -100 + sewn * 200
  const left = { x: closed, y: -60, width: 110 - closed, height: 120 }
  const stitches = Array.from({ length: Math.round(sewn * 12) }, (_, index) => `M${-96 + index * 17} -13l7 26`).join('')
  return place(
    x,
    y,
    cropped(left, 0, shape(hem, '#93A9D6') + place(0, 0, shape(hem, '#10182F'), { scale: 0.86 })) +
      (sewn ? stroke(`M-104 0H${closed}`, '#93A9D6', 4) + stroke(stitches, '#F7D25A', 6) : ''),
    { scale: width / 200 },
  )
}

/** A thin moon with a face. */
export function moon(x: number, y: number, size: number, asleep = false): Svg {
  return place(
    x,
    y,
    disc(0, 0, 86, '#FFEFC2', 0.14) +
      shape('M20 -60A62 62 0 1 0 56 34A54 54 0 0 1 20 -60Z', '#FFE9A8') +
      shape('M-46 30A62 62 0 0 0 56 34A56 56 0 0 1 -46 30Z', '#F0CF7C') +
      (asleep
        ? stroke('M-40 -4Q-33 4 -26 -4', '#3B2119', 4)
        : oval(-33, -6, 5, 7, '#3B2119') + disc(-31, -9, 2, '#FFFFFF')) +
      stroke('M-30 20Q-22 26 -14 21', '#B5713A', 4) +
      oval(-42, 12, 7, 5, '#F9A98C'),
    { scale: size / 130 },
  )
}

/** A pocket of cloth with a seam; `content` looks out of it. */
export const pocket = (x: number, y: number, size: number, content: Svg): Svg =>
  content +
  place(
    x,
    y,
    shape('M-100 -60H100V40Q100 100 0 108Q-100 100 -100 40Z', '#33497F') +
      shape('M-100 -60H100V-30H-100Z', '#4A64A3') +
      `<g stroke-dasharray="10 12">${stroke('M-86 -22V36Q-84 86 0 94Q84 86 86 36V-22', '#F7D25A', 5)}</g>`,
    { scale: size / 200 },
  )

export function ladder(x: number, top: number, feet: number, width = 76, lean = 0): Svg {
  const steps = Math.round((feet - top) / 42)
  const rungs = Array.from({ length: steps }, (_, index) => {
    const part = (index + 0.6) / steps
    const at = x + lean * (1 - part)
    return `M${at - width / 2} ${top + part * (feet - top)}h${width}`
  }).join('')
  const side = (dx: number) => `M${x + dx} ${feet}L${x + lean + dx} ${top}`
  return stroke(rungs, '#C98F58', 10) + stroke(side(-width / 2) + side(width / 2), '#A9693A', 13)
}

export const atNight: Svg = block({ x: 0, y: 0, width: wide, height: high }, '#1B2A5C', 0, 0.58)

/** A fire engine with a face; its feet are its wheels, and it drives to the right. */
export function engine(
  x: number,
  feet: number,
  width: number,
  { left = false, mood = 'happy' as 'happy' | 'proud' | 'worried' } = {},
): Svg {
  const eye = (px: number) =>
    oval(px, -128, 15, 19, '#FFFFFF') + oval(px + 4, -126, 8, 11, '#3B2119') + disc(px + 7, -131, 3, '#FFFFFF')
  const mouth = {
    happy: 'M112 -70Q130 -54 148 -70',
    proud: 'M108 -72Q130 -46 152 -72',
    worried: 'M114 -62Q130 -74 146 -62',
  }
  const wheel = (px: number) => disc(px, -24, 26, '#3E2E2C') + disc(px, -24, 12, '#E4D3BC')
  return (
    shade(x, feet, width * 1.02) +
    place(
      x,
      feet,
      place(
        0,
        0,
        block({ x: -178, y: -166, width: 236, height: 14 }, '#C98F58', 5) +
          block({ x: -178, y: -186, width: 236, height: 10 }, '#C98F58', 5) +
          stroke('M-160 -182V-156M-120 -182V-156M-80 -182V-156M-40 -182V-156M0 -182V-156M40 -182V-156', '#C98F58', 8) +
          block({ x: -190, y: -146, width: 250, height: 122 }, '#E0503F', 14) +
          block({ x: -190, y: -84, width: 376, height: 18 }, '#FFF3DC') +
          block({ x: -170, y: -134, width: 64, height: 38 }, '#C23F34', 6) +
          block({ x: -94, y: -134, width: 64, height: 38 }, '#C23F34', 6) +
          block({ x: 54, y: -172, width: 136, height: 148 }, '#EB5E4B', 26) +
          block({ x: 74, y: -158, width: 110, height: 62 }, '#BFE6F0', 16) +
          eye(108) +
          eye(154) +
          stroke(mouth[mood], '#7C2431', 8) +
          block({ x: 104, y: -196, width: 44, height: 26 }, '#5FB1D6', 12) +
          disc(178, -48, 10, '#FFE98A') +
          block({ x: -196, y: -36, width: 392, height: 14 }, '#B03A32', 7) +
          wheel(-116) +
          wheel(116),
        { scale: width / 392 },
      ),
      { mirrored: left },
    )
  )
}

type Point = [x: number, y: number]

const { parts, ...rest }: Character = characters.octopus
const armless: Character = {
  ...rest,
  parts: Object.fromEntries(Object.entries(parts).filter(([slot]) => !/Arm|Forearm/.test(slot))),
}

/** Olive the octopus: she stands on four of her eight arms, and the others are where they are needed. */
export function olive(
  x: number,
  feet: number,
  height: number,
  hands: Point[],
  look: Record<string, string> = {},
): Piece {
  const part = height / 950
  const arms = hands.map(([hx, hy], index) => {
    const side = hx < x ? -1 : 1
    const sx = x + side * 110 * part
    const sy = feet - (430 - (index > 1 ? 60 : 0)) * part
    const bend = [(sx + hx) / 2, Math.max(sy, hy) + 46 * part] as const
    const limb: Joint[] = [
      [sx, sy, 54 * part],
      [...bend, 44 * part],
      [hx, hy, 26 * part],
    ]
    return [0, 1].map(piece => tube(limb, piece, index % 2 ? '#A05692' : '#B568A6')).join('')
  })
  return {
    is: 'octopus',
    svg:
      shade(x, feet, height * 0.8) +
      arms.join('') +
      place(x, feet, place(-500, -1200, drawPose(armless, { parts: look })), { scale: part }),
    box: { x: x - height * 0.28, y: feet - height, width: height * 0.56, height },
  }
}

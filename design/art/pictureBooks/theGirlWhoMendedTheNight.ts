import { picture } from '../pictures'
import { house, nightMeadow } from '../places'
import { roundTree } from '../scenery'
import { block, disc, oval, place, type Svg, stroke } from '../svg'
import { hands, speech } from '../words/parts'
import { arms, far, loose, on, type Piece, type Scene, type Story, who } from './page'
import { hole, ladder, moon, nightSky, pocket, star } from './props'

const meadow = (): Svg => far(width => nightMeadow(width, false))

const mina = (x: number, feet: number, height: number, doing: Parameters<typeof who>[4] = {}): Piece =>
  who('mina', x, feet, height, doing)

const cottage = (x: number, feet: number, size: number): Svg =>
  place(
    x,
    feet,
    house(-200, 0, 400, 250, '#7C82A6', '#5A4A6E').replaceAll('#BFE0E6', '#FFD27A') +
      block({ x: -38, y: -130, width: 76, height: 130 }, '#4F3F5C', 14),
    { scale: size / 400 },
  )

const tree = (x: number, feet: number, height: number): Svg =>
  roundTree(x, feet, height, { leaf: '#2F5B6B', light: '#41727C', trunk: '#2B3F56' })

/** A star that falls, and leaves a trail. */
const falling = (x: number, y: number, size: number): Piece => ({
  is: 'star',
  svg:
    stroke(
      `M${x} ${y - size * 0.6}V${y - size * 2}M${x - size * 0.3} ${y - size * 0.5}V${y - size * 1.4}`,
      '#FFE98A',
      7,
      0.5,
    ) + star(x, y, size, 16),
  box: { x: x - size / 2, y: y - size / 2, width: size, height: size },
})

const inTheSky = (...points: [x: number, y: number, size: number][]): Svg =>
  points.map(([x, y, size]) => star(x, y, size)).join('')

const table = (x: number, feet: number): Svg =>
  oval(x, feet, 170, 14, '#0F1B3A', 0.35) +
  block({ x: x - 130, y: feet - 120, width: 22, height: 120 }, '#6E4A34', 8) +
  block({ x: x + 108, y: feet - 120, width: 22, height: 120 }, '#6E4A34', 8) +
  block({ x: x - 170, y: feet - 140, width: 340, height: 28 }, '#94694C', 12)

/** The girl high up on her ladder, with needle and thread. */
const sewing = (
  x: number,
  feet: number,
  height: number,
  to: [x: number, y: number],
  look: Record<string, string> = {},
): Scene => {
  const hand = [x + height * 0.36, feet - height * 0.45] as const
  return [
    ladder(x, feet - 60, 660, 90),
    mina(x, feet, height, {
      shadow: false,
      pose: { ...hands(undefined, [330, -300]), parts: { farHand: 'fist', ...look } },
    }),
    stroke(`M${hand[0]} ${hand[1]}Q${(hand[0] + to[0]) / 2} ${hand[1] + 60} ${to[0]} ${to[1]}`, '#F7D25A', 5),
    picture('sewing-needle', hand[0] + 14, hand[1] - 16, 60),
  ]
}

/** A plane with a surprised face. */
const plane = (x: number, y: number, size: number): Piece => ({
  is: 'plane',
  svg: place(
    x,
    y,
    oval(0, 0, 130, 42, '#F1E6D4') +
      oval(0, 14, 118, 26, '#DCCBB2') +
      place(98, -30, block({ x: -8, y: -56, width: 44, height: 74 }, '#E2694A', 16), { turn: 18 }) +
      place(16, 20, block({ x: -14, y: 0, width: 46, height: 84 }, '#E2694A', 18), { turn: -24 }) +
      [0, 36, 70].map(wx => disc(wx - 6, -10, 9, '#8FC9DC')).join('') +
      oval(-88, -12, 14, 18, '#FFFFFF') +
      oval(-56, -12, 14, 18, '#FFFFFF') +
      disc(-90, -10, 7, '#3B2119') +
      disc(-58, -10, 7, '#3B2119') +
      oval(-80, 18, 8, 10, '#7C2431'),
    { scale: size / 260 },
  ),
  box: { x: x - size / 2, y: y - size * 0.25, width: size, height: size * 0.5 },
})

export const theGirlWhoMendedTheNight: Story = {
  cover: () => [
    nightSky(),
    inTheSky([480, 90, 40], [640, 220, 30], [1300, 110, 44]),
    hole(1060, 250, 330, 0.45),
    ...sewing(700, 560, 360, [1010, 250]),
  ],
  pages: [
    () => [
      meadow(),
      inTheSky([260, 90, 40], [560, 60, 34], [880, 120, 38], [1240, 70, 42], [1520, 140, 32]),
      table(700, 610),
      loose('bowl-with-spoon', 700, 424, 130, { is: 'soup' }),
      falling(700, 360, 70),
      stroke('M640 370L610 336M760 370L792 336', '#8FD3EA', 9),
      mina(440, 610, 330, { pose: { parts: { brows: 'raised', mouth: 'open' } } }),
      cottage(1400, 560, 330),
    ],
    () => [
      meadow(),
      hole(1130, 150, 250),
      inTheSky([300, 90, 36], [700, 80, 32], [1480, 100, 38]),
      mina(600, 610, 350, { motion: 'point', moment: 0.5 }),
    ],
    () => [
      meadow(),
      hole(1130, 110, 250),
      falling(1080, 300, 62),
      falling(1230, 430, 74),
      on('star', 1020, 610, 80),
      mina(560, 610, 350, { pose: arms.up }),
    ],
    () => [
      meadow(),
      tree(420, 600, 620),
      hole(1150, 110, 220),
      falling(1200, 310, 62),
      who('owl', 430, 330, 230, { shadow: false, motion: 'speak', moment: 0.42 }),
      mina(980, 610, 330, { mirrored: true }),
    ],
    () => [
      meadow(),
      hole(1380, 110, 200),
      cottage(260, 560, 320),
      mina(620, 610, 350, { motion: 'speakHappy', moment: 0.5 }),
      on('teddy-bear', 1060, 610, 230),
      stroke('M1002 420l14 14M1014 408l12 16M996 436l16 10', '#C2334A', 6),
    ],
    () => [
      meadow(),
      hole(1240, 100, 210),
      ladder(1080, 130, 610, 90, 60),
      mina(620, 610, 350, {
        pose: { ...hands([-300, -250], [330, -280]), parts: { mouth: 'smile', farHand: 'open', nearHand: 'open' } },
      }),
      loose('sewing-needle', 790, 430, 100, { is: 'needle' }),
      on('thread', 430, 610, 140).svg,
    ],
    () => [
      far(width => nightMeadow(width, false)),
      cottage(560, 600, 260),
      ladder(780, -20, 610, 84),
      mina(780, 350, 280, { shadow: false, pose: hands([-60, -420], [60, -470]) }),
      plane(1180, 150, 300),
      loose('bird', 470, 250, 90, { right: true }),
      loose('bird', 360, 310, 74, { right: true }),
    ],
    () => [
      nightSky(),
      hole(1180, 180, 270),
      ...sewing(640, 560, 350, [760, 420], { eyes: 'closed', mouth: 'smile' }),
      loose('snowflake', 360, 140, 80, { is: 'snow' }),
      loose('snowflake', 900, 110, 56, { is: 'snow' }),
      loose('open-book', 1330, 420, 130, { is: 'book', turn: -8 }),
    ],
    () => [
      nightSky(),
      hole(1150, 230, 380, 0.55),
      ...sewing(680, 580, 360, [1080, 230], { mouth: 'small', brows: 'raised' }),
      speech(1480, 140, 150, 110, 1290, 220, disc(0, 0, 17, '#3E2217')),
    ],
    () => [
      nightSky(),
      { is: 'moon', svg: moon(1180, 260, 330), box: { x: 1040, y: 110, width: 290, height: 300 } },
      ...sewing(600, 580, 350, [720, 450], { brows: 'worried' }),
    ],
    () => [
      nightSky(),
      {
        is: 'moon',
        svg: pocket(1170, 340, 300, moon(1170, 220, 270, true)),
        box: { x: 1020, y: 90, width: 300, height: 400 },
      },
      ...sewing(620, 580, 350, [1024, 300], { eyes: 'happy', mouth: 'smile' }),
      loose('zzz', 1360, 130, 80),
    ],
    () => [
      meadow(),
      inTheSky([220, 80, 40], [520, 130, 32], [820, 70, 38], [1520, 90, 40]),
      pocket(1180, 130, 170, ''),
      cottage(330, 570, 340),
      mina(680, 610, 330, { motion: 'point', moment: 0.5 }),
      who('owl', 1330, 600, 210, { mirrored: true }),
    ],
  ],
}

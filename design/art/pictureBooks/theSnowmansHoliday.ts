import { drawPose } from '../../characters/pose'
import { type Character, characters } from '../../characters/rig'
import { riverside } from '../backgrounds'
import { room } from '../interiors'
import { picture } from '../pictures'
import { house, places } from '../places'
import { cloud, pineTree, sky, sun } from '../scenery'
import { block, cropped, disc, oval, place, type Svg, shape, stroke } from '../svg'
import { hands, speech, thought } from '../words/parts'
import { far, loose, on, type Piece, pageSize, type Story, shade, who } from './page'
import { atNight, wind } from './props'

const garden = (): Svg =>
  far(width => riverside(width, 'winter', 1500)) +
  shape('M0 470Q500 430 1000 470T1728 460V650H0Z', '#F4F9FC') +
  place(
    1400,
    500,
    house(-210, 0, 420, 260, '#F3C9A6', '#B9673F') + block({ x: -44, y: -140, width: 88, height: 140 }, '#94562A', 14),
  ) +
  shape('M1176 246L1250 120H1550L1624 246Q1580 226 1540 240T1440 236T1340 240T1250 234T1176 246Z', '#FFFFFF') +
  pineTree(170, 510, 330, { leaf: '#6E9C94', light: '#E8F2F5', trunk: '#7D6350' })

/** A beach, where the sea comes in from the right. */
const shore = (light: 'day' | 'evening'): Svg => {
  const isDay = light === 'day'
  const [water, edge, sand, wet] = isDay
    ? ['#55BBD0', '#48A8C3', '#FBE3B0', '#F0CF94']
    : ['#6C8FC0', '#5A7BB0', '#EBC7A4', '#D3A88C']
  const bay = 'M1010 430Q1120 500 1060 560T1150 660'
  return (
    far(
      width =>
        (isDay ? sky(width, '#9EDCF0', '#FFF4DA', 'summerShore') : sky(width, '#8D86BE', '#FFC29A', 'eveningShore')) +
        sun(width * 0.72, isDay ? 180 : 560, 92, isDay ? '#FFF3C9' : '#FFE0A0') +
        cloud(width * 0.22, 220, 300, '#FFFFFF', isDay ? 0.9 : 0.5) +
        cloud(width * 0.5, 160, 240, '#FFFFFF', isDay ? 0.8 : 0.4),
    ) +
    block({ x: 0, y: 300, width: pageSize.width, height: 140 }, water) +
    block({ x: 0, y: 300, width: pageSize.width, height: 26 }, edge) +
    stroke('M140 350h90M420 380h120M760 346h80M980 390h120M1300 350h110M1530 384h90', '#FFFFFF', 7, 0.5) +
    block({ x: 0, y: 420, width: pageSize.width, height: 230 }, sand) +
    shape(`${bay}H1728V420H1010Z`, water) +
    stroke(`M-10 424H1000Q1016 424 1010 430${bay.slice(9)}`, '#FFFFFF', 20, 0.9) +
    shape('M0 600Q400 560 900 610T1040 650H0Z', wet, 0.6)
  )
}

interface Looks {
  right?: boolean
  look?: Record<string, string>
  turn?: number
  /** The parts that he has lost. */
  without?: RegExp
}

const { parts, ...rest }: Character = characters.snowman

/** Ben the snowman, whose nose and hand don't always stay where they belong. */
function ben(
  x: number,
  feet: number,
  height: number,
  { right = true, look = {}, turn = 0, without }: Looks = {},
): Piece {
  const left = Object.entries(parts).filter(([slot]) => !without?.test(slot))
  const drawing = drawPose({ ...rest, parts: Object.fromEntries(left) }, { parts: look })
  return {
    is: 'snowman',
    svg:
      shade(x, feet, height * 0.6) +
      place(x, feet, place(-500, -1200, drawing), { scale: height / 950, turn, mirrored: !right }),
    box: { x: x - height * 0.3, y: feet - height, width: height * 0.6, height },
  }
}

/** A picture of the sea in a frame, around x, y. */
const seaPicture = (x: number, y: number, width: number): Svg =>
  place(
    x,
    y,
    block({ x: -110, y: -80, width: 220, height: 160 }, '#B9743A', 12) +
      place(
        -94,
        -64,
        cropped(
          { x: 0, y: 0, width: 188, height: 128 },
          6,
          block({ x: 0, y: 0, width: 188, height: 60 }, '#BDE9F3') +
            disc(140, 30, 18, '#FFE98A') +
            block({ x: 0, y: 56, width: 188, height: 44 }, '#45A9C4') +
            block({ x: 0, y: 96, width: 188, height: 34 }, '#FBE3B0') +
            picture('beach-with-umbrella', 52, 92, 60),
        ),
      ),
    { scale: width / 220 },
  )

/** A little wave with a face. */
const littleWave = (x: number, y: number, size: number): Piece => ({
  is: 'wave',
  svg: place(
    x,
    y,
    shape('M-100 40Q-90 -70 10 -74Q86 -72 84 -10Q60 -44 30 -24Q14 0 44 40Z', '#6CCBE8') +
      stroke('M-60 -20Q-30 -74 20 -72Q80 -66 82 -14', '#FFFFFF', 12) +
      oval(-30, -8, 6, 9, '#3B2119') +
      oval(2, -8, 6, 9, '#3B2119') +
      stroke('M-26 14Q-14 26 -2 14', '#3B2119', 6) +
      stroke('M-130 44H70M-90 62H30', '#FFFFFF', 8, 0.8),
    { scale: size / 200 },
  ),
  box: { x: x - size / 2, y: y - size * 0.4, width: size, height: size * 0.7 },
})

const lily = (x: number, feet: number, height: number, doing: Parameters<typeof who>[4] = {}): Piece =>
  who('girl', x, feet, height, doing)

/** A train's compartment from inside, while the snow flies past. */
const compartment = (): Svg =>
  far(width => room(width, 980, { wall: '#F3DDB8', panel: '#E2694A', boards: '#A97B54' })) +
  [180, 690, 1200]
    .map(
      x =>
        block({ x: x - 14, y: 56, width: 398, height: 248 }, '#B9743A', 34) +
        place(
          x,
          70,
          cropped(
            { x: 0, y: 0, width: 370, height: 220 },
            24,
            place(0, 0, places.snow(1240), { scale: 0.3 }) + block({ x: 0, y: 190, width: 370, height: 40 }, '#F4F9FC'),
          ),
        ),
    )
    .join('') +
  [60, 1240]
    .map(
      x =>
        block({ x, y: 330, width: 430, height: 170 }, '#3F8F86', 34) +
        block({ x: x - 10, y: 470, width: 450, height: 74 }, '#4FA79B', 26) +
        block({ x: x + 20, y: 540, width: 34, height: 46 }, '#7D6350', 8) +
        block({ x: x + 376, y: 540, width: 34, height: 46 }, '#7D6350', 8),
    )
    .join('')

export const theSnowmansHoliday: Story = {
  cover: () => [
    shore('evening'),
    ben(700, 600, 430, { look: { mouth: 'smile', eyes: 'happy' } }),
    lily(480, 610, 290, { motion: 'cheer', moment: 0.5 }),
    on('luggage', 920, 610, 130),
  ],
  pages: [
    () => [garden(), ben(620, 600, 440), lily(960, 600, 290, { mirrored: true, motion: 'cheer', moment: 0.5 })],
    () => [
      garden(),
      atNight,
      disc(1069, 105, 52, '#FFEFC2') + disc(1052, 94, 9, '#F3DDA0') + disc(1084, 122, 13, '#F3DDA0'),
      picture('star', 700, 70, 34) + picture('star', 1250, 70, 26) + picture('star', 330, 110, 28),
      ben(500, 600, 430, { look: { eyes: 'happy', mouth: 'smile' } }),
      { is: 'picture', svg: seaPicture(780, 430, 250), box: { x: 655, y: 340, width: 250, height: 180 } },
    ],
    () => [
      garden(),
      ben(520, 600, 400, { look: { mouth: 'open' } }),
      speech(740, 120, 230, 170, 640, 300, seaPicture(0, 0, 180)),
      lily(1120, 600, 310, { mirrored: true, pose: { parts: { brows: 'worried', mouth: 'open' } } }),
      speech(1360, 110, 170, 150, 1200, 320, picture('sun', 0, 0, 110)),
    ],
    () => [
      far(places.station),
      ben(520, 540, 380, { look: { mouth: 'smile' } }),
      {
        is: 'box',
        svg:
          block({ x: 380, y: 400, width: 280, height: 200 }, '#D8A467', 8) +
          block({ x: 498, y: 400, width: 44, height: 200 }, '#C08A4C') +
          shape('M380 402L340 360H430L460 402ZM660 402L700 360H610L580 402Z', '#E7BD85'),
        box: { x: 380, y: 400, width: 280, height: 200 },
      },
      on('ice', 770, 610, 120),
      on('ice', 270, 616, 110),
      lily(1040, 600, 310, { mirrored: true, motion: 'point', moment: 0.5 }),
    ],
    () => [
      compartment(),
      ben(330, 560, 390, { without: /nose/, look: { mouth: 'open', brows: 'worried' } }),
      loose('droplet', 250, 250, 40, { is: 'water' }),
      loose('droplet', 420, 220, 36, { is: 'water' }),
      on('carrot', 560, 622, 100, { right: true }),
      lily(1240, 600, 320, { mirrored: true, pose: { parts: { mouth: 'open', brows: 'raised' } } }),
    ],
    () => [
      shore('evening'),
      wind(1000, 120, 320),
      ben(420, 600, 400, { look: { mouth: 'smile' } }),
      lily(700, 610, 300, { motion: 'run', moment: 0.1 }),
    ],
    () => [
      shore('evening'),
      ben(520, 600, 420, { look: { mouth: 'wide', brows: 'raised' } }),
      { is: 'picture', svg: seaPicture(700, 520, 110), box: { x: 640, y: 480, width: 120, height: 80 } },
      lily(240, 610, 280),
    ],
    () => [
      shore('evening'),
      ben(940, 610, 400, { turn: 12, look: { mouth: 'small' } }),
      stroke('M1096 560q40 -20 80 0M1080 590q60 -24 120 0', '#FFFFFF', 8),
      lily(560, 610, 290, { pose: { parts: { brows: 'worried' } } }),
    ],
    () => [
      shore('evening'),
      ben(760, 610, 400, { without: /^far/, look: { mouth: 'open', brows: 'raised' } }),
      littleWave(1330, 530, 190),
      lily(480, 610, 290, { motion: 'point', moment: 0.5 }),
    ],
    () => [
      shore('evening'),
      ben(640, 610, 420, { without: /^far/, look: { eyes: 'happy', mouth: 'wide' } }),
      lily(380, 610, 290, { pose: { parts: { eyes: 'happy', mouth: 'smile' } } }),
      littleWave(1360, 540, 170),
      loose('red-heart', 1010, 240, 80, { is: 'heart' }),
    ],
    () => [
      shore('day'),
      on('beach-with-umbrella', 240, 580, 260, { is: 'beach' }),
      lily(900, 600, 340, {
        pose: { ...hands([-330, -400]), parts: { mouth: 'wide', eyes: 'happy', nearHand: 'open' } },
      }),
      littleWave(1130, 590, 210),
      thought(560, 130, 240, 820, 260, ben(0, 74, 130).svg),
    ],
  ],
}

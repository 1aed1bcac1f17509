import { bed, room } from '../interiors'
import { picture } from '../pictures'
import { house, places } from '../places'
import { block, disc, oval, place, type Svg, shape, stroke } from '../svg'
import { hushing, person } from '../words/parts'
import { arms, far, loose, on, type Piece, type Story, who } from './page'
import { nightWindow, noise, nursery } from './props'

const lily = (x: number, feet: number, height: number, doing: Parameters<typeof who>[4] = {}): Piece =>
  who('girl', x, feet, height, doing)

const hush = (x: number, feet: number, height: number): Piece => ({
  ...lily(x, feet, height),
  svg: hushing('girl', x, feet, height),
})

const inBed = (awake: boolean): Piece => ({
  is: 'girl',
  svg: bed(660, 580, 600, 'girl', awake),
  box: { x: 660, y: 330, width: 600, height: 250 },
})

/** A grandfather clock with a face that ticks. */
const clock = (x: number, feet: number, height: number): Piece => ({
  is: 'clock',
  svg: place(
    x,
    feet,
    oval(0, 0, 90, 10, '#3E2217', 0.25) +
      block({ x: -62, y: -400, width: 124, height: 392 }, '#8E5F3C', 14) +
      shape('M-78 -396L0 -450L78 -396Z', '#A9744A') +
      block({ x: -76, y: -28, width: 152, height: 28 }, '#A9744A', 8) +
      disc(0, -326, 50, '#FFF6E2') +
      stroke('M0 -326V-358M0 -326L24 -314', '#3E2217', 8) +
      block({ x: -34, y: -250, width: 68, height: 180 }, '#5F3F2A', 10) +
      stroke('M0 -246L14 -122', '#DDB04A', 6) +
      disc(15, -112, 20, '#F7C04A'),
    { scale: height / 450 },
  ),
  box: { x: x - height * 0.18, y: feet - height, width: height * 0.36, height },
})

const washroom = (): Svg =>
  far(width => room(width, 900, { wall: '#4A6A8C', panel: '#3F5C7C', boards: '#5F6A7C' })) +
  nightWindow(380, 200, 240) +
  block({ x: 1050, y: 70, width: 220, height: 200 }, '#8E5F3C', 26) +
  block({ x: 1064, y: 84, width: 192, height: 172 }, '#9FC3D6', 18) +
  stroke('M1090 220L1160 110', '#FFFFFF', 14, 0.5)

const sink = (): Piece => ({
  is: 'water',
  svg:
    block({ x: 1120, y: 420, width: 80, height: 170 }, '#D5DDE0', 20) +
    shape('M990 350H1330Q1320 450 1220 450H1100Q1000 450 990 350Z', '#FFFDF7') +
    block({ x: 976, y: 338, width: 368, height: 24 }, '#FFFFFF', 12) +
    stroke('M1160 340V276Q1160 256 1180 256H1206V276', '#A9B8B4', 16) +
    [292, 322].map((y, index) => picture('droplet', 1206, y, 30 - index * 6)).join('') +
    noise(1206, 306, 90, '#8FD3EA'),
  box: { x: 990, y: 250, width: 340, height: 330 },
})

const outside = (windows: string): Svg =>
  far(places.night) +
  house(880, 560, 460, 250, '#7C82A6', '#5A4A6E').replaceAll('#BFE0E6', windows) +
  block({ x: 1080, y: 430, width: 78, height: 130 }, '#4F3F5C', 12)

const owlOutside = place(0, 128, person('owl', 0, 0, 190, { shadow: false }))

export const goodNightNoisyHouse: Story = {
  cover: () => [
    outside('#FFD27A'),
    noise(1110, 360, 420),
    who('owl', 700, 590, 210, { motion: 'speak', moment: 0.42 }),
    who('mouse', 520, 610, 170, { motion: 'speak', moment: 0.42 }),
  ],
  pages: [
    () => [nursery(true), inBed(true)],
    () => [nursery(true), clock(1360, 600, 470), noise(1360, 262, 130), hush(350, 600, 350)],
    () => [washroom(), hush(640, 600, 340), sink()],
    () => [nursery(true, owlOutside), noise(1130, 190, 190), hush(350, 600, 350)],
    () => [
      nursery(true),
      shape('M1330 470Q1330 390 1390 390Q1450 390 1450 470Z', '#2B3358'),
      who('mouse', 1230, 590, 200, { mirrored: true, motion: 'speak', moment: 0.42 }),
      noise(1230, 470, 150),
      on('cheese-wedge', 1450, 600, 110, { is: 'cheese' }),
      hush(350, 600, 350),
    ],
    () => [outside('#3F4A74'), loose('zzz', 900, 170, 90)],
    () => [nursery(false), inBed(true), loose('red-exclamation-mark', 620, 200, 80)],
    () => [
      nursery(true, owlOutside),
      clock(1400, 600, 440),
      lily(350, 600, 350, { pose: { ...arms.ahead, parts: { ...arms.ahead.parts, mouth: 'wide' } } }),
    ],
    () => [
      nursery(false, owlOutside),
      clock(1400, 600, 440),
      noise(1400, 284, 110),
      inBed(false),
      who('mouse', 420, 610, 160, { pose: { parts: { eyes: 'closed' } } }),
      loose('zzz', 860, 230, 90),
    ],
  ],
}

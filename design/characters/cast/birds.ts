import type { Character } from '../rig'
import { at, line, oval, shape } from '../shapes'
import { arms, belongings, brows, eyes, joints } from './common'

/** Beaks around their middle, from closed to wide open. */
function beaks(upper: string, lower: string, x = 546, y = 560, size = 1) {
  const beak = (open: number) => {
    const down = open * 1.5
    const throat = open ? shape(`M-50 8Q0 ${open + 18} 50 8Q0 ${20 + open * 2} -50 8Z`, '#7c2431') : ''
    const jaw = `M-44 ${6 + open * 0.6}Q0 ${30 + down} 44 ${6 + open * 0.6}Q26 ${52 + down} 0 ${54 + down}Q-26 ${52 + down} -44 ${6 + open * 0.6}Z`
    const bill = shape('M-62 6C-44 -34 -22 -46 4 -46C32 -46 50 -32 64 6C38 22 20 28 2 30C-20 28 -40 20 -62 6Z', upper)
    const beak = throat + shape(jaw, lower) + bill + oval(-14, -22, 14, 7, '#ffffff55', -18)
    return `<g transform="translate(${x} ${y}) scale(${size})">${beak}</g>`
  }
  return { closed: beak(0), small: beak(10), open: beak(20), wide: beak(30), smile: beak(14), sad: beak(4) }
}

const wing = (fill: string, tips: string) =>
  shape('M-40 -20C-52 24 -40 70 -18 92C-8 100 2 92 2 78C12 90 24 84 24 70C36 74 44 60 42 40L38 -16Z', fill) +
  line('M-16 52Q-14 72 -8 84M8 50Q10 62 14 72', tips, 7)

const claws = (fill: string, shade: string) => ({
  nearFoot: shape(
    'M344 1188C370 1150 396 1120 424 1118C452 1120 480 1150 504 1188C480 1206 458 1186 446 1176C440 1206 408 1206 402 1176C390 1186 368 1206 344 1188Z',
    fill,
  ),
  farFoot: shape(
    'M520 1188C544 1150 566 1122 592 1120C620 1122 648 1150 674 1188C650 1206 628 1186 616 1176C610 1206 580 1206 574 1176C562 1186 540 1206 520 1188Z',
    shade,
  ),
})

interface BirdLook {
  down: string
  fold: string
  shade: string
  belly: string
  bellyShade: string
  /** The colours of its upper and its lower half. */
  beak: [upper: string, lower: string]
  legs: [near: string, far: string]
  /** What the slots show besides, or instead. */
  more?: Character['parts']
  pivots?: Character['pivots']
  beakSize?: number
  lash?: boolean
}

function bird({
  down,
  fold,
  shade,
  belly,
  bellyShade,
  beak,
  legs,
  more = {},
  pivots,
  beakSize,
  lash,
}: BirdLook): Character {
  const [nearX, nearY] = joints.nearArm[2]
  const [farX, farY] = joints.farArm[2]
  return {
    ...(pivots && { pivots }),
    parts: {
      ...arms(down, shade),
      nearHand: at(nearX - 2, nearY + 4, 8, wing(down, shade)),
      farHand: at(farX + 2, farY + 4, -10, wing(shade, fold), -1),
      ...belongings,
      nearLeg: line('M430 1040V1150', legs[0], 26),
      farLeg: line('M577 1040V1150', legs[1], 26),
      ...claws(...legs),
      body:
        shape(
          'M500 640C640 650 700 780 700 900C700 1030 620 1096 505 1096C390 1096 306 1030 306 900C306 780 370 650 500 640Z',
          down,
        ) +
        shape('M700 900C700 1030 620 1096 505 1096C610 1060 664 960 652 760C684 800 700 850 700 900Z', fold) +
        shape(
          'M520 700C610 706 650 800 650 900C650 1000 600 1060 520 1062C430 1060 392 990 392 900C392 800 440 706 520 700Z',
          belly,
        ) +
        shape('M650 900C650 1000 600 1060 520 1062C590 1020 626 960 632 800C644 830 650 864 650 900Z', bellyShade),
      head:
        shape(
          'M500 262C640 262 740 346 750 480C762 622 664 716 505 716C346 716 240 622 250 480C260 346 360 262 500 262Z',
          down,
        ) + shape('M750 480C762 622 664 716 505 716C630 690 720 600 750 480Z', fold),
      face: oval(342, 590, 38, 25, '#f9a98c') + oval(694, 584, 30, 23, '#f9a98c'),
      eyes: eyes({ lid: down, lash }),
      brows: brows(shade, { near: [408, 416], far: [644, 416] }),
      mouth: beaks(...beak, 546, 566, beakSize),
      ...more,
    },
  }
}

const cream = '#fff1d6'

export const hen = bird({
  down: '#f7e6cf',
  fold: '#e8cfb0',
  shade: '#d3b38e',
  belly: '#fffaf0',
  bellyShade: '#f0dfc6',
  beak: ['#f5a93a', '#dd8a24'],
  legs: ['#f5a93a', '#dd8a24'],
  lash: true,
  more: {
    tail: shape(
      'M420 1040C320 1050 230 960 226 850C260 840 290 860 306 880C300 830 320 800 350 800C380 860 420 900 440 960Z',
      '#d3b38e',
    ),
    hair: shape(
      'M420 290C380 240 400 180 446 190C450 140 510 130 530 172C570 140 620 170 606 216C640 226 640 270 600 290C540 310 480 310 420 290Z',
      '#e0503f',
    ),
    collar: shape(
      'M520 640C500 690 506 730 530 736C556 730 560 690 548 650ZM560 644C552 690 566 724 586 724C606 710 600 670 580 640Z',
      '#e0503f',
    ),
  },
})

export const owl = bird({
  down: '#a5795a',
  fold: '#92684a',
  shade: '#7d573c',
  belly: '#f3dcb8',
  bellyShade: '#dfc397',
  beak: ['#f5b342', '#d9922c'],
  legs: ['#e8a33d', '#c98529'],
  beakSize: 0.72,
  pivots: { nearEar: [350, 350], farEar: [646, 346] },
  more: {
    nearEar:
      shape('M300 370C230 320 210 240 222 190C300 210 370 240 410 290Z', '#a5795a') +
      shape('M282 330C250 300 240 260 244 226C290 240 330 262 354 290Z', '#7d573c'),
    farEar: shape('M700 366C770 316 790 236 778 186C700 206 632 236 592 286Z', '#92684a'),
    face:
      oval(412, 500, 126, 126, cream) +
      oval(640, 496, 114, 120, cream) +
      oval(336, 606, 34, 22, '#f9a98c') +
      oval(700, 600, 26, 20, '#f9a98c'),
    wear: line(
      'M446 800Q466 826 486 800M516 800Q536 826 556 800M480 860Q500 886 520 860M550 860Q570 886 590 860M446 920Q466 946 486 920M516 920Q536 946 556 920',
      '#c79a66',
      11,
    ),
  },
})

export const parrot = bird({
  down: '#e0503f',
  fold: '#c84236',
  shade: '#3f8fc4',
  belly: '#f48a6c',
  bellyShade: '#e27257',
  beak: ['#4a4140', '#332c2b'],
  legs: ['#8a7f7a', '#6f6560'],
  beakSize: 1.15,
  more: {
    tail:
      shape('M430 1040C380 1120 280 1170 180 1180C200 1100 280 1000 360 960Z', '#3f8fc4') +
      shape('M440 1050C400 1140 330 1196 250 1198C270 1120 330 1040 390 990Z', '#f2b93c'),
    hair: shape(
      'M450 276C420 200 440 130 500 100C498 140 510 160 524 176C540 140 570 120 610 120C588 160 590 220 570 280Z',
      '#f2b93c',
    ),
    face:
      oval(426, 510, 92, 100, '#fff6ea') +
      oval(640, 506, 84, 94, '#fff6ea') +
      oval(336, 606, 32, 21, '#f9a98c') +
      oval(702, 600, 26, 19, '#f9a98c'),
  },
})

export const penguin = bird({
  down: '#46506b',
  fold: '#394259',
  shade: '#2e364a',
  belly: '#fbfaf6',
  bellyShade: '#dfe3e6',
  beak: ['#f5a93a', '#dd8a24'],
  legs: ['#f5a93a', '#dd8a24'],
  beakSize: 0.9,
  more: {
    face:
      shape(
        'M540 420C580 370 700 390 712 490C722 620 640 692 520 694C390 692 296 620 306 500C316 390 480 370 540 420Z',
        '#fbfaf6',
      ) +
      oval(356, 600, 38, 25, '#f9a98c') +
      oval(672, 594, 30, 23, '#f9a98c'),
    collar:
      shape(
        'M386 700C440 676 580 676 630 700C650 730 640 762 612 774C540 800 460 800 404 774C378 762 368 730 386 700Z',
        '#e0503f',
      ) + shape('M560 770L640 900L580 920L520 784Z', '#c23f34'),
  },
})

import type { Character } from '../rig'
import { dots, type Joint, line, oval, type Point, shape, tube } from '../shapes'
import {
  armsAndLegs,
  belongings,
  bothHands,
  brows,
  cheeks,
  eyes,
  feet,
  mouths,
  type Tail,
  tailPivots,
  torso,
} from './common'
import { moq } from './moq'

interface AnimalLook {
  fur: string
  fold: string
  shade: string
  light: string
  belly?: string
  bellyShade?: string
  paws?: string
  claws?: string
  /** What the slots show besides, or instead. */
  more: Character['parts']
  pivots?: Character['pivots']
  mouthAt?: Point
  lash?: boolean
}

/** Whoever has fur, or a smooth skin, and goes on two legs here. */
function animal({
  fur,
  fold,
  shade,
  light,
  belly = light,
  bellyShade = fold,
  paws = fur,
  claws = shade,
  more,
  pivots,
  mouthAt = [542, 600],
  lash,
}: AnimalLook): Character {
  return {
    ...(pivots && { pivots }),
    parts: {
      ...armsAndLegs(fur, shade),
      ...bothHands(paws, paws === fur ? fold : paws, claws),
      ...belongings,
      ...feet(paws, paws === fur ? fold : paws, claws),
      body: torso({ fur, fold, belly, bellyShade }),
      head: headOf(fur, fold, light),
      face: cheeks(),
      eyes: eyes({ lid: fur, lash }),
      brows: brows(shade, { near: [408, 418], far: [644, 418] }),
      mouth: mouths(...mouthAt, { size: 0.95 }),
      ...more,
    },
  }
}

const headOf = (fur: string, fold: string, light: string) =>
  shape(
    'M500 256C640 256 746 334 764 464C786 614 684 716 505 716C326 716 218 614 236 468C256 334 362 256 500 256Z',
    fur,
  ) +
  shape('M764 464C786 614 684 716 505 716C630 690 730 596 764 464Z', fold) +
  shape('M306 366C346 310 426 280 492 280C432 298 364 330 324 386C312 400 296 384 306 366Z', light)

const nose = (fill: string) =>
  shape(
    'M500 556C500 536 522 530 544 530C566 530 588 536 588 556C588 576 560 592 544 592C528 592 500 576 500 556Z',
    fill,
  ) + oval(530, 544, 12, 6, '#ffffff66')

export const grandpaOtter: Character = {
  parts: {
    ...moq.parts,
    collar:
      shape('M420 706L506 770L598 706L640 720L560 812L506 776L456 814L380 724Z', '#c4483f') +
      oval(506, 776, 24, 24, '#9d3531'),
    glasses: line(
      'M344 494A70 64 0 1 0 486 494A70 64 0 1 0 344 494M566 494A66 62 0 1 0 698 494A66 62 0 1 0 566 494M486 486Q526 468 566 486',
      '#4f2a1e',
      11,
    ),
    nose:
      moq.parts.nose +
      shape(
        'M542 584C500 566 440 576 420 612C460 626 512 618 542 598C572 618 620 622 662 606C642 572 584 566 542 584Z',
        '#f3ead9',
      ),
    brows: brows('#f3ead9'),
    hat:
      shape('M262 320C250 220 360 160 500 160C650 160 760 220 752 314C600 270 420 276 262 320Z', '#7d8f6a') +
      shape('M660 184C730 210 760 256 752 314C720 304 690 298 656 294C690 260 690 220 660 184Z', '#647653') +
      shape(
        'M270 316C420 262 600 260 748 308C820 330 850 360 832 378C660 330 420 330 268 364C250 350 254 330 270 316Z',
        '#647653',
      ),
  },
}

const mouseTail: Tail = [
  [430, 1050, 15],
  [290, 1110, 13],
  [160, 1060, 11],
  [90, 950, 7],
]

export const mouse = animal({
  fur: '#b9b6c2',
  fold: '#a4a0b0',
  shade: '#908c9e',
  light: '#e9e6ee',
  paws: '#f3b4ae',
  claws: '#d98e89',
  pivots: { ...tailPivots(mouseTail), nearEar: [330, 360], farEar: [680, 356] },
  more: {
    tail: tube(mouseTail, 0, '#f3b4ae'),
    tailMiddle: tube(mouseTail, 1, '#f3b4ae'),
    tailTip: tube(mouseTail, 2, '#f3b4ae'),
    nearEar: oval(246, 270, 128, 128, '#b9b6c2') + oval(252, 276, 86, 86, '#f3b4ae'),
    farEar: oval(768, 262, 112, 120, '#a4a0b0') + oval(762, 268, 74, 80, '#e39c98'),
    nose: oval(544, 556, 30, 24, '#e66f76') + oval(534, 548, 9, 6, '#ffc4c0'),
    wear: line('M398 716Q506 800 614 714', '#5fa886', 34),
  },
})

const spots = (places: Joint[]) =>
  places
    .map(([x, y, r]) => oval(x, y, r, r * 0.8, '#7a4a24') + oval(x + 3, y + 2, r * 0.45, r * 0.36, '#d98f35'))
    .join('')
const leopardTail: Tail = [
  [440, 1040, 36],
  [290, 1090, 34],
  [150, 1010, 32],
  [120, 880, 28],
]

export const leopard = animal({
  fur: '#f2b750',
  fold: '#dfa03c',
  shade: '#cc8a2d',
  light: '#ffe9bd',
  pivots: { ...tailPivots(leopardTail), nearEar: [290, 350], farEar: [720, 346] },
  more: {
    tail: tube(leopardTail, 0, '#cc8a2d'),
    tailMiddle: tube(leopardTail, 1, '#cc8a2d'),
    tailTip: tube(leopardTail, 2, '#7a4a24'),
    nearEar: oval(272, 300, 74, 74, '#f2b750') + oval(278, 306, 42, 42, '#7a4a24'),
    farEar: oval(738, 294, 64, 70, '#cc8a2d') + oval(734, 300, 36, 40, '#5f3819'),
    face:
      oval(542, 616, 132, 84, '#fff4dc') +
      cheeks() +
      spots([
        [500, 320, 24],
        [420, 350, 19],
        [590, 344, 19],
        [290, 450, 17],
        [726, 430, 15],
        [276, 524, 14],
      ]),
    nose: nose('#5f3819'),
    wear: spots([
      [370, 850, 17],
      [360, 950, 19],
      [386, 1040, 17],
      [650, 830, 15],
      [654, 950, 16],
    ]),
  },
})

export const kangaroo = animal({
  fur: '#c98a5b',
  fold: '#b67849',
  shade: '#a1673c',
  light: '#f3d6b3',
  paws: '#8a5330',
  claws: '#63381e',
  pivots: { ...tailPivots(leopardTail), nearEar: [385, 340], farEar: [625, 336] },
  more: {
    tail: tube(
      [
        [450, 1040, 72],
        [300, 1110, 52],
        [160, 1130, 34],
      ],
      0,
      '#a1673c',
    ),
    tailMiddle: tube(
      [
        [450, 1040, 72],
        [300, 1110, 52],
        [160, 1130, 34],
      ],
      1,
      '#a1673c',
    ),
    nearEar:
      shape('M340 370C280 280 270 150 316 92C334 70 360 76 376 100C424 170 444 260 440 340Z', '#c98a5b') +
      shape('M356 330C318 260 312 170 336 130C372 170 400 240 402 310Z', '#f3b9a0'),
    farEar:
      shape('M580 340C570 250 600 140 652 90C676 72 702 86 704 114C710 200 700 290 662 376Z', '#b67849') +
      shape('M612 316C606 240 632 170 664 134C680 180 674 260 648 326Z', '#df9f88'),
    face: oval(542, 616, 128, 84, '#f3d6b3') + cheeks(),
    nose: nose('#5a3320'),
    wear:
      shape('M418 900Q524 960 634 898C650 980 620 1056 524 1060C430 1056 400 980 418 900Z', '#e4b98c') +
      line('M418 902Q524 962 634 900', '#b67849', 13) +
      oval(524, 896, 66, 58, '#c98a5b') +
      shape(
        'M478 862C450 820 450 780 470 770C492 778 504 820 504 850ZM546 850C548 810 566 772 586 774C600 790 594 834 572 864Z',
        '#c98a5b',
      ) +
      oval(504, 890, 9, 11, '#3b2119') +
      oval(548, 890, 9, 11, '#3b2119') +
      oval(527, 912, 10, 7, '#5a3320'),
  },
})

export const camel = animal({
  fur: '#dcae6c',
  fold: '#c99a58',
  shade: '#b48546',
  light: '#f4dbae',
  claws: '#8a6231',
  pivots: { nearEar: [290, 400], farEar: [716, 396] },
  lash: true,
  more: {
    cloak: shape(
      'M330 1020C210 1010 150 860 190 760C214 700 270 690 310 740C330 700 380 690 420 720L460 1040Z',
      '#b48546',
    ),
    nearEar: shape('M300 410C226 396 190 340 206 300C262 292 330 330 344 384Z', '#dcae6c'),
    farEar: shape('M706 404C780 390 812 336 796 296C742 290 680 326 664 380Z', '#b48546'),
    hair: shape(
      'M430 290C400 220 450 170 500 176C510 150 560 150 572 184C620 190 640 240 600 290C540 320 480 320 430 290Z',
      '#a3753a',
    ),
    face: oval(542, 610, 160, 100, '#f4dbae') + cheeks(),
    nose: oval(506, 566, 13, 9, '#8a6231', -24) + oval(580, 566, 13, 9, '#8a6231', 24),
    mouth: mouths(542, 616, { size: 1.05 }),
  },
})

const spines = Array.from({ length: 17 }, (_, index) => {
  const angle = Math.PI * (1.02 - index * 0.0655)
  const x = 500 + 300 * Math.cos(angle)
  const y = 470 - 270 * Math.sin(angle)
  const dx = Math.cos(angle)
  const dy = -Math.sin(angle)
  return `M${Math.round(x - dy * 46)} ${Math.round(y + dx * 46)}L${Math.round(x + dx * 92)} ${Math.round(y + dy * 92)}L${Math.round(x + dy * 46)} ${Math.round(y - dx * 46)}Z`
}).join('')

export const hedgehog = animal({
  fur: '#f0cfa4',
  fold: '#deb98b',
  shade: '#c99f70',
  light: '#fff0d8',
  pivots: { nearEar: [300, 400], farEar: [716, 396] },
  more: {
    backHair: shape(spines, '#6d4a38') + oval(500, 470, 316, 284, '#7f5844'),
    cloak: shape(
      'M330 780C270 880 280 1010 350 1080L470 1060L470 720ZM660 780C730 880 720 1010 650 1080L540 1060L540 720Z',
      '#7f5844',
    ),
    nearEar: oval(266, 380, 48, 46, '#f0cfa4') + oval(270, 384, 26, 25, '#e9a98d'),
    farEar: oval(744, 376, 40, 43, '#deb98b') + oval(740, 380, 21, 23, '#d4937a'),
    hair: shape(
      'M262 420C270 320 370 256 500 256C640 256 730 320 748 418L700 372L676 424L628 356L596 412L544 346L506 408L458 346L420 412L378 356L340 420L306 374Z',
      '#7f5844',
    ),
    nose: oval(548, 560, 36, 30, '#3b2119') + oval(536, 550, 11, 7, '#a5705c'),
  },
})

export const seal = animal({
  fur: '#8fa5b5',
  fold: '#7b92a3',
  shade: '#6b8192',
  light: '#d9e4ea',
  claws: '#566b7b',
  more: {
    wear: dots('#6b8192', [
      [372, 900, 12],
      [360, 980, 15],
      [652, 880, 11],
      [650, 980, 13],
    ]),
    face:
      oval(476, 620, 84, 68, '#d9e4ea') +
      oval(608, 616, 80, 66, '#d9e4ea') +
      cheeks() +
      oval(330, 400, 15, 12, '#7b92a3') +
      oval(380, 350, 12, 10, '#7b92a3') +
      oval(690, 396, 13, 11, '#6b8192'),
    nose: nose('#2f3b45') + line('M424 606L300 592M424 628L304 644M664 602L784 582M664 624L786 634', '#566b7b', 6.5),
    mouth: mouths(544, 610, { size: 0.95 }),
  },
})

export const frog = animal({
  fur: '#7cc25a',
  fold: '#68ab48',
  shade: '#589a3b',
  light: '#c9ec9c',
  belly: '#eef6c4',
  bellyShade: '#d5e4a0',
  mouthAt: [520, 590],
  more: {
    head:
      shape(
        'M500 330C660 330 800 400 800 520C800 640 680 716 505 716C330 716 208 640 208 520C208 400 340 330 500 330Z',
        '#7cc25a',
      ) +
      shape('M800 520C800 640 680 716 505 716C640 690 760 630 800 520Z', '#68ab48') +
      oval(360, 370, 96, 94, '#7cc25a') +
      oval(656, 366, 90, 92, '#68ab48') +
      shape('M800 560C780 660 670 716 505 716C340 716 236 660 212 566C340 640 680 640 800 560Z', '#c9ec9c'),
    face:
      oval(292, 560, 40, 26, '#f7a48c') +
      oval(722, 554, 32, 24, '#f7a48c') +
      oval(496, 520, 6, 5, '#4a8431') +
      oval(530, 520, 6, 5, '#4a8431'),
    eyes: eyes({ lid: '#7cc25a', near: [366, 372], far: [652, 368] }),
    brows: brows('#589a3b', { near: [356, 292], far: [660, 290] }),
    mouth: mouths(520, 588, { snout: false, size: 1.5 }),
  },
})

/** Grandma Turtle, a hundred years old, and in her best shawl. */
export const grandmaTurtle = animal({
  fur: '#8fbf7a',
  fold: '#7aaa66',
  shade: '#689656',
  light: '#cfe6b6',
  belly: '#f1e3a8',
  bellyShade: '#dac98a',
  mouthAt: [540, 606],
  lash: true,
  more: {
    cloak:
      shape(
        'M250 900C250 740 360 660 506 660C660 660 770 740 770 900C770 1040 680 1110 506 1110C340 1110 250 1040 250 900Z',
        '#8a6a3f',
      ) +
      shape(
        'M290 900C290 780 380 700 506 700C640 700 730 780 730 900C730 1010 650 1070 506 1070C370 1070 290 1010 290 900Z',
        '#a9854f',
      ),
    collar:
      shape(
        'M366 706C430 680 590 680 650 706C700 780 690 830 660 850C600 800 420 800 354 850C324 826 320 780 366 706Z',
        '#d98ab0',
      ) + line('M354 850L340 880M420 822L412 856M506 812V848M592 822L600 856M660 850L674 880', '#f3c6da', 10),
    glasses: line(
      'M344 500A72 66 0 1 0 488 500A72 66 0 1 0 344 500M566 500A66 64 0 1 0 698 500A66 64 0 1 0 566 500M488 492Q527 474 566 492',
      '#5b4a3a',
      11,
    ),
    hat:
      shape('M300 330C300 230 390 190 500 190C620 190 710 230 712 326C600 286 420 290 300 330Z', '#f3efe9') +
      oval(506, 186, 74, 56, '#f3efe9') +
      oval(620, 250, 26, 26, '#e5807a') +
      oval(620, 250, 10, 10, '#f7d25a'),
    nose: oval(520, 560, 7, 6, '#4a7238') + oval(560, 560, 7, 6, '#4a7238'),
  },
})

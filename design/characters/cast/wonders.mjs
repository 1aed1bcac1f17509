import { line, oval, shape, tube } from '../shapes.mjs'
import {
  arms,
  armsAndLegs,
  beside,
  bothHands,
  brows,
  carried,
  eyes,
  feet,
  held,
  joints,
  mouths,
  ridden,
  torso,
} from './common.mjs'

/** Whoever speaks without being a person or an animal on two legs. */

const shadow = oval(500, 1186, 210, 20, '#5B2B1926')
const cheeks = (/** @type {number} */ y = 592, colour = '#f9a98c') =>
  oval(346, y, 40, 26, colour) + oval(694, y - 6, 32, 24, colour)

const violet = '#c77bb8'
const violetFold = '#b568a6'
const violetShade = '#a05692'
const tentacles = /** @type {import('../shapes.mjs').Joint[][]} */ ([
  [
    [430, 840, 60],
    [300, 1000, 46],
    [230, 1150, 40],
    [150, 1110, 20],
  ],
  [
    [600, 840, 56],
    [700, 1000, 44],
    [776, 1150, 38],
    [856, 1106, 19],
  ],
  [
    [470, 880, 56],
    [420, 1040, 46],
    [392, 1160, 38],
    [316, 1176, 20],
  ],
  [
    [560, 880, 54],
    [600, 1040, 44],
    [634, 1160, 36],
    [712, 1174, 19],
  ],
])

export const octopus = {
  parts: {
    ...arms(violet, violetShade, {
      ...joints,
      nearArm: [
        [360, 760, 46],
        [270, 850, 38],
        [190, 860, 24],
      ],
      farArm: [
        [640, 756, 44],
        [730, 846, 36],
        [812, 850, 22],
      ],
    }),
    beside,
    held,
    carried,
    ridden,
    body:
      tentacles
        .map((limb, index) => [0, 1, 2].map(piece => tube(limb, piece, index % 2 ? violetShade : violetFold)).join(''))
        .join('') +
      [
        [402, 1090],
        [396, 1130],
        [620, 1094],
        [626, 1134],
        [272, 1080],
        [740, 1084],
      ]
        .map(([x, y]) => oval(x, y, 11, 11, '#f0c3e4'))
        .join('') +
      oval(504, 800, 190, 150, violet),
    head:
      shape(
        'M500 200C680 200 780 330 776 490C772 640 690 740 505 740C320 740 228 640 226 490C222 330 330 200 500 200Z',
        violet,
      ) +
      shape('M776 490C772 640 690 740 505 740C650 700 740 620 776 490Z', violetFold) +
      shape('M306 340C346 280 426 244 492 244C432 262 364 300 324 360C312 374 296 358 306 340Z', '#e6b0db') +
      oval(640, 300, 26, 22, violetFold) +
      oval(700, 370, 18, 16, violetFold) +
      oval(590, 252, 15, 12, violetFold),
    face: cheeks(600),
    eyes: eyes({ lid: violet }),
    brows: brows(violetShade),
    mouth: mouths(540, 606, { snout: false, size: 1.1 }),
  },
}

/** @type {Record<string, [number, number]>} */
const lowFace = { head: [500, 1180], face: [530, 900], eyes: [515, 850], brows: [515, 770], mouth: [530, 960] }

export const snail = {
  /** @type {Record<string, [number, number]>} */
  pivots: {
    head: [600, 1120],
    face: [650, 900],
    eyes: [650, 700],
    brows: [650, 620],
    mouth: [660, 900],
    body: [480, 1180],
  },
  parts: {
    body:
      shape('M110 1196C120 1130 240 1110 420 1110L700 1110C780 1110 800 1160 790 1196Z', '#e9c98f') +
      shape('M110 1196C120 1176 150 1160 190 1150C300 1176 640 1176 796 1160C798 1172 794 1186 790 1196Z', '#d3ae70') +
      oval(370, 900, 232, 236, '#d9774f') +
      oval(382, 906, 170, 174, '#eb9a6c') +
      oval(392, 912, 112, 116, '#d9774f') +
      oval(400, 918, 60, 62, '#f4b78c') +
      line('M224 770C262 720 320 700 372 700', '#f0a983', 20),
    head:
      line('M600 880L574 720M700 870L726 712', '#e9c98f', 34) +
      oval(572, 690, 64, 70, '#fff6e6') +
      oval(730, 684, 60, 67, '#f3e3c6') +
      shape('M540 1130C500 1020 520 840 650 830C780 830 812 940 790 1040C780 1100 770 1120 760 1140Z', '#e9c98f') +
      shape(
        'M790 1040C780 1100 770 1120 760 1140L690 1136C740 1060 770 960 740 858C790 900 804 970 790 1040Z',
        '#d3ae70',
      ),
    face: oval(582, 980, 30, 22, '#f9a98c') + oval(752, 974, 24, 19, '#f9a98c'),
    eyes: eyes({ lid: '#e9c98f', near: [572, 696], far: [730, 690] }),
    brows: brows('#b98d4f', { near: [562, 616], far: [742, 612] }),
    mouth: mouths(664, 930, { snout: false }),
  },
}

export const snowman = {
  parts: {
    beside,
    held,
    carried,
    ridden,
    nearArm: line('M350 800L250 900', '#8a5f3d', 20),
    nearForearm: line('M326 878L240 960M262 936L214 930M262 936L250 990', '#8a5f3d', 17),
    farArm: line('M640 800L720 880', '#75502f', 20),
    farForearm: line('M668 874L760 950M740 930L790 920M740 930L752 986', '#75502f', 17),
    body:
      oval(500, 960, 262, 236, '#fbfdfe') +
      shape('M762 960C762 1090 645 1196 500 1196C620 1160 720 1080 690 800C740 850 762 900 762 960Z', '#d9e7ef') +
      [820, 910, 1000].map(y => oval(520, y, 19, 19, '#4a4140')).join(''),
    collar:
      shape(
        'M346 706C420 680 590 680 662 706C684 740 670 780 640 790C560 816 440 816 366 790C336 778 326 738 346 706Z',
        '#e0503f',
      ) + shape('M580 780L660 950L590 970L536 800Z', '#c23f34'),
    head:
      oval(500, 500, 236, 222, '#fbfdfe') +
      shape('M736 500C736 622 630 722 500 722C620 690 700 600 690 366C722 404 736 450 736 500Z', '#d9e7ef'),
    face: cheeks(590),
    eyes: eyes({ lid: '#d9e7ef', near: [415, 480], far: [630, 480] }),
    brows: brows('#8aa3b2'),
    mouth: mouths(530, 620, { snout: false }),
    nose:
      shape('M508 530L690 566L512 588C492 574 492 544 508 530Z', '#f08a34') +
      line('M566 556V566M606 562V570', '#cf6c1f', 7),
    hat:
      shape(
        'M250 320C380 280 620 280 752 316C756 346 740 360 716 364C580 334 420 336 288 368C262 364 246 348 250 320Z',
        '#3d4256',
      ) +
      shape('M340 300L350 120C440 96 560 96 650 118L664 298C560 272 440 272 340 300Z', '#50566e') +
      shape('M590 104C612 108 632 112 650 118L664 298C636 290 610 286 580 283Z', '#3d4256') +
      shape('M342 262C440 236 560 236 660 260L664 298C560 272 440 272 340 300Z', '#e0503f'),
  },
}

const steel = '#a9bccb'
const steelFold = '#93a8b8'
const steelShade = '#7d93a5'

export const robot = {
  /** @type {Record<string, [number, number]>} */
  pivots: { nearEar: [250, 500], farEar: [756, 496] },
  parts: {
    ...armsAndLegs(steel, steelShade),
    ...bothHands('#f0a63c', '#d98a26', '#a9651a'),
    beside,
    held,
    carried,
    ridden,
    ...feet('#5d7183', '#4d6072', '#3d4e5e'),
    body:
      shape(
        'M380 690H630C664 690 676 720 676 760L664 1060C662 1090 640 1100 610 1100H400C368 1100 348 1090 346 1060L334 760C334 720 346 690 380 690Z',
        steel,
      ) +
      shape(
        'M676 760L664 1060C662 1090 640 1100 610 1100H540C610 1060 640 960 636 692C664 696 676 722 676 760Z',
        steelFold,
      ) +
      shape('M410 780H600V930H410Z', '#34495c') +
      line('M430 860H470L490 810L520 910L544 860H580', '#6fe0c0', 11) +
      oval(430, 990, 20, 20, '#e0503f') +
      oval(500, 990, 20, 20, '#f7c04a') +
      oval(570, 990, 20, 20, '#69b578'),
    nearEar: shape('M214 440H270V570H214Q190 570 190 540V470Q190 440 214 440Z', '#f0a63c'),
    farEar: shape('M736 436H788Q812 436 812 466V536Q812 566 788 566H736Z', '#d98a26'),
    head:
      line('M500 280V170', steelShade, 18) +
      oval(500, 150, 36, 36, '#e0503f') +
      oval(490, 140, 11, 9, '#f6a294') +
      shape(
        'M320 270H690C740 270 756 300 756 350V640C756 690 736 712 690 712H316C268 712 250 690 250 640V350C250 300 270 270 320 270Z',
        steel,
      ) +
      shape('M756 350V640C756 690 736 712 690 712H600C690 680 720 600 716 276C744 286 756 312 756 350Z', steelFold) +
      shape(
        'M330 380H676C700 380 710 394 710 416V620C710 646 700 660 676 660H330C306 660 296 646 296 620V416C296 394 306 380 330 380Z',
        '#eaf3f4',
      ),
    face: cheeks(590),
    eyes: eyes({ lid: '#eaf3f4', glow: '#2f8f9c' }),
    brows: brows(steelShade, { near: [405, 420], far: [648, 420] }),
    mouth: mouths(530, 594, { snout: false }),
  },
}

export const alien = {
  parts: {
    ...armsAndLegs('#9ad06c', '#74ab49'),
    ...bothHands('#9ad06c', '#86bd59', '#5f9338'),
    beside,
    held,
    carried,
    ridden,
    ...feet('#7b5bb0', '#654896', '#4d3576'),
    body:
      torso({ fur: '#7b5bb0', fold: '#654896', belly: '#9a7cc9', bellyShade: '#8364b6' }) +
      oval(520, 850, 44, 44, '#f7d25a') +
      oval(520, 850, 22, 22, '#f2a93c'),
    head:
      line('M390 300C360 220 330 180 290 150M620 296C650 216 684 176 722 150', '#74ab49', 18) +
      oval(282, 140, 38, 38, '#f7d25a') +
      oval(732, 140, 36, 36, '#f2b93c') +
      shape(
        'M500 240C700 240 800 350 784 480C766 630 660 716 505 716C350 716 240 630 222 480C206 350 310 240 500 240Z',
        '#9ad06c',
      ) +
      shape('M784 480C766 630 660 716 505 716C640 690 740 600 784 480Z', '#86bd59') +
      shape('M300 360C340 304 420 274 490 272C430 290 360 324 318 378C306 392 290 378 300 360Z', '#c9ec9c') +
      oval(660, 330, 20, 16, '#86bd59') +
      oval(706, 380, 14, 12, '#86bd59'),
    face: cheeks(600),
    eyes: eyes({ lid: '#9ad06c', glow: '#5a3f8a' }),
    brows: brows('#5f9338'),
    mouth: mouths(530, 606, { snout: false, size: 1.15 }),
  },
}

/** @param {string} fill @param {string} shade @param {string} light */
const cloudShape = (fill, shade, light) =>
  shape(
    'M240 800C110 800 60 700 110 610C70 500 170 410 270 430C300 310 440 250 560 300C660 240 810 300 820 430C930 440 970 560 900 640C930 740 850 810 750 800Z',
    shade,
  ) +
  shape(
    'M240 760C130 760 90 680 130 600C96 500 180 420 276 440C310 320 440 270 556 316C650 260 780 316 796 440C890 450 926 550 866 620C890 700 830 766 740 760Z',
    fill,
  ) +
  line('M196 520C220 480 256 470 290 474M360 380C400 340 460 324 510 336', light, 20)

export const cloud = {
  parts: {
    body: shadow,
    head: cloudShape('#fbfdff', '#d3e4f0', '#ffffff'),
    face: cheeks(610, '#f7b7a8'),
    eyes: eyes({ lid: '#dfeaf2', near: [415, 530], far: [634, 530], glow: '#4d7ea8' }),
    brows: brows('#9fb8c9', { near: [405, 448], far: [648, 448] }),
    mouth: mouths(530, 636, { snout: false }),
  },
}

export const thunder = {
  rest: { brows: 'firm' },
  parts: {
    body: shadow,
    cloak:
      shape('M440 740L300 980H410L330 1180L580 930H460L560 740Z', '#f7c92f') +
      shape('M700 740L640 880H706L660 1010L800 850H730L780 740Z', '#f2a93c'),
    head: cloudShape('#71809a', '#56637b', '#9aa8bf'),
    face: cheeks(610, '#e99a8c'),
    eyes: eyes({ lid: '#71809a', near: [415, 530], far: [634, 530], glow: '#f2b93c' }),
    brows: brows('#333d50', { near: [405, 448], far: [648, 448] }),
    mouth: mouths(530, 636, { snout: false, size: 1.15 }),
  },
}

/** A little table, for what would be lost on the floor. */
const table =
  shape('M286 920L262 1196H300L336 920ZM700 920L730 1196H692L652 920Z', '#a4683c') +
  shape(
    'M200 860H800C824 860 830 880 826 900C822 920 810 926 790 926H210C190 926 178 920 174 900C170 880 176 860 200 860Z',
    '#c98a4f',
  ) +
  shape('M174 900H826C822 920 810 926 790 926H210C190 926 178 920 174 900Z', '#a4683c')

export const tv = {
  parts: {
    body: table,
    head:
      line('M500 300L400 150M510 300L640 130', '#5d5a66', 15) +
      oval(396, 144, 22, 22, '#e0503f') +
      oval(644, 124, 22, 22, '#e0503f') +
      shape(
        'M240 290H770C820 290 836 320 836 360V790C836 840 816 862 770 862H236C188 862 168 840 168 790V360C168 320 190 290 240 290Z',
        '#e3834f',
      ) +
      shape('M836 360V790C836 840 816 862 770 862H640C750 830 800 700 796 296C824 306 836 330 836 360Z', '#c96a39') +
      shape(
        'M260 350H690C716 350 726 366 726 390V730C726 758 714 772 690 772H260C236 772 226 758 226 730V390C226 366 236 350 260 350Z',
        '#cfeaf0',
      ) +
      line('M270 450C290 410 320 396 360 392', '#ffffff', 20) +
      oval(780, 440, 28, 28, '#fbe3be') +
      oval(780, 530, 28, 28, '#fbe3be') +
      line('M762 640H798M762 676H798M762 712H798', '#a85429', 11),
    face: oval(316, 640, 36, 24, '#f7a99a') + oval(640, 634, 32, 23, '#f7a99a'),
    eyes: eyes({ lid: '#cfeaf0', near: [380, 545], far: [580, 545] }),
    brows: brows('#5f97a6', { near: [372, 462], far: [594, 462] }),
    mouth: mouths(484, 660, { snout: false }),
  },
}

export const operator = {
  parts: {
    body: table,
    head:
      shape(
        'M330 560H680C700 560 712 572 720 592L800 820C812 850 796 866 770 866H236C208 866 194 850 206 820L290 592C298 572 310 560 330 560Z',
        '#d9534a',
      ) +
      shape(
        'M720 592L800 820C812 850 796 866 770 866H640C720 820 720 680 660 560H680C700 560 712 572 720 592Z',
        '#b93f3a',
      ) +
      oval(500, 700, 158, 146, '#fff1da') +
      line('M210 520C200 470 240 440 300 440C420 420 590 420 706 440C770 440 806 470 796 520', '#d9534a', 62) +
      oval(214, 540, 70, 52, '#d9534a') +
      oval(794, 540, 66, 50, '#b93f3a') +
      line('M290 420C420 400 560 400 660 412', '#f08a7c', 14) +
      line('M380 500V566M630 500V566', '#b93f3a', 34),
    face: oval(408, 744, 26, 18, '#f7a99a') + oval(598, 740, 24, 17, '#f7a99a'),
    eyes: eyes({ lid: '#fff1da', near: [444, 672], far: [566, 672] }),
    mouth: mouths(508, 748, { snout: false, size: 0.72 }),
  },
}

const tufts = Array.from({ length: 44 }, (_, index) => {
  const angle = (index / 44) * Math.PI * 2
  const r = index % 2 ? 248 : 292 + (index % 6) * 5
  return `${Math.round(500 + r * Math.cos(angle))} ${Math.round(910 + r * 0.96 * Math.sin(angle))}`
})
const wool = `M${tufts.join('L')}Z`

/** Nobody knows what it looks like: something dark and woolly, with eyes. */
export const noise = {
  pivots: lowFace,
  parts: {
    body: shadow,
    head:
      shape(wool, '#4a4562') +
      oval(500, 910, 236, 226, '#5c5678') +
      line('M340 800C370 750 420 726 470 722', '#7e77a0', 20) +
      line(
        'M150 780C110 860 110 960 150 1040M86 740C30 850 30 970 86 1080M850 780C890 860 890 960 850 1040M914 740C970 850 970 970 914 1080',
        '#f2b93c',
        22,
      ),
    face: oval(360, 970, 38, 25, '#e98f86') + oval(676, 964, 32, 23, '#e98f86'),
    eyes: eyes({ lid: '#5c5678', near: [415, 860], far: [630, 860], glow: '#f2b93c' }),
    brows: brows('#2f2b42', { near: [405, 780], far: [644, 780] }),
    mouth: mouths(526, 970, { snout: false, size: 1.1 }),
  },
}

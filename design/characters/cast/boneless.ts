import type { Character } from '../rig'
import { dots, type Joint, line, oval, shape, tube } from '../shapes'
import { armPivots, arms, belongings, brows, cheeks, eyes, joints, mouths } from './common'

const violet = '#c77bb8'
const violetFold = '#b568a6'
const violetShade = '#a05692'
const tentacles: Joint[][] = [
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
]

const octopusArms: typeof joints = {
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
}

export const octopus: Character = {
  pivots: { ...armPivots(octopusArms), hearing: [190, 540] },
  parts: {
    ...arms(violet, violetShade, octopusArms),
    ...belongings,
    body:
      tentacles
        .map((limb, index) => [0, 1, 2].map(piece => tube(limb, piece, index % 2 ? violetShade : violetFold)).join(''))
        .join('') +
      dots('#f0c3e4', [
        [402, 1090, 11],
        [396, 1130, 11],
        [620, 1094, 11],
        [626, 1134, 11],
        [272, 1080, 11],
        [740, 1084, 11],
      ]) +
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

export const snail: Character = {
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

import type { Character } from '../rig'
import { line, oval, shape } from '../shapes'
import { arms, bothHands, brows, legs } from './common'
import { girl } from './girl'
import { jim } from './jim'
import { shoes, skin, skinLines, skinShade } from './people'

const black = '#2f2b30'
const blackShade = '#211e23'

const jumper = (fill: string, shade: string) =>
  shape(
    'M500 660C596 664 636 740 648 850C658 940 660 1010 646 1056C570 1078 430 1078 358 1056C342 1010 342 940 352 850C364 745 410 660 500 660Z',
    fill,
  ) +
  shape(
    'M648 850C658 940 660 1010 646 1056C610 1066 570 1070 536 1071C610 1020 636 930 634 780C642 800 646 825 648 850Z',
    shade,
  )

/** In the middle. */
const partedHair = (fill: string, shade: string, light: string) =>
  shape(
    'M258 580C206 400 280 222 500 222C740 222 796 400 748 576C734 540 732 500 716 462C680 400 600 384 520 300C470 384 350 400 300 468C288 512 288 550 258 580Z',
    fill,
  ) +
  shape(
    'M686 282C763 346 782 460 748 576C734 540 732 500 716 462C702 438 680 420 656 404C700 376 710 324 686 282Z',
    shade,
  ) +
  line('M330 330C362 290 408 268 458 260', light, 18)

export const ken: Character = {
  parts: {
    ...jim.parts,
    ...arms('#f4f1ea', '#d9d6cf'),
    ...bothHands(skin, skinShade, skinLines),
    ...legs('#6c7a52', '#57643f'),
    ...shoes('#4f7db4', '#3c6292', '#2b4a72', '#dbe8f4'),
    body:
      jumper('#f4f1ea', '#d9d6cf') +
      shape(
        'M352 920C400 890 430 940 480 916C530 890 560 940 610 914C630 904 644 906 655 912C660 970 656 1020 646 1056C570 1078 430 1078 358 1056C346 1018 346 966 352 920Z',
        '#4f9fb8',
      ) +
      oval(500, 838, 46, 46, '#ef7a5e'),
    collar: line('M408 730Q506 790 610 728', '#4f9fb8', 26),
    brows: brows(blackShade, { near: [412, 430], far: [642, 430] }),
    hair:
      shape(
        'M250 560C196 380 280 216 500 216C740 216 812 390 752 556C736 540 732 500 730 446C640 416 360 420 284 452C280 500 276 544 250 560Z',
        black,
      ) +
      shape(
        'M690 280C770 350 792 446 752 556C736 540 732 500 730 446C712 440 690 436 664 433C702 390 710 334 690 280Z',
        blackShade,
      ) +
      line('M326 326C356 284 402 260 452 250', '#5d5760', 18),
  },
}

const ginger = '#e2834a'
const gingerShade = '#c46a35'

const freckle = (x: number, y: number) => oval(x, y, 6, 5, '#e79a6c')

/** A plait with its ribbon. */
const plait = (x: number, fill: string, ribbon: string) =>
  [560, 622, 682].map((y, index) => oval(x, y, 44 - index * 4, 42, fill)).join('') +
  line(`M${x - 28} 724H${x + 28}`, ribbon, 22) +
  shape(`M${x - 26} 736Q${x} 816 ${x + 26} 736Z`, fill)

export const emma: Character = {
  parts: {
    ...girl.parts,
    ...arms('#fbf4e6', '#e2d7c3'),
    ...bothHands(skin, skinShade, skinLines),
    ...shoes('#4a6d8c', '#38566f', '#27405a', '#a9c4dc'),
    backHair: plait(250, gingerShade, '#4f8fc0') + plait(752, gingerShade, '#4f8fc0'),
    body:
      shape(
        'M500 660C586 664 622 740 634 830C652 910 684 990 702 1052C600 1090 410 1090 302 1056C320 990 350 910 364 830C376 740 414 660 500 660Z',
        '#5aa0cc',
      ) +
      shape(
        'M634 830C652 910 684 990 702 1052C660 1068 612 1076 560 1080C614 1000 634 910 622 780C628 796 632 812 634 830Z',
        '#4585ad',
      ) +
      line('M364 838Q500 876 634 834', '#fbf4e6', 16) +
      oval(440, 960, 15, 15, '#fbf4e6') +
      oval(540, 990, 15, 15, '#fbf4e6') +
      oval(600, 930, 13, 13, '#fbf4e6') +
      oval(390, 1020, 13, 13, '#fbf4e6'),
    face:
      girl.parts.face +
      freckle(318, 560) +
      freckle(352, 552) +
      freckle(336, 580) +
      freckle(680, 552) +
      freckle(706, 562),
    brows: brows(gingerShade, { near: [412, 432], far: [642, 432] }),
    hair: partedHair(ginger, gingerShade, '#f5ad7c') + line('M520 228V300', gingerShade, 8),
  },
}

/** The child who plays on the tablet, girl or boy, where others act its part. */
export const child: Character = {
  parts: {
    ...jim.parts,
    ...arms('#6fae5c', '#558f45'),
    ...bothHands(skin, skinShade, skinLines),
    ...legs('#4d6f96', '#3c587a'),
    ...shoes('#f2b441', '#d8942a', '#a86a1c', '#fff2d0'),
    body:
      jumper('#6fae5c', '#558f45') +
      shape('M430 936H572C588 960 600 990 604 1022H398C402 990 414 960 430 936Z', '#558f45') +
      line('M458 764V838M542 764V820', '#fff2d0', 11),
    collar: line('M398 726Q506 800 622 724', '#8cc676', 40),
    brows: brows('#4a2f22', { near: [412, 432], far: [642, 432] }),
    hair: partedHair('#6b4630', '#523423', '#94694c'),
  },
}

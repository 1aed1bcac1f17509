import type { Character } from '../rig'
import { line, oval, shape } from '../shapes'
import { armsAndLegs, belongings, bothHands, brows, cheeks, eyes, feet, mouths } from './common'

const steel = '#a9bccb'
const steelFold = '#93a8b8'
const steelShade = '#7d93a5'

export const robot: Character = {
  pivots: { nearEar: [250, 500], farEar: [756, 496] },
  parts: {
    ...armsAndLegs(steel, steelShade),
    ...bothHands('#f0a63c', '#d98a26', '#a9651a'),
    ...belongings,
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

/** A little table for a thing that would be lost on the floor. */
const table =
  shape('M286 920L262 1196H300L336 920ZM700 920L730 1196H692L652 920Z', '#a4683c') +
  shape(
    'M200 860H800C824 860 830 880 826 900C822 920 810 926 790 926H210C190 926 178 920 174 900C170 880 176 860 200 860Z',
    '#c98a4f',
  ) +
  shape('M174 900H826C822 920 810 926 790 926H210C190 926 178 920 174 900Z', '#a4683c')

export const tv: Character = {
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

export const operator: Character = {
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

import type { Character } from '../rig'
import { line, oval, shape } from '../shapes'
import { belongings, brows, cheeks, eyes, mouths, shadow } from './common'

export const snowman: Character = {
  pivots: {
    nearArm: [330, 850],
    nearForearm: [240, 900],
    nearHand: [166, 966],
    farArm: [690, 846],
    farForearm: [790, 890],
    farHand: [862, 950],
  },
  parts: {
    ...belongings,
    nearArm: line('M330 850L240 900', '#8a5f3d', 20),
    nearForearm: line('M240 900L166 966M192 942L144 932M192 942L180 996', '#8a5f3d', 17),
    farArm: line('M690 846L790 890', '#75502f', 20),
    farForearm: line('M790 890L862 950M838 930L888 922M838 930L850 986', '#75502f', 17),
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

const cloudShape = (fill: string, shade: string, light: string) =>
  shape(
    'M240 800C110 800 60 700 110 610C70 500 170 410 270 430C300 310 440 250 560 300C660 240 810 300 820 430C930 440 970 560 900 640C930 740 850 810 750 800Z',
    shade,
  ) +
  shape(
    'M240 760C130 760 90 680 130 600C96 500 180 420 276 440C310 320 440 270 556 316C650 260 780 316 796 440C890 450 926 550 866 620C890 700 830 766 740 760Z',
    fill,
  ) +
  line('M196 520C220 480 256 470 290 474M360 380C400 340 460 324 510 336', light, 20)

export const cloud: Character = {
  parts: {
    body: shadow,
    head: cloudShape('#fbfdff', '#d3e4f0', '#ffffff'),
    face: cheeks(610, '#f7b7a8'),
    eyes: eyes({ lid: '#dfeaf2', near: [415, 530], far: [634, 530], glow: '#4d7ea8' }),
    brows: brows('#9fb8c9', { near: [405, 448], far: [648, 448] }),
    mouth: mouths(530, 636, { snout: false }),
  },
}

export const thunder: Character = {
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

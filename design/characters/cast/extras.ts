import type { Character } from '../rig'
import { dots, line, oval, shape } from '../shapes'
import { arms, legs } from './common'
import { girl } from './girl'
import { buttons, coat, grownUp, shirt, shortHair, skirt } from './grownUp'
import { jim } from './jim'
import { ridgeOfHair, shoes, skin, skinShade } from './people'

/** Characters who are only drawn and never speak: on the cards of words, and in picture books. */

const white = '#fdfaf4'
const whiteShade = '#e2d9cc'
const gold = '#f7c04a'
const goldShade = '#dd9a2c'
const red = '#cf4d45'
const redShade = '#a93b3a'

/** A crown on a child's head. */
const crown =
  shape(
    'M352 262L318 96Q316 74 336 88L412 160L488 50Q502 32 516 50L590 160L668 88Q688 74 686 96L650 262Q500 214 352 262Z',
    gold,
  ) +
  shape('M590 160L668 88Q688 74 686 96L650 262Q618 250 588 244Q604 200 590 160Z', goldShade) +
  oval(502, 46, 22, 22, red) +
  oval(326, 82, 17, 17, '#5cc7b6') +
  oval(680, 82, 17, 17, '#5cc7b6') +
  oval(500, 184, 22, 27, red) +
  line('M364 240Q500 198 640 240', '#ffe07a', 12)

/** A royal collar around the shoulders, white with black tails. */
const ermine =
  shape('M396 456C440 434 570 434 614 456C660 520 640 600 506 606C372 602 350 520 396 456Z', white) +
  shape('M614 456C660 520 640 600 506 606C590 584 620 530 590 446C600 448 608 452 614 456Z', whiteShade) +
  line('M424 510V534M470 552V576M544 554V578M592 512V536', '#37302f', 13)

const longHair = (fill: string) =>
  shape(
    'M246 500C236 330 360 236 500 236C660 236 774 330 760 510C778 650 800 760 764 850C700 900 610 870 506 870C400 870 310 900 246 852C208 760 228 640 246 500Z',
    fill,
  )

export const mum = grownUp({
  sleeves: ['#5b9db8', '#47829b'],
  shoes: ['#c8504f', '#a93f43', '#8d3338', '#c8504f'],
  brow: '#5a3321',
  lash: true,
  onBody: {
    body:
      shirt(['#5b9db8', '#47829b']) +
      skirt(['#5b9db8', '#47829b']) +
      line('M362 806Q500 838 640 804', '#fff0dc', 20) +
      dots('#fff0dc', [
        [430, 900, 13],
        [540, 960, 13],
        [404, 1000, 13],
        [620, 900, 13],
      ]),
    collar: line('M424 466Q506 566 588 462', '#fff6e9', 24),
  },
  onHead: { backHair: longHair('#5a3321'), hair: ridgeOfHair('#74452d', '#5a3321', '#94603f') },
})

export const nurse = grownUp({
  sleeves: ['#f7b9c4', '#e095a4'],
  shoes: [white, whiteShade, '#b9bdb9', '#ffffff'],
  brow: '#362526',
  lash: true,
  onBody: {
    body:
      shirt(['#f7b9c4', '#e095a4']) +
      skirt(['#f7b9c4', '#e095a4']) +
      buttons([640, 720, 800, 880], white, 506) +
      shape('M548 640H618V706Q584 720 548 706Z', white) +
      line('M583 656V696M564 676H602', red, 11),
    collar: shape('M416 458L506 556L596 454L566 436L506 490L446 438Z', white),
  },
  onHead: {
    backHair: oval(762, 600, 62, 66, '#362526'),
    hair: ridgeOfHair('#4b3534', '#362526', '#765653'),
    hat:
      shape('M316 276C330 170 400 130 506 130C620 130 680 172 694 276C580 226 430 226 316 276Z', white) +
      shape('M624 152C668 174 688 220 694 276C670 264 648 256 624 250Z', whiteShade) +
      line('M504 160V216M476 188H532', red, 17),
  },
})

export const farmer = grownUp({
  sleeves: ['#d9634f', '#b94b3c'],
  trousers: ['#4f7db4', '#3c6292'],
  shoes: ['#5e8a4c', '#48703a', '#38572d', '#5e8a4c'],
  brow: '#5b3829',
  onBody: {
    body:
      shirt(['#d9634f', '#b94b3c'], ['#4f7db4', '#3c6292']) +
      line('M420 470V640M588 470V640M356 560Q500 590 644 558', '#f3a08c', 13),
    wear:
      shape(
        'M420 640H590L600 760C650 800 652 860 650 912C590 940 410 940 350 912C348 860 356 800 410 760Z',
        '#4f7db4',
      ) +
      shape('M590 640L600 760C650 800 652 860 650 912C624 924 598 930 570 932C606 850 600 740 570 640Z', '#3c6292') +
      line('M432 646L416 470M578 644L592 468', '#4f7db4', 26) +
      oval(434, 660, 13, 13, gold) +
      oval(578, 658, 13, 13, gold) +
      shape('M462 700H548V756Q506 774 462 756Z', '#3c6292'),
  },
  onHead: {
    hair: shortHair('#7a4b34', '#5b3829', '#9d6a4e'),
    hat:
      shape(
        'M140 400C240 330 380 300 500 300C640 300 780 330 872 396C780 430 640 442 500 442C360 442 230 432 140 400Z',
        '#e9c27a',
      ) +
      shape('M330 340C340 210 420 150 506 150C600 150 670 210 684 338C580 372 430 372 330 340Z', '#f3d493') +
      shape('M620 190C660 230 680 280 684 338C650 350 610 358 570 361C620 320 640 250 620 190Z', '#dfb566') +
      line('M330 334C430 366 580 366 684 332', red, 22),
  },
})

export const pilot = grownUp({
  sleeves: [white, whiteShade],
  trousers: ['#33415e', '#27324a'],
  shoes: ['#37302f', '#272221', '#15100f', '#5f5350'],
  brow: '#37302f',
  onBody: {
    body:
      shirt([white, whiteShade], ['#33415e', '#27324a']) +
      line('M364 548L416 520M596 518L640 546', '#33415e', 34, 'butt') +
      line('M372 532L420 508M592 506L632 530', gold, 7) +
      shape('M548 640L578 622L640 640L578 656Z', gold),
    collar:
      shape('M488 480H524L534 690L506 720L478 690Z', '#33415e') +
      shape('M426 452L506 524L588 450L556 436L506 478L454 438Z', white),
  },
  onHead: {
    hair: shortHair('#4b3534', '#362526', '#765653'),
    hat:
      shape('M240 340C200 250 270 180 506 170C740 180 812 250 768 338C600 292 400 292 240 340Z', '#33415e') +
      shape('M660 190C780 216 806 270 768 338C730 326 700 320 664 316C710 270 706 220 660 190Z', '#27324a') +
      line('M262 366Q500 300 750 364', gold, 26) +
      shape(
        'M262 386C400 340 610 340 750 382C740 420 716 434 694 434C580 392 430 392 314 436C288 432 272 416 262 386Z',
        '#1f2738',
      ) +
      shape(
        'M380 236Q440 214 484 236Q506 200 528 236Q574 214 632 236Q574 276 528 262Q506 292 484 262Q440 276 380 236Z',
        gold,
      ),
  },
})

export const cook = grownUp({
  sleeves: [white, whiteShade],
  trousers: ['#6b7686', '#566070'],
  brow: '#46302a',
  onBody: {
    body:
      shirt([white, whiteShade], ['#6b7686', '#566070']) +
      buttons([650, 730, 810], '#8d8078', 456) +
      buttons([650, 730, 810], '#8d8078', 552),
    collar:
      shape('M400 470C440 440 570 440 612 468C626 506 590 540 506 544C424 542 386 510 400 470Z', red) +
      shape('M478 520L506 620L540 520Z', redShade),
  },
  onHead: {
    hair: shortHair('#5a3d33', '#46302a', '#7d5a4c'),
    hat:
      oval(372, 110, 104, 96, white) +
      oval(640, 110, 104, 96, whiteShade) +
      oval(506, 70, 124, 110, white) +
      shape('M340 130H672L664 344Q506 300 350 344Z', white) +
      shape('M600 130H672L664 344Q636 334 606 328Z', whiteShade) +
      line('M346 322Q506 276 668 322', whiteShade, 26),
  },
})

export const scientist = grownUp({
  sleeves: [white, whiteShade],
  trousers: ['#5d6f8c', '#485873'],
  brow: whiteShade,
  onBody: {
    body: shirt(['#69b578', '#519a60'], ['#5d6f8c', '#485873']),
    wear: coat([white, whiteShade], 1000),
    collar: shape('M506 500L460 476V528ZM506 500L554 474V528Z', red) + oval(506, 502, 13, 13, redShade),
  },
  onHead: {
    backHair: dots('#e4ddd2', [
      [236, 400, 92],
      [218, 520, 74],
      [330, 270, 92],
      [470, 216, 96],
      [630, 236, 92],
      [752, 330, 88],
      [790, 470, 78],
    ]),
    glasses:
      line(
        'M344 502A76 70 0 1 0 496 502A76 70 0 1 0 344 502M562 502A69 68 0 1 0 700 502A69 68 0 1 0 562 502',
        '#3c6292',
        22,
      ) + line('M496 492Q529 474 562 492M344 490L262 476M700 490L746 480', '#3c6292', 20),
  },
})

export const detective = grownUp({
  sleeves: ['#b98d5e', '#9a7247'],
  trousers: ['#5c5148', '#473e37'],
  brow: '#46302a',
  onBody: {
    body: shirt(['#f3e6d2', '#dccab0'], ['#5c5148', '#473e37']),
    wear: `${coat(['#b98d5e', '#9a7247'], 1010)}${line('M350 800Q500 836 654 798', '#7d5a38', 26)}`,
    collar:
      shape('M420 452L506 600L430 640L372 500Z', '#cda070') +
      shape('M590 450L506 600L584 640L640 496Z', '#9a7247') +
      shape('M490 520H522L516 600H496Z', redShade),
  },
  onHead: {
    hair: shortHair('#5a3d33', '#46302a', '#7d5a4c'),
    hat:
      shape(
        'M160 396C260 330 380 312 500 312C640 312 760 334 850 392C760 432 640 430 500 430C360 430 250 436 160 396Z',
        '#8a6540',
      ) +
      shape(
        'M312 350C300 220 360 140 440 150C480 156 530 156 570 148C660 140 716 220 700 348C580 378 430 378 312 350Z',
        '#a57c50',
      ) +
      shape('M600 146C670 150 716 230 700 348C670 356 640 362 606 364C640 300 640 210 600 146Z', '#8a6540') +
      line('M314 338C430 368 580 368 698 336', '#4f3a26', 34, 'butt'),
  },
})

export const king = grownUp({
  sleeves: ['#4f6fae', '#3d588f'],
  trousers: ['#f3e6d2', '#dccab0'],
  brow: '#5b3829',
  onBody: {
    cloak: shape('M400 470C300 600 250 860 236 1130Q506 1190 772 1128C760 860 710 600 610 470Z', redShade),
    body:
      shirt(['#4f6fae', '#3d588f'], ['#f3e6d2', '#dccab0']) +
      buttons([660, 740, 820], gold, 506) +
      line('M352 850Q500 890 650 848', gold, 26),
    collar: ermine,
  },
  onHead: {
    head: shape(
      'M270 530C286 690 390 800 506 810C630 800 730 690 744 520C716 600 690 628 650 636C600 650 420 650 360 636C320 626 290 600 270 530Z',
      '#9a6a48',
    ),
    nose: shape(
      'M540 580C500 562 452 574 436 606C470 616 516 610 540 594C564 610 610 614 642 602C626 572 580 562 540 580Z',
      '#7a4b34',
    ),
    hair: shortHair('#9a6a48', '#7a4b34', '#b98a64'),
    hat: crown,
  },
})

export const queen = grownUp({
  sleeves: ['#9467bd', '#784f9e'],
  brow: '#8a4a26',
  lash: true,
  onBody: {
    cloak: shape('M400 470C300 600 250 860 236 1130Q506 1190 772 1128C760 860 710 600 610 470Z', redShade),
    body:
      shirt(['#b58ad8', '#9467bd']) +
      skirt(['#b58ad8', '#9467bd']) +
      line('M362 806Q500 838 640 804', gold, 24) +
      line('M312 1010Q500 1050 694 1008', gold, 16),
    collar: ermine + oval(506, 548, 20, 24, '#5cc7b6'),
  },
  onHead: {
    backHair: longHair('#a8552c'),
    hair: ridgeOfHair('#c46a35', '#a8552c', '#e2834a'),
    hat: crown,
  },
})

const blue = '#4f7fc4'
const blueShade = '#3c65a3'

/** What the boy of the stories wears on his body, in other colours. */
const jacket =
  shape(
    'M500 660C596 664 636 740 648 850C658 940 660 1010 646 1056C570 1078 430 1078 358 1056C342 1010 342 940 352 850C364 745 410 660 500 660Z',
    blue,
  ) +
  shape(
    'M648 850C658 940 660 1010 646 1056C610 1066 570 1070 536 1071C610 1020 636 930 634 780C642 800 646 825 648 850Z',
    blueShade,
  )
const cape = shape('M420 710C320 800 270 950 256 1120Q500 1160 748 1118C730 950 680 800 590 710Z', redShade)

export const prince: Character = {
  parts: {
    ...jim.parts,
    ...arms(blue, blueShade),
    ...legs(white, whiteShade),
    ...shoes('#7f4a33', '#623726', '#4b281c', '#7f4a33'),
    cloak: cape,
    body: jacket + line('M350 960Q500 1000 652 958', gold, 28) + buttons([830, 900], gold, 512),
    collar: line('M410 722Q506 770 608 720', gold, 30),
    hat: crown,
  },
}

export const hero: Character = {
  parts: {
    ...jim.parts,
    ...arms(blue, blueShade),
    ...legs(blue, blueShade),
    ...shoes(red, redShade, redShade, red),
    cloak: cape,
    body:
      jacket +
      line('M350 980Q500 1016 652 978', gold, 28) +
      shape('M512 800L534 850L588 856L548 892L560 946L512 918L464 946L476 892L436 856L490 850Z', gold),
    collar: line('M410 722Q506 770 608 720', red, 36),
    face:
      jim.parts.face +
      shape(
        'M322 470C380 420 470 430 528 470C580 430 670 420 724 462C730 540 690 570 630 570C580 570 550 550 528 528C500 556 470 576 414 576C350 576 316 540 322 470Z',
        red,
      ) +
      oval(420, 500, 58, 62, skin) +
      oval(632, 500, 54, 60, skin),
  },
}

export const baby: Character = {
  parts: {
    ...jim.parts,
    ...arms('#a9d8e4', '#86b9c9'),
    ...legs('#a9d8e4', '#86b9c9'),
    ...shoes('#a9d8e4', '#86b9c9', '#86b9c9', '#a9d8e4'),
    body:
      shape(
        'M500 690C590 694 650 780 664 880C674 960 670 1030 650 1080C570 1104 430 1104 352 1080C330 1030 328 960 340 880C354 780 410 690 500 690Z',
        '#a9d8e4',
      ) +
      shape(
        'M664 880C674 960 670 1030 650 1080C614 1092 580 1096 536 1098C620 1040 650 940 646 820C654 838 660 858 664 880Z',
        '#86b9c9',
      ) +
      shape('M414 716Q506 770 600 712Q640 860 506 870Q376 862 414 716Z', '#fff6e9') +
      shape(
        'M506 846C460 812 456 776 482 774C498 774 506 790 506 796C506 790 516 774 532 774C556 776 552 812 506 846Z',
        red,
      ),
    collar: '',
    brows: '',
    face: oval(346, 594, 50, 34, '#fba08c') + oval(694, 588, 40, 31, '#fba08c'),
    hair:
      line('M500 272C470 216 500 176 536 190C566 206 546 240 520 232', '#94603f', 20) +
      line('M470 276C440 256 430 236 434 220', '#94603f', 15),
  },
}

/** Mina, who can sew: the girl with her hair open, in blue. */
export const mina: Character = {
  parts: {
    ...girl.parts,
    ...arms('#f3dda0', '#dcc07c'),
    ...legs(skin, skinShade),
    backHair: shape(
      'M246 500C236 330 360 236 500 236C660 236 774 330 760 510C790 640 790 760 742 820C690 850 320 850 262 820C214 760 216 640 246 500Z',
      '#8a3f26',
    ),
    body:
      shape(
        'M500 660C586 664 622 740 634 830C652 910 684 990 702 1052C600 1090 410 1090 302 1056C320 990 350 910 364 830C376 740 414 660 500 660Z',
        '#7fb6c9',
      ) +
      shape(
        'M634 830C652 910 684 990 702 1052C660 1068 612 1076 560 1080C614 1000 634 910 622 780C628 796 632 812 634 830Z',
        '#6298ac',
      ) +
      line('M314 1030C420 1060 596 1060 690 1026', '#fff0dc', 13) +
      shape('M420 920H500V990Q460 1006 420 990Z', '#f3dda0'),
    hair: ridgeOfHair('#a9522f', '#8a3f26', '#c9724c'),
    brows: girl.parts.brows,
  },
}

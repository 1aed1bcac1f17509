import { dots, line, oval, shape } from '../shapes'
import { buttons, coat, grownUp, shirt, shortHair } from './grownUp'
import { ridgeOfHair } from './people'

/** Whoever one meets at work, known by what they wear. */

const white = '#fdfaf4'
const whiteShade = '#dfe3e6'
const black = '#37302f'
const blackShade = '#272221'
const gold = '#f7c04a'

export const doctor = grownUp({
  sleeves: [white, whiteShade],
  trousers: ['#5a8f8a', '#47746f'],
  brow: '#5b3829',
  lash: true,
  onBody: {
    body: shirt(['#8cc7c0', '#6fa9a2'], ['#5a8f8a', '#47746f']),
    wear:
      coat([white, whiteShade], 1000) +
      shape('M372 800H430V860Q400 872 372 860Z', whiteShade) +
      line('M398 810V846M382 828H414', '#e5604d', 11),
    collar:
      line('M434 470C420 600 470 660 506 660C546 660 590 600 574 470', '#4a5a73', 13) +
      line('M506 660V708', '#4a5a73', 13) +
      oval(506, 724, 24, 24, '#c9d3dc') +
      oval(506, 724, 13, 13, '#8fa0b0'),
  },
  onHead: {
    hair: ridgeOfHair('#7a4b34', '#5b3829', '#9d6a4e') + oval(700, 250, 60, 62, '#5b3829'),
  },
})

export const dentist = grownUp({
  sleeves: ['#a8d8e6', '#86b9c9'],
  trousers: ['#7fb2c3', '#6798a9'],
  shoes: ['#f3f3ee', '#dcdcd5', '#b9bdb9', '#ffffff'],
  brow: blackShade,
  onBody: {
    body:
      shirt(['#a8d8e6', '#86b9c9'], ['#7fb2c3', '#6798a9']) +
      shape(
        'M560 700C580 684 600 690 600 712C600 740 590 770 580 770C574 770 576 744 568 744C560 744 562 770 556 770C546 770 536 740 538 712C538 692 550 690 560 700Z',
        white,
      ),
    collar:
      shape('M420 474C460 520 550 520 590 472L600 520C560 572 450 572 410 524Z', white) +
      line('M424 500Q506 546 588 498', whiteShade, 9),
  },
  onHead: {
    hair: shortHair(black, blackShade, '#5f5350'),
    hat:
      line('M262 400Q500 340 742 396', '#5c6b84', 20) +
      oval(500, 330, 62, 60, '#c9d3dc') +
      oval(500, 330, 42, 40, white) +
      oval(500, 330, 14, 14, '#8fa0b0'),
  },
})

const uniform = '#3f639a'
const uniformShade = '#31507e'

/** A cap with a badge. */
const cap = (fill: string, shade: string, peak: string) =>
  shape(
    'M250 372C210 300 250 210 330 190C440 160 600 160 690 188C770 214 800 300 756 368C600 330 400 330 250 372Z',
    fill,
  ) +
  shape('M690 188C770 214 800 300 756 368C730 360 700 354 668 350C716 300 722 230 690 188Z', shade) +
  shape(
    'M262 400C400 330 620 330 748 396C740 430 720 446 700 448C580 400 420 400 310 450C284 446 268 430 262 400Z',
    peak,
  ) +
  line('M262 384Q500 316 748 380', gold, 12) +
  shape('M504 210L524 250L566 256L536 286L544 328L504 308L466 328L474 286L444 256L486 250Z', gold)

export const policeOfficer = grownUp({
  sleeves: [uniform, uniformShade],
  trousers: ['#2f4468', '#243654'],
  shoes: [black, blackShade, '#15100f', '#5f5350'],
  brow: blackShade,
  onBody: {
    body:
      shirt([uniform, uniformShade], ['#2f4468', '#243654']) +
      buttons([640, 720, 800], gold, 506) +
      shape('M348 846Q500 890 652 846L650 890Q500 934 350 890Z', black) +
      shape('M476 868H536V914H476Z', gold),
    collar:
      shape('M430 452L506 520L584 450L556 436L506 476L454 438Z', white) +
      shape('M492 500H520L528 600L506 624L484 600Z', black),
    wear: shape('M566 600L580 588L596 600V628Q580 646 566 628Z', gold),
  },
  onHead: { hair: shortHair(black, blackShade, black), hat: cap(uniform, uniformShade, black) },
})

export const guard = grownUp({
  sleeves: ['#d8e0e6', '#b8c2ca'],
  trousers: ['#4c5568', '#3b4354'],
  shoes: [black, blackShade, '#15100f', '#5f5350'],
  brow: '#7a5a3c',
  onBody: {
    body:
      shirt(['#d8e0e6', '#b8c2ca'], ['#4c5568', '#3b4354']) +
      shape('M348 846Q500 890 652 846L650 890Q500 934 350 890Z', black) +
      line('M592 880V930', '#c9d3dc', 9) +
      oval(592, 946, 19, 19, gold),
    collar:
      shape('M492 476H520L530 640L506 668L482 640Z', '#4c5568') +
      shape('M430 452L506 520L584 450L556 436L506 476L454 438Z', white),
  },
  onHead: {
    hair: shortHair('#a57c4e', '#86623b', '#c59c6b'),
    nose: shape(
      'M540 584C506 570 466 578 452 602C480 612 516 610 540 596C564 610 600 612 626 600C614 576 574 570 540 584Z',
      '#a57c4e',
    ),
    hat: cap('#4c5568', '#3b4354', black),
  },
})

const fireCoat = '#d98a2b'
const fireCoatShade = '#b87020'

export const firefighter = grownUp({
  sleeves: [fireCoat, fireCoatShade],
  trousers: [fireCoat, fireCoatShade],
  shoes: [black, blackShade, '#15100f', '#f3e08a'],
  gloves: ['#5f5350', '#463c3a'],
  brow: '#5b3829',
  onBody: {
    body:
      shirt([fireCoat, fireCoatShade], [fireCoat, fireCoatShade]) +
      line('M354 690Q500 728 644 688M350 840Q500 880 650 838', '#fbf0a0', 34) +
      line('M354 690Q500 728 644 688M350 840Q500 880 650 838', '#cfd6da', 11) +
      line('M506 490V920', blackShade, 10),
    collar: shape(
      'M404 470C440 444 570 444 608 470C622 498 608 526 584 536C540 552 470 552 430 536C402 526 392 498 404 470Z',
      fireCoatShade,
    ),
  },
  onHead: {
    hair: shortHair('#7a4b34', '#5b3829', '#7a4b34'),
    hat:
      shape(
        'M184 400C300 330 400 316 506 316C620 316 740 334 838 402C800 452 760 430 720 414C600 374 420 374 300 414C250 434 220 450 184 400Z',
        '#b03a32',
      ) +
      shape('M274 368C250 220 370 130 506 130C640 130 760 222 736 370C600 320 400 320 274 368Z', '#e0503f') +
      shape('M646 168C730 214 750 290 736 370C710 360 684 354 656 348C690 290 684 220 646 168Z', '#b03a32') +
      line('M506 130C480 190 476 250 482 322', '#f08674', 20) +
      shape('M440 210Q506 180 574 210V290Q560 336 506 352Q452 336 440 290Z', gold) +
      shape('M506 228C530 260 540 280 528 304C518 324 494 324 484 304C474 280 500 268 506 228Z', '#e0503f'),
  },
})

const navy = '#3c5270'
const navyShade = '#2e4059'

export const oldSailor = grownUp({
  sleeves: [navy, navyShade],
  trousers: ['#e9e1d0', '#cdc4b0'],
  brow: '#d8d1c8',
  onBody: {
    body:
      shirt([white, whiteShade], ['#e9e1d0', '#cdc4b0']) +
      line('M446 620H570M444 680H574M444 740H576M444 800H578M446 860H580', '#4f7db4', 20, 'butt'),
    wear: coat([navy, navyShade], 900) + buttons([640, 720, 800], gold, 424),
  },
  onHead: {
    head: shape(
      'M270 540C286 680 380 790 506 800C640 790 730 680 740 530C716 600 680 620 650 632C600 650 420 650 360 634C320 624 290 600 270 540Z',
      '#f3efe9',
    ),
    nose: shape(
      'M540 580C500 562 452 574 436 606C470 616 516 610 540 594C564 610 610 614 642 602C626 572 580 562 540 580Z',
      '#d8d1c8',
    ),
    hair:
      shape('M262 540C220 500 224 400 276 372L290 470Z', '#f3efe9') +
      shape('M744 536C786 496 784 400 734 372L722 470Z', '#d8d1c8'),
    hat:
      shape('M240 330C200 250 270 170 506 166C740 170 812 250 768 330C600 290 400 290 240 330Z', white) +
      shape('M660 180C780 206 806 266 768 330C730 320 700 314 664 310C710 270 706 216 660 180Z', whiteShade) +
      shape('M252 320C400 276 610 276 756 318L750 384C600 340 400 340 260 388Z', navy) +
      shape(
        'M266 386C400 340 610 340 746 382C736 420 716 434 694 434C580 392 430 392 314 436C288 432 272 416 266 386Z',
        '#1f2c3f',
      ) +
      line('M506 286V348M482 330Q506 362 530 330M490 302H522', gold, 10),
  },
})

const curl = '#ea6b35'
const curlShade = '#c95526'

/** His red nose is lost. */
export const clown = grownUp({
  sleeves: ['#5fb3d4', '#4794b5'],
  trousers: ['#f7c04a', '#dd9f2c'],
  shoes: ['#e0503f', '#b03a32', '#7d2a26', '#f7c04a'],
  gloves: [white, whiteShade],
  brow: curlShade,
  onBody: {
    body:
      shirt(['#f7c04a', '#dd9f2c'], ['#f7c04a', '#dd9f2c']) +
      oval(430, 640, 24, 24, '#e0503f') +
      oval(566, 700, 24, 24, '#5fb3d4') +
      oval(450, 790, 24, 24, '#e0503f') +
      oval(590, 840, 24, 24, '#5fb3d4'),
    wear: oval(506, 620, 20, 20, '#69b578') + oval(506, 740, 20, 20, '#69b578') + oval(506, 850, 20, 20, '#69b578'),
    collar:
      shape(
        'M506 500Q430 426 380 470Q360 520 392 556Q440 580 506 520Q572 580 620 554Q652 518 632 470Q582 426 506 500Z',
        '#e0503f',
      ) + oval(506, 510, 26, 28, '#b03a32'),
  },
  onHead: {
    face:
      oval(540, 620, 118, 66, '#fff6ea') +
      shape('M420 410L436 440L420 470L404 440ZM632 410L648 440L632 470L616 440Z', '#5fb3d4'),
    hair:
      dots(curl, [
        [238, 540, 62],
        [206, 450, 70],
        [236, 360, 72],
      ]) +
      dots(curlShade, [
        [764, 536, 56],
        [800, 448, 64],
        [768, 360, 68],
      ]),
    hat:
      shape('M404 280L520 70L612 276Q506 236 404 280Z', '#69b578') +
      shape('M520 70L612 276Q584 264 556 260Q556 160 520 70Z', '#519a60') +
      oval(520, 70, 32, 32, '#f7c04a') +
      oval(486, 210, 16, 16, '#fff6ea') +
      oval(548, 190, 14, 14, '#fff6ea'),
  },
})

import { line, oval, shape } from '../shapes'
import { buttons, coat, grownUp, shirt, shortHair, skirt } from './grownUp'
import { glasses } from './teacher'

/** The families and the street. */

const white = '#f3efe9'
const whiteShade = '#d8d1c8'

/** Hair at the sides only. */
const ringOfHair =
  shape('M262 560C214 520 212 420 268 388C292 420 290 500 282 560Z', white) +
  shape('M744 556C790 516 790 420 736 386C712 420 716 500 724 556Z', whiteShade)

/** A moustache, above the mouth so that it never hides it. */
const moustache = (fill: string) =>
  shape(
    'M540 580C500 562 452 574 436 606C470 616 516 610 540 594C564 610 610 614 642 602C626 572 580 562 540 580Z',
    fill,
  )

export const grandpa = grownUp({
  sleeves: ['#8fb3d1', '#6f95b5'],
  trousers: ['#7d6b5d', '#655548'],
  brow: whiteShade,
  onBody: {
    body: shirt(['#8fb3d1', '#6f95b5'], ['#7d6b5d', '#655548']),
    wear: coat(['#c98a4b', '#a96f36'], 880) + buttons([700, 770, 840], '#ffe9c7'),
    collar: shape('M430 452L506 520L584 450L556 436L506 476L454 438Z', '#fff6e9'),
  },
  onHead: { glasses, hair: ringOfHair, nose: moustache(white) },
})

export const grandma = grownUp({
  sleeves: ['#b58ac0', '#966ea2'],
  brow: whiteShade,
  lash: true,
  onBody: {
    body: shirt(['#b58ac0', '#966ea2']) + skirt(['#b58ac0', '#966ea2']),
    wear:
      shape(
        'M420 560L584 556L600 800C640 870 652 930 656 990C580 1016 424 1018 344 992C350 930 372 866 404 800Z',
        '#fff3e2',
      ) +
      shape('M584 556L600 800C640 870 652 930 656 990C630 998 604 1003 576 1006C600 900 590 700 560 557Z', '#ecd8bf') +
      line('M404 806L600 802', '#e5807a', 16) +
      line('M430 560L446 462M574 556L562 460', '#fff3e2', 20),
  },
  onHead: {
    glasses,
    hair:
      oval(504, 196, 100, 82, white) +
      line('M440 190C452 156 480 140 512 138', '#ffffff', 16) +
      shape(
        'M258 560C206 400 290 232 500 232C720 232 794 400 746 560C734 500 724 460 690 430C640 390 570 380 506 344C440 384 366 396 312 432C282 466 272 510 258 560Z',
        white,
      ) +
      shape(
        'M686 286C763 350 780 456 746 560C734 500 724 460 690 430C676 418 660 410 644 404C700 376 706 326 686 286Z',
        whiteShade,
      ),
  },
})

export const dad = grownUp({
  sleeves: ['#d9634f', '#b94b3c'],
  trousers: ['#4f6d94', '#3d5678'],
  brow: '#46302a',
  onBody: {
    body:
      shirt(['#d9634f', '#b94b3c'], ['#4f6d94', '#3d5678']) +
      line('M420 470L416 918M588 470L592 916M356 640Q500 670 644 638M352 780Q500 812 650 778', '#f3a08c', 13) +
      line('M506 470L506 928', '#ffe2c4', 8),
    collar: shape('M430 452L506 524L584 450L556 436L506 478L454 438Z', '#ef8571'),
  },
  onHead: { hair: shortHair('#5a3d33', '#46302a', '#7d5a4c') },
})

export const shopLady = grownUp({
  sleeves: ['#f4c95f', '#d9a93f'],
  trousers: ['#5d6f8c', '#485873'],
  brow: '#2e2623',
  lash: true,
  onBody: {
    body: shirt(['#f4c95f', '#d9a93f'], ['#5d6f8c', '#485873']),
    wear:
      shape(
        'M416 580L590 576L610 720C640 780 648 850 648 950C580 976 420 978 352 952C352 850 362 780 396 720Z',
        '#4fa79b',
      ) +
      shape('M590 576L610 720C640 780 648 850 648 950C622 960 598 966 570 969C604 860 600 700 566 577Z', '#3a877d') +
      line('M426 582L444 462M580 578L564 460', '#4fa79b', 20) +
      shape('M440 780H568V850Q504 876 440 850Z', '#3a877d'),
  },
  onHead: {
    backHair: shape('M690 300C800 300 850 420 800 560C790 620 760 650 730 640C760 560 740 400 660 330Z', '#2e2623'),
    hair:
      shape(
        'M260 560C206 400 280 222 500 222C740 222 796 400 746 560C732 520 728 470 700 430C600 440 460 400 400 330C380 390 330 430 296 462C282 500 284 530 260 560Z',
        '#41352f',
      ) +
      shape(
        'M686 282C763 346 782 440 746 560C732 520 728 470 700 430C690 430 676 430 662 428C704 390 710 332 686 282Z',
        '#2e2623',
      ) +
      line('M330 330C362 290 408 268 458 260', '#6a5850', 18) +
      oval(722, 318, 26, 34, '#e5604d', -30),
  },
})

export const librarian = grownUp({
  sleeves: ['#a3645f', '#854c48'],
  brow: '#8d8078',
  lash: true,
  onBody: {
    body: shirt(['#f3e6d2', '#dccab0']) + skirt(['#5c6b84', '#47546b']),
    wear: coat(['#a3645f', '#854c48']) + buttons([760, 830], '#f3d9a0'),
    collar: line('M430 470Q506 560 580 468', '#fffaf0', 15) + oval(506, 520, 15, 15, '#fffaf0'),
  },
  onHead: {
    glasses,
    hair:
      shape(
        'M250 600C196 400 270 218 500 218C750 218 806 400 756 600C740 610 724 600 718 580C728 520 722 470 700 434C610 440 500 410 440 344C400 410 340 430 300 462C290 510 292 550 288 590C280 606 262 610 250 600Z',
        '#b3a69c',
      ) +
      shape(
        'M690 280C770 350 790 460 756 600C740 610 724 600 718 580C728 520 722 470 700 434C690 434 676 434 662 432C704 394 712 332 690 280Z',
        '#978a81',
      ) +
      line('M326 332C356 290 402 266 452 256', '#d5cbc3', 18),
  },
})

/** An old man who sells old things at the market. */
export const oldMan = grownUp({
  sleeves: ['#7d9a6a', '#637f52'],
  trousers: ['#8b7866', '#705f4f'],
  brow: whiteShade,
  onBody: {
    body: shirt(['#7d9a6a', '#637f52'], ['#8b7866', '#705f4f']),
    wear: line('M506 470L506 928', '#5c7549', 8) + line('M470 600H506M470 700H506M470 800H506', '#e9d9a6', 12),
  },
  onHead: {
    head: shape(
      'M276 560C300 700 400 830 520 850C640 820 730 690 736 548C700 620 640 640 540 640C430 640 330 640 276 560Z',
      white,
    ),
    nose: moustache(whiteShade),
    hair: ringOfHair,
    hat:
      shape(
        'M140 400C240 330 380 300 500 300C640 300 780 330 872 396C780 430 640 442 500 442C360 442 230 432 140 400Z',
        '#e9c27a',
      ) +
      shape('M330 340C340 210 420 150 506 150C600 150 670 210 684 338C580 372 430 372 330 340Z', '#f3d493') +
      shape('M620 190C660 230 680 280 684 338C650 350 610 358 570 361C620 320 640 250 620 190Z', '#dfb566') +
      line('M330 334C430 366 580 366 684 332', '#b5643c', 22),
  },
})

/** An old woman, the painter whose picture changes. */
export const oldWoman = grownUp({
  sleeves: ['#4d7f93', '#3a6576'],
  brow: whiteShade,
  lash: true,
  onBody: {
    body: shirt(['#4d7f93', '#3a6576']) + skirt(['#3f4f6b', '#313e55']),
    collar:
      shape('M398 470C440 440 566 438 612 468C630 506 590 548 506 552C424 550 384 512 398 470Z', '#e8a33d') +
      shape('M560 520L640 700L580 716L524 548Z', '#cf8a2b'),
    wear: oval(440, 700, 15, 12, '#ef6f5e') + oval(560, 780, 13, 13, '#f7d25a') + oval(470, 820, 12, 10, '#8fd0c4'),
  },
  onHead: {
    hair:
      shape(
        'M250 640C200 440 270 240 500 240C740 240 806 440 752 636C730 640 716 620 712 580C724 500 700 450 660 420C540 430 420 420 340 420C300 460 292 540 292 590C286 630 270 650 250 640Z',
        white,
      ) +
      shape(
        'M690 300C770 370 796 470 752 636C730 640 716 620 712 580C724 500 706 456 676 430C710 390 712 340 690 300Z',
        whiteShade,
      ),
    hat:
      shape(
        'M236 330C200 220 330 130 520 136C720 140 830 220 790 320C740 370 640 330 520 330C400 330 300 390 236 330Z',
        '#c8504f',
      ) +
      shape('M700 170C800 210 826 260 790 320C760 350 710 344 660 338C730 300 740 230 700 170Z', '#a93f43') +
      line('M520 138L528 100', '#a93f43', 18),
  },
})

import type { Character } from '../rig'
import { line, oval, shape } from '../shapes'
import { girl } from './girl'

const gold = '#f7c04a'
const goldShade = '#dd9a2c'
const silk = '#b58ad8'
const silkShade = '#9467bd'

/** The girl on a feast day. */
export const princess: Character = {
  parts: {
    ...girl.parts,
    body:
      shape(
        'M500 660C586 664 622 740 634 830C660 920 724 1000 752 1070C620 1114 390 1114 252 1074C280 1000 344 920 364 830C376 740 414 660 500 660Z',
        silk,
      ) +
      shape(
        'M634 830C660 920 724 1000 752 1070C710 1084 640 1096 580 1100C630 1010 640 910 622 780C628 796 632 812 634 830Z',
        silkShade,
      ) +
      line('M268 1040Q326 1078 384 1056Q440 1092 500 1066Q560 1092 618 1056Q680 1076 736 1036', '#fff0dc', 16) +
      line('M364 838Q500 880 634 834', gold, 20),
    hat:
      shape(
        'M366 262L346 128Q344 108 362 120L430 178L490 84Q502 68 514 84L572 178L642 120Q660 108 658 128L634 262Q500 222 366 262Z',
        gold,
      ) +
      shape('M572 178L642 120Q660 108 658 128L634 262Q604 252 576 246Q590 210 572 178Z', goldShade) +
      oval(502, 78, 20, 20, '#e5604d') +
      oval(350, 112, 15, 15, '#5cc7b6') +
      oval(654, 112, 15, 15, '#5cc7b6') +
      oval(500, 196, 20, 24, '#e5604d') +
      line('M376 240Q500 204 626 240', '#ffe07a', 10),
  },
}

import {
  actor,
  beach,
  block,
  cropped,
  lilyPad,
  meadow,
  oval,
  picture,
  place,
  reeds,
  riverside,
  room,
  roundButton,
  rug,
  type Svg,
  shape,
  star,
  stroke,
  sunbeams,
  view,
} from '../../design/art'
import { drawn } from './making'
import type { Recipe } from './Shelf'

const width = 2208
const height = 1242

const easel = (x: number, feet: number): Svg =>
  oval(x, feet + 6, 430, 26, '#3B6A1C', 0.25) +
  stroke(`M${x} 60 L${x - 330} ${feet} M${x} 60 L${x + 330} ${feet}`, '#7E4A25', 40) +
  stroke(`M${x - 6} 60 L${x - 336} ${feet - 6} M${x - 6} 60 L${x + 324} ${feet - 6}`, '#A9693A', 20)

/** The island at the end of the stones. Its left shore is where the last stone lies. */
const island: Svg = place(
  440,
  580,
  oval(0, 40, 400, 84, '#FFFFFF', 0.3) +
    shape('M-330 20 Q-330 -50 -200 -70 Q0 -110 220 -74 Q360 -50 400 10 Q300 96 0 100 Q-270 90 -330 20 Z', '#F7DFA8') +
    shape('M-220 -26 Q-180 -74 0 -84 Q190 -84 260 -30 Q160 20 0 24 Q-160 14 -220 -26 Z', '#97CF68') +
    picture('palm-tree', 190, -262, 430) +
    actor('moqPirate', -40, -16, 450, { motion: 'cheer', moment: 0.5, mirrored: true }) +
    picture('wrapped-gift', 190, -30, 130),
  { scale: 1.1 },
)

/** The sheet of paper for a child's week, with the child itself. */
const weekOf = (child: 'girl' | 'jim'): Svg =>
  place(-774, -60, sunbeams(width)) +
  block({ x: 0, y: 560, width: 660, height: 320 }, '#FFF9EC') +
  shape('M0 576 Q165 526 330 560 T660 556 V640 H0 Z', '#FFF9EC') +
  actor(child, 226, 562, 390, { motion: 'speakHappy', moment: 0.4 }) +
  actor('moq', 442, 566, 380, { motion: 'cheer', moment: 0.5, mirrored: true })

/** A wooden television, 1500 x 1000, with its screen of 1320 x 825 in the middle. */
const television: Svg =
  block({ x: 0, y: 20, width: 1500, height: 980 }, '#5B2B19', 130) +
  block({ x: 0, y: 0, width: 1500, height: 980 }, '#B8753A', 130) +
  stroke('M150 24 H1350', '#D2935A', 20) +
  block({ x: 50, y: 50, width: 1400, height: 890 }, '#F3DDB2', 90)

const cinema: Svg =
  room(width, 1000, { wall: '#CDE5DA', panel: '#B3D6C6', boards: '#DCA970' }) +
  rug(width / 2, 1150, 1500, '#E39A72', '#FBE0C0')

const pictures: Record<string, () => Recipe> = {
  cinema: () => drawn(width, height, cinema),
  television: () => drawn(1500, 1000, television),
  girlWatching: () => drawn(440, 640, actor('girl', 200, 610, 520, { motion: 'speakHappy', moment: 0.4 })),
  foxWatching: () => drawn(440, 640, actor('fox', 208, 620, 490, { motion: 'cheer', moment: 0.5, mirrored: true })),
  film: () =>
    drawn(
      560,
      400,
      place(0, 0, television, { scale: 560 / 1500 }) +
        place(
          34,
          32,
          cropped(
            { x: 0, y: 0, width: 492, height: 308 },
            30,
            view(beach, 308, 1.1, 0.12, 0.9) +
              actor('moqPirate', 180, 300, 240, { motion: 'cheer', moment: 0.5 }) +
              actor('monkey', 350, 300, 210, { motion: 'speakHappy', moment: 0.4, mirrored: true }),
          ),
        ) +
        roundButton('play', 490, 320, { size: 120, kind: 'main' }),
    ),
  meadow: () => drawn(width, height, meadow(width)),
  easel: () => drawn(900, height, easel(450, 1150)),
  fox: () => drawn(500, 600, actor('fox', 236, 588, 508, { motion: 'point', moment: 0.5 })),
  crossing: () =>
    drawn(
      width,
      height,
      riverside(width, 'summer', 520) +
        lilyPad(1150, 1130, 200) +
        picture('frog', 1150, 1080, 96) +
        reeds(30, 1250, 300),
    ),
  island: () => drawn(880, 730, island),
  weekOfGirl: () => drawn(660, 880, weekOf('girl')),
  weekOfBoy: () => drawn(660, 880, weekOf('jim')),
  star: () => drawn(144, 144, star(72, 70, 130, 'full')),
  pale: () => drawn(144, 144, star(72, 70, 130, 'empty')),
  girl: () => drawn(440, 480, actor('girl', 220, 470, 410, { motion: 'speakHappy', moment: 0.4 })),
  boy: () => drawn(440, 480, actor('jim', 220, 470, 410, { motion: 'speakHappy', moment: 0.4 })),
  play: () => drawn(180, 190, roundButton('play', 90, 90, { size: 160, kind: 'main' })),
  microphone: () => drawn(260, 274, roundButton('microphone', 130, 130, { size: 240, kind: 'main' })),
  back: () => drawn(132, 140, roundButton('back', 66, 66)),
}

/** The recipe for a picture on the campaigns' web pages. */
export const webPicture = (name: string): Recipe | undefined =>
  Object.hasOwn(pictures, name) ? pictures[name]?.() : undefined

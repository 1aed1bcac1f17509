import {
  actor,
  block,
  meadow,
  oval,
  place,
  reeds,
  riverside,
  roundButton,
  type Svg,
  shape,
  star,
  stroke,
  sunbeams,
} from '../../design/art'
import { drawn } from './making'
import type { Recipe } from './Shelf'

const [width, height] = [2208, 1242]

const easel = (x: number, feet: number): Svg =>
  oval(x, feet + 6, 430, 26, '#3B6A1C', 0.25) +
  stroke(`M${x} 60 L${x - 330} ${feet} M${x} 60 L${x + 330} ${feet}`, '#7E4A25', 40) +
  stroke(`M${x - 6} 60 L${x - 336} ${feet - 6} M${x - 6} 60 L${x + 324} ${feet - 6}`, '#A9693A', 20)

const island: Svg = place(
  width - 440,
  900,
  oval(0, 40, 400, 84, '#FFFFFF', 0.3) +
    shape('M-330 20 Q-330 -50 -200 -70 Q0 -110 220 -74 Q360 -50 400 10 Q300 96 0 100 Q-270 90 -330 20 Z', '#F7DFA8') +
    shape('M-220 -26 Q-180 -74 0 -84 Q190 -84 260 -30 Q160 20 0 24 Q-160 14 -220 -26 Z', '#97CF68') +
    actor('moqPirate', -40, -16, 470, { motion: 'cheer', moment: 0.5, mirrored: true }),
  { scale: 1.1 },
)

const week: Svg =
  place(-774, -60, sunbeams(width)) +
  block({ x: 0, y: 560, width: 660, height: 320 }, '#FFF9EC') +
  shape('M0 576 Q165 526 330 560 T660 556 V640 H0 Z', '#FFF9EC') +
  actor('girl', 226, 562, 390, { motion: 'speakHappy', moment: 0.4 }) +
  actor('moq', 442, 566, 380, { motion: 'cheer', moment: 0.5, mirrored: true })

const pictures: Record<string, () => Recipe> = {
  easel: () =>
    drawn(
      width,
      height,
      meadow(width) + easel(904, 1150) + actor('fox', 304, 1160, 520, { motion: 'point', moment: 0.5 }),
    ),
  crossing: () => drawn(width, height, riverside(width, 'summer', 520) + island + reeds(30, 1250, 300)),
  week: () => drawn(660, 880, week),
  star: () => drawn(144, 144, star(72, 70, 130, 'full')),
  pale: () => drawn(144, 144, star(72, 70, 130, 'empty')),
  girl: () => drawn(440, 480, actor('girl', 220, 470, 440, { motion: 'speakHappy', moment: 0.4 })),
  play: () => drawn(180, 190, roundButton('play', 90, 90, { size: 160, kind: 'main' })),
  back: () => drawn(132, 140, roundButton('back', 66, 66)),
}

/** What the web pages of the campaigns show. */
export const webPicture = (name: string): Recipe | undefined =>
  Object.hasOwn(pictures, name) ? pictures[name]?.() : undefined

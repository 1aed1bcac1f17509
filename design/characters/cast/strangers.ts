import type { Character } from '../rig'
import { line, oval, type Point, shape } from '../shapes'
import { armsAndLegs, belongings, bothHands, brows, cheeks, eyes, feet, mouths, shadow, torso } from './common'

/** Nobody has met them before. */

export const alien: Character = {
  parts: {
    ...armsAndLegs('#9ad06c', '#74ab49'),
    ...bothHands('#9ad06c', '#86bd59', '#5f9338'),
    ...belongings,
    ...feet('#7b5bb0', '#654896', '#4d3576'),
    body:
      torso({ fur: '#7b5bb0', fold: '#654896', belly: '#9a7cc9', bellyShade: '#8364b6' }) +
      oval(520, 850, 44, 44, '#f7d25a') +
      oval(520, 850, 22, 22, '#f2a93c'),
    head:
      line('M390 300C360 220 330 180 290 150M620 296C650 216 684 176 722 150', '#74ab49', 18) +
      oval(282, 140, 38, 38, '#f7d25a') +
      oval(732, 140, 36, 36, '#f2b93c') +
      shape(
        'M500 240C700 240 800 350 784 480C766 630 660 716 505 716C350 716 240 630 222 480C206 350 310 240 500 240Z',
        '#9ad06c',
      ) +
      shape('M784 480C766 630 660 716 505 716C640 690 740 600 784 480Z', '#86bd59') +
      shape('M300 360C340 304 420 274 490 272C430 290 360 324 318 378C306 392 290 378 300 360Z', '#c9ec9c') +
      oval(660, 330, 20, 16, '#86bd59') +
      oval(706, 380, 14, 12, '#86bd59'),
    face: cheeks(600),
    eyes: eyes({ lid: '#9ad06c', glow: '#5a3f8a' }),
    brows: brows('#5f9338'),
    mouth: mouths(530, 606, { snout: false, size: 1.15 }),
  },
}

const lowFace: Record<string, Point> = {
  head: [500, 1180],
  face: [530, 900],
  eyes: [515, 850],
  brows: [515, 770],
  mouth: [530, 960],
}

const tufts = Array.from({ length: 44 }, (_, index) => {
  const angle = (index / 44) * Math.PI * 2
  const r = index % 2 ? 248 : 292 + (index % 6) * 5
  return `${Math.round(500 + r * Math.cos(angle))} ${Math.round(910 + r * 0.96 * Math.sin(angle))}`
})
const wool = `M${tufts.join('L')}Z`

/** The noise in a story, which nobody has seen: something dark and woolly, with eyes. */
export const noise: Character = {
  pivots: lowFace,
  parts: {
    body: shadow,
    head:
      shape(wool, '#4a4562') +
      oval(500, 910, 236, 226, '#5c5678') +
      line('M340 800C370 750 420 726 470 722', '#7e77a0', 20) +
      line(
        'M150 780C110 860 110 960 150 1040M86 740C30 850 30 970 86 1080M850 780C890 860 890 960 850 1040M914 740C970 850 970 970 914 1080',
        '#f2b93c',
        22,
      ),
    face: oval(360, 970, 38, 25, '#e98f86') + oval(676, 964, 32, 23, '#e98f86'),
    eyes: eyes({ lid: '#5c5678', near: [415, 860], far: [630, 860], glow: '#f2b93c' }),
    brows: brows('#2f2b42', { near: [405, 780], far: [644, 780] }),
    mouth: mouths(526, 970, { snout: false, size: 1.1 }),
  },
}

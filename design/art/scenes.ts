import { actor } from './actors'
import { animalPark, type Background, classroom, farm, livingRoom, meadow, riverside, undersea } from './backgrounds'
import { bunting } from './interiors'
import { picture } from './pictures'
import { lessonScenes, market } from './places'
import { place, type Svg, stroke } from './svg'
import { canvasHeight } from './tokens'

/** Part of a background in a small window: `zoom` 1 shows its whole height, `from` is where it begins, 0 left to 1 right. */
export function view(background: Background, height: number, zoom = 1, from = 0, foot = 1): Svg {
  const scale = (height / canvasHeight) * zoom
  return place(-from * 2208 * scale, (height - canvasHeight * scale) * foot, background(2208), { scale })
}

/** The pictures on course cards and packs, each `width` x `height` from 0, 0. */
export const covers = {
  kite: (w, h) =>
    view(meadow, h, 1.5, 0.28, 0.88) +
    actor('jim', w * 0.3, h * 0.95, h * 0.62, { motion: 'speak' }) +
    picture('kite', w * 0.72, h * 0.36, h * 0.5),
  fruitShop: (w, h) =>
    view(market, h, 1.32, 0.28, 0.62) +
    actor('fox', w * 0.27, h * 1.02, h * 0.66, { motion: 'speakHappy' }) +
    picture('basket', w * 0.66, h * 0.86, h * 0.34),
  rain: (w, h) =>
    view(width => riverside(width, 'spring'), h, 1.5, 0.3, 0.55) +
    Array.from({ length: 16 }, (_, index) =>
      stroke(`M${(index * 61) % w} ${20 + ((index * 97) % (h * 0.7))} l-8 30`, '#FFFFFF', 6, 0.75),
    ).join('') +
    actor('girl', w * 0.42, h * 1.06, h * 0.7) +
    picture('umbrella', w * 0.64, h * 0.34, h * 0.62),
  review: (w, h) => view(classroom, h, 1.3, 0.24, 0.8) + picture('books', w * 0.5, h * 0.6, h * 0.62),
  test: (w, h) => view(classroom, h, 1.3, 0.1, 0.8) + picture('trophy', w * 0.5, h * 0.6, h * 0.6),
  /** The picture of the trial lesson. */
  fair: (w, h) =>
    view(lessonScenes.amusement_park_poster, h, 1.5, 0.5 - w / (2 * 2208 * (h / canvasHeight) * 1.5), 0.94) +
    picture('tiger', w * 0.76, h * 0.75, h * 0.39) +
    actor('jim', w * 0.32, h * 0.97, h * 0.76, { motion: 'point', moment: 0.5 }),
  animals: (_, h) => view(animalPark, h, 1.42, 0.06, 0.92),
  fruit: (_, h) => view(market, h, 2.3, 0.31, 0.42),
  sea: (w, h) => view(undersea, h, 1, 0.08) + picture('dolphin', w * 0.52, h * 0.5, h * 0.56),
  home: (_, h) => view(livingRoom, h, 1.25, 0.26, 0.7),
  school: (w, h) =>
    view(classroom, h, 1.1, 0, 0.5) + actor('teacher', w * 0.55, h * 0.97, h * 0.68, { motion: 'speak' }),
  farm: (w, h) => view(farm, h, 1.4, 0.5, 0.75) + picture('cow', w * 0.3, h * 0.7, h * 0.42),
  family: (w, h) =>
    view(livingRoom, h, 1, 0.1) +
    actor('jim', w * 0.36, h * 0.98, h * 0.62) +
    actor('girl', w * 0.64, h * 0.98, h * 0.6, { motion: 'speak' }),
  party: (w, h) =>
    view(livingRoom, h, 1, 0.3) + bunting(-10, 10, w + 20, 16) + picture('birthday-cake', w / 2, h * 0.66, h * 0.55),
} satisfies Record<string, (width: number, height: number) => Svg>

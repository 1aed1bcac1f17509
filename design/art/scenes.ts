import { actor } from './actors'
import {
  animalPark,
  awning,
  type Background,
  classroom,
  farm,
  livingRoom,
  meadow,
  riverside,
  undersea,
} from './backgrounds'
import { bunting } from './interiors'
import { picture } from './pictures'
import { cloud, ridge, roundTree, sky } from './scenery'
import { block, oval, place, type Svg, shape, stroke } from './svg'
import { type Color, canvasHeight } from './tokens'

/** Part of a background in a small window: `zoom` 1 shows its whole height, `from` is where it begins, 0 left to 1 right. */
function view(background: Background, height: number, zoom = 1, from = 0, foot = 1): Svg {
  const scale = (height / canvasHeight) * zoom
  return place(-from * 2208 * scale, (height - canvasHeight * scale) * foot, background(2208), { scale })
}

/** A street with a fruit stall: people stand at 1040. */
export function market(width: number): Svg {
  const house = (x: number, wide: number, tall: number, wall: Color, roof: Color) =>
    place(
      x,
      790,
      block({ x: 0, y: -tall, width: wide, height: tall }, wall) +
        shape(`M-26 ${-tall} L${wide * 0.16} ${-tall - 120} H${wide * 0.84} L${wide + 26} ${-tall} Z`, roof) +
        [0.2, 0.62]
          .map(part => block({ x: wide * part, y: -tall + 50, width: 62, height: 84 }, '#BFE0E6', 14))
          .join(''),
    )
  const crate = (x: number, one: string, other: string) =>
    [0, 1].map(index => picture(index ? one : other, x + 98 + index * 76, 682, 96)).join('') +
    [0, 1, 2].map(index => picture(index % 2 ? other : one, x + 60 + index * 76, 722, 96)).join('') +
    block({ x, y: 740, width: 272, height: 96 }, '#C4854A', 14) +
    block({ x, y: 740, width: 272, height: 40 }, '#D89B5C', 14) +
    block({ x: x + 16, y: 786, width: 240, height: 8 }, '#94562A', 4, 0.5)
  const stallX = width / 2 - 470
  return (
    sky(width, '#A9DDEC', '#FFF3D8', 'market') +
    cloud(width * 0.1, 220, 300) +
    cloud(width * 0.9, 180, 260, '#FFFFFF', 0.8) +
    ridge(width, 600, { rise: 40, length: 1300, shift: 200, fill: '#B4DAB0' }).svg +
    house(width / 2 - 1060, 330, 330, '#FBE3BE', '#DB8A5A') +
    house(width / 2 - 720, 300, 250, '#F7D0B2', '#B9673F') +
    house(width / 2 + 440, 300, 270, '#FBE3BE', '#C9774A') +
    house(width / 2 + 760, 340, 350, '#E9DDBE', '#7FA58E') +
    block({ x: 0, y: 780, width, height: 462 }, '#F0D3A2') +
    block({ x: 0, y: 780, width, height: 22 }, '#DDB67C') +
    Array.from({ length: 26 }, (_, index) =>
      oval((index * 397) % width, 850 + ((index * 173) % 370), 54, 12, '#E9CA97'),
    ).join('') +
    roundTree(width / 2 - 990, 850, 420) +
    roundTree(width / 2 + 1010, 850, 460) +
    block({ x: stallX + 20, y: 420, width: 30, height: 500 }, '#94562A', 8) +
    block({ x: stallX + 890, y: 420, width: 30, height: 500 }, '#94562A', 8) +
    block({ x: stallX + 30, y: 430, width: 880, height: 460 }, '#E3B681') +
    block({ x: stallX + 30, y: 430, width: 880, height: 130 }, '#94562A', 0, 0.3) +
    crate(stallX + 44, 'red-apple', 'green-apple') +
    crate(stallX + 334, 'tangerine', 'lemon') +
    crate(stallX + 624, 'pear', 'peach') +
    block({ x: stallX, y: 826, width: 940, height: 120 }, '#B9743A', 18) +
    block({ x: stallX, y: 826, width: 940, height: 26 }, '#D89B5C', 13) +
    place(stallX - 13, 330, awning(966, 0, ['#E2694A', '#FFF4E0']))
  )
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
  review: (w, h) => view(classroom, h, 1.3, 0.3, 0.8) + picture('books', w * 0.5, h * 0.6, h * 0.62),
  test: (w, h) => view(classroom, h, 1.3, 0.1, 0.8) + picture('trophy', w * 0.5, h * 0.6, h * 0.6),
  animals: (_, h) => view(animalPark, h, 1.42, 0.135, 0.92),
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

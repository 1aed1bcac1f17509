import { block, type Color, colors, disc, panel, picture, prize, prizeStar, star } from '../../art'
import { type EffectClip, type EffectPart, effect, type Move, sparks } from '../kit/effect'
import type { Point } from '../kit/figure'
import { even, springy, through, wave } from '../kit/tween'

const popped = (t: number, start: number): Move => ({
  scale: through(t, [start, 0], [start + 0.2, 1, springy]),
  alpha: through(t, [start, 0], [start + 0.05, 1]),
})

/** The medal of a finished lesson, and its four stars. The app chooses the metal. */
const medalAt = [250, 220] as const
const medalStars: [name: string, x: number, y: number][] = [
  ['star_gold', 90, 410],
  ['star_gold_2', 196, 450],
  ['star_gold_3', 304, 450],
  ['star_gold_4', 410, 410],
]
const medalSparks = sparks(12, medalAt, index => star(...medalAt, index % 2 ? 26 : 40))
export const lessonMedal = effect({
  path: 'assets/kiv/flr/medal',
  width: 500,
  height: 520,
  parts: {
    ...medalSparks.parts,
    medal_gold: { at: medalAt, drawn: prize(...medalAt, 340, 'gold') },
    ...Object.fromEntries(
      medalStars.map(([name, x, y]): [string, EffectPart] => [
        name,
        { at: [x, y], drawn: prizeStar(x, y, 96, 'gold') },
      ]),
    ),
  },
  animations: {
    medal: {
      seconds: 1.6,
      moves: t => ({
        medal_gold: { ...popped(t, 0), angle: 14 * wave(t, 2) * (1 - t) },
        ...Object.fromEntries(medalStars.map(([name], index) => [name, popped(t, 0.3 + index * 0.12)])),
        ...medalSparks.moves(through(t, [0.15, 0], [0.75, 1, even]), 300, 60),
      }),
    },
  },
})

/** The fireworks for a child who is there for the first time. */
const tones: Color[] = ['#FFCF33', '#FD7F01', '#74AD09', '#45B5D6', '#F0597A']
const bursts: readonly Point[] = [
  [330, 330],
  [760, 260],
  [540, 520],
]
const rockets = bursts.map((at, rocket) => ({
  start: 0.28 * rocket,
  ...sparks(12, at, index =>
    index % 4 ? disc(...at, 17, tones[(index + rocket) % tones.length] ?? colors.orange) : star(...at, 84),
  ),
}))
/** The sparks of one rocket. They have the same names in all of them, so that the rocket's number comes first. */
const ofRocket = <T>(rocket: number, all: Record<string, T>) =>
  Object.entries(all).map(([name, value]): [string, T] => [`${rocket} ${name}`, value])
export const welcomeFireworks = effect({
  path: 'assets/kiv/flr/huanyingye',
  width: 1000,
  height: 800,
  parts: Object.fromEntries(rockets.flatMap(({ parts }, rocket) => ofRocket(rocket, parts))),
  animations: {
    Untitled: {
      seconds: 2.6,
      moves: t =>
        Object.fromEntries(
          rockets.flatMap(({ start, moves }, rocket) =>
            ofRocket(rocket, moves(through(t, [start, 0], [start + 0.42, 1, even]), 280, 90)),
          ),
        ),
    },
  },
})

/** The certificate for a finished level. The app writes on it, and puts the picture in. */
const paper = { x: 40, y: 40, width: 1220, height: 760 }
const photo = { x: 120, y: 190, width: 440, height: 440 }
const nameBoard = { x: 620, y: 230, width: 560, height: 150 }
const praiseBoard = { x: 620, y: 420, width: 560, height: 110 }
const sealAt = [1090, 650] as const
const sealSparks = sparks(10, sealAt, index => star(...sealAt, index % 2 ? 28 : 44))
const inside = ({ x, y, width, height }: typeof paper, edge: number) => ({
  x: x + edge,
  y: y + edge / 2,
  width: width - 2 * edge,
  height: height - edge,
})
const written: EffectClip = {
  seconds: 2,
  moves: t => ({
    paper: popped(t, 0),
    tihuantupian: popped(t, 0.2),
    wenzi1: popped(t, 0.35),
    wenzi2: popped(t, 0.45),
    seal: { scale: through(t, [0.6, 3], [0.72, 1]), alpha: through(t, [0.6, 0], [0.66, 1]) },
    ...sealSparks.moves(through(t, [0.7, 0], [1, 1, even]), 240, 50),
  }),
}
export const certificate = effect({
  path: 'assets/kiv/flr/certificate',
  width: 1300,
  height: 840,
  parts: {
    paper: {
      at: [650, 420],
      drawn:
        panel(paper) +
        block({ x: photo.x - 16, y: photo.y - 16, width: photo.width + 32, height: photo.height + 32 }, '#F0DDB8', 28) +
        block(nameBoard, colors.wood, 44) +
        block(praiseBoard, colors.lime, 40) +
        picture('glowing-star', 900, 150, 120) +
        star(praiseBoard.x + 64, praiseBoard.y + 55, 60),
    },
    tihuantupian: { at: [photo.x + photo.width / 2, photo.y + photo.height / 2], drawn: { blank: photo } },
    wenzi1: { at: [900, 305], drawn: { blank: inside(nameBoard, 40) } },
    wenzi2: { at: [900, 475], drawn: { blank: inside(praiseBoard, 56) } },
    ...sealSparks.parts,
    seal: { at: sealAt, drawn: prize(...sealAt, 240, 'gold') },
  },
  animations: { certificate: written },
})

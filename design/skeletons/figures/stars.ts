import { disc, type StarFill, star } from '../../art'
import { type EffectClip, effect, type Move, sparks } from '../kit/effect'
import { even, slowing, speeding, through, wave } from '../kit/tween'

const size = 200
const middle = [size / 2, size / 2] as const
const drawn = (fill: StarFill, width = 170) => star(...middle, width, fill)
const glitter = (index: number) => (index % 2 ? disc(...middle, 7, '#FFF3C4') : star(...middle, 30, 'full'))

/** A star's way: it flies in from far away with a turn, and lands with a bounce. */
function landing(t: number): Move {
  return {
    scale: through(t, [0, 0], [0.42, 1.35, slowing], [0.62, 0.86], [0.8, 1.06], [1, 1]),
    angle: through(t, [0, -220], [0.55, 0, slowing]),
    alpha: through(t, [0, 0], [0.12, 1]),
  }
}

const breathing = (t: number): Move => ({ scale: 1 + 0.035 * wave(t), angle: 3 * wave(t, 1, 0.2) })

/** The star on the map of the level test: yellow where nearly everything was right, and grey otherwise. */
const landingSparks = sparks(10, middle, glitter)
export const levelTestStar = effect({
  path: 'assets/x/spine/newstar/newstar',
  width: size,
  height: size,
  parts: { ...landingSparks.parts, star: { at: middle, drawn: drawn('full') } },
  skins: { star_yellow: { star: drawn('full') }, star_grey: { star: drawn('empty') } },
  animations: {
    in: {
      seconds: 1,
      moves: t => ({ star: landing(t), ...landingSparks.moves(through(t, [0.35, 0], [0.95, 1, x => x]), 105) }),
      events: [[0.4, 'mp3:coin']],
    },
    stand: { seconds: 2.4, moves: t => ({ star: breathing(t), ...landingSparks.moves(0, 0) }) },
  },
})

/** The stars of a lesson card on the older map. */
const lessonSparks = sparks(8, middle, glitter)
const still = lessonSparks.moves(0, 0)
const comesIn = (shows: string): EffectClip => ({
  seconds: 0.9,
  moves: t => ({
    star: { ...landing(t), shows },
    ...lessonSparks.moves(through(t, [0.35, 0], [0.95, 1, x => x]), 100),
  }),
})
const stays = (shows: string): EffectClip => ({
  seconds: 2.4,
  moves: t => ({ star: { ...(shows === 'empty' ? {} : breathing(t)), shows }, ...still }),
})
export const lessonStar = effect({
  path: 'assets/kiv/spine/unit_start/skeleton',
  width: size,
  height: size,
  parts: {
    ...lessonSparks.parts,
    star: { at: middle, drawn: { empty: drawn('empty'), half: drawn('half'), full: drawn('full') } },
  },
  animations: {
    star_in: comesIn('full'),
    star_idle: stays('full'),
    halfstar_in: comesIn('half'),
    halfstar_idle: stays('half'),
    graystar_idle: stays('empty'),
  },
})

/** The large star at the end of a lesson. */
const starAt = [200, 200] as const
const starSparks = sparks(12, starAt, index =>
  index % 2 ? disc(...starAt, 8, '#FFE07A') : star(...starAt, 34, 'full'),
)
const fills: [name: string, fill: StarFill][] = [
  ['full_of_star', 'full'],
  ['half_star', 'half'],
  ['space', 'empty'],
]
export const resultStar = effect({
  path: 'assets/kiv/flr/get_star',
  width: 400,
  height: 400,
  parts: {
    ...starSparks.parts,
    star: { at: starAt, drawn: Object.fromEntries(fills.map(([name, fill]) => [name, star(...starAt, 320, fill)])) },
  },
  animations: Object.fromEntries(
    fills.flatMap(([name, fill]): [string, EffectClip][] => [
      [
        `${name}_in`,
        {
          seconds: 1.2,
          moves: t => ({
            star: {
              shows: name,
              scale: through(t, [0, 0], [0.5, 1.2, slowing], [0.7, 0.92], [0.85, 1.03], [1, 1]),
              angle: through(t, [0, -180], [0.5, 0, slowing]),
            },
            ...starSparks.moves(fill === 'empty' ? 0 : through(t, [0.35, 0], [1, 1, even]), 200, 40),
          }),
        },
      ],
      [
        `${name}_out`,
        {
          seconds: 0.5,
          moves: t => ({
            star: {
              shows: name,
              scale: through(t, [0, 1], [0.3, 1.12], [1, 0, speeding]),
              angle: through(t, [0.3, 0], [1, 160]),
            },
            ...starSparks.moves(0, 0),
          }),
        },
      ],
    ]),
  ),
})

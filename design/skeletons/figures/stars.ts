import { disc, type StarFill, star } from '../../art'
import { type EffectClip, effect, type Move, sparks } from '../kit/effect'
import { slowing, soft, speeding, springy, through, wave } from '../kit/tween'

const size = 200
const middle = [size / 2, size / 2] as const
const drawn = (fill: StarFill, width = 170) => star(...middle, width, fill)
const glitter = (index: number) => (index % 2 ? disc(...middle, 7, '#FFF3C4') : star(...middle, 30, 'full'))

/** Flies in from afar with a turn, lands with a bounce, and throws a few sparks. */
function landing(t: number): Move {
  return {
    scale: through(t, [0, 0], [0.42, 1.35, slowing], [0.62, 0.86], [0.8, 1.06], [1, 1]),
    angle: through(t, [0, -220], [0.55, 0, slowing]),
    alpha: through(t, [0, 0], [0.12, 1]),
  }
}

const breathing = (t: number): Move => ({ scale: 1 + 0.035 * wave(t), angle: 3 * wave(t, 1, 0.2) })

/** Stars on the level-test map: yellow when nearly all was right. */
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

/** The four stars of a lesson card on the older map. */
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

/** Three stars in an arc at the end of a game; those that were not earned stay pale. */
const arc = [
  { name: 'left', at: [170, 250], width: 230, turn: -14 },
  { name: 'middle', at: [400, 170], width: 300, turn: 0 },
  { name: 'right', at: [630, 250], width: 230, turn: 14 },
] as const
const arcSparks = sparks(14, [400, 190], index =>
  index % 2 ? disc(400, 190, 10, '#FFE07A') : star(400, 190, 46, 'full'),
)

/** The middle one is the third: it is the hardest to get. */
const earnedAt = { left: 1, right: 2, middle: 3 }

function settled(count: number, t: number, arriving: boolean): Record<string, Move> {
  return Object.fromEntries(
    arc.flatMap(({ name, turn }): [string, Move][] => {
      const place = earnedAt[name]
      const earned = place <= count
      const start = (place - 1) * 0.25
      const way = through(t, [start, 0], [start + 0.32, 1, slowing])
      const beat = wave(t, 2, -place * 0.12)
      return [
        [`${name} place`, { angle: turn, scale: arriving ? through(t, [0, 0.4], [0.2, 1, springy]) : 1 }],
        [
          name,
          {
            angle: turn + (arriving ? 180 * (1 - way) : 4 * beat),
            scale: earned
              ? arriving
                ? through(way, [0, 2.4], [0.7, 0.85, speeding], [1, 1, soft])
                : 1 + 0.04 * beat
              : 0,
            alpha: earned ? (arriving ? Math.min(way * 4, 1) : 1) : 0,
          },
        ],
      ]
    }),
  )
}

const counts = [0, 1, 2, 3]
export const gameStars = effect({
  path: { atlas: 'assets/x/spine/settlement/settlement', skeleton: 'assets/x/spine/settlement/skeleton' },
  width: 800,
  height: 400,
  detail: 0.9,
  parts: {
    ...Object.fromEntries(
      arc.map(({ name, at, width }) => [`${name} place`, { at, drawn: star(at[0], at[1], width, 'empty') }]),
    ),
    ...arcSparks.parts,
    ...Object.fromEntries(arc.map(({ name, at, width }) => [name, { at, drawn: star(at[0], at[1], width, 'full') }])),
  },
  animations: {
    ...Object.fromEntries(
      counts.map((count): [string, EffectClip] => [
        `in_star${count}`,
        {
          seconds: 1.6,
          moves: t => ({
            ...settled(count, t, true),
            ...arcSparks.moves(count ? through(t, [count * 0.25, 0], [count * 0.25 + 0.25, 1, x => x]) : 0, 360, 60),
          }),
          events: Array.from({ length: count }, (_, place): [number, string] => [place * 0.25 + 0.22, 'mp3:coin']),
        },
      ]),
    ),
    ...Object.fromEntries(
      counts.map((count): [string, EffectClip] => [
        `play_star${count}`,
        { seconds: 2.4, moves: t => ({ ...settled(count, t, false), ...arcSparks.moves(0, 0) }) },
      ]),
    ),
  },
})

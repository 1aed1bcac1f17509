/*
 * Builds the rewards that pop up after work is done: a medal with stars, a single result star and
 * a card with prizes. They share one pattern: sparks yields both parts and moves around a fixed
 * centre, and the two must be spread into the same effect. The first argument of its moves is the
 * progress of the burst, kept at 0 in clips without one. Main pieces enter one after another, so
 * the start times in a clip depend on each other.
 */
import { block, colors, disc, gem, medal, panel, picture, place, type StarFill, type Svg, star } from '../../art'
import { type EffectClip, type EffectPart, effect, type Move, sparks } from '../kit/effect'
import { even, slowing, soft, speeding, springy, through, wave } from '../kit/tween'

/** The medal of a finished lesson and the four stars on it; the app exchanges their pictures by rank. */
const medalAt = [250, 230] as const
/**
 * These names are part names, and the order of the list is the order in which the stars pop up.
 */
const medalStars: [name: string, x: number, y: number][] = [
  ['star_gold', 110, 420],
  ['star_gold_2', 203, 455],
  ['star_gold_3', 297, 455],
  ['star_gold_4', 390, 420],
]
/**
 * Odd sparks are smaller than even ones, so the burst looks uneven.
 */
const medalSparks = sparks(12, medalAt, index => star(...medalAt, index % 2 ? 26 : 40, 'full'))
/**
 * A part needs 0.2 of the clip to reach full size, so start should not exceed 0.8. The last medal
 * star starts at 0.3 + 3 * 0.12 = 0.66 and is complete at 0.86.
 */
const popped = (t: number, start: number): Move => ({
  scale: through(t, [start, 0], [start + 0.2, 1, springy]),
  alpha: through(t, [start, 0], [start + 0.05, 1]),
})

/**
 * Every name gets the same clip, so one figure can answer to several animation names.
 */
const earnedMedal = (path: string, names: string[]) =>
  effect({
    path,
    width: 500,
    height: 520,
    detail: 0.9,
    parts: {
      ...medalSparks.parts,
      medal_gold: { at: medalAt, drawn: medal(...medalAt, 360, star(0, 0, 116, 'full')) },
      ...Object.fromEntries(medalStars.map(([name, x, y]) => [name, { at: [x, y], drawn: star(x, y, 92, 'full') }])),
    },
    animations: Object.fromEntries(
      names.map((name): [string, EffectClip] => [
        name,
        {
          seconds: 1.6,
          // The medal leads and the stars follow from 0.3 on. Inside the map, star is a part's
          // name and hides the imported drawing function.
          moves: t => ({
            medal_gold: { ...popped(t, 0), angle: 14 * wave(t, 2) * (1 - t) },
            ...Object.fromEntries(medalStars.map(([star], index) => [star, popped(t, 0.3 + index * 0.12)])),
            ...medalSparks.moves(through(t, [0.15, 0], [0.75, 1, even]), 300, 60),
          }),
        },
      ]),
    ),
  })
export const lessonMedal = earnedMedal('assets/kiv/flr/medal', ['medal'])

/** One large star at the end of a lesson. */
const starAt = [200, 200] as const
const starSparks = sparks(12, starAt, index =>
  index % 2 ? disc(...starAt, 8, '#FFE07A') : star(...starAt, 34, 'full'),
)
/**
 * The name is used twice: as the drawing to show, and before _in and _out in the animation names.
 */
const fills: [name: string, fill: StarFill][] = [
  ['full_of_star', 'full'],
  ['half_star', 'half'],
  ['space', 'empty'],
]
/**
 * One star part holds three drawings, and each gets two clips, which makes six animations.
 */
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
          // The half turn ends at 0.5 just as the star is largest; then it settles through 0.92
          // and 1.03. An empty star gets no burst.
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
          // It swells a little until 0.3, and only then spins away while it shrinks to nothing.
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

/** What a finished part brings: gems, experience, or both, on a card with a button to close it. */
const [width, height] = [2208, 1242]
/**
 * The card's centre must stay on the pivot used below: 704 + 400 = 1104, half of the width, and
 * 200 + 360 = 560. Otherwise it would drift sideways as it grows.
 */
const cardAt = { x: 704, y: 200, width: 800, height: 720 }
const middle = width / 2
const closing: Svg =
  block({ x: middle - 155, y: 1052, width: 310, height: 90 }, colors.orangeLip, 45) +
  block({ x: middle - 155, y: 1040, width: 310, height: 90 }, colors.orange, 45) +
  place(
    middle,
    1085,
    '<path d="M-27 2 L-7 22 L28 -20" fill="none" stroke="#F9F3E8" stroke-width="16" stroke-linecap="round" stroke-linejoin="round"/>',
  )
/**
 * The large gem is drawn last so that it lies over the two smaller ones.
 */
const gems = (x: number) => gem(x - 70, 590, 150) + gem(x + 70, 590, 150) + gem(x, 520, 200)
const wands = (x: number) => picture('magic-wand', x, 560, 260) + picture('sparkles', x + 90, 450, 120)

/**
 * Makes a card for one prize drawing. The prize scales about the card's centre, so a drawing off
 * to one side would slide while it grows.
 */
function rewardCard(file: string, prize: Svg) {
  // Twelve rays at steps of 30 degrees close the circle.
  const rays = Array.from({ length: 12 }, (_, index) =>
    place(middle, 560, `<path d="M-36 -620 L36 -620 L8 -120 L-8 -120 Z" fill="#FFE07A" opacity=".5"/>`, {
      turn: index * 30,
    }),
  ).join('')
  const prizeSparks = sparks(14, [middle, 560], index => star(middle, 560, index % 2 ? 40 : 64, 'full'))
  const parts: Record<string, EffectPart> = {
    rays: { at: [middle, 560], drawn: rays },
    card: { at: [middle, 560], drawn: panel(cardAt) },
    ...prizeSparks.parts,
    prize: { at: [middle, 560], drawn: prize },
    close: { at: [middle, 1090], drawn: closing },
  }
  // The first three values are sizes from 0 to 1, and turn drives the gentle idle movement; 0
  // stops it. Alpha is four times the size but at most 1, so a part is opaque from a quarter of
  // its size, and a springy overshoot cannot push alpha beyond 1.
  const shown = (card: number, prizes: number, button: number, turn: number): Record<string, Move> => ({
    rays: { scale: card, angle: 8 * wave(turn), alpha: Math.min(card, 1) },
    card: { scale: card, alpha: Math.min(card * 4, 1) },
    prize: { scale: prizes * (1 + 0.04 * wave(turn, 2)), alpha: Math.min(prizes * 4, 1) },
    close: { scale: button * (1 + 0.03 * wave(turn, 2)), alpha: Math.min(button * 4, 1) },
  })
  return effect({
    path: `assets/kiv/flr/${file}`,
    ...{ width, height, parts, detail: 0.55 },
    animations: {
      tanchuang_in: {
        seconds: 1.3,
        // The prize starts at 0.3, before the card is complete at 0.4, and the button waits until
        // 0.7, when the prize has arrived. The sparks leave once the card stands.
        moves: t => ({
          ...shown(
            through(t, [0, 0], [0.4, 1, springy]),
            through(t, [0.3, 0], [0.65, 1, springy]),
            through(t, [0.7, 0], [1, 1, springy]),
            0,
          ),
          ...prizeSparks.moves(through(t, [0.4, 0], [1, 1, even]), 640, 120),
        }),
      },
      tanchuang_idle: { seconds: 4, moves: t => ({ ...shown(1, 1, 1, t), ...prizeSparks.moves(0, 0) }) },
      tanchuang_out: {
        seconds: 0.4,
        // One value shrinks everything together, without the stagger of the entrance.
        moves: t => {
          const left = through(t, [0, 1], [1, 0, soft])
          return { ...shown(left, left, left, 0), ...prizeSparks.moves(0, 0) }
        },
      },
    },
  })
}

export const gemReward = rewardCard('hulibitanchuang', gems(middle))
export const magicReward = rewardCard('dou_tanchuang', wands(middle))
/**
 * Both groups are shifted, to x 934 and 1294, so that they share the card around its middle.
 */
export const bothRewards = rewardCard('bi+dou_tanchuang', gems(middle - 170) + wands(middle + 190))

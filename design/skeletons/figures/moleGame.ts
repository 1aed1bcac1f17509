import { block, colors, disc, mallet, moleParts, oval, picture, place, type Svg, shape, star, stroke } from '../../art'
import { type EffectClip, type EffectPart, effect, type Move, sparks } from '../kit/effect'
import type { Skin } from '../kit/figure'
import { even, slowing, soft, speeding, springy, through, wave } from '../kit/tween'

/** The scale of a mole's drawing, which is 240 wide. The app then shows the figure at a quarter of its size. */
const size = 4
const feet = [500, 1400] as const
const placed = (drawing: Svg) => place(...feet, drawing, { scale: size })
const at = (x: number, y: number) => [feet[0] + x * size, feet[1] + y * size] as const

const furs: [dark: string, light: string][] = [
  ['#7D6473', '#97808D'],
  ['#8A6A58', '#A68672'],
  ['#66707F', '#828C9A'],
  ['#6F7F5C', '#8D9C79'],
  ['#A87C48', '#C49A66'],
]
const looks = furs.map((fur): Skin => {
  const { head } = moleParts(...fur)
  return { head: placed(head) }
})
const { foot, head, eyes, card, paws } = moleParts(...furs[0]!)
/** A wooden card, for words in white. */
const wooden = placed(moleParts(...furs[0]!, colors.wood).card)
const helmet =
  shape('M-100 -268 Q-96 -352 0 -356 Q96 -352 100 -268 Z', colors.amber) +
  shape('M34 -352 Q96 -340 100 -268 H60 Q62 -320 34 -352 Z', '#E08D12') +
  block({ x: -118, y: -280, width: 236, height: 24 }, '#E08D12', 12) +
  stroke('M-58 -318 Q-40 -336 -14 -339', '#FFD98A', 12)
const flame = (turn: number) =>
  place(
    0,
    0,
    shape('M-38 -6 Q-50 60 0 120 Q50 60 38 -6 Z', '#FD7F01') + shape('M-20 -6 Q-26 36 0 74 Q26 36 20 -6 Z', '#FFCF33'),
    { turn },
  )
const bolt = (x: number, y: number, turn: number) =>
  place(x, y, stroke('M0 -50 L-16 -8 L14 -2 L-6 46', '#FFD64D', 12), { turn })

const parts: Record<string, EffectPart> = {
  flames: {
    at: at(0, 0),
    rest: '',
    drawn: { low: placed(flame(0)), high: placed(place(0, 0, flame(0), { scale: 1.15 })) },
  },
  body: { at: feet },
  'left foot': { at: at(-50, -10), drawn: placed(foot(-56, 0)) },
  'right foot': { at: at(50, -10), drawn: placed(foot(44, 0)) },
  head: { at: at(0, -180), parent: 'body', drawn: placed(head) },
  eyes: { at: at(0, -254), parent: 'head', drawn: { cheeky: placed(eyes.cheeky), dizzy: placed(eyes.dizzy) } },
  hat: { at: at(0, -270), parent: 'head', rest: '', drawn: { helmet: placed(place(0, -28, helmet)) } },
  card: { at: at(0, -98), parent: 'body', drawn: placed(card) },
  region: {
    at: at(0, -98),
    parent: 'card',
    drawn: { blank: { x: feet[0] - 96 * size, y: feet[1] - 172 * size, width: 192 * size, height: 134 * size } },
  },
  paws: { at: at(0, -200), parent: 'body', drawn: placed(paws) },
  stars: {
    at: at(0, -350),
    parent: 'head',
    rest: '',
    drawn: { turning: placed([-70, 0, 70].map((x, index) => star(x, -356 - (index % 2) * 18, 44, 'full')).join('')) },
  },
  shock: {
    at: at(0, -180),
    rest: '',
    drawn: {
      one: placed(bolt(-130, -250, -20) + bolt(128, -120, 24)),
      two: placed(bolt(-132, -110, 16) + bolt(126, -270, -12)),
    },
  },
}

/** The steps of a walking mole; the faster it runs, the larger `reach` is. */
const steps = (t: number, reach: number): Record<string, Move> => ({
  'left foot': { x: reach * wave(t), y: -reach * 0.7 * Math.max(0, wave(t, 1, 0.25)) },
  'right foot': { x: -reach * wave(t), y: -reach * 0.7 * Math.max(0, -wave(t, 1, 0.25)) },
  // The card is higher than usual, so that the feet can be seen.
  body: { y: -54 - reach * 0.25 * Math.abs(wave(t, 1, 0.25)), angle: 3 * wave(t) },
  head: { y: 10 * wave(t, 2) },
})
const standing = (t: number, more: Record<string, Move> = {}): Record<string, Move> => ({
  body: { scaleY: 1 + 0.012 * wave(t) },
  head: { y: 9 * wave(t, 1, 0.1), angle: 2 * wave(t) },
  ...more,
})
const going = (seconds: number, reach: number, lean: number): EffectClip => ({
  seconds,
  moves: t => {
    const moves = steps(t, reach)
    return { ...moves, body: { ...moves.body, angle: lean + 3 * wave(t) } }
  },
})

/** The moles of the moles' game, who carry the words away. The one who dives into the card pool is one of them. */
export const moleCard = effect({
  path: 'assets/x/spine/card/card',
  width: 1000,
  height: 1400,
  detail: 0.34,
  origin: feet,
  parts,
  skins: Object.fromEntries(
    ['l', 'm', 's'].flatMap(letter =>
      looks.map((look, index) => [`${letter}${index + 1}`, letter === 'm' ? { ...look, card: wooden } : look]),
    ),
  ),
  animations: {
    stand1: { seconds: 2.4, moves: t => standing(t) },
    stand2: { seconds: 2.8, moves: t => standing(t, { head: { y: -26 * Math.max(0, wave(t)), angle: 6 * wave(t) } }) },
    stand_hat: { seconds: 2.4, moves: t => standing(t, { hat: { shows: 'helmet' } }) },
    behit_hat1: {
      seconds: 0.5,
      moves: t => ({
        body: { scaleY: through(t, [0, 1], [0.2, 0.82], [0.6, 1.05], [1, 1]) },
        hat: { shows: 'helmet', angle: 16 * wave(t, 3) * (1 - t), y: 40 * wave(t, 2) * (1 - t) },
      }),
    },
    dizzy: {
      seconds: 1.4,
      moves: t => ({
        body: { angle: 4 * wave(t) },
        head: { angle: 7 * wave(t, 1, -0.1) },
        eyes: { shows: 'dizzy' },
        stars: { shows: 'turning', x: 60 * wave(t), scaleX: 0.8 + 0.2 * wave(t, 1, 0.25) },
      }),
    },
    shoot_fire: {
      seconds: 0.8,
      moves: t => ({
        body: { y: -60 + 16 * wave(t, 2), angle: 3 * wave(t) },
        flames: { y: -60, shows: (t * 8) % 2 < 1 ? 'low' : 'high' },
      }),
    },
    walk1: going(0.9, 50, 0),
    walk2: going(1.1, 44, 2),
    walk3: going(0.8, 54, -2),
    run1: going(0.45, 90, 7),
    run2: going(0.52, 84, 9),
    run3: going(0.4, 96, 5),
    jump: {
      seconds: 0.9,
      moves: t => ({
        ...Object.fromEntries(
          ['left foot', 'right foot'].map(name => [
            name,
            { y: through(t, [0.2, 0], [0.5, -330, slowing], [0.8, 0, speeding]) },
          ]),
        ),
        body: {
          y: through(t, [0.2, 0], [0.5, -360, slowing], [0.8, 0, speeding]),
          scaleY: through(t, [0, 1], [0.18, 0.84], [0.3, 1.06], [0.8, 0.9], [1, 1]),
        },
      }),
    },
    electric_shock: {
      seconds: 0.4,
      moves: t => ({
        body: { x: 14 * wave(t, 4), angle: 2 * wave(t, 3) },
        eyes: { shows: 'dizzy' },
        shock: { shows: (t * 4) % 2 < 1 ? 'one' : 'two' },
      }),
    },
    diving1_1: {
      seconds: 1.6,
      moves: t => ({ ...feetOf(t), body: { y: 70 * wave(t) - 60, angle: 5 * wave(t, 1, 0.2) } }),
    },
  },
})

function feetOf(t: number): Record<string, Move> {
  const { 'left foot': left, 'right foot': right } = steps((t * 2) % 1, 46)
  return { 'left foot': left ?? {}, 'right foot': right ?? {} }
}

/** The hammer's middle. The handle is held at the lower right, and the head comes down on the lower left. */
const hammerAt = [700, 900] as const
const strike = (deep: number): EffectClip => ({
  // The app plays this at double speed, and the blow counts at its end.
  seconds: 0.4,
  moves: t => ({
    hammer: {
      angle: through(t, [0, 30], [0.2, 46, slowing], [0.6, -26 - deep, speeding], [1, -20]),
      scale: through(t, [0, 0.95], [0.2, 1], [1, 1]),
    },
    ring: { scale: through(t, [0.58, 0.3], [1, 1.3, slowing]), alpha: through(t, [0.58, 0], [0.6, 1], [1, 0.4]) },
  }),
})
export const hammer = effect({
  path: 'assets/x/spine/hammer/hammer',
  width: 1000,
  height: 1000,
  detail: 0.5,
  parts: {
    ring: {
      at: [330, 780],
      drawn: `<ellipse cx="330" cy="780" rx="230" ry="80" fill="none" stroke="#FFF3C4" stroke-width="26"/>`,
    },
    hammer: { at: hammerAt, drawn: mallet(330, 640, 680) },
  },
  animations: { hit_card: strike(0), hit_ground: strike(8) },
})

const boomAt = [500, 500] as const
const smoke = sparks(12, boomAt, index =>
  disc(...boomAt, 90 + (index % 3) * 26, ['#FFE07A', '#FD7F01', '#F3E1C0'][index % 3]!),
)
export const boom = effect({
  path: 'assets/x/spine/boom/boom',
  width: 1000,
  height: 1000,
  detail: 0.45,
  parts: { ...smoke.parts, flash: { at: boomAt, drawn: picture('collision', ...boomAt, 760) } },
  skins: { boom: {} },
  animations: {
    boom: {
      seconds: 0.8,
      moves: t => ({
        flash: {
          scale: through(t, [0, 0.1], [0.25, 1.1, slowing], [0.5, 1], [0.8, 0.7]),
          alpha: through(t, [0, 1], [0.45, 1], [0.8, 0]),
          angle: 10 * t,
        },
        ...smoke.moves(through(t, [0.1, 0], [1, 1, even]), 460, -60),
      }),
    },
  },
})

const iceAt = [500, 560] as const
export const frozen = effect({
  path: 'assets/x/spine/frozen/frozen',
  width: 1000,
  height: 1100,
  detail: 0.4,
  parts: {
    ice: {
      at: iceAt,
      drawn:
        block({ x: 40, y: 60, width: 920, height: 1000 }, '#8FD3E6', 190, 0.62) +
        stroke('M150 330 Q160 190 300 170 M760 900 Q850 860 850 760', '#FFFFFF', 44, 0.8) +
        stroke('M220 700 L330 620 L300 760 M700 330 L760 440 L640 430', '#E7F8FC', 24, 0.8),
    },
    flake: { at: [500, 170], drawn: picture('snowflake', 500, 170, 300) },
    ground: { at: [500, 1060], drawn: oval(500, 1060, 470, 40, '#E7F8FC', 0.8) },
  },
  animations: {
    frozen: {
      seconds: 0.9,
      moves: t => ({
        ice: { scale: through(t, [0, 0.3], [0.45, 1, springy]), alpha: through(t, [0, 0], [0.2, 1]) },
        flake: { scale: through(t, [0.2, 0], [0.7, 1, springy]), angle: through(t, [0, -120], [0.8, 0, slowing]) },
        ground: { scale: through(t, [0, 0], [0.5, 1, soft]) },
      }),
    },
  },
})

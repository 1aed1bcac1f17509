import { oval, picture, type Svg, star, stroke } from '../../art'
import { effect, sparks } from '../kit/effect'
import { even, slowing, soft, through, wave } from '../kit/tween'

/** Effects over the cards of the older stages: hints for those who can't read, and joy. */

/** A hand whose finger tip is at x, y. Its rim stands out from any picture below. */
function hand(x: number, y: number, size: number): Svg {
  const drawn = picture('backhand-index-pointing-up', x + size * 0.13, y + size * 0.46, size)
  return `<g stroke="#FBF6ED" stroke-width="4" stroke-linejoin="round">${drawn}</g>${drawn}`
}

const tip = [270, 300] as const
const ring = `<circle cx="${tip[0]}" cy="${tip[1]}" r="70" fill="none" stroke="#FD7F01" stroke-width="12"/>`

/** The hint for a tap: a finger, with a ring that spreads from it. */
export const tapHint = effect({
  path: 'assets/kiv/flr/dianjitishi',
  width: 500,
  height: 500,
  parts: { ring: { at: tip, drawn: ring }, hand: { at: [tip[0] + 25, tip[1] + 140], drawn: hand(...tip, 160) } },
  animations: {
    dianjitishi: {
      seconds: 1.4,
      moves: t => ({
        hand: {
          x: through(t, [0, 26], [0.3, 0], [0.45, 0], [1, 26]),
          y: through(t, [0, 36], [0.3, 0], [0.45, 0], [1, 36]),
          scale: through(t, [0, 1], [0.24, 1], [0.32, 0.9], [0.45, 1]),
        },
        ring: {
          scale: through(t, [0.3, 0.2], [0.85, 1.25, slowing]),
          alpha: through(t, [0.3, 0], [0.31, 1], [0.85, 0, soft]),
        },
      }),
    },
  },
})

/** The hint for rubbing: a finger that moves to and fro. */
export const scratchHint = effect({
  path: 'assets/kiv/flr/scratch_hint',
  width: 600,
  height: 600,
  parts: {
    track: { at: [300, 290], drawn: stroke('M190 250 L410 250 L190 330 L410 330', '#FBF6ED', 44, 0.75) },
    hand: { at: [330, 460], drawn: hand(300, 290, 160) },
  },
  animations: {
    Untitled: {
      seconds: 2.4,
      moves: t => ({
        hand: {
          x: through(t, [0, -110], [0.25, 110], [0.5, -110], [0.75, 110], [1, -110]),
          y: through(t, [0, -40], [0.25, -40], [0.5, 40], [0.75, 40], [1, -40]),
          angle: 5 * wave(t, 2),
        },
      }),
    },
  },
})

const burstAt = [500, 500] as const
const confetti = ['#FFCF33', '#FAA61F', '#74AD09', '#45B5D6', '#F0597A']
const burst = sparks(22, burstAt, index =>
  index % 3 ? oval(...burstAt, 15, 9, confetti[index % 5] ?? '#FFCF33') : star(...burstAt, 92, 'full'),
)

/** The stars that fly out from behind a right card. */
export const starBurst = effect({
  path: 'assets/kiv/flr/star_crush',
  width: 1000,
  height: 1000,
  detail: 0.5,
  parts: burst.parts,
  animations: { Untitled: { seconds: 1.1, moves: t => burst.moves(through(t, [0, 0.001], [1, 1, even]), 470, 90) } },
})

import { block, faded, place, puzzlePieces, type Svg } from '../../art'
import { motions } from '../../characters/motions.mjs'
import { drawPose } from '../../characters/pose.mjs'
import { characters } from '../../characters/rig.mjs'
import type { Actor } from '../kit/character'
import { type EffectClip, effect } from '../kit/effect'
import type { Skin } from '../kit/figure'
import { through, wave } from '../kit/tween'
import { partners } from './partners'

const [width, height, columns, rows] = [480, 600, 2, 3]
const outlines = puzzlePieces(width, height, columns, rows)
const steps = Array.from({ length: outlines.length + 1 }, (_, step) => step)
const middle = [width / 2, height / 2] as const

const tones: Partial<Record<Actor, string>> = {
  fox: '#bfe3c4',
  rabbit: '#cfe6b8',
  monkey: '#bfe4ee',
  princess: '#f7d3dc',
}

function picture(actor: Actor): Svg {
  const figure = drawPose(characters[actor], motions.cheer!.pose(0.32))
  return block({ x: 0, y: 0, width, height }, tones[actor] ?? '#f9dfa5') + place(-10, 50, figure, { scale: 0.47 })
}

function pieces(actor: Actor): Skin {
  const drawing = picture(actor)
  return {
    board: block({ x: -14, y: -14, width: width + 28, height: height + 28 }, '#F1E4CB', 30) + faded(0.16, drawing),
    ...Object.fromEntries(
      outlines.map((outline, index) => [
        `piece ${index + 1}`,
        `<clipPath id="piece"><path d="${outline}"/></clipPath><g clip-path="url(#piece)" opacity="0.999">${drawing}</g>` +
          `<path d="${outline}" fill="none" stroke="#FFFDF7" stroke-width="7" stroke-linejoin="round"/>`,
      ]),
    ),
  }
}

const looks = Object.fromEntries(Object.entries(partners).map(([name, actor]) => [name, pieces(actor)]))

/** The friend that a child wins by learning day after day: each goal reached brings one more piece. */
export const rewardPuzzle = effect({
  path: 'assets/x/spine/puzzle/puzzle',
  width,
  height,
  detail: 0.7,
  parts: Object.fromEntries(
    Object.entries(looks.otter ?? {}).map(([name, drawn]) => [name, { at: middle, drawn: drawn as Svg }]),
  ),
  skins: looks,
  animations: Object.fromEntries(
    steps.map((found): [string, EffectClip] => [
      `step${found}/stand`,
      {
        seconds: 3,
        moves: t =>
          Object.fromEntries(
            steps.slice(1).map(piece => [
              `piece ${piece}`,
              {
                alpha: piece <= found ? 1 : 0,
                // The newest one still sits a little loose.
                ...(piece === found && { angle: 2 * wave(t, 3) * through(t, [0, 0], [0.15, 1], [0.4, 0]) }),
              },
            ]),
          ),
      },
    ]),
  ),
})

/*
 * Cuts a portrait of each partner into jigsaw pieces and animates them onto a board. Every partner
 * becomes a skin with the same part names, so one set of clips serves them all. For each number of
 * found pieces there is a resting clip, and for each piece a clip in which it arrives; the clips
 * hide and show pieces by alpha alone.
 */
import { block, faded, place, puzzlePieces, type Svg } from '../../art'
import { motions } from '../../characters/motions'
import { drawPose } from '../../characters/pose'
import { characters } from '../../characters/rig'
import type { Actor } from '../kit/character'
import { type EffectClip, effect } from '../kit/effect'
import type { Skin } from '../kit/figure'
import { speeding, through, wave } from '../kit/tween'
import { partners } from './partners'

const width = 480
const height = 600
const columns = 2
const rows = 3
const outlines = puzzlePieces(width, height, columns, rows)
/**
 * Counts of found pieces, starting with 0 for the bare board. Where piece numbers are meant,
 * slice(1) drops the 0.
 */
const steps = Array.from({ length: outlines.length + 1 }, (_, step) => step)
const middle = [width / 2, height / 2] as const

/**
 * Actors without an entry get the fallback tone in picture.
 */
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

/**
 * Each piece is the whole portrait clipped to one outline, so pieces need no offset to fit
 * together. The board shows the same portrait very faintly as a guide.
 */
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

/**
 * The otter's look also supplies the part names and default drawings of rewardPuzzle.
 */
const looks = Object.fromEntries(Object.entries(partners).map(([name, actor]) => [name, pieces(actor)]))

/** The moment at which the newest piece is in its place. */
const fits = 0.7

/** The newest piece comes large in the middle, and then moves into its place. */
function comes(newest: number): EffectClip {
  // Pieces fill the rows from the last one up. Piece 1 has column 0 and row 2, so its centre lies
  // at x -120 and y 200 from the middle; piece 4 has column 1 and row 1, so 120 and 0.
  const column = (newest - 1) % columns
  const row = rows - 1 - Math.floor((newest - 1) / columns)
  const x = width * ((column + 0.5) / columns - 0.5)
  const y = height * ((row + 0.5) / rows - 0.5)
  return {
    seconds: 2.8,
    events: [[fits, 'mp3:coin']],
    moves: t => {
      // 1 while the piece is held in the middle, 0 once it fits. The coin sound uses the same
      // moment.
      const away = through(t, [0.55, 1], [fits, 0, speeding])
      // 1.6 in the middle, 1 on arrival, then a short bump to 1.05. Scaling about the board's
      // middle also stretches the piece's distance from it, so the offsets below are multiplied by
      // scale to keep it centred.
      const scale = 1 + 0.6 * away + 0.05 * through(t, [fits, 0], [fits + 0.05, 1], [fits + 0.15, 0])
      return Object.fromEntries(
        steps.slice(1).map(piece => [
          `piece ${piece}`,
          piece === newest
            ? {
                alpha: through(t, [0.12, 0], [0.22, 1]),
                scale,
                x: -x * scale * away,
                y: -y * scale * away,
                angle: 6 * away * wave(t, 3),
              }
            : { alpha: piece < newest ? 1 : 0 },
        ]),
      )
    },
  }
}

/** The puzzle of a friend whom a child wins by learning every day: each finished challenge brings one more piece. */
export const rewardPuzzle = effect({
  path: 'assets/x/spine/puzzle/puzzle',
  width,
  height,
  detail: 0.7,
  parts: Object.fromEntries(
    Object.entries(looks.otter ?? {}).map(([name, drawn]) => [name, { at: middle, drawn: drawn as Svg }]),
  ),
  skins: looks,
  animations: Object.fromEntries([
    ...steps.slice(1).map((piece): [string, EffectClip] => [`step${piece}/comes`, comes(piece)]),
    ...steps.map((found): [string, EffectClip] => [
      `step${found}/stand`,
      {
        seconds: 3,
        // With found at 0 no piece matches, and only the board is seen.
        moves: t =>
          Object.fromEntries(
            steps.slice(1).map(piece => [
              `piece ${piece}`,
              {
                alpha: piece <= found ? 1 : 0,
                // The newest piece still moves a little.
                ...(piece === found && { angle: 2 * wave(t, 3) * through(t, [0, 0], [0.15, 1], [0.4, 0]) }),
              },
            ]),
          ),
      },
    ]),
  ]),
})

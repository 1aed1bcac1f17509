import { motions } from '../characters/motions.mjs'
import { type Acted, type Film, type FilmClip, type FilmLine, framesPerSecond } from './film'

/** A line as it sounds: how loud it is in every picture that it lasts, 0 to 1. */
export interface SpokenLine extends FilmLine {
  loudness: readonly number[]
}

export const silenceFrames = 2
/** Players stop a moment early: nothing is said by then. */
const endFrames = 8
/** Players begin a clip that waits this much later, and repeat it from there. */
const waitsLaterFrames = 8

/** What everybody does in each picture of a clip. It begins and ends with the same quiet pose as all others. */
export function act({ cast }: Pick<Film, 'cast'>, lines: readonly SpokenLine[]): Acted[][] {
  if (lines.length === 0) return waiting(cast.length)
  const pictures = lines.flatMap(line => [
    ...Array.from({ length: silenceFrames }, () => cast.map(() => still)),
    ...line.loudness.map((_, frame) => {
      const part = frame / line.loudness.length
      return cast.map(({ who }) =>
        who === line.who ? speaking(line, frame) : { ...still, moment: rounds('stand', line.loudness.length, part) },
      )
    }),
  ])
  return [...pictures, ...Array.from({ length: endFrames }, () => cast.map(() => still))]
}

const still: Acted = { motion: 'stand', moment: 0, mouth: undefined }

/** The child's turn: they look around, listen, and stand still where the clip begins anew. */
function waiting(count: number): Acted[][] {
  const all = (acted: Acted) => Array.from({ length: count }, () => acted)
  const round = ['stand', 'listen', 'stand', 'nod'].flatMap(motion => {
    const frames = Math.round(motions[motion]!.seconds * framesPerSecond)
    return Array.from({ length: frames }, (_, frame) =>
      all({ motion, moment: onGrid(frame / frames, frames), mouth: undefined }),
    )
  })
  return [...Array.from({ length: waitsLaterFrames }, () => all(still)), ...round, all(still), all(still)]
}

/** Where a clip begins, and where one that waits is repeated from: a player can jump there at once. */
export function isEntry({ lines }: Pick<FilmClip, 'lines'>, frame: number): boolean {
  return frame === 0 || (lines.length === 0 && frame === waitsLaterFrames)
}

const quiet = 0.05

function speaking({ motion = 'speak', loudness }: SpokenLine, frame: number): Acted {
  // Every pose is held for two pictures, as in most cartoons; a mouth that changes in each only trembles.
  const held = frame - (frame % 2)
  const heard = Math.max(...loudness.slice(held, held + 2))
  const mouth = heard < quiet ? 'closed' : heard < 0.25 ? 'small' : heard < 0.6 ? 'open' : 'wide'
  return { motion, moment: gestureMoment(motion, loudness.length, held), mouth }
}

/** A gesture comes in, is repeated as often as the line is long, and goes away again. */
function gestureMoment(name: string, frames: number, frame: number): number {
  const { seconds, loop: [from, to] = [0, 1] } = motions[name]!
  const whole = seconds * framesPerSecond
  const [lead, out] = [from * whole, (1 - to) * whole]
  const middle = frames - lead - out
  // Too short to come in and go away at leisure.
  if (middle < 1) return onGrid(frame / frames, whole)
  if (frame < lead) return onGrid(frame / whole, whole)
  if (frame >= lead + middle) return onGrid(to + (frame - lead - middle) / whole, whole)
  const times = Math.max(1, Math.round(middle / ((to - from) * whole)))
  return onGrid(from + ((((frame - lead) / middle) * times) % 1) * (to - from), whole)
}

function rounds(name: string, frames: number, part: number): number {
  const whole = motions[name]!.seconds * framesPerSecond
  return onGrid((part * Math.max(1, Math.round(frames / whole))) % 1, whole)
}

/** Each moment of a motion is drawn once. */
const onGrid = (moment: number, frames: number) => Math.round((moment * frames) / 2) / Math.round(frames / 2)

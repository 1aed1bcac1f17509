import { motions } from '../characters/motions'
import { type Acted, type Film, type FilmClip, type FilmLine, framesPerSecond } from './film'

/** A line with its loudness in every frame that it lasts, from 0 to 1. */
export interface SpokenLine extends FilmLine {
  loudness: readonly number[]
}

export const silenceFrames = 2
/** The quiet frames at a clip's end, as players stop a moment early. */
const endFrames = 8
/** The frames before the part that is repeated in a clip that waits: players begin there, and repeat it from there. */
const waitsLaterFrames = 8

/** What everybody does in each frame of a clip. It begins and ends with the same quiet pose as all others. */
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

/**
 * The frames of a clip in which the friends wait for the child: they look around, listen, and stand still where the
 * clip begins anew.
 */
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

/** True where a player can jump to a frame at once: at a clip's beginning, and where one that waits is repeated from. */
export function isEntry({ lines }: Pick<FilmClip, 'lines'>, frame: number): boolean {
  return frame === 0 || (lines.length === 0 && frame === waitsLaterFrames)
}

function speaking({ motion = 'speak', loudness }: SpokenLine, frame: number): Acted {
  // Every pose lasts for two frames, as in most cartoons: a mouth that changes in each frame seems to tremble.
  const held = frame - (frame % 2)
  const heard = Math.max(...loudness.slice(held, held + 2))
  return { motion, moment: gestureMoment(motion, loudness.length, held), mouth: mouthAt(heard) }
}

function mouthAt(loudness: number): string {
  if (loudness < 0.05) return 'closed'
  if (loudness < 0.25) return 'small'
  return loudness < 0.6 ? 'open' : 'wide'
}

/** The moment of a gesture at a frame: it comes in, is repeated as often as the line is long, and goes away again. */
function gestureMoment(name: string, frames: number, frame: number): number {
  const { seconds, loop: [from, to] = [0, 1] } = motions[name]!
  const whole = seconds * framesPerSecond
  const lead = from * whole
  const out = (1 - to) * whole
  const middle = frames - lead - out
  // The line is too short for that, so that the whole gesture is played faster.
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

/** Rounds a moment to every second frame, so that each pose is drawn only once. */
const onGrid = (moment: number, frames: number) => Math.round((moment * frames) / 2) / Math.round(frames / 2)

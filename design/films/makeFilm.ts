import { availableParallelism } from 'node:os'
import { asSaid } from '../../backend/resources/asSaid'
import { SpeakingThread } from '../../backend/resources/SpeakingThread'
import { voiceOf } from '../../backend/resources/speech'
import { type Film, framesPerSecond, quality, type VoicedFilm } from './film'

export interface MadeFilm {
  mp4: Uint8Array
  /** How many frames each clip has, in their order. */
  clips: { name: string; frames: number }[]
}

const thread = () => new SpeakingThread<VoicedFilm, MadeFilm>(new URL('shootFilm.ts', import.meta.url), 10_000)
/** The threads for films that somebody waits for: a lesson has three long ones, which are made side by side. */
const threads = Array.from({ length: Math.min(3, Math.ceil(availableParallelism() / 2)) }, thread)
/** The thread for films that are made ahead, so that these never hold up the others. */
const threadAhead = thread()

/** Makes a film as MP4 (H.264 and AAC), in a thread of its own. A minute of film takes some ten seconds. */
export function makeFilm(film: Film, isAhead = false): Promise<MadeFilm> {
  const free = threads.reduce((one, other) => (other.waiting < one.waiting ? other : one))
  return (isAhead ? threadAhead : free).ask(voiced(film))
}

function voiced(film: Film): VoicedFilm {
  const clips = film.clips.map(clip => ({
    ...clip,
    lines: clip.lines.map(line => ({ ...line, voice: voiceOf(line.who, line.say) })),
  }))
  return { ...film, clips }
}

/** Everything that goes into a film, as a text: the same text gives the same film. */
export function contentOf(film: Film): string {
  const heard = film.clips.flatMap(({ lines }) => lines.map(({ who, say }) => [asSaid(say), voiceOf(who, say)]))
  return JSON.stringify([quality, film, heard])
}

/** The table of a film's clips for its player. It has each length with one frame more, which players take off. */
export function cueTable({ clips }: Pick<MadeFilm, 'clips'>): string {
  const two = (value: number) => `${Math.floor(value)}`.padStart(2, '0')
  const rows = clips.map(({ name, frames }) => {
    const all = frames + 1
    const seconds = all / framesPerSecond
    return `${name}.mp4,,${two(seconds / 3600)}:${two((seconds / 60) % 60)}:${two(seconds % 60)}:${two(all % framesPerSecond)}`
  })
  return ['video,,length', ...rows, ''].join('\r\n')
}

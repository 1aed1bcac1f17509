import { availableParallelism } from 'node:os'
import { RestingThread } from '../../backend/RestingThread'
import { asSaid } from '../../backend/resources/asSaid.mjs'
import { voiceOf } from '../../backend/resources/speech'
import { type Film, framesPerSecond, quality } from './film'

export interface MadeFilm {
  mp4: Uint8Array
  /** How many pictures each clip has, in their order. */
  clips: { name: string; frames: number }[]
}

const thread = () => new RestingThread<{ film: Film }, MadeFilm>(new URL('film.worker.mjs', import.meta.url), 10_000)
/** A lesson has three long films: who waits for it has them made side by side. */
const threads = Array.from({ length: Math.min(3, Math.ceil(availableParallelism() / 2)) }, thread)
/** What is made ahead never keeps anybody waiting. */
const threadAhead = thread()

/** Draws and speaks a film, and writes it as MP4 (H.264 and AAC). A minute of it takes some ten seconds, in a thread of their own. */
export function makeFilm(film: Film, isAhead = false): Promise<MadeFilm> {
  const free = threads.reduce((one, other) => (other.waiting < one.waiting ? other : one))
  return (isAhead ? threadAhead : free).ask({ film })
}

/** All that goes into a film, as it is seen and heard. */
export function contentOf(film: Film): string {
  const heard = film.clips.flatMap(({ lines }) => lines.map(({ who, say }) => [asSaid(say), voiceOf(who, say)]))
  return JSON.stringify([quality, film, heard])
}

/** As players read it. They take a picture off each length. */
export function cueTable({ clips }: Pick<MadeFilm, 'clips'>): string {
  const two = (value: number) => `${Math.floor(value)}`.padStart(2, '0')
  const rows = clips.map(({ name, frames }) => {
    const all = frames + 1
    const seconds = all / framesPerSecond
    return `${name}.mp4,,${two(seconds / 3600)}:${two((seconds / 60) % 60)}:${two(seconds % 60)}:${two(all % framesPerSecond)}`
  })
  return ['video,,length', ...rows, ''].join('\r\n')
}

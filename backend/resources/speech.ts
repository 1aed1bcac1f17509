import { availableParallelism } from 'node:os'
import { type Band, characters, levels } from '../content'
import { levelOfLine } from './lineLevels'
import { SpeakingThread } from './SpeakingThread'
import type { Answer, Question } from './speech.worker'

export interface Voice {
  name: 'slt' | 'rms' | 'awb'
  pitch: number
  /** How slowly the voice speaks: 1 is normal, 2 is half as fast. */
  pace: number
  /** The most words a minute: a line of many short words is slowed down to it. */
  fastest: number
}

/** The voices of all who are in the stories; anybody else sounds like the teacher. */
const voices = new Map(characters.map(({ id, voice }) => [id, voice]))
const teacher = voices.get('miss-lin')!

/**
 * How slowly voices speak in each band. Beginners follow 120 words a minute; the last band hears the 180 of everyday
 * talk.
 */
const slowness: Record<Band, Pick<Voice, 'pace' | 'fastest'>> = {
  enlighten: { pace: 1.35, fastest: 140 },
  starters: { pace: 1.25, fastest: 190 },
  movers: { pace: 1.2, fastest: 220 },
  flyers: { pace: 1, fastest: 250 },
}

interface Speech {
  mp3: Buffer
  seconds: number
  /** The seconds from when to when each word is heard. */
  words: [from: number, to: number][]
}

const program = new URL('speech.worker.ts', import.meta.url)
/**
 * The first thread stays for a while, as a child may tap word after word. The others help where many lines are asked for
 * at once. Each takes a hundred megabytes.
 */
const threads = Array.from(
  { length: Math.min(3, Math.ceil(availableParallelism() / 2)) },
  (_, index) => new SpeakingThread<Question, Answer>(program, index === 0 ? 30_000 : 3_000),
)
/** The lines spoken last, as a lesson first asks for the times of their letters, and then for their sound. */
const spoken = new Map<string, Promise<Speech>>()
const mostKept = 300

const word = /[a-z\d][a-z\d'’-]*/gi

/** The voice that speaks a line, as slowly as the level of the line needs. */
export function voiceOf(speaker: string, text: string): Voice {
  const [name, pitch, pace] = voices.get(speaker) ?? teacher
  const { band } = levels[levelOfLine(text) - 1]!
  const slow = slowness[band]
  return { name, pitch, pace: pace * slow.pace, fastest: slow.fastest }
}

export function speak(text: string, speaker = 'teacher'): Promise<Speech> {
  const voice = voiceOf(speaker, text)
  const key = JSON.stringify([text, voice])
  const known = spoken.get(key)
  if (known) return known
  const thread = threads.reduce((one, other) => (other.waiting < one.waiting ? other : one))
  const speech = thread
    .ask({ text, voice, words: text.match(word) ?? [] })
    .then(({ bytes, seconds, words }) => ({ mp3: Buffer.from(bytes), seconds, words }))
  speech.catch(() => spoken.delete(key))
  spoken.set(key, speech)
  for (const oldest of spoken.keys()) if (spoken.size > mostKept) spoken.delete(oldest)
  return speech
}

/** The second at which each letter is heard. */
export function letterTimes(text: string, { words }: Pick<Speech, 'words'>): number[] {
  const first = words[0]
  const last = words.at(-1)
  if (!first || !last) return Array.from(text, () => 0)
  const found = [...text.matchAll(word)].map(({ 0: { length }, index: at }) => ({ at, length }))
  const fits = found.length === words.length
  const written = fits ? found : [{ at: 0, length: text.length }]
  const spans = fits ? words : [[first[0], last[1]] as const]
  return Array.from(text, (_, at) => {
    const index = Math.max(
      0,
      written.findLastIndex(one => one.at <= at),
    )
    const { at: start, length } = written[index]!
    const [from, to] = spans[index]!
    const part = Math.min(1, Math.max(0, at - start) / length)
    return Number((from + (to - from) * part).toFixed(3))
  })
}

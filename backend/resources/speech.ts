import { availableParallelism } from 'node:os'
import { characters } from '../content'
import { RestingThread } from '../RestingThread'

export interface Voice {
  name: 'slt' | 'rms' | 'awb'
  pitch: number
  /** Above 1 speaks slower. */
  pace: number
}

const woman: Voice = { name: 'slt', pitch: 1, pace: 1.15 }

/** Everybody in the stories has a voice of their own; whoever else speaks sounds like a teacher. */
const voices = new Map(characters.map(({ id, voice: [name, pitch, pace] }) => [id, { name, pitch, pace }]))

export interface Speech {
  mp3: Buffer
  seconds: number
  /** From when to when it speaks between two pauses. */
  phrases: [from: number, to: number][]
}

type Spoken = Omit<Speech, 'mp3'> & { bytes: Uint8Array }
const program = new URL('speech.worker.mjs', import.meta.url)
const threads = Array.from(
  { length: Math.ceil(availableParallelism() / 2) },
  () => new RestingThread<{ text: string; voice: Voice }, Spoken>(program, 30_000),
)
/** A lesson is asked when its letters are heard, and then for the same lines as sound. */
const spoken = new Map<string, Promise<Speech>>()
const mostKept = 300

export const voiceOf = (speaker: string): Voice => voices.get(speaker) ?? woman

export function speak(text: string, speaker = 'teacher'): Promise<Speech> {
  const voice = voiceOf(speaker)
  const key = JSON.stringify([text, voice])
  const known = spoken.get(key)
  if (known) return known
  const thread = threads.reduce((one, other) => (other.waiting < one.waiting ? other : one))
  const speech = thread
    .ask({ text, voice })
    .then(({ bytes, seconds, phrases }) => ({ mp3: Buffer.from(bytes), seconds, phrases }))
  speech.catch(() => spoken.delete(key))
  spoken.set(key, speech)
  for (const oldest of spoken.keys()) if (spoken.size > mostKept) spoken.delete(oldest)
  return speech
}

/** A phrase ends with a mark, and the speaker takes a breath there. */
const phrase = /.*?[a-z\d].*?[,.!?;:]+["')]*(?=\s|$)\s*|.+$/gi

/** When each letter is heard, in seconds: evenly within a phrase, with the pauses where they are. */
export function letterTimes(text: string, { phrases }: Pick<Speech, 'phrases'>): number[] {
  const written = text.match(phrase) ?? []
  const [first, last] = [phrases[0], phrases.at(-1)]
  if (!first || !last) return Array.from(text, () => 0)
  const fits = written.length === phrases.length
  const spans = fits ? phrases : [[first[0], last[1]] as const]
  return (fits ? written : [text]).flatMap((letters, index) => {
    const [from, to] = spans[index] ?? first
    return Array.from(letters, (_, at) => Number((from + ((to - from) * at) / letters.length).toFixed(3)))
  })
}

import { availableParallelism } from 'node:os'
import { SpeakingThread } from './SpeakingThread'

export interface Voice {
  name: 'slt' | 'rms' | 'awb'
  pitch: number
  /** Above 1 speaks slower. */
  pace: number
}

const woman: Voice = { name: 'slt', pitch: 1, pace: 1.15 }

/** Who speaks how; everybody else sounds like a teacher. */
const voices: Record<string, Voice> = {
  moq: { name: 'slt', pitch: 1.22, pace: 1.1 },
  jim: { name: 'slt', pitch: 1.14, pace: 1.1 },
  joe: { name: 'rms', pitch: 1.4, pace: 1.1 },
  lily: { name: 'slt', pitch: 1.18, pace: 1.1 },
  dot: { name: 'slt', pitch: 1.3, pace: 1.12 },
  rusty: { name: 'rms', pitch: 1.25, pace: 1.1 },
  dad: { name: 'rms', pitch: 1, pace: 1.1 },
  grandpa: { name: 'rms', pitch: 0.93, pace: 1.2 },
}

export interface Speech {
  mp3: Buffer
  seconds: number
}

const threads = Array.from({ length: Math.ceil(availableParallelism() / 2) }, () => new SpeakingThread())
/** A lesson is asked when its letters are heard, and then for the same lines as sound. */
const spoken = new Map<string, Promise<Speech>>()
const mostKept = 300

export const voiceOf = (speaker: string): Voice => voices[speaker] ?? woman

export function speak(text: string, speaker = 'teacher'): Promise<Speech> {
  const voice = voiceOf(speaker)
  const key = JSON.stringify([text, voice])
  const known = spoken.get(key)
  if (known) return known
  const thread = threads.reduce((one, other) => (other.waiting < one.waiting ? other : one))
  const speech = thread.speak(text, voice)
  speech.catch(() => spoken.delete(key))
  spoken.set(key, speech)
  for (const oldest of spoken.keys()) if (spoken.size > mostKept) spoken.delete(oldest)
  return speech
}

/** When each letter is heard, in seconds: a guess that is good enough to light them up one after another. */
export function letterTimes(text: string, seconds: number): number[] {
  return Array.from(text, (_, index) => Number(((index / text.length) * seconds * 0.94 + 0.05).toFixed(3)))
}

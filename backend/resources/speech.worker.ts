import type { Voice } from './speech'
import { encoded, sampleRate, silentStart, speak } from './voices'
import { wordSounds } from './wordSounds'

export interface Question {
  text: string
  voice: Voice
  words: string[]
}

export interface Answer {
  /** As MP3. */
  bytes: Uint8Array
  seconds: number
  /** The seconds from when to when each word is heard. */
  words: [from: number, to: number][]
}

/** Speaks English, and tells when each word is heard. */
export default function ({ text, voice, words }: Question): Answer {
  const { samples, sounds } = speak(text, voice)
  const soundsOfWords = wordSounds(words, sounds)
  return {
    bytes: encoded(samples),
    seconds: samples.length / sampleRate,
    words: soundsOfWords.map(word => [word[0]!.from + silentStart, word.at(-1)!.to + silentStart]),
  }
}

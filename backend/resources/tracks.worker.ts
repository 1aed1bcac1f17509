import type { Samples } from './loudness'
import { type Music, roundsOf, song, sungLines } from './songs'
import type { Voice } from './speech'
import { encoded, sampleRate, speak } from './voices'

export interface Question {
  lines: { text: string; voice: Voice }[]
  music?: Music
  onlyTimes?: boolean
}

export interface Answer {
  /** As MP3, empty where only the times are wanted. */
  bytes: Uint8Array
  /** The seconds from when to when each line is heard; the lines of a song come twice. */
  times: { line: number; from: number; to: number }[]
}

const breath = 0.35 * sampleRate
/** The bit rate of tracks, in kilobits: music needs more than voices alone. */
const bitrate = 48

/** Makes the tracks that are heard in the park: plays with several voices, and songs. */
export default async function ({ lines, music, onlyTimes }: Question): Promise<Answer> {
  if (music) {
    const texts = lines.map(({ text }) => text)
    const heard = sungLines(roundsOf(texts, music), music)
    const times = heard.sung.map(({ line, voices }) => ({ line, from: voices[0]!.from, to: voices[0]!.to }))
    return { times, bytes: onlyTimes ? new Uint8Array() : encoded(await song(heard, music), bitrate) }
  }
  const placed = inTurn(lines.map(({ text, voice }) => speak(text, voice).samples))
  const times = placed.map(({ voice, from }, line) => ({
    line,
    from: from / sampleRate,
    to: (from + voice.length) / sampleRate,
  }))
  return { times, bytes: onlyTimes ? new Uint8Array() : encoded(play(placed), bitrate) }
}

interface PlacedVoice {
  voice: Samples
  /** The sample with which it begins. */
  from: number
}

/** Puts voices one after the other, with a short pause between them. */
function inTurn(voices: Samples[]): PlacedVoice[] {
  let at = breath
  return voices.map(voice => {
    const from = at
    at += voice.length + breath
    return { voice, from }
  })
}

function play(placed: PlacedVoice[]): Int16Array {
  const last = placed.at(-1)
  const whole = new Int16Array(last ? last.from + last.voice.length + breath : breath)
  for (const { voice, from } of placed) whole.set(voice, from)
  return whole
}

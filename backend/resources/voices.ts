// Voices of the Flite synthesizer, pitched for their roles, as samples.
import { createMp3Encoder } from 'wasm-media-encoders'
import { asSaid } from './asSaid'
import { runFlite } from './flite'
import { asLoudAsAll, type Samples } from './loudness'
import type { Voice } from './speech'

/** One sound of the language, and from when to when it is heard, in seconds. */
export interface Sound {
  name: string
  from: number
  to: number
}

interface Spoken {
  samples: Samples
  sounds: Sound[]
}

export const sampleRate = 16000
/** How many seconds of silence the MP3 encoder puts before the sound. */
export const silentStart = 1105 / sampleRate
const encoder = await createMp3Encoder()

/** Speaks a text. Gives the samples, and from when to when each sound is heard. */
export function speak(text: string, voice: Voice): Spoken {
  const said = speakAt(voice.pace, text, voice)
  const fast = wordsAMinute(text, said.sounds) / voice.fastest
  const { samples, sounds } = fast > 1 ? speakAt(voice.pace * fast, text, voice) : said
  return { samples: asLoudAsAll(samples), sounds }
}

function wordsAMinute(text: string, sounds: Sound[]): number {
  const first = sounds[0]
  const last = sounds.at(-1)
  return first && last ? (text.trim().split(/\s+/).length / (last.to - first.from)) * 60 : 0
}

/** Speaks a text on a single note, given in hertz. */
export const speakOnNote = (text: string, voice: Voice, note: number): Spoken =>
  speakAt(1, text, voice, [`int_f0_target_mean=${note / voice.pitch}`, 'int_f0_target_stddev=0.01'])

function speakAt(pace: number, text: string, { name, pitch }: Voice, settings: string[] = []): Spoken {
  const set = [`duration_stretch=${pitch * pace}`, ...settings].flatMap(setting => ['--setf', setting])
  const { wav, printed } = runFlite(['-voice', name, ...set, '-psdur', '-t', asSaid(text)])
  const header = 44
  const spoken = new Int16Array(wav.buffer, header, Math.floor((wav.length - header) / 2))
  return { samples: higher(spoken, pitch), sounds: soundsIn(printed, pitch) }
}

/** The sounds without the pauses. Flite prints each sound with its end: "pau:0.2 hh:0.3". */
function soundsIn(printed: string, pitch: number): Sound[] {
  let from = 0
  const all = printed
    .trim()
    .split(/\s+/)
    .map(part => {
      const [name = '', end] = part.split(':')
      const sound = { name, from, to: Number(end) / pitch }
      from = sound.to
      return sound
    })
  return all.filter(({ name }) => name !== 'pau')
}

/** Plays a voice faster, which makes it higher; it was spoken slower by as much. */
function higher(samples: Int16Array, pitch: number): Int16Array {
  const result = new Int16Array(Math.floor(samples.length / pitch) - 1)
  for (let index = 0; index < result.length; index++) {
    const at = index * pitch
    const before = Math.floor(at)
    result[index] = samples[before]! + (samples[before + 1]! - samples[before]!) * (at - before)
  }
  return result
}

/** Samples as MP3. A voice alone sounds no better with a higher bit rate, and lessons have many files. */
export function encoded(samples: Samples, bitrate: 32 | 48 = 32): Buffer {
  encoder.configure({ channels: 1, sampleRate, bitrate })
  const sound = Float32Array.from(samples, sample => sample / 32768)
  return Buffer.concat([encoder.encode([sound]).slice(), encoder.finalize()])
}

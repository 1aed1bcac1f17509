// Voices of the Flite synthesizer, pitched for their roles, as samples.
import { createMp3Encoder } from 'wasm-media-encoders'
import { asSaid } from './asSaid.mjs'
import { runFlite } from './flite.mjs'

export const sampleRate = 16000
/** Seconds that the encoder puts before what it is given. */
export const silentStart = 1105 / sampleRate
const encoder = await createMp3Encoder()

/** Gives what the program prints, too: each sound with its end. */
export function speak(text, { name, pitch, pace }) {
  const slowly = `duration_stretch=${pitch * pace}`
  const { wav, printed } = runFlite(['-voice', name, '--setf', slowly, '-psdur', '-t', asSaid(text)])
  const header = 44
  const spoken = new Int16Array(wav.buffer, header, Math.floor((wav.length - header) / 2))
  return { samples: louder(higher(spoken, pitch)), printed }
}

/** Played faster, a voice becomes smaller; it was spoken slower by as much. */
function higher(samples, pitch) {
  const result = new Int16Array(Math.floor(samples.length / pitch) - 1)
  for (let index = 0; index < result.length; index++) {
    const at = index * pitch
    const before = Math.floor(at)
    result[index] = samples[before] + (samples[before + 1] - samples[before]) * (at - before)
  }
  return result
}

/** All voices reach the same height, for the small loudspeakers of tablets. */
function louder(samples) {
  const highest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 1)
  return samples.map(sample => (sample * 28000) / highest)
}

/** As MP3. */
export function encoded(samples) {
  encoder.configure({ channels: 1, sampleRate, bitrate: 48 })
  const sound = Float32Array.from(samples, sample => sample / 32768)
  return Buffer.concat([encoder.encode([sound]).slice(), encoder.finalize()])
}

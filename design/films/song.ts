import { readFile } from 'node:fs/promises'
import { MPEGDecoder } from 'mpg123-decoder'
import { sampleRate } from './voices'

/** Of the music below. */
const bar = 3 * sampleRate
const softness = 0.4
const file = new URL('../sounds/audio/lesson-meadow.mp3', import.meta.url)

/** Silence fills the bar after a voice; `before` so much of it belongs to what comes first. */
export function inBars(voice: Float32Array, before: number): Float32Array {
  const filled = new Float32Array(Math.ceil((voice.length + before) / bar) * bar - before)
  filled.set(voice)
  return filled
}

/** Voices with music below them, which fades at the end. */
export async function accompanied(voices: Float32Array): Promise<Float32Array<ArrayBuffer>> {
  const music = await samplesOf(file)
  const fadesFrom = voices.length - sampleRate
  return Float32Array.from(voices, (sample, index) => {
    const fade = Math.min(1, (voices.length - index) / (voices.length - fadesFrom))
    return Math.max(-1, Math.min(1, sample * 0.8 + (music[index % music.length] ?? 0) * softness * fade))
  })
}

async function samplesOf(track: URL): Promise<Float32Array> {
  const decoder = new MPEGDecoder()
  try {
    await decoder.ready
    const { channelData, sampleRate: rate } = decoder.decode(await readFile(track))
    const [left = new Float32Array(), right = left] = channelData
    const bars = Math.floor((left.length / rate) * (sampleRate / bar))
    return Float32Array.from({ length: bars * bar }, (_, index) => {
      const at = Math.floor((index * rate) / sampleRate)
      return ((left[at] ?? 0) + (right[at] ?? 0)) / 2
    })
  } finally {
    decoder.free()
  }
}

import { bar, musicBelow } from '../../backend/resources/music.mjs'
import { sampleRate } from './voices'

const softness = 0.4

/** Silence fills the bar after a voice; `before` so much of it belongs to what comes first. */
export function inBars(voice: Float32Array, before: number): Float32Array {
  const filled = new Float32Array(Math.ceil((voice.length + before) / bar) * bar - before)
  filled.set(voice)
  return filled
}

/** Voices with music below them, which fades at the end. */
export async function accompanied(voices: Float32Array): Promise<Float32Array<ArrayBuffer>> {
  const music = await musicBelow()
  const fadesFrom = voices.length - sampleRate
  return Float32Array.from(voices, (sample, index) => {
    const fade = Math.min(1, (voices.length - index) / (voices.length - fadesFrom))
    return Math.max(-1, Math.min(1, sample * 0.8 + (music[index % music.length] ?? 0) * softness * fade))
  })
}

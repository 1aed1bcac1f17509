import type { Voice } from '../../backend/resources/speech'
import { sampleRate, speak } from '../../backend/resources/voices'

export { sampleRate }

/** How many seconds "…" is silent, so that a child who wants to can say it, too. */
const pauseSeconds = 0.8

/** What a voice says. This blocks the thread. */
export function heard(text: string, voice: Voice): Float32Array {
  const [first = '', ...others] = text.split('…')
  const pause = Array.from({ length: pauseSeconds * sampleRate }, () => 0)
  return Float32Array.from([...spoken(first, voice), ...others.flatMap(part => [...pause, ...spoken(part, voice)])])
}

const spoken = (text: string, voice: Voice): number[] =>
  text.trim() ? Array.from(speak(text, voice).samples, (sample: number) => sample / 32_768) : []

/** The loudness of a voice from 0 to 1, for each piece of so many samples. */
export function loudnessOf(voice: Float32Array, samples: number): number[] {
  const strengths = Array.from({ length: Math.ceil(voice.length / samples) }, (_, index) => {
    const part = voice.subarray(index * samples, (index + 1) * samples)
    return Math.sqrt(part.reduce((sum, sample) => sum + sample * sample, 0) / part.length)
  })
  const loudest = Math.max(...strengths, 0.001)
  return strengths.map(strength => strength / loudest)
}

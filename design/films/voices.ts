import { voiceOf } from '../../backend/resources/speech'
import { speak } from '../../backend/resources/voices.mjs'

export const sampleRate = 16_000

/** A line in the voice of who says it. The thread does nothing else meanwhile. */
export function heard(text: string, who: string): Float32Array {
  const { samples } = speak(text, voiceOf(who))
  return new Float32Array(samples).map(sample => sample / 32_768)
}

/** From 0 to 1, for every so many samples. */
export function loudnessOf(voice: Float32Array, samples: number): number[] {
  const strengths = Array.from({ length: Math.ceil(voice.length / samples) }, (_, index) => {
    const part = voice.subarray(index * samples, (index + 1) * samples)
    return Math.sqrt(part.reduce((sum, sample) => sum + sample * sample, 0) / part.length)
  })
  const loudest = Math.max(...strengths, 0.001)
  return strengths.map(strength => strength / loudest)
}

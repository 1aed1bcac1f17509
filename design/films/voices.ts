import { MPEGDecoder } from 'mpg123-decoder'
import { speak } from '../../backend/resources/speech'

export const sampleRate = 16_000

/** A line in the voice of who says it. */
export async function heard(text: string, who: string): Promise<Float32Array> {
  const { mp3 } = await speak(text, who)
  const decoder = new MPEGDecoder({ enableGapless: true })
  try {
    await decoder.ready
    const { channelData } = decoder.decode(mp3)
    return Float32Array.from(channelData[0] ?? [])
  } finally {
    decoder.free()
  }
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

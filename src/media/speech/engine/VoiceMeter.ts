import { SAMPLE_RATE } from './Spectrum'

/**
 * The level, in decibels, below which nothing counts as a voice: a microphone that amplifies nothing gives more for the
 * softest child.
 */
const SILENCE = -65
const LOUD = 20

/** Measures the loudness of the sound as it comes, and when somebody has spoken. */
export class VoiceMeter {
  private background = -50
  private floor = SILENCE
  private pieceSeconds = 0
  private readonly levels: number[] = []

  /**
   * Measures a piece of sound: its loudness over the noise of the room, from 0 to 100; speech lies above 20. All pieces
   * have the same length, 20 to 100 ms.
   */
  measure(samples: Float32Array): number {
    let power = 1e-10
    for (const sample of samples) power += (sample * sample) / samples.length
    const decibels = 10 * Math.log10(power)
    this.pieceSeconds = samples.length / SAMPLE_RATE
    this.levels.push(decibels)
    // The room's noise is learned quickly downwards and slowly upwards.
    this.background += (decibels - this.background) * (decibels < this.background ? 0.3 : 0.01)
    this.floor = Math.max(SILENCE, this.background)
    // Never rounded down to the silence that ends a reading: that would cut off the next word of a slow reader.
    return Math.ceil(this.loudnessOf(decibels))
  }

  private loudnessOf(decibels: number): number {
    return Math.max(0, Math.min(100, (decibels - this.floor) * 2.5))
  }

  /**
   * How many seconds somebody was heard, and how long nobody has been heard since. All levels are judged by what is
   * known of the room now, since a loud classroom sounds like the child at first.
   */
  get heard(): { seconds: number; pause: number } {
    const isLoud = (decibels: number) => this.loudnessOf(decibels) > LOUD
    const { levels, pieceSeconds } = this
    return {
      seconds: levels.filter(isLoud).length * pieceSeconds,
      pause: (levels.length - 1 - levels.findLastIndex(isLoud)) * pieceSeconds,
    }
  }
}

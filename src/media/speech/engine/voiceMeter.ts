import { SAMPLE_RATE } from './spectrum'

/** So much below the child's loudest sound, in decibels, lies what no longer counts as the child's voice. */
const VOICE_REACH = 18

/** Tells from the sound as it comes how loud it is and whether somebody has begun to speak. */
export class VoiceMeter {
  /** True from the first clear sound on. */
  spoken = false
  private background = -50
  private voice = -Infinity
  private loudPieces = 0
  private pieceSeconds = 0
  private readonly levels: number[] = []

  /** Loudness from 0 to 100 over what else is to be heard; speech lies above 20. Pieces of equal length, 20 to 100 ms. */
  measure(samples: Float32Array): number {
    let power = 1e-10
    for (const sample of samples) power += (sample * sample) / samples.length
    const decibels = 10 * Math.log10(power)
    this.pieceSeconds = samples.length / SAMPLE_RATE
    this.levels.push(decibels)
    // The room's noise is learned quickly downwards and slowly upwards.
    this.background += (decibels - this.background) * (decibels < this.background ? 0.3 : 0.01)
    const floor = Math.max(-55, this.background, this.voice - VOICE_REACH)
    const loudness = Math.max(0, Math.min(100, (decibels - floor) * 2.5))
    this.loudPieces = loudness > 25 ? this.loudPieces + 1 : 0
    if (this.loudPieces >= 2) this.spoken = true
    return Math.round(loudness)
  }

  /** The child was heard from one second to another: a television that is quieter is silence from now on. */
  knowVoice(start: number, end: number): void {
    const own = this.levels.slice(Math.floor(start / this.pieceSeconds), Math.ceil(end / this.pieceSeconds))
    this.voice = Math.max(...own)
  }
}

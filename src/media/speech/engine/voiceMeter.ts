import { SAMPLE_RATE } from './spectrum'

/** So much below the child's loudest sound, in decibels, lies what no longer counts as the child's voice. */
const VOICE_REACH = 18
/** Softer than the softest child, in decibels of a microphone that amplifies nothing. */
const SILENCE = -65
const LOUD = 20
/** In seconds: over so long, a television that never pauses is about as loud as ever. */
const STEADY = 0.7

/** Tells from the sound as it comes how loud it is and when somebody has spoken. */
export class VoiceMeter {
  private background = -50
  private voice = -Infinity
  /** Halfway between the child and the room, over a while. */
  private middle = -Infinity
  private floor = SILENCE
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
    this.floor = Math.max(SILENCE, this.background, this.voice - VOICE_REACH)
    // Never rounded down to the silence that ends a reading: that would cut off the next word of a slow reader.
    return Math.ceil(this.loudnessOf(decibels))
  }

  private loudnessOf(decibels: number): number {
    return Math.max(0, Math.min(100, (decibels - this.floor) * 2.5))
  }

  /**
   * For how many seconds somebody was heard, and how long nobody has been since. What is known of the room by now tells: at
   * first a loud classroom seems to be the child.
   */
  get heard(): { seconds: number; pause: number } {
    const isLoud = (decibels: number) => this.loudnessOf(decibels) > LOUD
    const { levels, pieceSeconds } = this
    return {
      seconds: levels.filter(isLoud).length * pieceSeconds,
      pause: (levels.length - 1 - levels.findLastIndex(isLoud)) * pieceSeconds,
    }
  }

  /** The child has said these words: a television that is quieter is silence from now on. */
  knowVoice(words: readonly { start: number; end: number }[]): void {
    const own = words.flatMap(({ start, end }) => this.levelsIn(start, end))
    this.voice = Math.max(...own)
    this.middle = (meanOf(own) + this.room()) / 2
  }

  /** Whether the child was silent, as far as is known of its voice: what else is to be heard may be nearly as loud. */
  isOnlyRoom(start: number, end: number): boolean {
    return meanOf(this.levelsIn(start, end)) < this.middle
  }

  /** The quietest moment tells what goes on without the child. */
  private room(): number {
    const powers = this.levels.map(powerOf)
    const length = Math.min(powers.length, Math.round(STEADY / this.pieceSeconds))
    let sum = powers.slice(0, length).reduce((sum, power) => sum + power, 0)
    let least = sum
    for (let i = length; i < powers.length; i++) {
      sum += powers[i]! - powers[i - length]!
      least = Math.min(least, sum)
    }
    return Math.max(SILENCE, 10 * Math.log10(Math.max(1e-10, least / length)))
  }

  private levelsIn(start: number, end: number): number[] {
    return this.levels.slice(Math.floor(start / this.pieceSeconds), Math.ceil(end / this.pieceSeconds))
  }
}

const powerOf = (decibels: number) => 10 ** (decibels / 10)

function meanOf(levels: number[]): number {
  return 10 * Math.log10(levels.reduce((sum, level) => sum + powerOf(level), 0) / levels.length)
}

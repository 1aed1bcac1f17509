/** Frames of 20 ms, of which most must hold speech: a television that shines through has fewer. */
const WINDOW = 8
const MOST = 5

/** When the child was to be heard, as far as the listener tells it from whatever else goes on. */
export class NearVoice {
  /** The beginning of the voice, in seconds, as all that follows. */
  readonly start: number
  readonly end: number
  private readonly voiced: Uint8Array

  constructor(speech: Uint8Array) {
    this.voiced = new Uint8Array(speech.length)
    let count = 0
    for (let t = 0; t < speech.length; t++) {
      count += speech[t]! - (speech[t - WINDOW] ?? 0)
      if (count >= MOST) this.voiced.fill(1, Math.max(0, t - WINDOW + 1), t + 1)
    }
    this.start = Math.max(0, this.voiced.indexOf(1)) / 50
    this.end = (this.voiced.lastIndexOf(1) + 1) / 50
  }

  /** How many seconds the child was heard from this time on, without the pauses. */
  secondsFrom(time: number): number {
    return this.from(time).reduce((sum, one) => sum + one, 0) / 50
  }

  longestPauseFrom(time: number): number {
    let pause = 0
    let longest = 0
    for (const isVoiced of this.from(time)) {
      pause = isVoiced ? 0 : pause + 1
      longest = Math.max(longest, pause)
    }
    return longest / 50
  }

  private from(time: number): Uint8Array {
    return this.voiced.subarray(Math.round(50 * time), Math.round(50 * this.end))
  }
}

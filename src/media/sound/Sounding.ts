import { isSoundOn, soundOutput } from './soundOutput'
import { soundAtSpeed } from './speechSpeed'

interface SoundingOptions {
  /** The second at which the sound begins. */
  from: number
  loop: boolean
  speed: number
  volume: number
  /** Called at the end of the sound; never where it was cut off. */
  onEnd: () => void
}

/** The fade at the end of a sound that is cut off: too short to be heard, but without it the tone would click. */
const fadeSeconds = 0.02
/** How long music takes to get softer for a voice, and louder again. */
const musicFadeSeconds = 0.3
/** How much later than expected a sound may end: a locked or stalled output must not keep anyone waiting. */
const graceMs = 500

/** One playback of a sound, from its start to its end. */
export class Sounding {
  private readonly output = soundOutput()
  private readonly source = this.output.createBufferSource()
  private readonly gain = this.output.createGain()
  private readonly lastsMs: number
  private readonly latestEnd?: ReturnType<typeof setTimeout>
  private startedAt?: number
  private volume: number
  private over = false

  constructor(
    private readonly sound: AudioBuffer,
    private readonly options: SoundingOptions,
  ) {
    const { from, loop, speed, volume } = options
    this.lastsMs = ((sound.duration - from) / speed) * 1000
    this.source.buffer = speed === 1 ? sound : soundAtSpeed(sound, speed)
    this.source.loop = loop
    this.source.onended = () => this.finish(true)
    this.volume = volume
    this.gain.gain.value = volume
    this.source.connect(this.gain).connect(this.output.destination)

    // Music may wait for the first tap. An effect doesn't: it would be heard long after its cause.
    if (loop || this.output.state === 'running') {
      this.start()
    } else {
      isSoundOn().then(on => {
        if (on && !this.over) this.start()
      })
    }
    if (!loop) this.latestEnd = setTimeout(() => this.finish(true), this.lastsMs + graceMs)
  }

  get position(): number {
    return this.positionAt(this.output.currentTime)
  }

  /** The second of the sound that leaves the loudspeaker at a moment of the page's own time (`performance.now()`). */
  heardAt(time: number): number {
    const { contextTime = 0, performanceTime = 0 } = this.output.getOutputTimestamp()
    return performanceTime ? this.positionAt(contextTime + (time - performanceTime) / 1000) : this.options.from
  }

  private positionAt(time: number): number {
    const { from, speed, loop } = this.options
    const position = from + (time - (this.startedAt ?? time)) * speed
    return loop ? position % this.sound.duration : Math.min(position, this.sound.duration)
  }

  setVolume(volume: number): void {
    if (volume === this.volume) return
    this.volume = volume
    this.fadeTo(volume, this.options.loop ? musicFadeSeconds : fadeSeconds)
  }

  private fadeTo(volume: number, seconds: number): void {
    this.gain.gain.setTargetAtTime(volume, this.output.currentTime, seconds / 3)
  }

  cutOff(): void {
    this.finish(false)
  }

  private start(): void {
    this.startedAt = this.output.currentTime
    this.source.start(0, this.options.from / this.options.speed)
  }

  private finish(complete: boolean): void {
    if (this.over) return
    this.over = true
    clearTimeout(this.latestEnd)
    this.source.onended = () => this.release()
    if (this.startedAt !== undefined && this.output.state === 'running' && !complete) {
      this.fadeTo(0, fadeSeconds)
      this.source.stop(this.output.currentTime + fadeSeconds)
    } else {
      this.release()
    }
    if (complete) this.options.onEnd()
  }

  private release(): void {
    this.source.onended = null
    this.source.disconnect()
    this.gain.disconnect()
  }
}

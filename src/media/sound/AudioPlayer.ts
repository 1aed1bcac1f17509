import { Sounding } from './Sounding'
import { loadSound } from './soundFiles'

export type ProcessingState = 'idle' | 'loading' | 'ready' | 'completed'

interface PlaybackState {
  playing: boolean
  processing: ProcessingState
}

/** The players that sound now. */
const playing = new Set<AudioPlayer>()
let isAway = false

/** The volume of effects and music while somebody speaks, as a share of their own volume. */
const underSpeech = { effect: 0.25, music: 0.5 }
/** Music at this volume or below isn't made softer for a voice: a lesson's music is soft from the beginning. */
const softMusic = 0.2
const latestEffectMs = 1000
let speakingFilms = 0

/** Makes music and effects softer while a film speaks. Gives the function that ends that. */
export function filmSpeaks(): () => void {
  let speaks = true
  speakingFilms++
  balance()
  return () => {
    if (speaks) speakingFilms--
    speaks = false
    balance()
  }
}

function balance(): void {
  for (const player of playing) player.balance()
}

/**
 * Mutes the app while it is out of sight. A sound that plays or begins meanwhile goes on when the app is back, from
 * where it was.
 */
export function muteInBackground(away: boolean): void {
  isAway = away
  for (const player of [...playing]) player.beginAnew()
}

/** Plays one sound at a time: a clip, a voice at its own speed, or music that loops without a gap. */
export class AudioPlayer {
  /** Whether the sound repeats, from its next start on. */
  loop = false
  /** True for short sounds that are neither a voice nor music. */
  isEffect = false
  private sound?: AudioBuffer
  private sounding?: Sounding
  private processing: ProcessingState = 'idle'
  /** The second at which a paused sound goes on. */
  private offset = 0
  private ownVolume = 1
  private ownSpeed = 1
  private loads = 0
  private readonly listeners = new Set<(state: PlaybackState) => void>()
  private waiting: (() => void)[] = []

  static playbackState(player: AudioPlayer | undefined): PlaybackState {
    return player?.state ?? { playing: false, processing: 'idle' }
  }

  get state(): PlaybackState {
    return { playing: playing.has(this), processing: this.processing }
  }

  onState(listener: (state: PlaybackState) => void): () => void {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  /**
   * Loads a sound. False where there is no such file, or where another load has begun meanwhile. An effect that comes
   * late stays silent: the child has gone on.
   */
  async load(path: string): Promise<boolean> {
    const load = ++this.loads
    const askedAt = performance.now()
    this.stop()
    this.sound = undefined
    this.enter('loading')
    try {
      const sound = await loadSound(path)
      if (load !== this.loads) return false
      const isLate = this.isEffect && performance.now() - askedAt > latestEffectMs
      this.sound = isLate ? undefined : sound
      return sound !== undefined
    } finally {
      if (load === this.loads) this.enter(this.sound ? 'ready' : 'idle')
    }
  }

  /** Plays the sound. Done when it has ended, or was paused or stopped, also where nothing can be heard. */
  play(): Promise<void> {
    if (!this.sound) return Promise.resolve()
    if (!playing.has(this)) {
      if (this.processing === 'completed') this.offset = 0
      playing.add(this)
      this.beginAnew()
      balance()
    }
    return new Promise(resolve => this.waiting.push(resolve))
  }

  pause(): void {
    if (!playing.has(this)) return
    this.cutOff()
    this.end('ready')
  }

  stop(): void {
    this.pause()
    this.offset = 0
  }

  get position(): number {
    return this.sounding?.position ?? this.offset
  }

  /** The second of the sound that was heard when an event happened, by the event's `timeStamp`. */
  heardAt(time: number): number {
    return this.sounding?.heardAt(time) ?? this.offset
  }

  get duration(): number {
    return this.sound?.duration ?? 0
  }

  /** Goes to this second. A sound that plays goes on from there. */
  seek(position: number): void {
    this.cutOff()
    this.offset = Math.min(Math.max(position, 0), this.duration)
    if (playing.has(this)) this.beginAnew()
    else if (this.processing === 'completed') this.enter('ready')
  }

  get volume(): number {
    return this.ownVolume
  }

  /** The volume, from 0 to 1. */
  set volume(volume: number) {
    this.ownVolume = Math.min(Math.max(volume, 0), 1)
    this.balance()
  }

  /** Sets the volume again after another voice has begun or ended. */
  balance(): void {
    this.sounding?.setVolume(this.loudness)
  }

  private get loudness(): number {
    const isSpoken = speakingFilms > 0 || [...playing].some(({ isVoice }) => isVoice)
    if (!isSpoken || this.isVoice) return this.ownVolume
    if (this.isEffect) return this.ownVolume * underSpeech.effect
    return Math.max(this.ownVolume * underSpeech.music, Math.min(this.ownVolume, softMusic))
  }

  private get isVoice(): boolean {
    return !this.isEffect && !this.loop
  }

  get speed(): number {
    return this.ownSpeed
  }

  /** The speed; 1 is natural, and the pitch stays. */
  set speed(speed: number) {
    if (speed === this.ownSpeed || !(speed > 0)) return
    this.ownSpeed = speed
    if (playing.has(this)) this.beginAnew()
  }

  dispose(): void {
    this.loads++
    this.stop()
    this.sound = undefined
    this.enter('idle')
    this.listeners.clear()
  }

  /** Starts the output anew, at the same second of the sound. Callers of `play` go on waiting for the end. */
  beginAnew(): void {
    this.cutOff()
    if (this.sound && !isAway) {
      this.sounding = new Sounding(this.sound, {
        from: this.offset,
        loop: this.loop,
        speed: this.ownSpeed,
        volume: this.loudness,
        onEnd: () => {
          this.sounding = undefined
          this.offset = this.duration
          this.end('completed')
        },
      })
    }
    this.enter('ready')
  }

  private cutOff(): void {
    this.offset = this.position
    this.sounding?.cutOff()
    this.sounding = undefined
  }

  private end(processing: ProcessingState): void {
    playing.delete(this)
    balance()
    this.enter(processing)
    for (const resolve of this.waiting.splice(0)) resolve()
  }

  private enter(processing: ProcessingState): void {
    this.processing = processing
    for (const listener of [...this.listeners]) listener(this.state)
  }
}

import { Sounding } from './Sounding'
import { loadSound } from './soundFiles'

export type ProcessingState = 'idle' | 'loading' | 'ready' | 'completed'

export interface PlaybackState {
  playing: boolean
  processing: ProcessingState
}

/** Plays one sound at a time: a clip, a voice at its own speed, or music that loops without a gap. */
export class AudioPlayer {
  /** Counts from the next start on. */
  loop = false
  private sound?: AudioBuffer
  private sounding?: Sounding
  private processing: ProcessingState = 'idle'
  /** Where the sound goes on, in seconds. */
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
    return { playing: this.sounding !== undefined, processing: this.processing }
  }

  onState(listener: (state: PlaybackState) => void): () => void {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  /** False where there is no such file, or where another load has begun meanwhile. */
  async load(path: string): Promise<boolean> {
    const load = ++this.loads
    this.stop()
    this.sound = undefined
    this.enter('loading')
    try {
      const sound = await loadSound(path)
      if (load !== this.loads) return false
      this.sound = sound
      return sound !== undefined
    } finally {
      if (load === this.loads) this.enter(this.sound ? 'ready' : 'idle')
    }
  }

  /** Done when the sound has ended, was paused or stopped: always, also where nothing can be heard. */
  play(): Promise<void> {
    if (!this.sound) return Promise.resolve()
    if (!this.sounding) {
      if (this.processing === 'completed') this.offset = 0
      this.begin(this.sound)
    }
    return new Promise(resolve => this.waiting.push(resolve))
  }

  pause(): void {
    if (!this.sounding) return
    this.offset = this.sounding.position
    this.sounding.cutOff()
  }

  stop(): void {
    this.pause()
    this.offset = 0
  }

  get position(): number {
    return this.sounding?.position ?? this.offset
  }

  /** Where the sound was heard to be when something happened, by the event's `timeStamp`. */
  heardAt(time: number): number {
    return this.sounding?.heardAt(time) ?? this.offset
  }

  get duration(): number {
    return this.sound?.duration ?? 0
  }

  /** Seconds. What plays goes on playing from there. */
  seek(position: number): void {
    this.offset = Math.min(Math.max(position, 0), this.duration)
    if (this.sounding) this.beginAnew()
    else if (this.processing === 'completed') this.enter('ready')
  }

  get volume(): number {
    return this.ownVolume
  }

  /** 0 to 1. */
  set volume(volume: number) {
    this.ownVolume = Math.min(Math.max(volume, 0), 1)
    this.sounding?.setVolume(this.ownVolume)
  }

  get speed(): number {
    return this.ownSpeed
  }

  /** 1 is natural; the pitch stays. */
  set speed(speed: number) {
    if (speed === this.ownSpeed || !(speed > 0)) return
    this.offset = this.position
    this.ownSpeed = speed
    if (this.sounding) this.beginAnew()
  }

  dispose(): void {
    this.loads++
    this.stop()
    this.sound = undefined
    this.enter('idle')
    this.listeners.clear()
  }

  private begin(sound: AudioBuffer): void {
    const sounding = new Sounding(sound, {
      from: this.offset,
      loop: this.loop,
      speed: this.ownSpeed,
      volume: this.ownVolume,
      onEnd: complete => {
        if (this.sounding !== sounding) return
        this.sounding = undefined
        if (complete) this.offset = this.duration
        this.enter(complete ? 'completed' : 'ready')
        for (const resolve of this.waiting.splice(0)) resolve()
      },
    })
    this.sounding = sounding
    this.enter('ready')
  }

  /** Whoever waits for the end goes on waiting. */
  private beginAnew(): void {
    const before = this.sounding
    this.sounding = undefined
    before?.cutOff()
    if (this.sound) this.begin(this.sound)
  }

  private enter(processing: ProcessingState): void {
    this.processing = processing
    for (const listener of [...this.listeners]) listener(this.state)
  }
}

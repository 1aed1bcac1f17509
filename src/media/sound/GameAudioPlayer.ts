import { debugLog } from '@/platform/log'
import type { StageClock } from '../animation/stage/StageClock'
import { AudioPlayer, type ProcessingState } from './AudioPlayer'

/** The most effects that sound at once: for another one, the oldest ends. */
const mostClips = 32
/** The same effect isn't started twice within this time: three moles that come up together would make a bang. */
const togetherMs = 50

export interface VoiceOptions {
  /** The speed of the voice: 1 is natural. */
  speed?: number
  /** Called with each frame of the stage while the voice is heard, with the second that it has reached. */
  follow?: (second: number) => void
}

/**
 * The sound of one stage: any number of short effects and voices, and one music track that loops. It pauses with the
 * stage, and callers that wait for a voice go on only when the stage does.
 */
export class GameAudioPlayer {
  private readonly clips = new Map<string, AudioPlayer>()
  /** When each effect was last started. */
  private readonly heardAt = new Map<string, number>()
  private readonly bgmPlayer = new AudioPlayer()
  private musicOn = false
  private saidClip = ''
  private counter = 0

  constructor(private readonly clock: StageClock) {
    clock.onPause(paused => (paused ? this.pause() : this.resume()))
  }

  /** Plays an effect that comes with the app; a path without "assets" lies under "assets/x/". Gives its key at once. */
  playSfx(path: string): string {
    const key = `sfx_${this.counter++}`
    for (const oldest of this.clips.keys()) {
      if (this.clips.size < mostClips) break
      this.removeClip(oldest)
    }
    const asset = path.startsWith('assets/') ? path : `assets/x/${path}`
    void this.play(key, asset, '⚠️ playSfx failed: ', { isEffect: true })
    return key
  }

  /** Plays a voice that may come at any moment, and cuts off the one before. Done like `playSingleAudio`. */
  async say(path: string): Promise<void> {
    this.removeClip(this.saidClip)
    this.saidClip = `said_${this.counter++}`
    await this.clock.during(this.play(this.saidClip, path, '⚠️ say failed: '))
  }

  /** Plays a voice. Done when it has ended, was stopped or can't be loaded; never during a pause. */
  async playSingleAudio(path: string, options?: VoiceOptions): Promise<void> {
    const voice = this.play(`single_${this.counter++}`, path, '⚠️ _playSingleAudio error: ', options)
    await this.clock.during(voice)
  }

  removeClip(key: string): void {
    this.clips.get(key)?.dispose()
    this.clips.delete(key)
  }

  stopAll(): void {
    for (const key of [...this.clips.keys()]) this.removeClip(key)
  }

  /** Plays music from its beginning, over and over, as soon as it is loaded. */
  async playBgm(path: string, volume: number): Promise<void> {
    this.musicOn = true
    this.bgmPlayer.loop = true
    this.bgmPlayer.volume = volume
    try {
      if (await this.bgmPlayer.load(path)) this.playMusic()
    } catch (error) {
      debugLog(`⚠️ playBgm failed: ${error}`)
    }
  }

  pauseBgm(): void {
    this.musicOn = false
    this.bgmPlayer.pause()
  }

  get bgmState(): ProcessingState {
    return this.bgmPlayer.state.processing
  }

  get isBgmReady(): boolean {
    return this.bgmState === 'ready' || this.bgmState === 'completed'
  }

  /** The second of the music that was heard at the time of an event. */
  bgmHeardAt(time: number): number {
    return this.bgmPlayer.heardAt(time)
  }

  set bgmVolume(volume: number) {
    this.bgmPlayer.volume = volume
  }

  dispose(): void {
    this.stopAll()
    this.bgmPlayer.dispose()
  }

  private pause(): void {
    for (const clip of this.clips.values()) clip.pause()
    this.bgmPlayer.pause()
  }

  private resume(): void {
    for (const clip of this.clips.values()) if (clip.state.processing === 'ready') void clip.play()
    this.playMusic()
  }

  private playMusic(): void {
    if (this.musicOn && !this.clock.paused && !this.bgmPlayer.state.playing) void this.bgmPlayer.play()
  }

  private soundsAlready(path: string): boolean {
    const now = performance.now()
    const last = this.heardAt.get(path) ?? Number.NEGATIVE_INFINITY
    if (now - last < togetherMs) return true
    this.heardAt.set(path, now)
    return false
  }

  /** Plays a clip. True when it was heard to its end. */
  private async play(
    key: string,
    path: string,
    failure: string,
    { speed = 1, follow, isEffect = false }: VoiceOptions & { isEffect?: boolean } = {},
  ): Promise<boolean> {
    const clip = new AudioPlayer()
    clip.isEffect = isEffect
    let endFrames = () => {}
    this.clips.set(key, clip)
    try {
      clip.speed = speed
      if (!(await clip.load(path))) {
        if (this.clips.has(key)) debugLog(`❌ playSingleAudio buffer is null for path: ${path}`)
        return false
      }
      if (isEffect && this.soundsAlready(path)) return false
      const end = ended(clip)
      if (!this.clock.paused) void clip.play()
      if (follow) endFrames = this.clock.everyFrame(() => follow(clip.heardAt(performance.now())))
      const complete = await end
      if (complete) follow?.(clip.duration)
      return complete
    } catch (error) {
      debugLog(`${failure}${error}`)
      return false
    } finally {
      endFrames()
      this.removeClip(key)
    }
  }
}

/** Gives true once the sound has come to its end, and false once it was stopped for good. A pause ends neither. */
function ended(clip: AudioPlayer): Promise<boolean> {
  return new Promise(resolve => {
    clip.onState(({ processing }) => {
      if (processing === 'completed') resolve(true)
      if (processing === 'idle') resolve(false)
    })
  })
}

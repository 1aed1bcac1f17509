import { makeObservable, observable } from 'mobx'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { AppState } from '@/core/startup/AppState'
import { wait } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { appSettings, type SettingsStore } from '@/platform/settings'
import { AudioPlayer } from './AudioPlayer'

interface EffectOptions {
  /**
   * Whether the sound starts by itself. With false it is only loaded, and the caller starts, stops and disposes of the
   * player.
   */
  autoPlay?: boolean
  /** Called once, at the end of the sound; at once where there is nothing to hear. */
  onDone?: () => void
}

/** While this is true, `resume` does nothing: the player of long stories is open. */
let musicResumeSuppressed = false

/**
 * Plays all sounds of the app except those of a stage: short effects, any number at once, and the music of the home
 * areas.
 */
export class SoundEffectPlayer {
  private static only?: SoundEffectPlayer

  static get instance(): SoundEffectPlayer {
    SoundEffectPlayer.only ??= new SoundEffectPlayer()
    return SoundEffectPlayer.only
  }

  constructor(private readonly preferences: SettingsStore = appSettings) {
    this.musicMuted = preferences.getFlag('muteBGM2') ?? false
    // `musicMuted` is observable for the switches that show it.
    makeObservable(this, { musicMuted: observable })
  }

  musicPlayer?: AudioPlayer
  /**
   * The music that was asked for last. `musicPlayer` may still hold the one before, or nothing while music is switched
   * off.
   */
  currentMusic = ''
  private loadedMusic = ''
  musicMuted: boolean
  /** True while the music is paused; `resume` brings it back. */
  musicPaused = false
  /** The number of open screens that have a sound of their own. */
  private covers = 0
  private readonly busyPaths = new Set<string>()

  /** Plays music over and over. Where the same track is loaded already, it goes on from where it was. */
  async playBackgroundMusic(name = ''): Promise<AudioPlayer | undefined> {
    this.currentMusic = name
    if (name && name === this.loadedMusic) {
      this.resume()
      return this.musicPlayer
    }
    this.musicMuted = this.preferences.getFlag('muteBGM2') ?? false
    this.preferences.set('muteBGM2', this.musicMuted)
    if (!name || this.musicMuted) return this.musicPlayer
    return this.startMusic(name)
  }

  private async startMusic(name: string): Promise<AudioPlayer> {
    this.musicPlayer ??= new AudioPlayer()
    const player = this.musicPlayer
    this.loadedMusic = ''
    // An island asks for its music a second after the child has come. By then the child may be listening to a story,
    // and the music has to stay paused.
    if (!musicResumeSuppressed) this.musicPaused = false
    await untilPagesAreThere()
    const found = await player.load(name)
    if (this.currentMusic !== name) return player
    if (!found) throw new Error(`no music at ${name}`)
    this.loadedMusic = name
    player.loop = true
    this.setVolume(AppState.instance.globalVolume)
    // A screen may have asked for silence while the music was loaded.
    this.playOn()
    return player
  }

  private playOn(): void {
    if (this.loadedMusic && !this.musicMuted && !this.musicPaused && !this.covers) void this.musicPlayer?.play()
  }

  /**
   * Pauses the music for a screen with a sound of its own. Several such screens can lie over each other: the music goes
   * on once each of them has called the returned function.
   */
  coverMusic(): () => void {
    let isOpen = true
    this.covers++
    this.musicPlayer?.pause()
    return () => {
      if (isOpen) this.covers--
      isOpen = false
      this.playOn()
    }
  }

  /** The volume of the music, from 0 to 1. */
  setVolume(volume: number): void {
    if (this.musicPlayer) this.musicPlayer.volume = volume
  }

  /** Pauses the music until `resume`. It keeps its place. */
  pauseMusic({ suppressResume = false } = {}): void {
    this.musicPaused = true
    musicResumeSuppressed = suppressResume
    this.musicPlayer?.pause()
  }

  get isMusicPaused(): boolean {
    return this.musicPaused
  }

  /** Brings the music back after a pause. */
  resume({ clearSuppression = false } = {}): void {
    if (clearSuppression) musicResumeSuppressed = false
    if (this.musicMuted || !this.musicPaused || musicResumeSuppressed) return
    this.musicPaused = false
    this.playOn()
  }

  /** Stops the music: the next call starts it from the beginning. */
  stopMusic(): void {
    this.loadedMusic = ''
    this.musicPlayer?.stop()
  }

  /** Switches the music off or on, as the child or a parent has chosen. */
  setMusicMuted(muted: boolean): void {
    this.musicMuted = muted
    this.preferences.set('muteBGM2', muted)
    if (muted) this.pauseMusic()
    else if (this.currentMusic !== this.loadedMusic) this.playBackgroundMusic(this.currentMusic).catch(logMusicError)
    else this.resume()
  }

  /** Stores the switch on the device, for the time before the server's settings come. */
  saveMusicSetting(): void {
    this.preferences.set('muteBGM', this.musicMuted)
  }

  /** A path without "assets" lies under "assets/x/"; what isn't there may lie with the older screens' sounds. */
  playEffect(path: string, options: EffectOptions = {}): Promise<AudioPlayer | undefined> {
    // A lesson's sound lies on the device, or still on its host.
    if (/^(\/|https?:\/\/|courses\/)/.test(path)) return playFirst([path], '❌ playStream fileInfo is null', options)
    const asset = path.includes('assets') ? path : `assets/x/${path}`
    const older = asset.replaceAll('/x/', '/kiv/')
    return playFirst([asset, older], `音频文件不存在 ${older}：：：`, options)
  }

  /** Plays a sound, unless the same one is still heard, however often the child taps. */
  async playOnce(path: string): Promise<void> {
    if (this.busyPaths.has(path)) return
    this.busyPaths.add(path)
    await this.playEffect(path)
    this.busyPaths.delete(path)
  }
}

/** Logs a failure of the music, for `catch`: pages work without it. */
export function logMusicError(error: unknown): void {
  debugLog(`music: ${error}`)
}

/**
 * Plays the first of these sounds that can be loaded. Done when it has ended. Errors are logged, and never reach the
 * caller.
 */
async function playFirst(
  paths: string[],
  missing: string,
  { autoPlay = true, onDone }: EffectOptions,
): Promise<AudioPlayer | undefined> {
  const askedAt = performance.now()
  const player = new AudioPlayer()
  player.isEffect = autoPlay
  try {
    const path = await loadFirst(player, paths)
    if (path) {
      debugLog(`fileInfo!.file ::: ${path}`)
      if (!autoPlay) return player
      debugLog(`audio play 加载用时=> ${Math.floor(performance.now() - askedAt)}`)
      await player.play()
    } else {
      debugLog(missing)
    }
  } catch (error) {
    debugLog(`音频初始化失败,音频文件->${paths[0]}, error: ${error}`)
    await wait(1000)
  }
  player.dispose()
  onDone?.()
  return undefined
}

async function loadFirst(player: AudioPlayer, paths: string[]): Promise<string | undefined> {
  for (const path of new Set(paths)) if (await player.load(path)) return path
  return undefined
}

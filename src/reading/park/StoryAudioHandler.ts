import { makeAutoObservable, runInAction } from 'mobx'
import { loadedPart } from '@/media/loadedPart'
import { logFailure } from '@/platform/errors'
import { debugLog } from '@/platform/log'
import { type MediaButton, mediaControls } from '@/platform/mediaControls'

/** A story or a song in a list that plays on by itself. */
interface MediaItem {
  /** The address of the sound. */
  id: string
  title: string
  /** The path of the track's cover. */
  art: string
}

type LoopMode = 'Single_loop' | 'list_loop'

/** How many seconds the buttons of headset and lock screen jump. */
const jump = 10

/** The settings of the notification with the player's buttons, for the app around the page. */
const audioService = {
  androidResumeOnClick: true,
  androidNotificationChannelId: 'com.tovrin.english.brookmead.channel.audio',
  androidNotificationChannelName: 'KIV Audio',
  androidNotificationIcon: 'mipmap/ic_launcher',
  androidShowNotificationBadge: false,
  androidNotificationClickStartsActivity: true,
  androidNotificationOngoing: true,
  androidStopForegroundOnPause: true,
  fastForwardInterval: jump * 1000,
  rewindInterval: jump * 1000,
  preloadArtwork: false,
}

/**
 * Plays a list of tracks, also while the screen is off. Browsers let a hidden page go on only with an audio element,
 * and draw no frames there, so nothing here may wait for a frame. The next track is loaded before the present one ends.
 */
export class StoryAudioHandler {
  playlist: MediaItem[] = []
  index = 0
  playing = false
  /** The second of the track that is heard now. */
  position = 0
  duration = 0
  /** How much of the track is loaded, from 0 to 1. */
  loaded = 0
  loopMode: LoopMode = 'Single_loop'
  volume = 1
  private readonly audio = new Audio()
  /** Tracks that are loaded whole, by their address. */
  private readonly fetched = new Map<string, Promise<string>>()
  /** True while the chosen track is loading: the events of the audio element are still about the track before. */
  private isComing = false
  /** How many tracks in a row couldn't be played. */
  private dead = 0
  private onIndex?: (index: number) => void

  constructor() {
    makeAutoObservable<this, 'audio' | 'fetched' | 'isComing' | 'dead' | 'onIndex'>(
      this,
      { audio: false, fetched: false, isComing: false, dead: false, onIndex: false },
      { autoBind: true, deep: false },
    )
    const { audio } = this
    audio.addEventListener('play', () => this.note({ playing: true }))
    // Also called when a phone call or a pulled headset pauses the track.
    audio.addEventListener('pause', () => {
      if (!audio.ended) this.note({ playing: false })
    })
    audio.addEventListener('timeupdate', () => this.note({ position: audio.currentTime, loaded: loadedPart(audio) }))
    audio.addEventListener('durationchange', () => this.note({ duration: audio.duration || 0 }))
    audio.addEventListener('playing', () => {
      this.dead = 0
      void this.bring(this.playlist[this.following]?.id ?? '')
    })
    audio.addEventListener('ended', () => void this.playItem(this.following))
    audio.addEventListener('error', () => this.skipDeadTrack())
  }

  private note(state: Partial<Pick<this, 'playing' | 'position' | 'duration' | 'loaded'>>): void {
    if (this.isComing || !this.item) return
    Object.assign(this, state)
    mediaControls.tell(this)
  }

  get item(): MediaItem | undefined {
    return this.playlist[this.index]
  }

  /** The index of the track that comes after the present one. */
  private get following(): number {
    return this.loopMode === 'Single_loop' ? this.index : (this.index + 1) % Math.max(1, this.playlist.length)
  }

  async playPlaylist(items: MediaItem[], start: number, onIndex?: (index: number) => void): Promise<void> {
    this.playlist = items
    this.onIndex = onIndex
    mediaControls.onButton(this.press)
    await this.playItem(start)
  }

  async playItem(wanted: number): Promise<void> {
    const index = Math.min(Math.max(wanted, 0), this.playlist.length - 1)
    const item = this.playlist[index]
    if (!item) return
    debugLog(`playItem ${index}`)
    this.index = index
    this.playing = true
    this.position = 0
    this.duration = 0
    this.loaded = 0
    this.isComing = true
    this.audio.pause()
    debugLog(`currentIndexStream: ${index}`)
    this.onIndex?.(index)
    mediaControls.show(item)
    const source = await this.bring(item.id)
    // The child may have chosen another track meanwhile, or left.
    if (this.item !== item) return
    this.isComing = false
    this.audio.src = source
    this.audio.volume = this.volume
    if (this.playing) await this.play()
  }

  /**
   * Loads a whole track ahead, even before its list is known. Gives the address of the loaded track, or the given one
   * where that fails: then the track is loaded while it plays.
   */
  bring(address: string): Promise<string> {
    const coming =
      this.fetched.get(address) ??
      fetch(address)
        .then(async reply => (reply.ok ? URL.createObjectURL(await reply.blob()) : address))
        .catch(() => address)
    // The map is in the order of use: the track used last stands last, and the first one goes.
    this.fetched.delete(address)
    this.fetched.set(address, coming)
    for (const [old, source] of this.fetched) {
      if (this.fetched.size <= mostFetched) break
      this.fetched.delete(old)
      void source.then(url => URL.revokeObjectURL(url))
    }
    return coming
  }

  /** Handles a button of the lock screen or the headset. */
  private press(button: MediaButton, position: number): void {
    const actions = {
      play: this.play,
      pause: this.pause,
      stop: this.pause,
      seekbackward: this.rewind,
      seekforward: this.fastForward,
      seekto: () => this.seek(position),
    }
    void actions[button]()
  }

  /** Goes on to the next track where one can't be played, unless all of them have failed. */
  private skipDeadTrack(): void {
    if (!this.audio.src) return
    this.dead++
    if (this.dead > this.playlist.length) {
      this.pause()
      return
    }
    debugLog(`音频播放失败,音频文件->${this.item?.id}`)
    void this.playItem((this.index + 1) % this.playlist.length)
  }

  async play(): Promise<void> {
    this.playing = true
    if (this.isComing) return
    // The track couldn't be had before, but the network may be back.
    if (this.audio.error) return this.playItem(this.index)
    await this.audio.play().catch(error => {
      logFailure(error)
      // A browser may refuse to play before the first tap.
      this.note({ playing: !this.audio.paused })
    })
  }

  pause(): void {
    this.playing = false
    this.audio.pause()
  }

  /** Goes to this second of the track. */
  seek(position: number): void {
    this.audio.currentTime = Math.min(Math.max(position, 0), this.duration)
    this.position = this.audio.currentTime
  }

  rewind(): void {
    this.seek(this.position - jump)
  }

  fastForward(): void {
    this.seek(this.position + jump)
  }

  stop(): void {
    this.audio.pause()
    this.audio.removeAttribute('src')
    this.audio.load()
    for (const source of this.fetched.values()) void source.then(url => URL.revokeObjectURL(url))
    this.fetched.clear()
    runInAction(() => {
      this.playlist = []
      this.playing = false
    })
    mediaControls.show(undefined)
  }

  /** The volume, from 0 to 1. */
  setVolume(volume: number): void {
    this.volume = volume
    this.audio.volume = volume
  }

  setLoopMode(mode: LoopMode): void {
    this.loopMode = mode
  }
}

/** How many tracks are kept: the one before, the present and the next. */
const mostFetched = 3

let handler: StoryAudioHandler | undefined

/** The one player of the whole app, which goes on when its screen closes. */
export function startAudioService(): StoryAudioHandler {
  if (!handler) {
    mediaControls.start(audioService)
    handler = new StoryAudioHandler()
  }
  return handler
}

import { makeAutoObservable, observableRef } from 'mobx'
import { keepScreenAwake } from '@/platform/display'
import { isInFront, watchForeground } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import { loadedPart } from '../loadedPart'
import { SoundEffectPlayer } from '../sound/SoundEffectPlayer'

interface FilmEvents {
  ended(): void
  /** Called for a film that is missing, damaged, or of a kind that this device can't play. */
  failed(): void
  moved?(position: number, duration: number): void
}

/** Plays one film after another, for pages on which the child only watches. The app's music is paused meanwhile. */
export class FilmPlayer {
  readonly element = document.createElement('video')
  /** True once the first frame can be drawn. */
  ready = false
  playing = false
  /** True while the film should play but has to wait for more data. */
  isHeldUp = false
  /** The second of the film that is shown now. */
  position = 0
  duration = 0
  /** How much of the film is loaded, from 0 to 1. */
  loaded = 0
  /** True where the film was playing when the app went out of sight: it goes on once the app is back. */
  private waits = false
  /** True where the film was playing when the child began to drag the slider: it goes on afterwards. */
  private playsAgain = false
  private readonly unwatch: () => void
  private readonly uncoverMusic = SoundEffectPlayer.instance.coverMusic()
  private readonly letSleep = keepScreenAwake()

  constructor(private readonly events: FilmEvents) {
    makeAutoObservable<this, 'events' | 'unwatch' | 'uncoverMusic' | 'letSleep'>(
      this,
      { element: observableRef, events: false, unwatch: false, uncoverMusic: false, letSleep: false },
      { autoBind: true },
    )
    const { element } = this
    element.playsInline = true
    element.preload = 'auto'
    element.addEventListener('loadedmetadata', this.tellSize)
    element.addEventListener('loadeddata', this.follow)
    element.addEventListener('timeupdate', this.follow)
    element.addEventListener('play', this.follow)
    element.addEventListener('pause', this.follow)
    element.addEventListener('waiting', this.holdUp)
    element.addEventListener('canplay', this.goOn)
    element.addEventListener('ended', () => events.ended())
    element.addEventListener('error', this.fail)
    this.unwatch = watchForeground(this.onForeground)
  }

  open(address: string, from = 0): void {
    this.ready = false
    this.loaded = 0
    this.isHeldUp = false
    this.element.src = address
    this.element.currentTime = from
    this.play()
  }

  play(): void {
    if (!isInFront()) this.waits = true
    // Refused where nobody has touched the page yet: the child then starts the film with the button.
    else void this.element.play().catch(() => {})
  }

  pause(): void {
    this.waits = false
    this.element.pause()
  }

  seek(seconds: number): void {
    this.element.currentTime = seconds
  }

  /** Pauses the film while the child drags the slider. */
  hold(): void {
    if (!this.playing) return
    this.playsAgain = true
    this.pause()
  }

  /** Goes on at the place where the child has let go of the slider, from 0 to 1. */
  letGo(part: number): void {
    this.seek(part * this.duration)
    if (this.playsAgain) this.play()
    this.playsAgain = false
  }

  dispose(): void {
    this.unwatch()
    this.element.removeEventListener('error', this.fail)
    this.element.pause()
    this.element.removeAttribute('src')
    this.element.load()
    this.uncoverMusic()
    this.letSleep()
  }

  private tellSize(): void {
    const { videoWidth: width, videoHeight: height } = this.element
    debugLog(`video init success size:${width}x${height} aspectRatio:${width / height}`)
  }

  private follow(): void {
    const { currentTime, duration, paused, readyState } = this.element
    this.ready ||= readyState >= HTMLMediaElement.HAVE_CURRENT_DATA
    this.playing = !paused
    this.position = currentTime
    this.loaded = loadedPart(this.element)
    this.duration = Number.isFinite(duration) ? duration : 0
    if (this.playing) this.events.moved?.(this.position, this.duration)
  }

  private holdUp(): void {
    this.isHeldUp = true
  }

  private goOn(): void {
    this.isHeldUp = false
  }

  private fail(): void {
    debugLog(`Video init failed: ${this.element.error?.message} ${this.element.src}`)
    this.events.failed()
  }

  private onForeground(inFront: boolean): void {
    // A browser may have paused the film already, and report that only later.
    const plays = inFront ? this.waits : this.playing || !this.element.paused
    this.pause()
    if (plays) this.play()
  }
}

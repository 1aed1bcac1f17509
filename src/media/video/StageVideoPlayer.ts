import { action, makeObservable, observable } from 'mobx'
import type { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { clock, within } from '@/platform/clock'
import { isInFront, untilInFront, watchForeground } from '@/platform/foreground'
import { debugLog } from '@/platform/log'

/** How often the position is checked, in milliseconds. A check may miss the end of a clip by `nearMs`. */
const lookEveryMs = 10
const nearMs = 40
/** The longest time for a seek, and for a playing film that doesn't move, in milliseconds. */
const longestWaitMs = 3000
const mostSeeks = 3

/**
 * Plays pieces of one film. The owner asks for a piece, and `status` reports what becomes of it: "playing", "ending" at
 * its end, "FAIL" where it can't be played. The owner stops it by setting "pausing" there.
 */
export class StageVideoPlayer {
  /** The player's one video element, which all pieces share. */
  readonly element = document.createElement('video')
  /** True once the first frame can be drawn. */
  ready = false
  /** The number of the last request that was accepted. */
  private accepted = 0
  /** Where the last piece ended, in milliseconds; 0 is the end of the film. */
  private endPosition = 0
  /** The number of the latest request: earlier ones are dropped. */
  private latest = 0
  private watcher?: ReturnType<typeof setInterval>
  private url?: string
  private awayWhilePlaying = false
  private lastMove = { position: 0, at: 0 }
  private released = false
  /** Resolves with false where the film can't be played. */
  readonly loaded: Promise<boolean>
  private readonly unwatch: () => void

  constructor(
    readonly source: string,
    private readonly status: StageStatusNotifier,
  ) {
    // Only these members are observable: the others are read in every frame, which would cost too much.
    makeObservable<this, 'showFirstPicture'>(this, { ready: observable, showFirstPicture: action })
    this.element.playsInline = true
    this.element.preload = 'auto'
    this.element.addEventListener('error', () => this.fail('播放失败'))
    this.loaded = this.load()
    this.unwatch = watchForeground(inFront => this.onLifecycleChange(inFront))
  }

  /** Plays from `start` to `end`, in milliseconds. A number that was already accepted is refused. */
  async requestSegment(end: number, number: number, start: number, name: string): Promise<void> {
    if (!(await this.loaded) || this.released) return
    const duration = this.duration
    if (start >= duration || end > duration + 200) {
      const [what, at] = end > duration + 200 ? ['endPosition', end] : ['startPosition', start]
      debugLog(`debugLess-TeachVideo->>>视频->${name} 播放失败信息：${what}：${at} 大于了总时长：${duration}`)
      this.pauseVideo()
      this.status.enter('FAIL')
    } else if (number === this.accepted) {
      debugLog(`changeHandle fail: ${name}.num ${number}`)
    } else {
      this.accepted = number
      debugLog(`changeHandle: ${start} ${end}`)
      await this.changeVideo(start, end)
    }
  }

  async playWhole(): Promise<void> {
    if (await this.loaded) await this.changeVideo(0, 0)
  }

  pauseVideo(): void {
    this.latest++
    this.rest()
  }

  dispose(): void {
    if (this.released) return
    this.released = true
    this.unwatch()
    this.pauseVideo()
    this.element.removeAttribute('src')
    this.element.load()
    this.element.remove()
    if (this.url) URL.revokeObjectURL(this.url)
  }

  /** How many milliseconds of the current piece are left. */
  get left(): number {
    return this.element.paused ? 0 : Math.max(0, this.endPosition - this.position)
  }

  private get duration(): number {
    return this.element.duration * 1000
  }

  private get position(): number {
    return this.element.currentTime * 1000
  }

  /** Loads the whole film before it plays, so that seeking never waits for the network. */
  private async load(): Promise<boolean> {
    const file = this.source ? await ResourceCache.instance.fetchFile(this.source) : undefined
    if (this.released) return false
    if (!file) return this.fail('没有视频')
    this.url = URL.createObjectURL(new Blob([await file.blob()], { type: 'video/mp4' }))
    const playable = this.comesTo('loadeddata')
    this.element.src = this.url
    if (!(await playable)) {
      // The damaged file is dropped, so that the next player fetches it anew.
      ResourceCache.instance.forget(this.source)
      return false
    }
    if (this.released) return false
    debugLog(`controller?.initialize() duration:${Math.round(this.duration)}`)
    this.showFirstPicture()
    return true
  }

  /** Waits for an event. False where the film breaks before. */
  private comesTo(event: 'loadeddata' | 'seeked'): Promise<boolean> {
    return new Promise(resolve => {
      this.element.addEventListener(event, () => resolve(true), { once: true })
      this.element.addEventListener('error', () => resolve(false), { once: true })
    })
  }

  /** Loads the film again after a damaged place, so that the pieces before and behind that can still be played. */
  private async mend(): Promise<boolean> {
    const playable = this.comesTo('loadeddata')
    this.endPosition = 0
    this.element.load()
    return playable
  }

  private showFirstPicture(): void {
    this.ready = true
    this.status.setStatus('init')
  }

  private fail(reason: string): false {
    if (!this.released && this.status.status !== 'FAIL') {
      debugLog(`debugLess-TeachVideo-${this.source}>>>${reason}>>`)
      this.rest()
      this.status.setStatus('FAIL')
    }
    return false
  }

  private async changeVideo(start: number, end: number): Promise<void> {
    const request = ++this.latest
    debugLog(`changeVideoHandle:${start} ${end}`)
    this.status.enter('playing')
    if (this.element.error && !(await this.mend())) return
    // A piece that begins where the last one has ended plays on.
    const { endPosition: last } = this
    const follows = last > 0 && Math.abs(last - start) < nearMs && this.position + nearMs >= last
    if (!follows && this.duration - start > nearMs) {
      clearInterval(this.watcher)
      if (!(await this.seek(start, request))) return
    }
    await this.playSegment(end)
  }

  private async seek(start: number, request: number): Promise<boolean> {
    for (let tries = 0; tries < mostSeeks && request === this.latest; tries++) {
      debugLog(`seekto ${start}`)
      const there = this.comesTo('seeked')
      this.element.currentTime = start / 1000
      if (await within(longestWaitMs, there)) return request === this.latest
      debugLog(`seekto Error! ${start}`)
      if (this.element.error) return false
      // A seek may have been lost while the tablet was locked.
      await untilInFront()
    }
    return request === this.latest && this.fail('跳转失败')
  }

  private async playSegment(end: number): Promise<void> {
    clearInterval(this.watcher)
    this.endPosition = end
    this.lastMove = { position: this.position, at: clock.elapsed() }
    this.watcher = setInterval(() => this.watchSegmentEnd(), lookEveryMs)
    await this.playOn()
  }

  /** Plays the film; out of sight it waits. A film that is stopped before it has begun counts as no failure. */
  private async playOn(): Promise<void> {
    this.awayWhilePlaying = !isInFront()
    if (this.awayWhilePlaying) return
    try {
      await this.element.play()
      const { position, status, endPosition: end } = this
      debugLog(`debugLess-TeachVideo>>>播放开始>>>${Math.round(position)}>>>${status.status}>>>end:${end}`)
    } catch (error) {
      if (!(error instanceof DOMException && error.name === 'AbortError')) this.fail(`${error}`)
    }
  }

  private watchSegmentEnd(): void {
    if (this.status.status === 'pausing') {
      this.pauseVideo()
      return
    }
    const { endPosition: end, position } = this
    const over = this.element.ended || (end > 0 && position + nearMs >= Math.min(end, this.duration))
    if (!over) {
      this.watchMoves(position)
      return
    }
    clearInterval(this.watcher)
    debugLog(`debugLess-TeachVideo>>>播放结束>>>${Math.round(position)}>>>${this.status.status}>>>${end}`)
    const request = this.latest
    this.status.enter('ending')
    // A moment later, so that the next piece can go on without a stop.
    setTimeout(() => {
      if (request === this.latest) this.rest()
    })
  }

  /**
   * Notices a film that stands still: a damaged one may stop without an event, while a call or a headset that is pulled
   * out only pauses it.
   */
  private watchMoves(position: number): void {
    const { lastMove } = this
    const stands = position === lastMove.position && !this.awayWhilePlaying
    if (stands && clock.elapsed() - lastMove.at <= longestWaitMs) return
    this.lastMove = { position, at: clock.elapsed() }
    if (stands && this.element.paused) void this.playOn()
    else if (stands) this.fail('播放停止')
  }

  private rest(): void {
    clearInterval(this.watcher)
    this.awayWhilePlaying = false
    this.element.pause()
  }

  private onLifecycleChange(inFront: boolean): void {
    if (!inFront && !this.element.paused) {
      debugLog('debugLess-TeachVideo inactive pause')
      this.awayWhilePlaying = true
      this.element.pause()
    } else if (inFront && this.awayWhilePlaying) {
      debugLog('debugLess-TeachVideo resumed play')
      void this.playOn()
    }
  }
}

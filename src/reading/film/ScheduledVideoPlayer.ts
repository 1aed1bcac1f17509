import { buildSettings } from '@/core/buildSettings'
import { inBackground } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { notices } from '@/core/notices'
import { ScreenState } from '@/core/screens/ScreenState'
import { FilmPlayer } from '@/media/video/FilmPlayer'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { coverOnHost } from '../coverOnHost'
import { type FilmItem, fetchLoopVideoSchedule, fetchStudyVideoPage, filmOnAir, type LoopVideo } from './filmApi'
import { type OnAirPlace, onAir, paceFor } from './programmeRules'

const mostFailures = 3
/** How many seconds a film may be late before it jumps to the right place. */
const longWay = 2
const betweenJumpsMs = 10_000

/** The page of the television programme: all children see the same at the same moment. */
export class ScheduledVideoPlayer extends ScreenState {
  readonly player = this.holding(
    new FilmPlayer({
      ended: () => this.startAtServerTime(),
      failed: () => this.skip(),
      moved: () => {
        if (!this.isOpening) this.keepUp()
      },
    }),
  )
  /** True while the next film is loaded and waits for its time. */
  waits = false
  private isOpening = false
  private schedule: LoopVideo | undefined
  private films: FilmItem[] = []
  private index = 0
  private jumpedAt = Number.NEGATIVE_INFINITY
  /** How many films in a row have failed. */
  private failures = 0

  override async load(): Promise<void> {
    this.schedule = await this.need(fetchLoopVideoSchedule())
  }

  override start(): void {
    debugLog('startPlay:::::::::')
    void this.findCovers()
    this.isOpening = this.place !== undefined
    if (this.isOpening) this.initializeAndPlay(buildSettings.openingFilm)
    else this.startAtServerTime()
  }

  /** The picture that is shown until the film is there. */
  get cover(): string | undefined {
    const film = this.schedule && filmOnAir(this.films, this.schedule, this.index)
    return film && !this.isOpening ? coverOnHost(film.coverImageUri) : undefined
  }

  private async findCovers(): Promise<void> {
    this.films = (await this.ask(fetchStudyVideoPage(inBackground)))?.result?.content ?? []
  }

  private get place(): OnAirPlace | undefined {
    return this.schedule && onAir(this.schedule, api.serverTime)
  }

  startAtServerTime(): void {
    this.isOpening = false
    const { schedule, place } = this
    const film = place && schedule?.videoList[place.index]
    if (film) {
      this.index = place.index
      debugLog(`sumTime: ${schedule.sumTime * 1000}`)
      debugLog(`seek to: ${place.index} ${place.seconds}`)
      this.initializeAndPlay(schedule.baseUri + film.videoUri, place.seconds)
      if (place.startsIn) this.beginIn(place.startsIn)
    } else {
      notices.toast('今天的节目放完了，明天见！')
      this.closePage()
    }
  }

  private initializeAndPlay(address: string, from = 0): void {
    debugLog(`_initializeAndPlay url: ${address}`)
    this.player.open(address, from)
  }

  private beginIn(seconds: number): void {
    this.waits = true
    this.player.pause()
    this.after(seconds * 1000, () => {
      this.waits = false
      this.player.play()
    })
  }

  /** Lets a late film run a little faster, until it shows what all others see. */
  private keepUp(): void {
    const { place, player } = this
    if (player.ready) this.failures = 0
    const { element } = player
    if (place?.index !== this.index) {
      // The end of a film is played at its normal speed, even if it is late.
      element.playbackRate = 1
      if (place && !place.startsIn && element.duration - element.currentTime > longWay) this.startAtServerTime()
      return
    }
    const behind = place.seconds - element.currentTime
    if (Math.abs(behind) > longWay && clock.elapsed() - this.jumpedAt > betweenJumpsMs) {
      this.jumpedAt = clock.elapsed()
      player.seek(place.seconds)
    }
    element.playbackRate = paceFor(behind)
  }

  /** Goes on to the next film where one can't be played. */
  private skip(): void {
    this.failures++
    if (this.failures < mostFailures) {
      this.after(1000, this.startAtServerTime)
    } else {
      notices.toast('视频加载失败，请检查网络')
      this.closePage()
    }
  }
}

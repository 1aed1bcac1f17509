/*
 * Plays a shared programme of films by the server's time. Loading fetches the schedule and the
 * clock's offset; then join looks up the film and second due now, and does so again whenever a
 * film ends, rather than counting on to the next.
 */
import { api } from '@/core/net/api'
import { notices } from '@/core/notices'
import { ScreenState } from '@/core/screens/ScreenState'
import { serverConfig } from '@/core/startup/serverConfig'
import { FilmPlayer } from '@/media/video/FilmPlayer'
import { clock } from '@/platform/clock'
import { fetchLoopVideoSchedule, type LoopVideo } from './filmApi'
import { onAir } from './programmeRules'

const mostFailures = 3

/** Whoever turns it on sees what all others see at that moment. */
export class OnAir extends ScreenState {
  readonly player = this.holding(new FilmPlayer({ ended: () => this.join(), failed: () => this.skip() }))
  private schedule: LoopVideo | undefined
  private ahead = 0
  private failures = 0

  override async load(): Promise<void> {
    this.schedule = await this.need(fetchLoopVideoSchedule())
    // Added to the local clock later, this gives server time: server 5000 and clock 4000 make
    // 1000, so clock 4600 means 5600.
    this.ahead = api.serverTime - clock.now()
  }

  override start(): void {
    this.join()
  }

  join(): void {
    const { schedule } = this
    const place = schedule && onAir(schedule, clock.now() + this.ahead)
    const film = place && schedule.videoList[place.index]
    if (film) this.player.open(serverConfig.resourceSourceUrl + schedule.baseUri + film.videoUri, place.seconds)
    else {
      notices.toast('今天的节目放完了，明天见！')
      this.closePage()
    }
  }

  /** One film that can't be played doesn't end the programme. */
  private skip(): void {
    // The first two failures join again after a second; the third closes the page.
    this.failures++
    if (this.failures < mostFailures) this.after(1000, this.join)
    else {
      notices.toast('视频加载失败，请检查网络')
      this.closePage()
    }
  }
}

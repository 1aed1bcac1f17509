import { type ItemPage, PagedScreen } from '@/core/screens/PagedScreen'
import { addressOnHost } from '@/core/startup/serverConfig'
import { FilmPlayer } from '@/media/video/FilmPlayer'
import { watchForeground } from '@/platform/foreground'
import { holdUpright } from '@/ui/upright/holdUpright'
import { fetchTeacherContact, requestShowPage, type ShowVideoItem, type Teacher, updateShowVideo } from './showApi'

/** The page with films in which children talk about themselves in English. Others can thank them. */
export class KidsShowFeedPage extends PagedScreen<ShowVideoItem> {
  /** The index of the film that is watched, or was watched last. */
  current = 0
  player?: FilmPlayer
  hasFailed = false
  teacher?: Teacher
  isInviting = false
  private isThanking = false

  override async start(): Promise<void> {
    holdUpright(this)
    this.atRelease('players', this.stop)
    this.listening(
      watchForeground(inFront => {
        if (inFront && !this.player) void this.refresh()
      }),
    )
    this.teacher = (await this.ask(fetchTeacherContact()))?.result
  }

  get shownVideo(): ShowVideoItem | undefined {
    return this.items[this.current]
  }

  watch(index: number): void {
    const show = this.items[index]
    if (!show) return
    this.player ??= new FilmPlayer({ ended: () => {}, failed: this.fail })
    this.current = index
    this.hasFailed = false
    this.player.open(addressOnHost(show.videoUri))
    void this.reportShowPlay(show)
    if (index >= this.items.length - 2 && this.hasMore) void this.loadMore()
  }

  /** Pauses the film, or lets it go on. A film that has ended or has failed begins again. */
  toggleShowPlayback(): void {
    if (this.hasFailed) this.watch(this.current)
    else if (this.player?.playing) this.player.pause()
    else this.player?.play()
  }

  /** Says thanks, or takes that back. The heart shows it at once, and changes back where it can't be saved. */
  async toggleShowLike(): Promise<void> {
    const { shownVideo } = this
    if (!shownVideo || this.isThanking) return
    this.isThanking = true
    const { isEnjoy, enjoys } = shownVideo
    const enjoy = isEnjoy !== 1
    shownVideo.isEnjoy = enjoy ? 1 : 0
    shownVideo.enjoys = Math.max(0, enjoys + (enjoy ? 1 : -1))
    const reply = await this.ask(updateShowVideo(shownVideo.id, { enjoy }))
    this.isThanking = false
    if (!reply?.ok) Object.assign(shownVideo, { isEnjoy, enjoys })
  }

  invite(): void {
    this.isInviting = true
  }

  override back(): boolean {
    const isOver = this.player !== undefined || this.isInviting
    this.stop()
    this.isInviting = false
    return isOver
  }

  protected fetch(page: number) {
    return requestShowPage(page)
  }

  protected pageIn(page: ItemPage<ShowVideoItem>) {
    return page
  }

  private async reportShowPlay(show: ShowVideoItem): Promise<void> {
    if ((await this.ask(updateShowVideo(show.id, { playNum: 1 })))?.ok) show.playNums++
  }

  private stop(): void {
    this.player?.dispose()
    this.player = undefined
  }

  private fail(): void {
    this.hasFailed = true
  }
}

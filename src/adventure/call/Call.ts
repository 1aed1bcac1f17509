import { makeAutoObservable, observableRef } from 'mobx'
import { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import type { StageConfig } from '@/core/resources/lessonDetail'
import { filmSpeaks } from '@/media/sound/AudioPlayer'
import { clock, wait } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { PreviewClickData } from '../cards/CardRow'
import { ClassicStageHost } from '../stages/ClassicStageHost'
import type { LessonSoFar } from '../stages/LessonSoFar'
import { AdventureVideo } from './AdventureVideo'
import {
  afterClip,
  afterEndVideo,
  isAssessableContentType,
  isChoice,
  isFinding,
  isReading,
  openingClip,
  type PagePhase,
  type Step,
} from './callRules'
import { segmentOf } from './stageCues'

/** The listener of a call, which goes on to the next page and counts the answers. */
interface CallListener {
  next(): void
  answered(right: boolean): void
  /** Called where Jim's film has no clip for this page, or has stopped. */
  lost(): void
}

/** How often a child reads a line at the most: after that the lesson goes on. */
const mostReadings = 3
/** A child that has tapped nothing for so long may not have heard the question: Jim asks it again. */
const asksAgainMs = 10_000

/**
 * Jim's call on one page of a part: he speaks, shows something and asks; the child answers; and he says whether that
 * was right.
 */
export class Call {
  film?: AdventureVideo
  readonly host: ClassicStageHost
  private part?: string
  private opening = Promise.resolve(true)
  private page?: StageConfig
  private phase: PagePhase = 'START'
  private visits = 0
  private failedReadings = 0
  private askedAt = 0
  /** True while the things that Jim speaks of lie beside him, or are on their way. */
  private isThere = false
  private endSpeech = () => {}
  private readonly unlisten: () => void

  constructor(
    private readonly lesson: LessonSoFar,
    private readonly listener: CallListener,
  ) {
    this.host = new ClassicStageHost(lesson)
    makeAutoObservable<this, 'lesson' | 'listener' | 'page' | 'unlisten' | 'endSpeech'>(this, {
      host: false,
      lesson: false,
      listener: false,
      page: false,
      unlisten: false,
      endSpeech: false,
      film: observableRef,
    })
    this.unlisten = this.host.status.listen(() => this.onPreviewStatus())
  }

  /** True once Jim has said his first words on this page. */
  get hasAsked(): boolean {
    return this.phase !== 'START'
  }

  /** Opens the film of a part, such as "quiz_time". False where it can't be played. */
  openPart(part: string): Promise<boolean> {
    if (part !== this.part) this.opening = this.openFilm(part)
    return this.opening
  }

  /** Opens the film of a part. The last picture of the old film stays until the new one can be played. */
  private async openFilm(part: string): Promise<boolean> {
    this.stopTalking()
    this.part = part
    const status = new StageStatusNotifier()
    const film = await AdventureVideo.open(this.lesson.lesson.id, part, status)
    const playable = await film.player.loaded
    if (this.part !== part) {
      film.dispose()
      return true
    }
    this.film?.dispose()
    this.show(film)
    status.listen(() => this.onTeachStatusChanged(status))
    if (!playable) this.close()
    return playable
  }

  /** Opens a page: Jim begins to speak, and a moment later the page's content comes. */
  async enterPage(page: StageConfig): Promise<void> {
    this.page = page
    this.failedReadings = 0
    this.isThere = false
    const visit = ++this.visits
    this.host.status.setStatus('pausing')
    this.playTeachVideo('START', openingClip(page, this.lesson.star))
    await wait(page.delay * 1000)
    if (this.page && this.visits === visit) this.showPage(page)
  }

  /** Stops Jim and the page until the next one comes, or this one once more. */
  rest(): void {
    this.stopTalking()
    this.host.pause()
  }

  private stopTalking(): void {
    this.page = undefined
    this.endSpeech()
    this.film?.player.pauseVideo()
  }

  /** The length of a clip in milliseconds; 0 where Jim's film lacks it. */
  lengthOf(clip: string): number {
    const segment = this.film && segmentOf(this.film.videoTimings, clip)
    return segment ? segment.end - segment.start : 0
  }

  dispose(): void {
    this.unlisten()
    this.close()
    this.host.clear()
  }

  private close(): void {
    this.stopTalking()
    this.part = undefined
    this.film?.dispose()
    this.show(undefined)
  }

  private show(film: AdventureVideo | undefined): void {
    this.film = film
  }

  private playTeachVideo(phase: PagePhase, clip: string): void {
    this.phase = phase
    this.endSpeech()
    // The waiting clip has no speech: the music needn't be lowered for it.
    if (this.film && clip !== this.page?.defaultVideo) this.endSpeech = filmSpeaks()
    this.film?.play(clip)
  }

  private onTeachStatusChanged({ status }: StageStatusNotifier): void {
    debugLog(`debugLess-Lesson-teach_status>>${status} ${this.page?.type} ${this.phase}`)
    if (status !== 'playing') this.endSpeech()
    if (!this.page) return
    if (status !== 'ending' && status !== 'FAIL') return
    if (status === 'FAIL' && this.phase === 'START') {
      this.listener.lost()
      return
    }
    // Jim's film has failed, but the child that was asked can answer all the same. Jim stands still, and the clips that
    // are missing count as said.
    if (status === 'FAIL' && this.phase === 'DEFAULT') return
    const isLastTry = this.part === 'quiz_time' || this.failedReadings === mostReadings
    this.take(afterClip(this.page.type, this.phase, isLastTry), this.page)
  }

  private showPage(page: StageConfig): void {
    if (!this.isThere) void this.host.init(page)
    this.isThere = true
  }

  private take(step: Step, page: StageConfig): void {
    // Jim's words may be shorter than the page's delay.
    if (step === 'leave' || step === 'turn') this.showPage(page)
    if (step === 'next') this.listener.next()
    if (step === 'leave') {
      this.phase = 'END'
      this.host.end()
    }
    if (step === 'turn') {
      debugLog('_playDefaultVideo::')
      if (this.phase !== 'DEFAULT') this.host.play()
      this.playDefaultVideo(page)
    }
    if (step === 'close') {
      debugLog(`debugLess-Lesson-播放结束视频>>>${page.id} ${page.type} ${this.phase}`)
      if (page.endVideo) this.playTeachVideo('END', page.endVideo)
      else this.take(afterEndVideo(page.type), page)
    }
  }

  /** Called again after each clip, as long as the child hasn't answered. */
  private playDefaultVideo({ type, startVideo, defaultVideo }: StageConfig): void {
    const now = clock.elapsed()
    if (this.phase !== 'DEFAULT') this.askedAt = now
    const asksAgain = isChoice(type) && startVideo && now - this.askedAt > asksAgainMs
    if (asksAgain) this.askedAt = now
    // Without a waiting clip, Jim stands still.
    if (defaultVideo) this.playTeachVideo('DEFAULT', asksAgain ? startVideo : defaultVideo)
    else this.phase = 'DEFAULT'
  }

  private onPreviewStatus(): void {
    const { page, host, phase } = this
    const { status, data } = host.status
    if (!page) return
    debugLog(`debugLess-Lesson-preview_status>>${status}`)
    if (status === 'FINAL') this.listener.next()
    if (status === 'ending') this.take(phase === 'END' ? 'next' : 'close', page)
    if (status === 'FALSE') host.status.enter('pausing')
    if (status === 'TRUE' || status === 'FALSE') this.reply(page, status, data)
  }

  /** Jim reacts to an answer. */
  private reply(page: StageConfig, status: 'TRUE' | 'FALSE', data: unknown): void {
    if (isFinding(page.type)) {
      if (data instanceof PreviewClickData) this.playTeachVideo('TRUE', page.trueVideo.split(';')[data.index] ?? '')
    } else if (isAssessableContentType(page.type)) {
      this.listener.answered(status === 'TRUE')
      if (status === 'FALSE' && isReading(page.type)) this.failedReadings++
      this.playTeachVideo(status, status === 'TRUE' ? page.trueVideo : page.falseVideo)
    }
  }
}

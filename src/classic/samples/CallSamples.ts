/*
 * Leads through the sample pages in a ring, each with its film clips and its stage. `enter` opens
 * the film of the page's part, plays the opening clip and hands the page to the host after a
 * delay. From then on two notifiers drive it: the film's tells that a clip has ended, the host's
 * how the stage is getting on. Both lead to `take`, which turns a step into the next clip, stage
 * or page, and `phase` tells it what is playing now.
 */
import { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import { ScreenState } from '@/core/screens/ScreenState'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { StageFilm } from '@/media/video/StageFilm'
import { PreviewClickData } from '@/ui/stageItems/CardRow'
import {
  afterClip,
  afterClosing,
  isAssessableContentType,
  isFinding,
  openingClip,
  type Phase,
  type Step,
} from '../call/callRules'
import { ClassicStageHost } from '../stages/ClassicStageHost'
import { openTrialLesson, type SamplePage, sampleLesson, samplePageAt, samplePages } from './samplePages'

/** Every kind of page beside Jim, one after the other, for whoever builds with them. */
export class CallSamples extends ScreenState {
  pages = samplePages
  index = 0
  phase: Phase = 'START'
  film?: StageFilm = undefined
  readonly host = new ClassicStageHost(sampleLesson)
  answered: boolean[] = []
  private stage = ''

  /**
   * A kind that no page has gives -1 from `findIndex`, which `Math.max` turns into the first page.
   */
  constructor(kind?: string) {
    super()
    this.index = Math.max(
      0,
      samplePages.findIndex(({ type }) => type === kind),
    )
  }

  get page(): SamplePage {
    return samplePageAt(this.index)
  }

  override start(): void {
    openTrialLesson()
    SoundEffectPlayer.instance.pauseMusic()
    this.atRelease('services', () => SoundEffectPlayer.instance.resume())
    this.atRelease('players', () => this.film?.dispose())
    this.listening(this.host.status.listen(() => this.heard()))
    void this.enter()
  }

  /**
   * Adding the length keeps the remainder from being negative: with five pages, -1 from index 0
   * gives (0 - 1 + 5) % 5 = 4, the last page.
   */
  go(by: number): void {
    this.index = (this.index + by + this.pages.length) % this.pages.length
    void this.enter()
  }

  private async enter(): Promise<void> {
    const { page } = this
    this.phase = 'START'
    this.host.status.setStatus('pausing')
    // Pages of one part share a film, so it is only opened anew where the part changes. `stage` is
    // set before the wait, so that a later `enter` can tell which part is wanted.
    if (this.stage !== page.part) {
      this.stage = page.part
      this.film?.dispose()
      this.film = undefined
      const status = new StageStatusNotifier()
      const film = await this.own(StageFilm.open(sampleLesson.lesson.id, page.part, status))
      // Opening takes time: if another part is wanted by now, or a film is there already, this one
      // is disposed of, not kept beside the other.
      if (this.stage !== page.part || this.film) return film.dispose()
      this.film = film
      this.listening(
        status.listen(
          () =>
            status.status === 'ending' && this.take(afterClip(this.page.type, this.phase, page.part === 'quiz_time')),
        ),
      )
    }
    // The page may have been left during the wait; its clip and its timer must not start then.
    if (this.page !== page) return
    this.say('START', openingClip(page, sampleLesson.right))
    this.after(page.delay * 1000, () => this.page === page && void this.host.init(page))
  }

  private say(phase: Phase, clip: string): void {
    this.phase = phase
    this.film?.play(clip)
  }

  private take(step: Step): void {
    const { page } = this
    if (step === 'next') this.go(1)
    if (step === 'leave') {
      this.phase = 'END'
      this.host.end()
    }
    if (step === 'turn') {
      // Where the default clip only repeats, the stage is playing already and is not started
      // again.
      if (this.phase !== 'DEFAULT') this.host.play()
      this.say('DEFAULT', page.defaultVideo)
    }
    if (step === 'close') {
      if (page.endVideo) this.say('END', page.endVideo)
      else this.take(afterClosing(page.type))
    }
  }

  private heard(): void {
    const { page, host, phase } = this
    const { status } = host.status
    if (status === 'FINAL') this.go(1)
    if (status === 'ending') this.take(phase === 'END' ? 'next' : 'close')
    if (status !== 'TRUE' && status !== 'FALSE') return
    // `status` was read before this line, so the checks below still see FALSE although the
    // notifier now says pausing.
    if (status === 'FALSE') host.status.enter('pausing')
    if (isFinding(page.type)) this.found(host.status.data)
    else if (isAssessableContentType(page.type)) {
      this.answered.push(status === 'TRUE')
      this.say(status, status === 'TRUE' ? page.trueVideo : page.falseVideo)
    }
  }

  private found(data: unknown): void {
    // `trueVideo` holds one clip for each card, parted by semicolons: with "a;b", index 1 plays
    // "b".
    if (data instanceof PreviewClickData) this.say('TRUE', this.page.trueVideo.split(';')[data.index] ?? '')
  }
}

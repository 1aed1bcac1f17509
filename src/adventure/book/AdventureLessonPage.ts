/*
 * Holds the state and actions behind a lesson's page. The constructor checks the untyped lesson
 * and builds an Adventure from it; load waits for that adventure, and start writes the lesson into
 * the settings and sends the reports that belong to a visit. The views read the title, the words
 * and the refusal from here and hand taps back to sayTitle, sayWord and openPart. Titles and words
 * share one voice, which is silenced before a part opens.
 */
import { parse } from 'valibot'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { mayFail } from '@/core/net/mayFail'
import type { LessonCard } from '@/core/resources/lessonDetail'
import { resolveLessonResourcePath } from '@/core/resources/resolveLessonResourcePath'
import { legacyNavigate } from '@/core/routes/legacyRouter'
import { mainRouter } from '@/core/routes/mainRouter'
import { NothingCame, ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { type UnitLesson, unitLesson } from '@/core/study/unitLessons'
import { stripTildeSuffix, wordToFileStem } from '@/core/texts'
import { reportGuideFinished } from '@/core/user/childApi'
import { recordPointsEvent } from '@/core/user/points'
import { UserAccount } from '@/core/user/UserAccount'
import { OneVoice } from '@/media/sound/OneVoice'
import { appSettings } from '@/platform/settings'
import { vibrateDevice } from '@/platform/vibration'
import { Refusal } from '@/ui/motion/Refusal'
import { partState } from '../flow/partRules'
import { isTrialLesson } from '../trial/builtInTrialLesson'
import { Adventure } from './Adventure'
import { reportBeforeLesson } from './reportBeforeLesson'

const shortBuzzMs = 50

/** The page of a lesson, as an open book: its words, and its parts. */
export class AdventureLessonPage extends ScreenState {
  readonly lesson: UnitLesson
  readonly adventure: Adventure
  /** Refuses a part that comes after others, with a sound. */
  readonly refusal = new Refusal(this, 'music/5728.mp3')
  private readonly voice = new OneVoice()

  constructor({ lesson }: { lesson: unknown }) {
    super()
    this.lesson = parse(unitLesson, lesson)
    this.adventure = new Adventure(this, this.lesson)
    // Without this, a word begun just before the page is released could sound on after it.
    this.atRelease('players', () => this.voice.stop())
  }

  override async load(): Promise<void> {
    if (!(await this.adventure.load())) throw new NothingCame()
  }

  override start(): void {
    const { lessonId, levelId, stage } = this.lesson
    appSettings.set('lessonid', lessonId)
    // A lesson without a level leaves the levelid of an earlier lesson in the settings.
    if (levelId) appSettings.set('levelid', levelId)
    appSettings.set('novice_guide_showed', true)
    const { extra } = UserAccount.instance
    // Not awaited, so a slow or failed report doesn't hold up the page. While extra is absent
    // nothing is sent.
    if (extra && !extra.isFinishGuide) void mayFail(reportGuideFinished())
    if (!stage && !this.isTrial) recordPointsEvent('COURSE_STUDY_INTIME', lessonId)
  }

  /** True in a child's very first lesson, before its first part. */
  get isFirst(): boolean {
    return this.lesson.lessonId === 1 && !this.adventure.reached
  }

  get isTrial(): boolean {
    return isTrialLesson(this.lesson.lessonId)
  }

  get title(): string {
    // The loaded detail wins over the lesson that was passed in, which fills the gap until then.
    // An empty title in the detail is kept, since only null and undefined fall through.
    return this.adventure.detail?.title ?? this.lesson.title ?? ''
  }

  /** The words of the lesson that have a picture. */
  get words(): LessonCard[] {
    return (this.adventure.detail?.cardList ?? []).filter(card => card.finalUrl)
  }

  async sayTitle(): Promise<void> {
    // An empty voiceUrl also falls back to the built name: lesson 12 asks for "titlename_12", and
    // say adds ".mp3".
    const { voiceUrl } = this.adventure.detail ?? {}
    await this.say(voiceUrl || `titlename_${this.lesson.lessonId}`)
  }

  async sayWord({ name }: LessonCard): Promise<void> {
    await this.say(wordToFileStem(stripTildeSuffix(name)))
  }

  private async say(name: string): Promise<void> {
    if (this.isTrial) void mayFail(reportBeforeLesson())
    await this.voice.say(await this.own(resolveLessonResourcePath(this.lesson.lessonId, `${name}.mp3`)))
  }

  /**
   * FirstPartGuide has this function among the dependencies of its effect, so it must stay the
   * same one between renders; a new one would start the guide's wait again.
   */
  openFirstPart(): void {
    void this.openPart(0)
  }

  async openPart(index: number): Promise<void> {
    const { adventure, lesson } = this
    // A locked part returns here, before the event and the report, and the voice isn't stopped.
    // The views compare refusal.of with their index to move the refused card.
    if (partState(adventure.reached, adventure.detail?.lessonStages[index]?.stageType) === 'locked') {
      vibrateDevice(shortBuzzMs)
      return this.refusal.markInvalid(index)
    }
    // The stage in the event is the index counted from 0, so the first part is reported as 0.
    const about = { userID: AppState.instance.userId, stage: index, lessonID: lesson.lessonId }
    trackAnalyticsEvent(adventure.isLessonComplete ? 'PlayAgain_Click' : 'Explore_Click', about)
    if (this.isTrial) void mayFail(reportBeforeLesson())
    this.voice.stop()
    await adventure.play(index)
  }

  /** Opens the letter with the report on this lesson. */
  async openStudyReportPage(): Promise<void> {
    trackAnalyticsEvent('Course_Report_Click', { userID: AppState.instance.userId })
    const page = `/studyReportPage?lessonId=${this.lesson.lessonId}` as const
    await this.own(legacyNavigate(mainRouter().stack, page))
  }
}
